import { fromEach, shortestChain } from '../../kit/board';
import type { Move, Solution } from '../../shell/solution';
import type { Point } from '../../stage';
import { type Beam, EXIT, reachOf, readBeams } from './beams';
import { boards, ROUND_THE_BACK } from './boards';
import { middleIn, RED_ROW } from './looks';

/** The fewest slides that bring the red beam to the exit. */
export function slidesOf(drawing: string): Solution {
  const beams = readBeams(drawing);
  const red = beams.findIndex(({ isRed }) => isRed);
  const lying = (places: readonly number[]): Beam[] =>
    beams.map((beam, i) => ({ ...beam, at: places[i] }));
  const chain = shortestChain(
    beams.map(({ at }) => at),
    function* (places) {
      const now = lying(places);
      for (const [i, beam] of now.entries()) {
        const { least, most } = reachOf(now, beam);
        // Near places first, so that no slide goes farther than it must.
        for (let at = beam.at - 1; at >= least; at--) yield places.with(i, at);
        for (let at = beam.at + 1; at <= most; at++) yield places.with(i, at);
      }
    },
    (places) => places[red] === EXIT,
  );
  if (!chain) throw new Error(`no way out: ${drawing}`);
  return chain.slice(1).map((places, i) => slide(lying(chain[i]), places));
}

/** The finger drags the one beam that lies elsewhere afterwards. */
function slide(beams: readonly Beam[], places: readonly number[]): Move {
  const moved = beams.findIndex(({ at }, i) => at !== places[i]);
  const { axis, lane, at } = beams[moved];
  const placeAt = (cell: number) => (axis === 'x' ? middleIn(cell, lane) : middleIn(lane, cell));
  return drag(placeAt(at), placeAt(places[moved]));
}

/** Not so fast that it is a flick. */
export const drag = (from: Point, to: Point): Move => ({
  draw: [from, to],
  in: 'coordinate',
  seconds: 0.35,
});

const inRedRow = (column: number): Point => middleIn(column, RED_ROW);

/** Searched only when somebody asks for it: the last boards take a while. */
const lazily = (finders: Readonly<Record<string, () => Solution>>): Record<string, Solution> =>
  Object.defineProperties(
    {},
    fromEach(finders, (get) => ({ enumerable: true, get })),
  );

export const solutions = lazily({
  ...fromEach(boards, (drawing) => () => slidesOf(drawing)),
  [ROUND_THE_BACK]: () => [
    drag(inRedRow(0), inRedRow(-2)),
    { wait: 0.8 },
    drag(inRedRow(3), inRedRow(4)),
  ],
  RedBlock_Brittle: () => [
    ...Array.from({ length: 3 }, () => ({ tap: inRedRow(2), in: 'coordinate' })),
    drag(inRedRow(0), inRedRow(4)),
  ],
});
