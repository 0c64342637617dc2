import { placeOf } from '../../kit/board';
import {
  between,
  Component,
  distance,
  drawing,
  minus,
  type Node,
  type Point,
  plus,
  type Shape,
} from '../../stage';
import { BoardConfig, BoardType, type Laid, type River } from './river';
import { curve, PITCH } from './steps';

const SIDE = PITCH / 2;

/** The ways over a plank, from its middle. */
function waysOver(type: BoardType): Point[][] {
  const [left, right] = [-SIDE, SIDE];
  switch (type) {
    case BoardType.Straight:
      return [
        [
          { x: 0, y: -SIDE },
          { x: 0, y: SIDE },
        ],
      ];
    case BoardType.Overlapping:
      return [
        [
          { x: left, y: SIDE },
          { x: right, y: -SIDE },
        ],
        [
          { x: left, y: -SIDE },
          { x: right, y: SIDE },
        ],
      ];
    case BoardType.Circuitous:
      return [bend(SIDE, -SIDE)];
    case BoardType.DownCircutous:
      return [bend(-SIDE, 0)];
  }
}

/** Between the ways there and back, which differ a little. */
function bend(y: number, pull: number): Point[] {
  const ends = [
    { x: -SIDE, y },
    { x: SIDE, y },
  ] as const;
  const way = Array.from({ length: 17 }, (_, i) =>
    curve(ends[0], { x: 0, y: pull }, ends[1], i / 16),
  );
  return way.map((place, i) => {
    const back = way[way.length - 1 - i];
    return between(place, { x: -back.x, y: back.y }, 0.5);
  });
}

const stroke = (line: Point[], color: number, width: number): Shape => ({
  line,
  stroke: { color, width },
});

const BEAM = 0xa5633a;
/** From one gap between boards to the next. */
const GAP = 15;

/** A boardwalk, shown as the sheep will go over it. */
function walkway(line: Point[]): Shape[] {
  const gaps: Shape[] = [];
  let walked = GAP / 2;
  line.slice(1).forEach((to, i) => {
    const from = line[i];
    const leg = distance(from, to);
    for (; walked < leg; walked += GAP) {
      const at = between(from, to, walked / leg);
      const aside = { x: ((to.y - from.y) * 15) / leg, y: ((from.x - to.x) * 15) / leg };
      gaps.push(stroke([minus(at, aside), plus(at, aside)], BEAM, 3));
    }
    walked -= leg;
  });
  return [stroke(line, BEAM, 46), stroke(line, 0xe6b887, 36), ...gaps];
}

const rims = (line: Point[]): Shape => stroke(line, 0xffffff, 56);

/** The middle of a plank that lies in the river. */
export function plankPlace({ grid }: River, { type, cell }: Laid): Point {
  const { x, y } = placeOf(grid, cell, PITCH);
  return { x: x + (BoardConfig[type] - 1) * SIDE, y };
}

/** Where a plank belongs, without the plank. */
export const trace = (type: BoardType): Node =>
  drawing(
    { name: 'trace' },
    ...waysOver(type).map((line) => stroke(line, 0xffffff, 54)),
    ...waysOver(type).map((line) => stroke(line, 0x8fd3fa, 40)),
  );

/** A plank in a stack, in the hand or in the river. */
export class Plank extends Component<{ type: BoardType }> {
  /** Its left cell, once it has been laid. */
  cell = -1;

  get type(): BoardType {
    return this.given.type;
  }

  /** From the middle of the plank to that of its left cell. */
  get left(): Point {
    return { x: -(BoardConfig[this.type] - 1) * SIDE, y: 0 };
  }
}

export function plank(type: BoardType): Node {
  const ways = waysOver(type);
  const size = { width: BoardConfig[type] * PITCH, height: PITCH };
  const look = drawing({ name: 'plank', ...size }, ...ways.map(rims), ...ways.flatMap(walkway));
  return look.add(Plank, { type });
}
