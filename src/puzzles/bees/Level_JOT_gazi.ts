import { soundManager } from '../../framework/soundManager';
import type { Mood } from '../../kit/actors';
import { LINE } from '../../kit/draw';
import { drawnLine } from '../../kit/line';
import type { TOUCH_TYPE } from '../../shell/levels';
import { Drawing, distance, type Node, type Point, type Shape, type Touch } from '../../stage';
import { Collider } from '../../stage/physics';
import { isStrong, JOT_gaizi } from './JOT_gaizi';
import { Level_JOT_DrawLineMF } from './Level_JOT_DrawLineMF';

/** This near he is frightening. */
const NEAR = 300;

/** There are no bees: one line must keep the bully from the dog. */
export class Level_JOT_gazi extends Level_JOT_DrawLineMF {
  protected override readonly lessTimeNum = this.given.seconds ?? 8;

  private get bully(): JOT_gaizi {
    const bully = this.given.phyStage.getBelow(JOT_gaizi);
    if (!bully) throw new Error('nobody is after the dog');
    return bully;
  }

  /** What he will kick away is thin and brittle, already while it is drawn. */
  protected override look(stroke: Point[], refused = false): Shape[] {
    const [edge, body] = drawnLine(stroke, refused);
    if (refused || isStrong(stroke)) return drawnLine(stroke, refused);
    return [
      { ...edge, stroke: { color: 0xffffff, width: 16 } },
      { ...body, stroke: { color: 0xb894ff, width: 8, dash: [22, 14] } },
    ];
  }

  protected override DrawMove(kind: TOUCH_TYPE, touch: Touch): void {
    const wasStrong = isStrong(this.colliderPoints);
    super.DrawMove(kind, touch);
    if (wasStrong || !isStrong(this.colliderPoints)) return;
    this.show(this.colliderPoints);
    soundManager.playSound('merge');
  }

  protected override make(stroke: readonly Point[]): void {
    super.make(stroke);
    const line = this.given.phyStage.child(LINE);
    const shape = line?.need(Collider).shape;
    if (line && shape && 'line' in shape)
      line
        .need(Drawing)
        .clear()
        .draw(...this.look([...shape.line]));
  }

  protected override attack(): void {
    this.bully.startGame();
  }

  protected override get isHurt(): boolean {
    return this.bully.hasCaught;
  }

  protected override moodOf(dog: Node): Mood {
    return distance(this.bully.node.worldPosition, dog.worldPosition) < NEAR ? 'scared' : 'calm';
  }
}
