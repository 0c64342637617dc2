import { allModes } from '../framework/modes';
import { LevelBase, MainRoot } from '../shell/levels';
import { Button, distance, type Node, type Point, stage } from '../stage';
import { clock } from '../stage/loop';
import { topTarget } from '../stage/touch';
import { toPage } from './page';

declare global {
  interface Window {
    /**
     * Where a finger reaches the topmost node of that name, in the page's pixels. Null as long as
     * it moves, something lies over it, or it has only just appeared.
     */
    placeOf: (name: string) => Point | null;
    /** Where points of that node's own space show. */
    placesIn: (name: string, points: readonly Point[]) => Point[];
    /** The addresses of all levels, as "MODE:NUMBER". */
    listLevels: () => string[];
    openLevel: (address: string) => Promise<boolean>;
    endLevel: (end: 'Win' | 'Lose') => void;
    /** Nobody has won or lost yet. */
    isInPlay: () => boolean;
  }
}

const topmost = (name: string): Node | undefined =>
  [stage.canvas, stage.overlay]
    .flatMap((root) => [...root.below()])
    .filter((node) => node.name === name && node.isLive && node.isValid)
    .at(-1);

/** Long enough to tell rest from the moment in which a swinging thing turns back. */
const REST_STEPS = 3;

/** Where each node was last seen, and since which step. */
const stands = new WeakMap<Node, { place: Point; since: number }>();

function isAtRest(node: Node): boolean {
  const place = node.worldMiddle;
  const stand = stands.get(node);
  if (stand && distance(stand.place, place) < 0.01) return clock.steps - stand.since >= REST_STEPS;
  stands.set(node, { place, since: clock.steps });
  return false;
}

// Only the pages that the browser tests and measurements open have these.
window.placeOf = (name) => {
  const node = topmost(name);
  if (!node || !isAtRest(node) || node.get(Button)?.isNew) return null;
  const touched = topTarget(node.worldMiddle);
  return touched && [...node.below()].includes(touched) ? toPage(node.worldMiddle) : null;
};

window.placesIn = (name, points) => {
  const node = topmost(name);
  if (!node) throw new Error(`there is no ${name}`);
  return points.map((point) => toPage(node.toWorld(point)));
};

window.listLevels = () =>
  allModes.flatMap((mode) =>
    MainRoot.LevelSystem.GetLevelNumbers(mode).map((place) => `${mode}:${place}`),
  );

window.openLevel = async (address) => {
  const { LevelSystem } = MainRoot;
  const found = LevelSystem.FindLevel(address);
  return found !== undefined && LevelSystem.LoadLevel(found.mode, found.level);
};

const levelNow = (): LevelBase | undefined => stage.canvas.getBelow(LevelBase);
window.endLevel = (end) => levelNow()?.[end]();
window.isInPlay = () => {
  const level = levelNow();
  return level !== undefined && !level.verdict;
};
