import { type Component, distance } from '../../stage';
import { FenceLevel } from './FenceLevel';
import { type Hunter, langNode, yangNode } from './view/animals';

/** Seconds that a hungry wolf needs for a cell. */
const STEP = 0.08;
/** Seconds until the sheep believe that they are safe. */
const RELIEF = 3;

/** No wolf may get to a sheep. */
export class JOT_Gongzhu extends FenceLevel {
  protected run(): void {
    const { GameArea } = this.given;
    const wolves = GameArea.getAllBelow(langNode);
    const sheep = GameArea.getAllBelow(yangNode);
    for (const one of sheep) one.show('scared');
    const prey = sheep.map(({ given }) => given.cell);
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
    const sheep = nearest(this.given.GameArea.getAllBelow(yangNode));
    if (stake && away(stake) < 1.1 * this.given.pitch) wolf.ram(stake, () => sheep?.flinch());
    else super.foil(wolf);
  }
}
