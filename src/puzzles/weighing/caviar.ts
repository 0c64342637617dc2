import type { Prefab } from '../../stage';
import type { Rider, Row } from './offers';
import { sale } from './sale';
import { WeighLevel } from './WeighLevel';

/** Caviar rides on the goods; only their weight counts. */
export class jot_cutPolygonMeat2 extends WeighLevel {
  protected override readonly offset: number = 20;
}

/** Exactly one grain of caviar is wanted, whatever it lies on. */
export class jot_cutPolygonMeat3 extends jot_cutPolygonMeat2 {
  protected override gameEnd(): void {
    const { counter } = this.given;
    const { wanted } = this.shop;
    const grains = counter.spots.filter((grain) => counter.hasOnPlate(grain)).length;
    if (grains === 1) {
      counter.decide('win', wanted);
      this.sell();
    } else if (grains === 0 && counter.weighed.length === 0) counter.decide('none', 0);
    else counter.decide(grains > 1 ? 'more' : 'less', grains * wanted);
  }
}

type Place = [x: number, y: number];

const caviar = (...places: Place[]): Rider[] =>
  places.map(([x, y]) => ({ x, y, picture: 'things/caviar-grain', height: 46 }));

const square = (far: number): Place[] => [
  [-far, far],
  [far, far],
  [far, -far],
  [-far, -far],
];

const toast: Row = {
  goods: 'toast',
  total: 30000,
  wanted: 10000,
  tolerance: 1500,
  who: 'cat',
  wish: '来10000元鱼子酱，三分之一。',
  win: '一口一万，慢慢嚼……',
  riders: caviar(...[-110, -37, 37, 110].flatMap((x) => [-95, 0, 95].map((y): Place => [x, y]))),
};

const oneGrain: Row = {
  goods: 'toast',
  total: 80,
  wanted: 10,
  tolerance: 2,
  who: 'mouse',
  wish: '我只有10块钱，来一粒鱼子酱。',
  win: '一粒也是鱼子酱！',
  more: '太多啦，我只买得起一粒！',
  less: '鱼子酱呢？吐司我家里有。',
  riders: caviar(...square(110), ...square(40)),
};

export const prefabs: Record<string, Prefab> = {
  level_cutMeat_6: () => {
    const { level, tools } = sale(toast);
    return level.add(jot_cutPolygonMeat2, tools);
  },
  level_cutMeat_10: () => {
    const { level, tools } = sale(oneGrain);
    return level.add(jot_cutPolygonMeat3, tools);
  },
};
