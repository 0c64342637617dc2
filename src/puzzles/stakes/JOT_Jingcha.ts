import { cellIn, type Grid } from '../../kit/board';
import { FenceLevel } from './FenceLevel';
import { Ground } from './Ground';
import { langNode, yangNode } from './views';

/** Where those who flee leave the board, in the order in which they try, and which way. */
const corners = [
  { x: 0, y: 19, angle: 225 },
  { x: 18, y: 19, angle: 315 },
  { x: 0, y: 0, angle: 135 },
  { x: 18, y: 0, angle: 45 },
];

/** The corners that can be reached at all. */
export function exitsOf(grid: Grid): { cell: number; angle: number }[] {
  const ground = new Ground(grid);
  return corners
    .map((corner) => ({ cell: cellIn(grid, corner), angle: corner.angle }))
    .filter(({ cell }) => ground.isOpen(cell));
}

/** Everybody needs as long for his way, however long it is. */
const RUN = 2;
const VERDICT = 3;

/** Nobody may get away to a corner; then his hunters close in on him. */
export class JOT_Jingcha extends FenceLevel {
  protected run(): void {
    const { GameArea } = this.given;
    const fleeing = GameArea.getAllBelow(yangNode);
    const prey = fleeing.map(({ given }) => given.cell);
    const hunters = GameArea.getAllBelow(langNode);
    for (const hunter of hunters) this.hunt(hunter, prey, (cells) => RUN / cells);
    const away = fleeing.filter((one) => this.flee(one));
    this.after(VERDICT, () => (away.length === 0 ? this.win(hunters) : this.lose(hunters)));
  }

  /** Answers whether he gets away. */
  private flee(one: yangNode): boolean {
    const { grid } = this.given;
    const ways = exitsOf(grid).map(({ cell }) => this.ground.wayTo([cell], one.given.cell));
    const way = ways.find(({ length }) => length > 1);
    if (!way) return false;
    const step = RUN / way.length;
    this.send(one, way, step, () => one.vanish());
    return true;
  }
}
