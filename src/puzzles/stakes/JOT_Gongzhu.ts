import { type Component, distance } from '../../stage';
import { FenceLevel } from './FenceLevel';
import type { Outcome } from './rules/outcome';
import { type Hunter, langNode, yangNode } from './view/animals';

/** Seconds that a hungry wolf needs for a cell. */
const STEP = 0.08;
/** Seconds until the sheep believe that they are safe. */
const RELIEF = 3;

/** No wolf may get to a sheep. */
export class JOT_Gongzhu extends FenceLevel {
  private readonly wolves = this.given.GameArea.getAllBelow(langNode);
  private readonly sheep = this.given.GameArea.getAllBelow(yangNode);
  private readonly prey = this.sheep.map(({ given }) => given.cell);

  protected foresee(): Outcome {
    const getsIn = ({ given }: Hunter) => this.ground.wayTo(this.prey, given.cell).length > 0;
    return this.wolves.some(getsIn) ? 'lost' : 'won';
  }

  protected run(): void {
    const { prey, sheep, wolves } = this;
    for (const one of sheep) one.show('scared');
    const ways = wolves.map((wolf) => this.hunt(wolf, prey, () => STEP));
    const [first] = wolves
      .map((wolf, i) => ({ wolf, cells: ways[i].length }))
      .filter(({ cells }) => cells > 0)
      .sort((a, b) => a.cells - b.cells);
    if (first) this.after(first.cells * STEP, () => this.lose(sheep, first.wolf));
    else this.after(RELIEF, () => this.win(sheep));
  }

  /** A hungry wolf has to try whether the fence holds, which makes the sheep next to him jump. */
  protected override foil(wolf: Hunter): void {
    const away = ({ node }: Component) => distance(node.position, wolf.node.position);
    const nearest = <One extends Component>(all: readonly One[]): One | undefined =>
      [...all].sort((a, b) => away(a) - away(b))[0];
    const stake = nearest([...this.placed.values(), ...this.standing]);
    const sheep = nearest(this.sheep);
    if (stake && away(stake) < 1.1 * this.given.pitch) wolf.ram(stake, () => sheep?.flinch());
    else super.foil(wolf);
  }
}
