import { colours } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import type { Mood } from '../../kit/actors';
import { BESIDE } from '../../kit/bodies';
import { type DrawMan, drawManMoveCtr, RescueLevel } from '../../kit/draw';
import { think } from '../../kit/thought';
import { type Culprit, GAME_EVENT, type LevelInfo } from '../../shell/levels';
import { type Node, type Point, stage } from '../../stage';

/** The hero walks off as soon as a line is drawn, and must get home unhurt. */
export class POTK_DU extends RescueLevel<{
  /** Turns upside down when the button 0 is pressed. */
  ndTrap?: Node;
  turnSeconds?: number;
  /** Only lines fall here. */
  weightless?: boolean;
}> {
  override Init(levelInfo: LevelInfo): Promise<void> {
    const page = super.Init(levelInfo);
    stage.bus.on(GAME_EVENT.DRAWLINE_WIN, () => this.Win({ x: 375, y: 700 }), this);
    stage.bus.on(GAME_EVENT.DRAWLINE_BTN, (tag) => this.OnButton(tag), this);
    for (const man of this.men) think(man, 'things/house');
    return page;
  }

  protected override run(): void {
    for (const man of this.men) think(man);
    super.run(this.given.weightless ? 0 : 1);
    this.walk(true);
  }

  private walk(on: boolean): void {
    for (const man of this.men) man.need(drawManMoveCtr).enableForce(on);
  }

  override update(seconds: number): void {
    super.update(seconds);
    const stuck = !this.hadEnd && this.men.some((man) => man.need(drawManMoveCtr).isStuck);
    if (stuck === this.isStuck) return;
    this.isStuck = stuck;
    for (const man of this.men) think(man, stuck ? 'ui/sign-again' : undefined, colours.green);
  }

  /** Somebody who gets no further is sad about it: another line may help him. */
  protected override moodOf(man: Node): Mood {
    const mood = super.moodOf(man);
    return mood === 'calm' && man.need(drawManMoveCtr).isStuck ? 'sad' : mood;
  }

  /** A line that leans on him may push him off the screen, where nobody sees what has happened. */
  protected override complaintOf(man: DrawMan): string | undefined {
    return man.hurtBy?.name === BESIDE ? '我出界了！' : super.complaintOf(man);
  }

  private OnButton(tag: number): void {
    const { ndTrap, turnSeconds = 1 } = this.given;
    if (tag !== 0 || !ndTrap) return;
    soundManager.playSound('flap');
    ndTrap.tween().to(turnSeconds, { angle: 180 });
  }

  override Win(position?: Point): void {
    super.Win(position);
    this.walk(false);
  }

  override Lose(...culprits: Culprit[]): void {
    super.Lose(...culprits);
    this.walk(false);
  }
}
