import { type Box, drawing, Node, type Point, plus, type Shape, sprite, turned } from '../../stage';
import { cellsWith, spotOf } from '../board';
import { orderAt } from '../units';
import { type Field, footOn, middleOf, someWith, whim } from './field';
import type { Look } from './looks';
import { patch } from './patch';
import { bridges, river, water } from './water';

const around = ({ x, y }: Point, size: number): Box => ({
  x: x - size / 2,
  y: y - size / 2,
  width: size,
  height: size,
});

/** As on a chequered board. */
function lawn(field: Field, whole: Box, [light, dark]: Look['lawn']): Shape[] {
  const { grid, pitch } = field;
  const cells = grid.signs.map((_, cell) => cell);
  const isDark = (cell: number) => (spotOf(grid, cell).x + spotOf(grid, cell).y) % 2 === 1;
  return [
    { box: whole, fill: light },
    ...cells
      .filter(isDark)
      .map((cell) => ({ box: around(middleOf(field, cell), pitch), fill: dark })),
  ];
}

/** Soft blades here and there, some of them with a flower. */
const herbs = (field: Field, grass: number, petals: readonly number[] = []): Shape[] =>
  someWith(field, '.', 0.16).flatMap((cell) => {
    const { x, y } = middleOf(field, cell);
    const { pitch } = field;
    const foot = { x: x + (whim(cell, 2) - 0.5) * pitch * 0.5, y: y - pitch * 0.2 };
    const blades: Shape[] = [-7, 0, 7].map((lean) => ({
      line: [foot, { x: foot.x + lean, y: foot.y + 13 - Math.abs(lean) / 2 }],
      stroke: { color: grass, width: 4 },
    }));
    const fill = petals[Math.floor(whim(cell, 3) * 3 * petals.length)];
    if (!fill) return blades;
    const middle = { x: foot.x, y: foot.y + 15 };
    const flower = [0, 72, 144, 216, 288].map((angle) => ({
      circle: plus(middle, turned({ x: 0, y: 4.5 }, angle)),
      radius: 3.6,
      fill,
    }));
    return [...blades, ...flower, { circle: middle, radius: 3, fill: 0xffcf3f }];
  });

/** A leaf is round, a straw is long. */
function fleck({ leaves, straws }: Look, at: Point, size: number): Shape {
  if (leaves) return { circle: at, radius: 5 + size * 5, fill: leaves };
  const end = { x: at.x + 12, y: at.y + 10 * size - 5 };
  return { line: [at, end], stroke: { color: straws ?? 0, width: 4 } };
}

function hedges(field: Field, look: Look): Shape[] {
  const [shadow, side, top] = look.hedge;
  const flecks = cellsWith(field.grid, '#').flatMap((cell) =>
    [0, 1].map((i) => {
      const { x, y } = middleOf(field, cell);
      const aside = (what: number) => (whim(cell, what + i) - 0.5) * field.pitch * 0.7;
      return fleck(look, { x: x + aside(4), y: y + 9 + aside(6) }, whim(cell, 8 + i));
    }),
  );
  return [
    ...patch(field, ['#'], { fill: shadow, grow: 1, lift: -7 }),
    ...patch(field, ['#'], { fill: side, grow: -3 }),
    ...patch(field, ['#'], { fill: top, grow: -4, lift: 9 }),
    ...flecks,
  ];
}

/** Trees and rocks stand among those who walk there. */
function growth(field: Field, { trees, rock }: Look): Node[] {
  const { grid, pitch } = field;
  const standing = (cell: number, picture: Look['rock'], height: number) => {
    const { x, y } = footOn(field, cell);
    const size = pitch * height * (0.92 + 0.16 * whim(cell, 11));
    return sprite(picture, { x, y, height: size, anchorY: 0, order: orderAt(y) });
  };
  const treeOn = (cell: number) => trees[Math.floor(whim(cell, 10) * trees.length)];
  return [
    ...cellsWith(grid, 'Y').map((cell) => standing(cell, treeOn(cell), 1.7)),
    ...cellsWith(grid, 'o').map((cell) => standing(cell, rock, 0.95)),
  ];
}

const FRAME = 16;

/** The ground of a board with all that grows there, in a frame; units go onto the node itself. */
export function meadow(field: Field, look: Look): Node {
  const width = field.grid.columns * field.pitch;
  const height = field.grid.rows * field.pitch;
  const boxOf = (margin: number) => ({
    x: -width / 2 - margin,
    y: -height / 2 - margin,
    width: width + 2 * margin,
    height: height + 2 * margin,
  });
  const ground = drawing(
    { name: 'ground', width, height, clip: true },
    { box: boxOf(0), corner: 22, fill: 0xffffff },
  ).append(
    drawing(
      {},
      ...lawn(field, boxOf(0), look.lawn),
      ...(look.grass ? herbs(field, look.grass, look.petals) : []),
      ...water(field, look.water),
    ),
    river(field, look),
    bridges(field),
    drawing({}, ...hedges(field, look)),
  );
  const outside = { width: width + 2 * FRAME, height: height + 2 * FRAME };
  return new Node(
    'GameArea',
    outside,
    sprite('ui/board', { ...outside, height: outside.height + 12, y: -6 }),
    // The frame is made for green cells.
    drawing({}, { box: boxOf(8), corner: 26, fill: look.lawn[1] }),
    ground,
    ...growth(field, look),
  );
}
