import { levelRoot, type Move, type Solution } from '../../shell/solution';
import { Button, clamp, type Node, type Point, stage } from '../../stage';
import { topTarget } from '../../stage/touch';

type Random = () => number;

/** Between places that are asked what a touch there would meet. */
const MESH = 36;

/** Seconds that a tap takes. */
const TAP = 0.05;
/** Seconds by which a beat of taps is off, mostly by less than half of it. */
const UNEVEN = 0.05;

const pick = <T>(random: Random, list: readonly T[]): T | undefined =>
  list[Math.floor(random() * list.length)];

const isInLevel = (node: Node | null): boolean =>
  node === stage.canvas || (!!node && isInLevel(node.parent));

/** What the page leaves to a level, seen from the screen's middle. */
const levelSpace = () => ({
  left: -351,
  right: 351,
  bottom: 150 - stage.height / 2,
  top: stage.height / 2 - 220,
});

function within({ x, y }: Point): Point {
  const { left, right, bottom, top } = levelSpace();
  return { x: clamp(x, left, right), y: clamp(y, bottom, top) };
}

/** Everything in the level that answers touches, with places on it; seen from the screen's middle. */
function touchables(): Map<Node, Point[]> {
  const found = new Map<Node, Point[]>();
  const { left, right, bottom, top } = levelSpace();
  for (let y = bottom; y < top; y += MESH)
    for (let x = left; x < right; x += MESH) {
      const node = topTarget({ x, y });
      if (!node || !isInLevel(node)) continue;
      found.set(node, [...(found.get(node) ?? []), { x, y }]);
    }
  return found;
}

/** On something in the level; small things are as likely as large ones. */
function placeToTouch(random: Random, wanted: (node: Node) => boolean = () => true): Point {
  const all = [...touchables()];
  const fitting = all.filter(([node]) => wanted(node));
  const [, places] = pick(random, fitting.length > 0 ? fitting : all) ?? [];
  const { x, y } = pick(random, places ?? []) ?? { x: 0, y: 0 };
  return { x: x + (random() - 0.5) * MESH, y: y + (random() - 0.5) * MESH };
}

/** Straight as often as not. Half of the lines end on something, as whoever drags things wants it. */
function line(random: Random): Point[] {
  const isDraggable = (node: Node) => !node.get(Button);
  const way = [placeToTouch(random, isDraggable)];
  const stretches = random() < 0.5 ? 1 : 2;
  for (let i = 0; i < stretches; i++) {
    const { x, y } = way[i];
    const turn = random() * 2 * Math.PI;
    const length = 80 + random() * 320;
    way.push(within({ x: x + length * Math.cos(turn), y: y + length * Math.sin(turn) }));
  }
  if (random() < 0.5) way[way.length - 1] = placeToTouch(random, isDraggable);
  return way;
}

export const isThere = (name: string): boolean =>
  [stage.overlay, stage.canvas].some((root) =>
    [...root.below()].some((node) => node.name === name && node.isLive),
  );

/** The names of the buttons that the level itself shows. */
const buttonsInLevel = (): string[] =>
  stage.canvas
    .getAllBelow(Button)
    .filter(({ node }) => node.isLive)
    .map(({ node }) => node.name);

const inLevel = ({ x, y }: Point): Point => {
  const place = levelRoot().toLocal({ x, y });
  return { x: Math.round(place.x), y: Math.round(place.y) };
};

/**
 * Somebody who touches the level as its solution does, but anywhere: so many strokes, taps or
 * presses. Each move is made up only when it is asked for, of what can be touched by then.
 */
export function* nonsense(solution: Solution, random: Random): Generator<Move> {
  const wanted = solution.flatMap((move) => ('press' in move ? move.press : []));
  const stroke = () => line(random).map(inLevel);
  const beat = 1 / (2 + 7 * random());
  for (const [i, move] of solution.entries()) {
    if ('wait' in move) yield { wait: Math.round(move.wait * 20 * random()) / 10 };
    // Who doesn't look for the moment to tap keeps a beat, more or less.
    else if ('watch' in move && 'tap' in (solution[i + 1] ?? {}))
      yield { wait: Math.max(0, beat - TAP + UNEVEN * (random() + random() + random() - 1.5)) };
    else if ('press' in move) {
      const press = pick(random, [...new Set([...wanted.filter(isThere), ...buttonsInLevel()])]);
      if (press) yield { press };
    } else if ('tap' in move) yield { tap: inLevel(placeToTouch(random)) };
    else if ('draw' in move || 'watch' in move) yield { draw: stroke() };
    else if ('fingers' in move) yield { fingers: move.fingers.map(stroke) };
    else {
      const lean = random() * 2 * Math.PI;
      yield { tilt: { x: 9.8 * Math.cos(lean), y: 9.8 * Math.sin(lean), z: 0 } };
    }
  }
}
