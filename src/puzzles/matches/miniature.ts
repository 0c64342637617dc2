import { colours } from '../../framework/parts';
import { Drawing, drawing, type Node, type Shape, turned } from '../../stage';
import { columns, headOf, LENGTH, type Slot, slotsOf } from './slots';

const WOOD = 0x9a5f3c;
const HEAD = 0xf0446a;

/** One of the five characters, small, around (0, 0). */
export const miniature = (place: number, bars: readonly number[], scale: number): Shape[] =>
  bars.flatMap((bar): Shape[] => {
    const { x, y, angle } = slotsOf(place)[bar];
    const middle = { x: x * scale, y: y * scale, angle };
    const half = turned({ x: 0, y: (LENGTH / 2) * scale }, angle);
    const line = [-1, 1].map((side) => ({
      x: middle.x + side * half.x,
      y: middle.y + side * half.y,
    }));
    return [
      { line, stroke: { color: WOOD, width: 18 * scale } },
      { circle: headOf(middle, LENGTH * scale), radius: 14 * scale, fill: HEAD },
    ];
  });

const WIDTH = 104;
const HEIGHT = 136;
/** From the middle of a character to the glass above the thumb. */
const ABOVE = 250;

/** Shows what the match under the thumb would make, as phones show letters above their keys. */
export const glass = (): Node => drawing({ name: 'glass', y: ABOVE, order: 3, active: false });

export function showIn(glass: Node, { place }: Slot, bars: readonly number[]): void {
  const box = { x: -WIDTH / 2, y: -HEIGHT / 2, width: WIDTH, height: HEIGHT };
  const tail = [-22, 22, 0].map((x, i) => ({ x, y: box.y - (i === 2 ? 24 : -2) }));
  glass.x = columns[place];
  glass
    .need(Drawing)
    .clear()
    .draw(
      { box: { ...box, y: box.y - 8 }, corner: 26, fill: colours.lavender },
      { polygon: tail, fill: colours.lavender },
      { box, corner: 26, fill: 0xfffdf6 },
      ...miniature(place, bars, 0.44),
    );
}
