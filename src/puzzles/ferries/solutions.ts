import { fromEach } from '../../kit/fromEach';
import { lazily } from '../../kit/lazily';
import { playOn, playTurns, playWin, type Touches } from '../../kit/turns';
import type { Solution } from '../../shell/solution';
import type { Node } from '../../stage';
import { rulesOf, type Trip, type Turn } from './crossing';
import { type River, rivers } from './crossings';
import { KAV_WolfAndSheep } from './KAV_WolfAndSheep';

const touchesIn =
  ({ cast }: River): Touches<Trip, Turn> =>
  (turn) =>
    turn === 'row'
      ? [{ press: 'btn_Yellow' }, { wait: 1.2 }]
      : [{ tap: `${cast[turn]}${turn}` }, { wait: 0.3 }];

export const play = (river: River, ...turns: Turn[]): Solution =>
  playTurns(rulesOf(river), turns, touchesIn(river));

export const solutions = lazily(
  fromEach(rivers, (river) => () => playWin(rulesOf(river), touchesIn(river))),
);

export function wayOn(level: Node) {
  const river = level.getBelow(KAV_WolfAndSheep)?.given.river;
  return river && playOn(level, touchesIn(river));
}
