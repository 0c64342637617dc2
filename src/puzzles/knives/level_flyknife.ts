import { blink } from '../../framework/parts';
import { KnifeLevel } from './KnifeLevel';

/** A stage with something new: its hint blinks until somebody touches it. */
export class level_flyknife extends KnifeLevel {
  protected readonly protection = 1;
  protected readonly sight: number = 420;

  override onLoad(): void {
    blink(this.given.hint, 130);
  }
}
