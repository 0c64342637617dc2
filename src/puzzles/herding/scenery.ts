import { colours } from '../../framework/parts';
import { fitted } from '../../kit/fitted';
import { drawing, Node, type Point, plus, type Shape, sprite, text } from '../../stage';
import type { Field } from './fields';

const MARGIN = 84;

/** The land, its paths, and the points: in a light tone and a darker one. */
const grounds = {
  meadow: [0xbdea84, 0xf3dcae, 0xd9b27a],
  barn: [0xf6dfbb, 0xfff1d9, 0xd29a5c],
  street: [0xdcd6ed, 0xffffff, 0xaa9fce],
} as const;

export function ground({ land, ground: kind }: Field, places: readonly Point[]): Node {
  const [lawn, light, dark] = grounds[kind];
  const width = 2 * Math.max(...places.map(({ x }) => x)) + 2 * MARGIN;
  const height = 2 * Math.max(...places.map(({ y }) => y)) + 2 * MARGIN;
  const paths = land.next.flatMap((others, from) =>
    others.filter((to) => to > from).map((to) => [places[from], places[to]]),
  );
  const pathsOf = (color: number, wide: number): Shape[] =>
    paths.map((line) => ({ line, stroke: { color, width: wide } }));
  return new Node(
    'ground',
    { width, height },
    sprite('ui/board', { width: width + 32, height: height + 44, y: -6 }),
    drawing(
      {},
      { box: { x: -width / 2, y: -height / 2, width, height }, corner: 22, fill: lawn },
      ...pathsOf(dark, 30),
      ...pathsOf(light, 18),
      ...places.map((circle) => ({
        circle,
        radius: 44,
        fill: light,
        stroke: { color: dark, width: 8 },
      })),
    ),
  );
}

/** Shines on a point where somebody can go. The pen on it would hide that: it gets a ring. */
export function lightOn(place: Point, isPen: boolean): Node {
  const circle = { x: 0, y: 0 };
  const stroke = { color: colours.orange, width: 8 };
  const light = drawing(
    { name: 'light', ...place, order: 1, active: false },
    isPen ? { circle, radius: 66, stroke } : { circle, radius: 40, fill: 0xffe27a, stroke },
  );
  light.tween().to(0.5, { scaleX: 1.2, scaleY: 1.2 }).to(0.5, { scaleX: 1, scaleY: 1 }).forever();
  return light;
}

/** For exits that look like any other point. */
function exitSign(): Node {
  const box = { x: -42, y: -20, width: 84, height: 40 };
  const edge = { color: colours.white, width: 5 };
  return drawing(
    { name: 'exit' },
    { box, corner: 14, fill: colours.deepGreen, stroke: edge },
  ).append(text('出口', { size: 28, color: colours.white, y: 1 }));
}

/** Below the land, for whoever is led away. */
export function yard(places: readonly Point[]): Node {
  const y = Math.min(...places.map((place) => place.y)) - MARGIN - 92;
  const fences = [-105, 0, 105].map((x) => sprite('things/fence', { x, y: -34, width: 108 }));
  const box = { x: -165, y: -44, width: 330, height: 104 };
  const soil = { box, corner: 30, fill: 0xf3dcae, stroke: { color: 0xd9b27a, width: 8 } };
  return new Node('pen', { y, order: 2 }, drawing({}, soil), ...fences);
}

/** What marks an exit, at its point. */
export function exitAt(place: Point, { exit }: Field): Node {
  const node = exit ? fitted(exit, 78) : exitSign();
  return Object.assign(node, plus(place, { x: 0, y: exit ? 0 : -60 }), { order: 3 });
}
