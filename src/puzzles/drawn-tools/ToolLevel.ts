import { DrawLevelBase } from '../../kit/draw';
import { endLesson, Guide } from '../../kit/guide';
import { drawnLine } from '../../kit/line';
import type { LevelInfo } from '../../shell/levels';
import { boxAround, distance, drawing, minus, type Node, type Point } from '../../stage';
import { Body, Collider, type ColliderProps } from '../../stage/physics';

export interface Tools {
  /** The only place where the player can draw. */
  drawArea: Node;
  /** A hand shows a newcomer how to move his tool. */
  lesson?: Point[];
}

/** How heavy tools of any length are: a long one weighs more, but not as much more as it is longer. */
const WEIGHT = 0.5;

/** The player draws one shape, which then is his tool. */
export abstract class ToolLevel<Given extends object = object> extends DrawLevelBase<
  Given & Tools
> {
  /** What was drawn, once it was. */
  protected tool?: Node;
  /** The same as a line, seen from its middle. */
  protected line: readonly Point[] = [];
  protected toolGroup: ColliderProps['group'] = 'castle';

  override Init(levelInfo: LevelInfo): Promise<void> {
    const page = super.Init(levelInfo);
    this.hearLoss();
    return page;
  }

  protected override reach(point: Point): Point | undefined {
    const { drawArea, phyStage } = this.given;
    return drawArea.holds(phyStage.toWorld(point)) ? super.reach(point) : undefined;
  }

  /** Whoever draws elsewhere sees where he can. */
  protected override Draw(): boolean {
    const { drawArea } = this.given;
    if (!this.tool && this.colliderPoints.length === 0)
      drawArea.tween().to(0.12, { scale: 1.06 }).to(0.2, { scale: 1 }, 'backOut').repeat(2);
    return super.Draw();
  }

  protected teach(): void {
    const { lesson: way } = this.given;
    endLesson(this);
    if (way) this.node.add(Guide, { way });
  }

  protected override make(stroke: readonly Point[]): void {
    const { x, y, width, height } = boxAround(stroke);
    const middle = { x: x + width / 2, y: y + height / 2 };
    const line = stroke.map((point) => minus(point, middle));
    const far = line.slice(1).reduce((sum, point, i) => sum + distance(line[i], point), 0);
    const density = WEIGHT * Math.sqrt(400 / far);
    const tool = drawing({ name: 'drawLine', ...middle, width, height }, ...drawnLine(line))
      .add(Body, { fixedRotation: true, gravityScale: 0 })
      .add(Collider, { shape: { line }, density, friction: 1, group: this.toolGroup });
    this.given.phyStage.append(tool);
    this.given.drawArea.tween().to(0.2, { opacity: 0 });
    this.tool = tool;
    this.line = line;
  }
}
