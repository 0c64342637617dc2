import { soundManager } from '../../framework/soundManager';
import { Actor } from '../../kit/actors';
import { cellIn, type Grid, stepTo } from '../../kit/board';
import { middleOf } from '../../kit/meadow';
import { isSpeaking, remark } from '../../kit/remark';
import { cellDistance } from '../../kit/units';
import { Drawing, type Node } from '../../stage';
import { FenceLevel } from './FenceLevel';
import { Ground } from './rules/Ground';
import type { Outcome } from './rules/outcome';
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

/** A drawing of this name on the board shows beginners where everybody will run. */
export const WAYS = 'ways';

/** Everybody needs as long for his way, however long it is. */
const RUN = 2;
const VERDICT = 3;
/** Cells that who flees keeps between himself and his hunters, if there is another way. */
const BERTH = 2;

/** Nobody may get away to a corner; then his hunters close in on him. */
export class JOT_Jingcha extends FenceLevel {
  private readonly hunters = this.given.GameArea.getAllBelow(langNode);
  private readonly fleeing = this.given.GameArea.getAllBelow(yangNode);

  /** Cells are small here: who is tapped hides those behind him, where no stake would be seen. */
  protected override aim(cell: number): number {
    const { grid, pitch } = this.given;
    const hider = [...this.hunters, ...this.fleeing].find(({ node, given }) => {
      const { x, y } = stepTo(grid, given.cell, cell);
      const height = node.getBelow(Actor)?.node.height ?? 0;
      return x === 0 && y < 0 && (1 - y) * pitch < height;
    });
    return hider?.given.cell ?? cell;
  }

  protected foresee(): Outcome {
    return this.fleeing.some((one) => this.wayOut(one)) ? 'lost' : 'won';
  }

  protected run(): void {
    this.showWays(false);
    const free = new Set(this.fleeing.map(({ given }) => given.cell));
    for (const hunter of this.hunters) {
      const way = this.hunt(hunter, [...free], (cells) => RUN / cells);
      // Each has his own, as long as there are enough.
      if (free.size > 1) free.delete(way[way.length - 1]);
    }
    // Only a fence stops who runs; hunters don't, however near they come.
    const runner = this.fleeing.find((one) => this.wayOut(one));
    if (runner && !isSpeaking(this.given.GameArea)) remark(runner.node, '追不上我！');
    const exits = this.fleeing.map((one) => this.flee(one)).filter((exit) => exit !== undefined);
    if (exits.length === 0) this.after(RUN, () => this.lockUp());
    this.after(VERDICT, () => {
      if (exits.length === 0) return this.win(this.hunters);
      for (const hunter of this.hunters) hunter.Lose();
      this.Lose(...new Set(exits));
    });
  }

  private lockUp(): void {
    soundManager.playSound('knock');
    for (const one of this.fleeing) one.lockUp();
  }

  /** Where he gets away, if he does. */
  private wayOut({ given: { cell } }: yangNode): { exit: Exit; way: number[] } | undefined {
    const { grid } = this.given;
    const isSafe = (near: number) =>
      this.hunters.every(({ given }) => cellDistance(grid, near, given.cell) > BERTH);
    for (const exit of exitsOf(grid)) {
      const way = this.ground.wayTo([exit.cell], cell);
      if (way.length < 2) continue;
      const detour = this.ground.wayTo([exit.cell], cell, isSafe);
      return { exit, way: detour.length > 0 ? detour : way };
    }
  }

  /** Answers the exit through which he gets away, if he does. */
  private flee(one: yangNode): Node | undefined {
    const out = this.wayOut(one);
    one.show(out ? 'happy' : 'scared');
    if (!out) return undefined;
    this.send(one, out.way, RUN / out.way.length, () => one.vanish());
    return this.given.GameArea.child(exitName(out.exit));
  }

  protected override tie(): void {
    super.tie();
    this.showWays(true);
  }

  /** Dots lead from everybody to where he would get away now. */
  private showWays(on: boolean): void {
    const dots = this.given.GameArea.child(WAYS)?.need(Drawing).clear();
    for (const one of on && dots ? this.fleeing : []) {
      const cells = this.wayOut(one)?.way ?? [];
      one.show(cells.length > 0 ? 'calm' : 'scared');
      const line = [one.given.cell, ...cells].map((cell) => middleOf(this.given, cell));
      dots?.draw({ line, stroke: { color: 0xffffff, width: 9, dash: [1, 20] } });
    }
  }
}
