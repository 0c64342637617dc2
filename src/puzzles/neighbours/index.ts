import { background } from '../../framework/parts';
import { fromEach } from '../../kit/fromEach';
import { Guide } from '../../kit/guide';
import { freeRoom } from '../../kit/room';
import { drawing, Node, type Point, type Prefab, plus, type Shape } from '../../stage';
import { Bather } from './Bather';
import type { Plot } from './lands';
import { HEIGHT, layoutOf, SIZE } from './layout';
import { Mask } from './Mask';
import { villager } from './moveObj';
import { NearJudge } from './NearJudge';
import { NearJudge_SU } from './NearJudge_SU';
import { ground } from './NearObj';
import { kindsIn } from './quarrel';
import { type Village, villages } from './villages';

/** The earth below the plots; where one is pulled out it is seen. */
function soil(all: readonly Plot[]): Node {
  const plots = all.filter(({ isSky }) => !isSky);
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

/** Px from the lower edge of the picture of a night up to its moon. */
const MOONRISE = 1181;

/** A night whose moon is where somebody can sit on it. */
function nightAround(seat: Point): Node {
  const picture = background('night');
  const moonY = picture.y + MOONRISE * picture.scale;
  picture.y -= Math.max(0, moonY - seat.y);
  return picture;
}

function villageLevel(village: Village): Node {
  const { plots, hasClans, residents = {}, bather, masked } = village;
  const { radius, exit, homes } = layoutOf(village);
  const gridRoot = new Node(
    'gridRoot',
    {},
    ...plots.map((plot, i) => ground(String(i), plot, i % 2 === 0 ? 'light' : 'dark')),
  );
  const people = kindsIn(village).map((kind, i) =>
    Object.assign(villager(kind, SIZE), { ...homes[i] }),
  );
  const livesOn = (plot?: number) =>
    people[Object.keys(residents).findIndex((one) => Number(one) === plot)];
  livesOn(bather)?.add(Bather);
  livesOn(masked)?.add(Mask);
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
    land.add(Guide, { way: [homes[0], plots[0].middle] });
  const sky = plots.find(({ isSky }) => isSky);
  const behind = sky ? nightAround(plus(land, sky.middle)) : background('meadow');
  return new Node('village', {}, behind, land).add(hasClans ? NearJudge_SU : NearJudge, {
    village,
    land,
    gridRoot,
    moveRoot,
    exit,
  });
}

export const prefabs: Record<string, Prefab> = fromEach(
  villages,
  (village) => () => villageLevel(village),
);
