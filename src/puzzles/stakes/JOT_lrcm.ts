import { FenceLevel } from './FenceLevel';
import { FoodChain } from './rules/FoodChain';
import { type Outcome, outcomeOf } from './rules/outcome';
import { langNode, lieRenNode, yangNode } from './view/animals';

const TURN = 0.2;

/** The small ones get to their ball while everybody who hunts is fenced off from his prey. */
export class JOT_lrcm extends FenceLevel {
  protected foresee(): Outcome {
    return outcomeOf(new FoodChain(this.ground));
  }

  protected run(): void {
    const chain = new FoodChain(this.ground);
    const { GameArea } = this.given;
    const hunters = GameArea.getAllBelow(lieRenNode);
    const wolves = GameArea.getAllBelow(langNode);
    const sheep = GameArea.getAllBelow(yangNode);
    const turn = () => {
      const before = [...chain.hunters, ...chain.wolves];
      const outcome = chain.turn();
      this.follow(sheep, chain.sheep, TURN);
      this.follow(hunters, chain.hunters, TURN);
      this.follow(wolves, chain.wolves, TURN);
      const now = [...chain.hunters, ...chain.wolves];
      for (const [i, one] of [...hunters, ...wolves].entries())
        if (now[i] === before[i]) one.baiTouAni();
      if (!outcome) return;
      this.cancel(turn);
      this.after(TURN, () =>
        outcome === 'won' ? this.win(sheep) : this.lose(sheep, this.catcherOf(sheep, wolves)),
      );
    };
    this.every(TURN, turn, { first: 0 });
  }
}
