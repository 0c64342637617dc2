import { fromEach } from '../../kit/fromEach';
import { lazily } from '../../kit/lazily';
import { playOn, playWin, type Touches } from '../../kit/turns';
import type { Solution } from '../../shell/solution';
import { type Node, type Point, plus } from '../../stage';
import { layoutOf } from './layout';
import { NearJudge } from './NearJudge';
import { type Deed, MIDDLE, NOWHERE, type Peace, rulesOf } from './quarrel';
import { type Village, villages } from './villages';

/** Where the middle is taken, below whoever stands on it. */
const BESIDE = { x: 0, y: -70 };

/** From where everybody without a plot waits, and with the middle there once it is free. */
export function placing(
  { plots }: Village,
  homes: readonly Point[],
  outside: Point,
): Touches<Peace, Deed> {
  return (deed, { at, isFree }) => {
    const placeOf = (plot: number) => (plot === MIDDLE && isFree ? outside : plots[plot].middle);
    const way = (from: Point, to: Point): Solution => [
      { draw: [from, to], in: 'land' },
      { wait: 0.5 },
    ];
    if (deed === 'pull') return way(plus(plots[MIDDLE].middle, BESIDE), plus(outside, BESIDE));
    const [who, plot] = deed;
    return way(at[who] === NOWHERE ? homes[who] : placeOf(at[who]), placeOf(plot));
  };
}

export function atFirst(village: Village): Touches<Peace, Deed> {
  const { homes, exit } = layoutOf(village);
  return placing(village, homes, { x: 0, y: exit.y });
}

export const solutions = lazily(
  fromEach(villages, (village) => () => playWin(rulesOf(village), atFirst(village))),
);

export function wayOn(level: Node) {
  const game = level.getBelow(NearJudge);
  if (!game) return undefined;
  const { village, gridRoot } = game.given;
  const { exit } = layoutOf(village);
  const outside = game.now.isFree ? gridRoot.children[MIDDLE].position : { x: 0, y: exit.y };
  const places = game.people.map(({ position }) => position);
  return playOn(level, placing(village, places, outside));
}
