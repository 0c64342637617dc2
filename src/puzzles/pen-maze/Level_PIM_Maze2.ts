import { hearFinger } from '../../kit/board';
import { LevelBase, type LevelInfo } from '../../shell/levels';
import { distance, type Node, type Point } from '../../stage';
import { physics } from '../../stage/physics';
import { GRAIN, Walker } from './Walker';

/** How near to a pen a finger takes it. */
const THUMB = 44;

/**
 * Two walkers set out together as soon as both have a way, and there is no second try. They must
 * not run into each other.
 */
export class Level_PIM_Maze2 extends LevelBase<{
  mazePanel: Node;
  men: readonly [Node, Node];
  /** This near to each other they meet, this near to his target one has arrived. */
  dis?: number;
  /** Seconds from one point of a way to the next. */
  moveTime?: number;
}> {
  private canDraw = true;
  /** Whose pen the finger has. */
  private current: Walker | undefined;

  private get walkers(): Walker[] {
    return this.given.men.map((man) => man.need(Walker));
  }
  private get dis(): number {
    return this.given.dis ?? 40;
  }

  override Init(levelInfo: LevelInfo): Promise<void> {
    const lead = (finger: Point) => this.OnDragPan(finger);
    const lift = () => this.OnRealsePan();
    hearFinger(this.given.mazePanel, this, GRAIN, { start: lead, follow: lead, lift });
    return super.Init(levelInfo);
  }

  private OnDragPan(finger: Point): void {
    if (!this.canDraw) return;
    const isAtPen = ({ given }: Walker) => distance(given.pan.position, finger) <= THUMB;
    this.current ??= this.walkers.find(isAtPen);
    this.current?.lead(finger);
  }

  private OnRealsePan(): void {
    this.current = undefined;
    if (!this.canDraw || this.walkers.some(({ walkPath }) => walkPath.length === 0)) return;
    this.canDraw = false;
    this.gameEnd();
  }

  private gameEnd(): void {
    const { walkers } = this;
    const { moveTime = 0.05 } = this.given;
    const onTheWay = new Set(walkers);
    for (const walker of walkers)
      walker.walk(
        moveTime,
        () => this.isLose() && this.crash(),
        () => {
          if (walker.isNear(walker.given.target, this.dis)) onTheWay.delete(walker);
        },
      );
    const longest = Math.max(...walkers.map(({ walkPath }) => walkPath.length));
    this.after((longest + 2) * moveTime, () => {
      if (onTheWay.size > 0) this.Lose({ x: 0, y: 0 });
      else this.Win({ x: 0, y: 0 });
    });
  }

  /** Whether they meet: close together, with no wall between them. */
  private isLose(): boolean {
    const [first, second] = this.given.men;
    const areClose = distance(first.position, second.position) < this.dis;
    return areClose && physics.castRay(first.worldPosition, second.worldPosition).length === 0;
  }

  private crash(): void {
    for (const walker of this.walkers) walker.halt();
    this.Lose({ x: 0, y: 0 });
  }
}
