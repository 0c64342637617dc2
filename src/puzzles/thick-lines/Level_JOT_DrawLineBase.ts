import { DrawLevelBase, type DrawStage, LINE } from '../../kit/draw';
import { GAME_EVENT, type LevelInfo, type TOUCH_TYPE } from '../../shell/levels';
import { Component, distance, stage, type Touch } from '../../stage';
import { Body, type ContactListener } from '../../stage/physics';

/** Seconds between the first line and the moment in which everything falls. */
const BREATH = 0.1;
/** A pen that is so far (px) from the finger has run into something. */
const HELD = 30;
/** A line with more contacts within a second is jammed. */
const JAMMED = 50;

/** Takes a line away that trembles between other things. */
export class Level_JOT_ColliderCheck extends Component implements ContactListener {
  private contacts = 0;

  override onLoad(): void {
    this.every(1, () => {
      this.contacts = 0;
    });
  }

  onContactBegin(): void {
    this.contacts++;
    if (this.contacts > JAMMED) this.node.destroy();
  }
}

/** As many lines as one likes; each ends where it meets something. Nothing falls before the first. */
export abstract class Level_JOT_DrawLineBase<
  Given extends object = object,
> extends DrawLevelBase<Given> {
  protected override readonly isPenSolid = true;
  private mayDraw = true;
  private running = false;

  override Init(levelInfo: LevelInfo): Promise<void> {
    const page = super.Init(levelInfo);
    const { phyStage }: DrawStage = this.given;
    this.allRig = phyStage.getAllBelow(Body);
    for (const body of this.allRig) body.gravityScale = 0;
    const begin = () => {
      this.mayDraw = true;
    };
    phyStage.onTouch({ start: begin }, this);
    return page;
  }

  protected override DrawMove(kind: TOUCH_TYPE, touch: Touch): void {
    if (!this.mayDraw) return;
    super.DrawMove(kind, touch);
    const { phyStage }: DrawStage = this.given;
    if (this.colliderPoints.length === 0) return;
    if (distance(this.pen.position, touch.in(phyStage)) < HELD) return;
    this.mayDraw = false;
    this.Draw();
  }

  protected override Draw(): boolean {
    if (!super.Draw()) return false;
    const { phyStage }: DrawStage = this.given;
    const line = phyStage.children.filter(({ name }) => name === LINE).at(-1);
    line?.add(Level_JOT_ColliderCheck);
    if (!this.running) this.after(BREATH, () => this.run());
    this.running = true;
    return true;
  }

  private run(): void {
    this.release();
    stage.bus.emit(GAME_EVENT.DRAWLINE_GAME_RUN);
  }
}
