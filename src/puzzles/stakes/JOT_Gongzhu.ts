import { FenceLevel } from './FenceLevel';
import { langNode, yangNode } from './view/animals';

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
    const lengths = ways.map(({ length }) => length).filter((length) => length > 0);
    if (lengths.length > 0) this.after(Math.min(...lengths) * STEP, () => this.lose(sheep, wolves));
    else this.after(RELIEF, () => this.win(sheep));
  }
}
