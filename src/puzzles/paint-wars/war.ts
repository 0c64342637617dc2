import { reachedFrom } from '../../kit/board';
import type { Rules } from '../../kit/turns';
import { areNeighbours, isGreen, type WorldMap } from './lands';

export interface War {
  /** Of each land. */
  greens: readonly boolean[];
  shots: number;
}

/** From a land to one of the other colour. */
export type Shot = readonly [from: number, to: number];

export const SHOTS = 2;

/** Land of one colour that hangs together. */
export function groupOf({ lands }: WorldMap, { greens }: War, land: number): number[] {
  return [
    ...reachedFrom([land], (at) =>
      lands.flatMap((other, i) =>
        greens[i] === greens[at] && areNeighbours(lands[at], other) ? [i] : [],
      ),
    ),
  ];
}

/** Paint spreads over all that hangs together. After two shots the wolves want all of it. */
export function rulesOf(map: WorldMap): Rules<War, Shot> {
  return {
    start: { greens: map.lands.map(isGreen), shots: 0 },
    turns({ greens, shots }) {
      if (shots === SHOTS) return [];
      const of = (wanted: boolean) => greens.flatMap((green, i) => (green === wanted ? [i] : []));
      const pairs = of(false).flatMap((wolf) => of(true).map((sheep): Shot => [wolf, sheep]));
      // That sheep can shoot, too, is only thought of when there is no other way.
      return [...pairs, ...pairs.map(([wolf, sheep]): Shot => [sheep, wolf])];
    },
    after(war, [from, to]) {
      const group = groupOf(map, war, to);
      const greens = war.greens.map((green, i) => (group.includes(i) ? war.greens[from] : green));
      return { greens, shots: war.shots + 1 };
    },
    verdict({ greens, shots }) {
      if (shots < SHOTS) return undefined;
      return greens.includes(true) ? 'lost' : 'won';
    },
  };
}
