import { type Point, stage } from '../stage';

/** Where the stage's middle is in the page, and how many of its pixels a design unit takes. */
function view(): Point & { scale: number } {
  const canvas = document.querySelector('canvas');
  if (!canvas) throw new Error('the stage has no canvas yet');
  const { left, top, width, height } = canvas.getBoundingClientRect();
  return { x: left + width / 2, y: top + height / 2, scale: width / stage.width };
}

/** From a place in the world to the page's pixels. */
export function toPage(place: Point): Point {
  const { x, y, scale } = view();
  return { x: x + place.x * scale, y: y - place.y * scale };
}

export function toWorld({ clientX, clientY }: { clientX: number; clientY: number }): Point {
  const { x, y, scale } = view();
  return { x: (clientX - x) / scale, y: (y - clientY) / scale };
}
