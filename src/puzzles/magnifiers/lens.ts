import { colours } from '../../framework/parts';
import { face } from '../../kit/face';
import { drawing, Node, type Point, type Shape, sprite } from '../../stage';
import type { Ball, Crumb, Field } from './fields';

/** Inside the lens. */
export const GLASS = 104;
/** From the middle of the lens to where a hand holds it. */
export const GRIP: Point = { x: 118, y: -134 };
/** So much larger things look in it. */
export const ZOOM = 1.35;

const STRIPE = 8;

function round(color: number, radius: number): Shape[] {
  return [
    { circle: { x: 0, y: -radius * 0.08 }, radius, fill: colours.ink, alpha: 0.25 },
    { circle: { x: 0, y: 0 }, radius, fill: color },
  ];
}

/** Bands across a circle. */
const bands = (radius: number, color: number): Shape[] =>
  Array.from({ length: Math.floor(radius / STRIPE) }, (_, i) => {
    const low = (2 * i + 0.5) * STRIPE - radius;
    const half = (y: number) => Math.sqrt(Math.max(0, radius ** 2 - y ** 2));
    const levels = [low, low + STRIPE / 2, low + STRIPE].map((y) => Math.min(radius, y));
    const right = levels.map((y) => ({ x: half(y), y }));
    return {
      polygon: [...right, ...[...right].reverse().map(({ x, y }) => ({ x: -x, y }))],
      fill: color,
    };
  });

const gleam = (radius: number): Shape => ({
  circle: { x: -radius * 0.38, y: radius * 0.45 },
  radius: radius * 0.15,
  fill: 0xffffff,
  alpha: 0.75,
});

export function ball({ x, y, radius, color, stripes }: Ball): Node {
  if (stripes === undefined) return drawing({ x, y }, ...round(color, radius), gleam(radius));
  const veil = drawing({ name: 'stripes' }, ...bands(radius, stripes));
  return new Node('ball', { x, y }, drawing({}, ...round(color, radius)), veil);
}

/** What the lens makes of a crumb. */
function found({ x, y, picture, color }: Crumb): Node {
  if (picture) return sprite(picture, { x, y, height: 76 });
  const look = face({ x, y, size: 22, look: 'wow' });
  return look.append(drawing({}, ...round(color ?? 0, 42), gleam(42)));
}

export function lens(field: Field): Node {
  const view = new Node(
    'view',
    { scale: ZOOM },
    ...field.balls.map((one) => ball({ ...one, stripes: undefined })),
    ...field.crumbs.map(found),
  );
  const paper = drawing({}, { circle: { x: 0, y: 0 }, radius: GLASS, fill: 0xfffdf4 });
  const hole = drawing(
    { name: 'glass', width: 2 * GLASS, height: 2 * GLASS, clip: true },
    { circle: { x: 0, y: 0 }, radius: GLASS, fill: 0xffffff },
  ).append(paper, view);
  const middle = { x: 0, y: 0 };
  const from = { x: GRIP.x * 0.62, y: GRIP.y * 0.62 };
  const to = { x: GRIP.x * 1.25, y: GRIP.y * 1.25 };
  const grip = (color: number, width: number): Shape => ({
    line: [from, to],
    stroke: { color, width },
  });
  return new Node(
    'magnifier',
    { ...field.lens, order: 50 },
    drawing({ x: 5, y: -12, opacity: 50 }, grip(colours.night, 38), {
      circle: middle,
      radius: GLASS + 12,
      fill: colours.night,
    }),
    drawing({}, grip(0x8a4a2c, 38), grip(0xd9854b, 26)),
    hole,
    drawing(
      {},
      { circle: middle, radius: GLASS + 6, stroke: { color: 0x6a52a8, width: 22 } },
      { circle: middle, radius: GLASS + 8, stroke: { color: 0xb9a3ec, width: 10 } },
      {
        arc: middle,
        radius: GLASS - 20,
        from: 120,
        to: 165,
        stroke: { color: 0xffffff, width: 10 },
        alpha: 0.7,
      },
    ),
  );
}
