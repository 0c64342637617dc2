import { background, colours } from '../../framework/parts';
import { freeRoom } from '../../kit/room';
import { drawing, Node, type Point, stage } from '../../stage';
import type { Part } from './figure';
import { LevelTest } from './LevelTest';

const at = (x: number, y: number): Point => ({ x, y });

const shapes = {
  1: { color: 0xe58a4e, outline: [at(-170, 45), at(170, 45), at(110, -45), at(-110, -45)] },
  2: { color: 0xff7a8f, outline: [at(-70, 120), at(-70, -120), at(80, -120)] },
  3: { color: 0xffd04a, outline: [at(50, 85), at(50, -85), at(-60, -85)] },
  6: { color: 0x8fd65e, outline: [at(-65, 65), at(65, 65), at(65, -65), at(-65, -65)] },
  7: { color: 0xb9a0f5, outline: [at(0, 75), at(75, -50), at(-75, -50)] },
} satisfies Record<string, { color: number; outline: Point[] }>;

type Name = keyof typeof shapes;

const part = (name: Name, x: number, y: number, angle = 0): Part => ({
  name: String(name),
  x,
  y,
  angle,
  outline: shapes[name].outline,
});

/** A boat with two sails. */
export const boat: readonly Part[] = [part(1, 0, 60), part(2, 85, 235), part(3, -70, 200)];

/** Two pieces belong to nothing. */
export const loose: readonly Part[] = [
  part(1, -160, -380, 90),
  part(2, 250, -330),
  part(3, 60, -400, 180),
  part(6, -270, 330, 20),
  part(7, 265, -90, 45),
];

const shapeOf = ({ outline }: Part, fill: number, width = 14) => ({
  polygon: outline,
  fill,
  stroke: { color: fill, width },
});

export function boatLevel(): Node {
  const glows = loose.map((one) =>
    drawing({ active: false }, shapeOf(one, colours.violet, 36), shapeOf(one, colours.white, 28)),
  );
  const pieces = loose.map((one, i) => {
    const { color } = shapes[Number(one.name) as Name];
    const shade = { ...shapeOf(one, colours.night), alpha: 0.15, shift: at(0, -8) };
    const { name, x, y, angle } = one;
    const face = drawing({}, shade, shapeOf(one, color));
    return new Node(name, { x, y, angle, order: 1 }, glows[i], face);
  });
  // What is wanted, in small.
  const model = boat.map((one) =>
    drawing({ x: one.x, y: one.y - 150, angle: one.angle }, shapeOf(one, 0xc9b5ea)),
  );
  const card = { box: at(-75, -75), size: 150 };
  const hint = new Node(
    'hint',
    { x: 262, y: freeRoom().top - 92 },
    drawing(
      {},
      { box: { ...card.box, width: card.size, height: card.size }, corner: 28, fill: 0xfffdf6 },
    ),
    new Node('model', { scale: 0.32 }, ...model),
  );
  const ring = { circle: at(0, 0), radius: 200, stroke: { color: 0x7a3ff2, width: 8 }, alpha: 0.5 };
  const wheel = drawing({ name: 'Wheel', active: false }, ring);
  const bg = new Node('bg', { width: stage.width, height: stage.height }, wheel, ...pieces);
  return new Node('boat', {}, background('paper'), hint, bg).add(LevelTest, {
    bg,
    figure: boat,
    pieces,
    parts: loose,
    glows,
    wheel,
  });
}
