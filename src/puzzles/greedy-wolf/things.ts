import { beckon, colours } from '../../framework/parts';
import { joined } from '../../kit/board';
import { type Box, boxAround, drawing, Node, type Shape, sprite, stage } from '../../stage';
import { CELL, placeOf } from './places';
import type { Cell, Thing } from './rules';

const soil = { lip: 0x8f5330, face: 0xc98a55 };
const grass = { lip: 0x3f9c3c, face: 0x8cd95a };
const soft = { pitch: CELL, corner: CELL * 0.27 };
const TURF = CELL * 0.36;
const REACH = 5;

const lowered = (shapes: readonly Shape[], by: number, fill: number): Shape[] =>
  shapes.map((shape) => ({ ...shape, fill, shift: { x: 0, y: -by } }));

/** Islands of earth, with grass wherever the sky is above. */
export function land(cells: readonly Cell[]): Node {
  const whole = (cell: Cell): Box => {
    const { x, y } = placeOf(cell);
    return { x: x - CELL / 2, y: y - CELL / 2, width: CELL, height: CELL };
  };
  const top = (cell: Cell): Box => {
    const box = whole(cell);
    return { ...box, y: box.y + CELL - TURF, height: TURF };
  };
  const sunny = cells.filter(({ x, y }) => !cells.some((cell) => cell.x === x && cell.y === y - 1));
  const earth = joined(cells, whole, { ...soft, fill: soil.face });
  const turf = joined(sunny, top, { ...soft, fill: grass.face });
  return drawing(
    { name: 'land' },
    ...lowered(earth, 8, soil.lip),
    ...earth,
    ...lowered(turf, 6, grass.lip),
    ...turf,
  );
}

/** All cells among these and around them, as far to the sides as the wolf may reach. */
export function cellsAround(cells: readonly Cell[]): Cell[] {
  const { x, y, width, height } = boxAround(cells);
  const columns = width + 1 + 2 * REACH;
  return Array.from({ length: columns * (height + 3) }, (_, i) => ({
    x: x - REACH + (i % columns),
    y: y - 1 + Math.floor(i / columns),
  }));
}

/** Faint marks in the air, by which distances can be counted. */
export const marks = (cells: readonly Cell[]): Node =>
  drawing(
    { name: 'marks' },
    ...cells.map((cell) => ({ circle: placeOf(cell), radius: 4, fill: 0xffffff, alpha: 0.55 })),
  );

/** Tiles do it, too. */
export const tiles = (cells: readonly Cell[]): Node =>
  drawing(
    { name: 'tiles', order: -1 },
    ...cells.map((cell): Shape => {
      const { x, y } = placeOf(cell);
      const size = CELL - 3;
      const box = { x: x - size / 2, y: y - size / 2, width: size, height: size };
      return { box, corner: 8, fill: 0xffffff, alpha: 0.3 };
    }),
  );

/** Point down where nothing carries the wolf. */
export const chevrons = (cell: Cell): Shape[] => {
  const { x, y } = placeOf(cell);
  return [12, -6].map((up): Shape => {
    const line = [
      { x: x - 13, y: y + up },
      { x, y: y + up - 12 },
      { x: x + 13, y: y + up },
    ];
    return { line, stroke: { color: colours.harm, width: 7 }, alpha: 0.6 };
  });
};

/** Its picture moves; the node stays on its cell. */
function apple(): Node {
  const picture = sprite('things/apple', { height: CELL * 0.86 });
  picture.tween().to(0.5, { y: 6 }, 'sineInOut').to(1, { y: -2 }, 'sineInOut').wait(0.2).forever();
  return picture;
}

/** The way out. */
const door = (): Node => beckon(sprite('things/door-open', { height: CELL * 1.3, y: CELL * 0.12 }));

/** Carries a door that hangs in the air; `cell` is the one below the door. */
export const cloud = (cell: Cell): Node => {
  const { x, y } = placeOf(cell);
  return sprite('things/cloud', { x, y: y + CELL * 0.5, width: CELL * 1.7 });
};

/** Fell softly, and comes up again to hop about on the button that starts anew. */
export function landedWolf(): Node {
  const foot = -stage.height / 2;
  const floor = foot + 218;
  const wolf = sprite('figures/wolf', { x: 292, y: foot - 120, height: 180 });
  wolf.append(sprite('things/sweat', { x: -46, y: 64, width: 40 }));
  const hop = () =>
    wolf
      .tween()
      .wait(0.5)
      .to(0.16, { y: floor + 34, scaleY: 1.05 }, 'quadOut')
      .to(0.16, { y: floor, scaleY: 0.93 }, 'quadIn')
      .to(0.1, { scaleY: 1 })
      .forever();
  wolf.tween().to(0.5, { y: floor }, 'backOut').call(hop);
  return wolf;
}

/** Whoever swallows it comes out of himself at the other end. */
function portal(): Node {
  const picture = sprite('things/portal', { height: CELL });
  picture.tween().by(6, { angle: -360 }).forever();
  return picture;
}

const pictures: Record<Exclude<Thing['kind'], 'ground'>, () => Node> = {
  food: apple,
  door,
  rock: () => sprite('things/rock', { height: CELL }),
  cake: () => beckon(sprite('things/cake', { height: CELL })),
  portal,
  trap: () => sprite('things/trap-red', { width: CELL, y: -CELL * 0.1 }),
  dog: () => sprite('figures/dog-red', { height: CELL * 1.3, y: CELL * 0.1 }),
};

export const thingNode = (kind: keyof typeof pictures, cell: Cell): Node =>
  new Node(kind, { ...placeOf(cell), order: 1 }, pictures[kind]());

export const spikesNode = (cell: Cell): Node =>
  sprite('things/spikes-red', { ...placeOf(cell), width: CELL, order: 1 });
