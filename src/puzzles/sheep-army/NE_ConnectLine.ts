import { writeNumber } from '../../framework/parts';
import { cellAt, GraphBoard, type Trace } from '../../kit/board';
import type { Field } from '../../kit/meadow';
import { isSpeaking, remark } from '../../kit/remark';
import { LevelBase, type LevelInfo } from '../../shell/levels';
import { type Node, plus, times } from '../../stage';
import { NE_Level_Base } from './NE_Level_Base';
import { NE_Sheep_view, NE_Wolf_view } from './units';

const GATHER = 0.5;
const MERGE = 0.8;
const CLOUD = 0.4;
const FOOT = 0.4;

/** The first stroke that joins sheep makes one army of them, and the fight begins. */
export class NE_ConnectLine extends LevelBase<{
  field: Field;
  GameArea: Node;
  sheep: Node[];
  LineArea: Node;
  /** Shows how strong those are whom the stroke has joined. */
  army: Node;
}> {
  private hasBegun = false;

  override Init(info: LevelInfo): Promise<void> {
    const page = super.Init(info);
    this.board.hearStrokes(this, {
      end: (trace) => this.EndDraw(trace),
      grow: ({ points }) => this.showForce(points),
      back: ({ points }) => this.stay(points[points.length - 1]),
    });
    return page;
  }

  /** Who slides back along the line would like to take sheep off it. */
  private stay(last: number): void {
    const sheep = this.given.sheep[last];
    if (!isSpeaking(sheep)) remark(sheep, '连过就不能改！');
  }

  /** Whom one should have joined as well says so. */
  private complain(joined: readonly number[]): void {
    const left = this.given.sheep.filter((_, point) => !joined.includes(point));
    const forceOf = (sheep: Node) => sheep.need(NE_Sheep_view).force;
    const [strongest] = left.sort((a, b) => forceOf(b) - forceOf(a));
    if (strongest) remark(strongest, '怎么不叫上我？');
  }

  private get board(): GraphBoard {
    return this.given.GameArea.need(GraphBoard);
  }

  private showForce(points: readonly number[]): void {
    for (const point of points) this.given.sheep[point].need(NE_Sheep_view).comeOut();
    const force = this.forceOf(points);
    writeNumber(this.given.army, 'count', force);
    for (const wolf of this.given.GameArea.getAllBelow(NE_Wolf_view)) wolf.compareWith(force);
  }

  private forceOf(points: readonly number[]): number {
    const { sheep } = this.given;
    return points.reduce((sum, point) => sum + sheep[point].need(NE_Sheep_view).force, 0);
  }

  private EndDraw({ points }: Trace): void {
    if (this.hasBegun) return;
    if (points.length < 2) {
      this.board.clear();
      this.showForce([]);
      return;
    }
    this.hasBegun = true;
    const { field, GameArea, LineArea } = this.given;
    GameArea.touchListeners.length = 0;
    LineArea.active = false;
    const force = this.forceOf(points);
    const joined = points.map((point) => this.given.sheep[point]);
    const places = joined.map(({ position }) => position);
    const middle = times(places.reduce(plus), 1 / places.length);
    for (const node of joined)
      node
        .tween()
        .to(GATHER, { ...middle }, 'quadIn')
        .call(() => node.destroy());
    const { grid, pitch } = field;
    // Feet stand below the middle of their cell.
    const cell = cellAt(grid, { x: middle.x, y: middle.y + FOOT * pitch }, pitch);
    const fight = GameArea.need(NE_Level_Base);
    if (fight.beatsAll(cell, force)) this.conclude('won');
    else this.complain(points);
    for (const sheep of this.given.sheep) sheep.need(NE_Sheep_view).comeOut();
    this.after(GATHER, () => fight.hide(middle, 'things/cloud', CLOUD));
    this.after(MERGE, () => {
      fight.newbigSheep(cell, force);
      fight.fight({
        win: () => this.Win({ x: 0, y: GameArea.height / 2 - 110 }),
        lose: (...wolves) => this.Lose(...wolves),
      });
    });
  }
}
