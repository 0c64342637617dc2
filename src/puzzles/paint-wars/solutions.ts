import { fromEach } from '../../kit/fromEach';
import { playOn, playWin, type Touches } from '../../kit/turns';
import type { Node } from '../../stage';
import { JOT_Discolour } from './JOT_Discolour';
import { maps, middleOf, type WorldMap } from './lands';
import { rulesOf, type Shot, type War } from './war';

export const touchesOn =
  (map: WorldMap): Touches<War, Shot> =>
  (shot) => [
    { draw: shot.map((land) => middleOf(map, map.lands[land])), in: 'GameArea', seconds: 0.4 },
    { wait: 2.5 },
  ];

export const solutions = fromEach(maps, (map) => playWin(rulesOf(map), touchesOn(map)));

export function wayOn(level: Node) {
  const map = level.getBelow(JOT_Discolour)?.given.map;
  return map && playOn(level, touchesOn(map));
}
