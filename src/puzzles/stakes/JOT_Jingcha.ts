import { cellIn, type Grid } from '../../kit/board';
import type { Node } from '../../stage';
import { FenceLevel } from './FenceLevel';
import { Ground } from './rules/Ground';
import { langNode, yangNode } from './view/animals';

/** Where those who flee leave the board, in the order in which they try, and which way. */
const corners = [
  { x: 0, y: 19, angle: 225 },
  { x: 18, y: 19, angle: 315 },
  { x: 0, y: 0, angle: 135 },
  { x: 18, y: 0, angle: 45 },
];

export interface Exit {
  cell: number;
  angle: number;
}

/** The corners where somebody could get to if there was no fence. */
export function exitsOf(grid: Grid): Exit[] {
  const ground = new Ground(grid);
  return corners
    .map((corner) => ({ cell: cellIn(grid, corner), angle: corner.angle }))
    .filter(({ cell }) => ground.isOpen(cell));
}

export const exitName = ({ cell }: Exit): string => `exit ${cell}`;

/** Everybody needs as long for his way, however long it is. */
const RUN = 2;
const VERDICT = 3;

/** Nobody may get away to a corner; then his hunters close in on him. */
export class JOT_Jingcha extends FenceLevel {
  protected run(): void {
    const { GameArea } = this.given;
    const hunters = GameArea.getAllBelow(langNode);
    const fleeing = GameArea.getAllBelow(yangNode);
    const prey = fleeing.map(({ given }) => given.cell);
    for (const hunter of hunters) this.hunt(hunter, prey, (cells) => RUN / cells);
    const exits = fleeing.map((one) => this.flee(one)).filter((exit) => exit !== undefined);
    this.after(VERDICT, () => {
      if (exits.length === 0) return this.win(hunters);
      for (const hunter of hunters) hunter.Lose();
      this.Lose(...new Set(exits));
    });
  }

  /** Answers the exit through which he gets away, if he does. */
  private flee(one: yangNode): Node | undefined {
    const { grid, GameArea } = this.given;
    for (const exit of exitsOf(grid)) {
      const way = this.ground.wayTo([exit.cell], one.given.cell);
      if (way.length < 2) continue;
      one.show('happy');
      this.send(one, way, RUN / way.length, () => one.vanish());
      return GameArea.child(exitName(exit));
    }
    one.show('scared');
  }
}
