import { CarryLesson, endLesson } from '../../kit/guide';
import { drawnLine } from '../../kit/line';
import { GAME_EVENT, type LevelInfo, type TOUCH_TYPE, titleEdge } from '../../shell/levels';
import { drawing, minus, Node, stage, type Touch } from '../../stage';
import { Body, Collider, TouchDrag } from '../../stage/physics';
import { ToolLevel } from './ToolLevel';

const SECONDS = 10;

/** As soon as the tool is drawn, play begins, and the player moves it with a finger. */
export abstract class HandLevel<Given extends object = object> extends ToolLevel<Given> {
  protected override readonly isPenSolid = true;
  /** How much of its speed the tool loses when no finger holds it: weight on it lets it sink slowly. */
  protected readonly drag: number = 20;

  override Init(levelInfo: LevelInfo): Promise<void> {
    const page = super.Init(levelInfo);
    this.freeze();
    return page;
  }

  protected override DrawMove(kind: TOUCH_TYPE, touch: Touch): void {
    if (!this.tool) super.DrawMove(kind, touch);
  }

  protected override Draw(): boolean {
    if (this.tool || !super.Draw()) return false;
    this.after(0, () => this.begin());
    return true;
  }

  protected begin(): void {
    const { tool } = this;
    if (!tool) return;
    this.release();
    tool.need(Body).linearDamping = this.drag;
    this.putLid();
    // Anywhere, so that no hand hides what happens.
    tool.add(TouchDrag, { area: this.given.phyStage, frequency: 20 });
    stage.bus.emit(GAME_EVENT.DRAWLINE_GAME_RUN);
    this.teach();
    this.countDown(SECONDS, () => this.judge());
  }

  protected override teach(): void {
    const { tool, line } = this;
    const { lesson } = this.given;
    endLesson(this);
    if (!lesson || !tool) return;
    const picture = drawing({}, ...drawnLine([...line]));
    const grip = line[Math.floor(line.length / 2)];
    const [from, to] = lesson;
    this.node.add(CarryLesson, { thing: tool, picture, by: minus(to, from), grip });
  }

  /** Below the title, so that nothing is pushed out of the picture. */
  private putLid(): void {
    const height = 200;
    const lid = new Node('lid', { width: 900, height })
      .add(Body, { type: 'static' })
      .add(Collider, { friction: 0 });
    this.given.phyStage.append(lid);
    lid.worldPosition = { x: 0, y: titleEdge() + height / 2 };
  }

  protected abstract judge(): void;
}
