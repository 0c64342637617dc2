import { cellIn } from '../../kit/board';
import { StakeLevel } from './StakeLevel';
import { langNode, yangNode } from './views';

/** Where those who flee leave the board, in the order in which they try. */
const corners = [
  { x: 0, y: 19 },
  { x: 18, y: 19 },
  { x: 0, y: 0 },
  { x: 18, y: 0 },
];

/** Everybody needs as long for his way, however long it is. */
const RUN = 2;
const VERDICT = 3;

/** Nobody may get away to a corner; then his hunters close in on him. */
export class JOT_Jingcha extends StakeLevel {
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
    const exits = corners.map((corner) => cellIn(grid, corner));
    const ways = exits.map((exit) => this.ground.wayTo([exit], one.given.cell));
    const way = ways.find(({ length }) => length > 1);
    if (!way) return false;
    const step = RUN / way.length;
    this.send(one, way, step, () => one.vanish());
    return true;
  }
}
