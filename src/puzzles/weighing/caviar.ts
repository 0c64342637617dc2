import { WeighLevel } from './WeighLevel';

/** Caviar rides on the goods; only their weight counts. */
export class jot_cutPolygonMeat2 extends WeighLevel {
  protected override readonly offset: number = 20;
}

/** Exactly one grain of caviar is wanted, whatever it lies on. */
export class jot_cutPolygonMeat3 extends jot_cutPolygonMeat2 {
  protected override gameEnd(): void {
    const { counter, riders } = this.given;
    const { plate, wanted } = this.shop;
    const grains = riders?.children.filter((grain) => plate.holds(grain.worldPosition)).length ?? 0;
    if (counter.isSold) return;
    if (grains === 1) {
      counter.decide('win', wanted);
      this.sell();
    } else if (grains === 0 && counter.weighed.length === 0) counter.decide('none', 0);
    else counter.decide(grains > 1 ? 'more' : 'less', grains * wanted);
  }
}
