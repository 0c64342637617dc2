import { Crossing, cellsOf } from './Crossing';
import { FenceLevel } from './FenceLevel';
import { baiCaiNode, langNode, shipNode, xianjingNode, yangNode } from './views';

const TURN = 0.1;

/** Wolves are fenced off or lured into pits, while the sheep eat up the cabbages over the water. */
export class JOT_xycc extends FenceLevel {
  protected run(): void {
    const crossing = new Crossing(this.ground);
    const { GameArea } = this.given;
    const wolves = GameArea.getAllBelow(langNode);
    const sheep = GameArea.getAllBelow(yangNode);
    const boats = GameArea.getAllBelow(shipNode);
    const cabbages = GameArea.getAllBelow(baiCaiNode);
    const pits = GameArea.getAllBelow(xianjingNode);
    const turn = () => {
      const free = new Set(crossing.wolves.filter(({ isTrapped }) => !isTrapped));
      const there = new Set(crossing.cabbages);
      const outcome = crossing.turn();
      this.follow(sheep, cellsOf(crossing.sheep), TURN);
      this.follow(boats, cellsOf(crossing.boats), TURN);
      this.follow(wolves, cellsOf(crossing.wolves), TURN);
      for (const cabbage of cabbages) {
        const { cell } = cabbage.given;
        if (there.has(cell) && !crossing.cabbages.has(cell)) cabbage.eaten();
      }
      crossing.wolves.forEach((wolf, i) => {
        if (!free.has(wolf)) return;
        if (wolf.isTrapped) pits.find(({ given }) => given.cell === wolf.cell)?.swallow(wolves[i]);
        else if (wolf.hasGivenUp && wolf.way.length === 0) wolves[i].baiTouAni();
      });
      if (!outcome) return;
      this.cancel(turn);
      this.after(1, () => (outcome === 'won' ? this.win(sheep) : this.lose(sheep)));
    };
    this.every(TURN, turn, { first: 0 });
  }
}
