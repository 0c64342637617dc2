import { KnifeLevel } from './KnifeLevel';

/** A stage with something new: its hint blinks until somebody touches it. */
export class level_flyknife extends KnifeLevel {
  protected readonly protection = 1;
  protected readonly sight: number = 420;

  override onLoad(): void {
    this.given.hint.tween().to(1, { opacity: 130 }).to(1, { opacity: 255 }).forever();
  }
}
