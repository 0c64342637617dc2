import { type Point, stage } from '../stage';
import { toPage } from './page';

declare global {
  interface Window {
    /** Where the middle of the topmost visible node of that name shows, in the page's pixels. */
    placeOf: (name: string) => Point | null;
  }
}

/** Only the page that the browser tests open has this. */
window.placeOf = (name) => {
  const nodes = [stage.canvas, stage.overlay].flatMap((root) => [...root.below()]);
  const node = nodes.findLast((other) => other.name === name && other.isLive);
  if (!node) return null;
  const { x, y, width, height } = node.ownBox;
  return toPage(node.toWorld({ x: x + width / 2, y: y + height / 2 }));
};
