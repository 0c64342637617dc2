import { searchChain } from '../../kit/board';
import { fromEach } from '../../kit/fromEach';
import { lazily } from '../../kit/lazily';
import { atOnce, bitByBit } from '../../kit/searching';
import type { Move, Solution } from '../../shell/solution';
import type { Node, Point } from '../../stage';
import { type Beam, EXIT, reachOf, readBeams } from './beams';
import { boards, ROUND_THE_BACK } from './boards';
import { KAV_RedBlock } from './KAV_RedBlock';
import { middleIn, RED_ROW } from './looks';

/** The fewest slides that bring the red beam to the exit. */
function* slidesOf(beams: readonly Beam[]): Generator<void, Solution | undefined> {
  const red = beams.findIndex(({ isRed }) => isRed);
  const lying = (places: readonly number[]): Beam[] =>
    beams.map(({ now, ...beam }, i) => ({ ...beam, at: places[i] }));
  const chain = yield* searchChain(
    beams.map(({ at }) => at),
    function* (places) {
      const now = lying(places);
      for (const [i, beam] of now.entries()) {
        const { least, most } = reachOf(now, beam);
        const slid = (to: number) => places.map((at, other) => (other === i ? to : at));
        // Near places first, so that no slide goes farther than it must.
        for (let at = beam.at - 1; at >= least; at--) yield slid(at);
        for (let at = beam.at + 1; at <= most; at++) yield slid(at);
      }
    },
    (places) => places[red] === EXIT,
  );
  return chain?.slice(1).map((places, i) => slide(lying(chain[i]), places));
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

export const solutions = lazily({
  ...fromEach(boards, (drawing) => () => atOnce(slidesOf(readBeams(drawing))) ?? []),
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

/** Boards with a trick of their own have none: sliding alone doesn't win them. */
export const wayOn = (level: Node): Promise<Solution | undefined> =>
  bitByBit(slidesOf(level.getBelow(KAV_RedBlock)?.beams ?? []));
