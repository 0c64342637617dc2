import { FenceLevel } from './FenceLevel';
import { Crossing, cellsOf } from './rules/Crossing';
import { type Outcome, outcomeOf } from './rules/outcome';
import { langNode, yangNode } from './view/animals';
import { baiCaiNode, shipNode, xianjingNode } from './view/things';

const TURN = 0.1;
/** Seconds to see how it came about. */
const LOOK = 1;

/** Wolves are fenced off or lured into pits, while the sheep eat up the cabbages over the water. */
export class JOT_xycc extends FenceLevel {
  protected foresee(): Outcome {
    return outcomeOf(new Crossing(this.ground.copy()));
  }

  protected run(): void {
    const crossing = new Crossing(this.ground);
    const turn = () => {
      const outcome = crossing.turn();
      this.show(crossing);
      if (!outcome) return;
      this.cancel(turn);
      this.after(LOOK, () => {
        const sheep = this.given.GameArea.getAllBelow(yangNode);
        if (outcome === 'won') this.win(sheep);
        else this.lose(sheep, this.catcherOf(sheep, this.freeWolves));
      });
    };
    this.every(TURN, turn, { first: 0 });
  }

  private get freeWolves(): langNode[] {
    return this.given.GameArea.getAllBelow(langNode).filter((wolf) => !wolf.isGone);
  }

  private show({ wolves, sheep, boats, cabbages }: Crossing): void {
    const { GameArea } = this.given;
    const hunters = GameArea.getAllBelow(langNode);
    const prey = GameArea.getAllBelow(yangNode);
    this.follow(prey, cellsOf(sheep), TURN);
    this.follow(GameArea.getAllBelow(shipNode), cellsOf(boats), TURN);
    this.follow(hunters, cellsOf(wolves), TURN);
    for (const [i, { isAboard }] of sheep.entries()) prey[i].isCarried = isAboard;
    for (const cabbage of GameArea.getAllBelow(baiCaiNode))
      if (!cabbages.has(cabbage.given.cell)) cabbage.eaten();
    for (const [i, { cell, isTrapped, hasGivenUp, way }] of wolves.entries()) {
      if (isTrapped) this.pitAt(cell)?.swallow(hunters[i]);
      else if (hasGivenUp && way.length === 0) hunters[i].baiTouAni();
    }
  }

  private pitAt(cell: number): xianjingNode | undefined {
    return this.given.GameArea.getAllBelow(xianjingNode).find(({ given }) => given.cell === cell);
  }
}
