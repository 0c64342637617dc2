import { soundManager } from '../../framework/soundManager';
import { between, type Node } from '../../stage';
import { moveObj } from './moveObj';
import { NearJudge } from './NearJudge';

const FLIGHT = 0.26;
const STINGS = 2;

/** Pigs and bees: whoever is put beside the other kind, it is the pig that gets stung. */
export class NearJudge_SU extends NearJudge {
  protected override async fight(quarrel: Node[]): Promise<void> {
    const bees = quarrel.filter((one) => one.name === 'mifen');
    const pigs = quarrel.filter((one) => one.name === 'zhu');
    // Two of a kind only quarrel about one place.
    if (bees.length === 0 || pigs.length === 0) return super.fight(quarrel);
    this.after(FLIGHT, () => {
      for (const pig of pigs) this.raiseDust(pig.position);
    });
    for (let round = 0; round < STINGS; round++) {
      const pig = pigs[round % pigs.length];
      await Promise.all(bees.map((bee) => this.sting(bee, pig)));
    }
  }

  private async sting(bee: Node, pig: Node): Promise<void> {
    const home = bee.position;
    bee.order = 1000;
    bee.need(moveObj).feel('cross');
    bee.need(moveObj).face(pig);
    await bee
      .tween()
      .to(FLIGHT, { ...between(home, pig.position, 0.75) }, 'quadIn')
      .end();
    soundManager.playSound('sting');
    pig.need(moveObj).feel('hurt');
    await bee
      .tween()
      .to(FLIGHT, { ...home }, 'quadOut')
      .end();
  }
}
