import { distance, type Node, type Point, stage } from '../stage';
import { topTarget } from '../stage/touch';
import { toPage } from './page';

declare global {
  interface Window {
    /**
     * Where a finger reaches the topmost node of that name, in the page's pixels. Null as long as
     * it moves or something lies over it.
     */
    placeOf: (name: string) => Point | null;
    /** Where points of that node's own space show. */
    placesIn: (name: string, points: readonly Point[]) => Point[];
  }
}

const topmost = (name: string): Node | undefined =>
  [stage.canvas, stage.overlay]
    .flatMap((root) => [...root.below()])
    .findLast((node) => node.name === name && node.isLive && node.isValid);

/** Where each node was when it was last asked for. */
const lastPlaces = new WeakMap<Node, Point>();

// Only the page that the browser tests open has these.
window.placeOf = (name) => {
  const node = topmost(name);
  if (!node) return null;
  const place = node.worldMiddle;
  const before = lastPlaces.get(node);
  lastPlaces.set(node, place);
  if (!before || distance(before, place) > 1) return null;
  const touched = topTarget(place);
  return touched && [...node.below()].includes(touched) ? toPage(place) : null;
};

window.placesIn = (name, points) => {
  const node = topmost(name);
  if (!node) throw new Error(`there is no ${name}`);
  return points.map((point) => toPage(node.toWorld(point)));
};
