import { KnifeLevel } from './KnifeLevel';

/** For whoever knows how to throw: no hint unless one knife is for several, and the thrower must beware sooner. */
export class level_flyknife2 extends KnifeLevel {
  protected readonly protection = 0.5;
  protected readonly sight = 90;

  override onLoad(): void {
    this.given.hint.active = this.given.kills !== undefined;
    this.given.wheel?.tween().to(1, { angle: -359 }).set({ angle: 0 }).forever();
  }
}
