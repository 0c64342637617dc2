import { distance, length, minus, type Point, plus, stage, times, turned, unit } from '../../stage';
import type { FishBase } from './FishBase';
import { FishConfig } from './FishConfig';
import type { Pond } from './Pond';

/** How well somebody steers. */
export interface Skill {
  /** Steps from what he sees to what his finger does. */
  reaction: number;
  /** Degrees by which the finger misses its way. */
  tremor: number;
  /** How far he keeps away from dangerous fish, in their lengths. */
  care: number;
}

export const steady: Skill = { reaction: 18, tremor: 20, care: 0.45 };
export const hasty: Skill = { reaction: 75, tremor: 40, care: 0.01 };

const WAYS = Array.from({ length: 16 }, (_, i) => turned({ x: 0, y: 1 }, i * 22.5));
/** He looks so many steps ahead. */
const AHEAD = [10, 25, 40, 60];

/** The way to the best meal in sight that leads past no dangerous fish. */
export function bestWay(pond: Pond, care: number): Point {
  const { school } = pond;
  const { place, level } = school;
  const seen = pond.fish.filter((fish) => !fish.school && pond.sees(fish));
  const size = Math.max(...school.fish.map((fish) => length(fish.place) + fish.length / 2));
  const after = (fish: FishBase, steps: number) =>
    plus(fish.position, times(fish.heading, steps * FishConfig[fish.level].aiSpeed));
  const appeal = (way: Point, fish: FishBase) => {
    const there = minus(fish.position, place);
    const towards = way.x * there.x + way.y * there.y;
    return (
      (2 ** (fish.level - level) * Math.max(0, towards / length(there)) ** 4) /
      (200 + length(there))
    );
  };
  const fear = (way: Point, fish: FishBase) =>
    Math.max(
      ...AHEAD.map((steps) => {
        const there = school.inPond(plus(place, times(way, steps * school.moveSpeed)));
        const gap = distance(there, after(fish, steps)) - size - fish.length / 2;
        return Math.max(0, 1 - gap / (care * fish.length)) / (1 + steps / 60);
      }),
    );
  const score = (way: Point) => {
    const joy = Math.max(
      0,
      ...seen.filter((fish) => fish.level <= level).map((fish) => appeal(way, fish)),
    );
    const worry = seen
      .filter((fish) => fish.level > level)
      .reduce((sum, fish) => sum + fear(way, fish), 0);
    // With nothing to eat he looks around, rather in the middle than at the edge.
    const goOn = 1e-4 * (way.x * school.heading.x + way.y * school.heading.y);
    const inwards = -1e-7 * (way.x * place.x + way.y * place.y);
    return joy + goOn + inwards - worry;
  };
  const scores = WAYS.map(score);
  return WAYS[scores.indexOf(Math.max(...scores))];
}

/** Plays until the run ends or the time is over, in steps. */
export function play(pond: Pond, { reaction, tremor, care }: Skill, most = 60 * 60 * 20): number {
  let step = 0;
  for (; pond.isPlaying && step < most; step++) {
    if (step % reaction === 0)
      pond.school.follow(turned(unit(bestWay(pond, care)), (stage.random() * 2 - 1) * tremor));
    pond.step();
  }
  return step;
}
