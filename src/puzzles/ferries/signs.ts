import { colours } from '../../framework/parts';
import { drawing, Node, type Point, type Shape, sprite } from '../../stage';
import type { Crossing } from './crossing';
import { isLamb, miniature } from './passengers';

const WIDTH = 152;
const HEIGHT = 104;

/** Who eats whom, and whose presence prevents it. */
interface Meal {
  eaters: string;
  victims: string[];
  guards: string[];
}

/** Rules that only differ in who is eaten share a sign. */
function mealsOf({ rules = [] }: Crossing): Meal[] {
  const meals = new Map<string, Meal>();
  for (const rule of rules) {
    const [eaters, prey, guards = ''] = rule.split(',');
    const crowd = prey.length > eaters.length ? [prey] : [];
    const key = [eaters, guards, crowd].join();
    const meal = meals.get(key) ?? { eaters, victims: [], guards: [...guards, ...crowd] };
    meals.set(key, { ...meal, victims: [...meal.victims, prey[0]] });
  }
  return [...meals.values()];
}

/** A heap of heads, each a little beside the one before. */
const heads = (kinds: string, size: number, place: Point): Node =>
  new Node(
    'heads',
    place,
    ...[...kinds].map((kind, i) =>
      Object.assign(miniature(kind, size), { x: (i - (kinds.length - 1) / 2) * size * 0.42 }),
    ),
  );

const plate: Shape = {
  box: { x: -WIDTH / 2, y: -HEIGHT / 2, width: WIDTH, height: HEIGHT },
  corner: 26,
  fill: 0xf8e6c8,
  stroke: { color: 0xffffff, width: 5 },
};
const arrow: Shape[] = [
  { line: way([-12, -20], [12, -20]), stroke: { color: colours.ink, width: 7 } },
  { line: way([2, -9], [13, -20], [2, -31]), stroke: { color: colours.ink, width: 7 } },
];

function way(...places: [x: number, y: number][]): Point[] {
  return places.map(([x, y]) => ({ x, y }));
}

/** Crossed out: it holds where he is not. */
function absent(kinds: string, x: number): Node {
  const line = way([-18, -16], [18, 16]);
  const slash = drawing(
    {},
    { line, stroke: { color: 0xffffff, width: 8 } },
    { line, stroke: { color: colours.ink, width: 4 } },
  );
  return new Node('absent', { x, y: 25 }, heads(kinds, 46, { x: 0, y: 0 }), slash);
}

function mealSign({ eaters, victims, guards }: Meal): Node {
  // Whoever eats sheep eats them all, whatever their size and colour.
  const prey = victims.filter((kind) => !isLamb(kind)).at(-1) ?? victims[0];
  // A pack takes no more room than one.
  const size = 60 / (1 + 0.42 * (eaters.length - 1));
  return drawing({}, plate, ...arrow).append(
    heads(eaters, size, { x: -43, y: -12 }),
    heads(prey, 56, { x: 43, y: -12 }),
    ...guards.map((kinds, i) => absent(kinds, (i - (guards.length - 1) / 2) * 52)),
  );
}

/** A boat with as many of a kind as it bears. */
const loadSign = (kinds: string): Node =>
  drawing({}, plate).append(
    sprite('things/raft', { width: 130, y: -28 }),
    heads(kinds, 72, { x: 0, y: 10 }),
  );

/** The rules as pictures on the water, to both sides of the boat, for whoever reads no long texts. */
export function signsOf(crossing: Crossing): Node[] {
  const { weights = {}, bears = 0 } = crossing;
  const loads = Object.entries(weights).map(([kind, weight]) => kind.repeat(bears / weight));
  const signs = [...mealsOf(crossing).map(mealSign), ...loads.map(loadSign)];
  return signs.map((sign, i) =>
    Object.assign(sign, { x: i % 2 === 0 ? -252 : 252, y: 66 - Math.floor(i / 2) * 116 }),
  );
}
