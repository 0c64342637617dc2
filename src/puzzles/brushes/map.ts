import type { Rules } from '../../kit/turns';
import type { Point } from '../../stage';

export type Paint = 'R' | 'Y' | 'O';

/** The paint of each region, `.` for none; and whether both paints have been mixed to a third one. */
export interface MapState {
  regions: string;
  isMixed: boolean;
}

/** Where paint is dropped: a region's number, or on the other paint. */
export type Goal = number | 'paint';
export type Dab = readonly [paint: Paint, onto: Goal];

/** Half the map. */
export const HALF = 300;
/** Half the square in the middle. */
const CORE = 108;
/** Between a region's edge and its paint. */
const GAP = 16;

interface Region {
  outline: readonly Point[];
  /** Where its face is. */
  middle: Point;
  neighbours: readonly number[];
}

/** An L around each corner, and a square that touches all of them. */
export const regions: readonly Region[] = [
  ...[
    { x: -1, y: 1 },
    { x: 1, y: 1 },
    { x: 1, y: -1 },
    { x: -1, y: -1 },
  ].map(({ x, y }, i): Region => {
    const at = (along: number, up: number) => ({ x: along * x, y: up * y });
    const [near, far, core] = [GAP, HALF - GAP, CORE + GAP];
    return {
      outline: [
        at(far, far),
        at(near, far),
        at(near, core),
        at(core, core),
        at(core, near),
        at(far, near),
      ],
      middle: at((HALF + CORE) / 2, (HALF + CORE) / 2),
      neighbours: [(i + 1) % 4, (i + 3) % 4, 4],
    };
  }),
  {
    outline: [
      { x: -CORE + GAP, y: CORE - GAP },
      { x: CORE - GAP, y: CORE - GAP },
      { x: CORE - GAP, y: -CORE + GAP },
      { x: -CORE + GAP, y: -CORE + GAP },
    ],
    middle: { x: 0, y: 0 },
    neighbours: [0, 1, 2, 3],
  },
];

/** The region that holds a place on the map; what lies in a gap belongs to the next one. */
export function regionAt({ x, y }: Point): number | undefined {
  if (Math.max(Math.abs(x), Math.abs(y)) > HALF + GAP) return undefined;
  if (Math.max(Math.abs(x), Math.abs(y)) < CORE) return 4;
  return regions.findIndex(({ middle }) => middle.x * x >= 0 && middle.y * y >= 0);
}

/** Two paints, and a third one when they are mixed; then both are gone. No neighbours may look alike. */
export class MapColouring implements Rules<MapState, Dab> {
  readonly start: MapState = { regions: '.....', isMixed: false };

  paints({ isMixed }: MapState): Paint[] {
    return isMixed ? ['O'] : ['R', 'Y'];
  }

  turns(state: MapState): Dab[] {
    const dabs = this.paints(state).flatMap((paint) =>
      regions.flatMap((_, i): Dab[] => (state.regions[i] === paint ? [] : [[paint, i]])),
    );
    return state.isMixed ? dabs : [...dabs, ['R', 'paint'], ['Y', 'paint']];
  }

  after({ regions: before, isMixed }: MapState, [paint, onto]: Dab): MapState {
    if (onto === 'paint') return { regions: before, isMixed: true };
    return { regions: before.slice(0, onto) + paint + before.slice(onto + 1), isMixed };
  }

  /** All regions that look like one beside them. */
  clashes({ regions: painted }: MapState): number[] {
    return [...painted].flatMap((paint, i) => {
      const isLike = regions[i].neighbours.some((other) => painted[other] === paint);
      return paint !== '.' && isLike ? [i] : [];
    });
  }

  /** The regions are judged one after the other, until one is bare. */
  verdict(state: MapState): 'won' | 'lost' | undefined {
    const bare = state.regions.indexOf('.');
    const [clash] = this.clashes(state);
    if (clash !== undefined && (bare < 0 || clash < bare)) return 'lost';
    return bare < 0 ? 'won' : undefined;
  }
}
