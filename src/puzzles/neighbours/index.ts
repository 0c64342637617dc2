import { background } from '../../framework/parts';
import { fromEach } from '../../kit/fromEach';
import { Guide } from '../../kit/guide';
import { Opening } from '../../kit/remark';
import { freeRoom } from '../../kit/room';
import { drawing, Node, type Prefab, type Shape } from '../../stage';
import { Bather } from './Bather';
import type { Plot } from './lands';
import { HEIGHT, layoutOf, SIZE } from './layout';
import { moveObj, villager } from './moveObj';
import { NearJudge } from './NearJudge';
import { NearJudge_SU } from './NearJudge_SU';
import { ground } from './NearObj';
import { kindsIn } from './quarrel';
import { type Village, villages } from './villages';

/** The earth below the plots; where one is pulled out it is seen. */
function soil(plots: readonly Plot[]): Node {
  const around = (color: number, width: number, y: number) =>
    plots.map(
      ({ outline }): Shape => ({
        polygon: outline,
        fill: color,
        shift: { x: 0, y },
        stroke: { color, width },
      }),
    );
  return drawing(
    { name: 'soil' },
    ...around(0x6ea543, 34, -12),
    ...around(0xffffff, 34, 0),
    ...plots.map(({ outline }): Shape => ({ polygon: outline, fill: 0x9a6a44 })),
  );
}

function villageLevel(village: Village): Node {
  const { plots, hasClans } = village;
  const { radius, exit, homes } = layoutOf(village);
  const gridRoot = new Node(
    'gridRoot',
    {},
    ...plots.map((plot, i) => ground(String(i), plot, i % 2 === 0 ? 'light' : 'dark')),
  );
  const people = kindsIn(village).map((kind, i) =>
    Object.assign(villager(kind, SIZE), { ...homes[i] }),
  );
  const bather = Object.keys(village.residents ?? {}).findIndex((plot) => +plot === village.bather);
  people[bather]?.add(Bather, { picture: people[bather].need(moveObj).given.picture });
  const moveRoot = new Node('moveRoot', { order: 1 }, ...people);
  const y = freeRoom().middle + HEIGHT / 2 - 14 - radius;
  const land = new Node(
    'land',
    { width: 750, height: 2 * HEIGHT, y },
    soil(plots),
    gridRoot,
    moveRoot,
  );
  // In the first village a hand shows what to do with whoever waits.
  if (village === villages.Level_PIM_NearJudge1)
    land.add(Guide, { way: [homes[0], plots[plots.length - 4].middle] });
  if (village === villages.Level_PIM_NearJudge1 || village === villages.Level_SU_NearJudge5)
    people[people.length - 1].add(Opening, { words: '斜着也算相邻！', place: { x: 0, y: SIZE } });
  return new Node('village', {}, background('meadow'), land).add(
    hasClans ? NearJudge_SU : NearJudge,
    { village, land, gridRoot, moveRoot, exit },
  );
}

export const prefabs: Record<string, Prefab> = fromEach(
  villages,
  (village) => () => villageLevel(village),
);
