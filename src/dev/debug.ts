import { levelRoot } from '../shell/solution';
import { cornersOf, type Node, type Point, stage } from '../stage';
import { Overlap } from '../stage/overlap';
import type { Outline } from '../stage/overlap/shape';
import { Collider } from '../stage/physics';
import { toPage, toWorld } from './page';

const colours = { body: '#e8004d', sensor: '#e88a00', overlap: '#00803c', touch: '#0058e8' };

/** Draws over the game what a level's author can't see otherwise. */
export function showDebug(): void {
  const canvas = document.createElement('canvas');
  canvas.style.cssText =
    'position: fixed; inset: 0; width: 100%; height: 100%; pointer-events: none';
  document.body.append(canvas);
  const pen = canvas.getContext('2d');
  if (!pen) return;
  let pointer: PointerEvent | undefined;
  const follow = (event: PointerEvent) => {
    pointer = event;
  };
  addEventListener('pointermove', follow, true);
  addEventListener('pointerdown', follow, true);

  const draw = () => {
    requestAnimationFrame(draw);
    canvas.width = innerWidth * devicePixelRatio;
    canvas.height = innerHeight * devicePixelRatio;
    pen.scale(devicePixelRatio, devicePixelRatio);
    pen.font = '11px sans-serif';
    for (const root of [stage.canvas, stage.overlay])
      for (const node of root.below()) if (node.isLive) drawNode(pen, node);
    if (pointer) drawPointer(pen, pointer);
  };
  requestAnimationFrame(draw);
}

function drawNode(pen: CanvasRenderingContext2D, node: Node): void {
  const colliders = node.getAll(Collider);
  const overlaps = node.getAll(Overlap);
  const isTouched = node.touchListeners.length > 0 && node.width > 0;
  for (const collider of colliders) {
    const colour = collider.sensor ? colours.sensor : colours.body;
    for (const piece of collider.worldPieces) drawOutline(pen, piece, colour);
  }
  for (const overlap of overlaps)
    drawOutline(pen, overlap.outlineIn(node.worldMatrix), colours.overlap);
  if (isTouched) {
    const points = cornersOf(node.ownBox).map((corner) => node.toWorld(corner));
    drawOutline(pen, { points, radius: 0 }, colours.touch);
  }
  if (isTouched || colliders.length > 0 || overlaps.length > 0)
    write(pen, node.name, toPage(node.worldPosition));
}

/** A circle is one corner with a radius. */
function drawOutline(
  pen: CanvasRenderingContext2D,
  { points, radius, open }: Outline,
  colour: string,
): void {
  pen.beginPath();
  if (points.length === 1) {
    const { x, y } = toPage(points[0]);
    const edge = toPage({ x: points[0].x + radius, y: points[0].y });
    pen.arc(x, y, edge.x - x, 0, 2 * Math.PI);
  } else {
    for (const { x, y } of points.map(toPage)) pen.lineTo(x, y);
    if (!open) pen.closePath();
  }
  pen.strokeStyle = colour;
  pen.stroke();
}

/** Says where the pointer is in the space in which the level and its solution give places. */
function drawPointer(pen: CanvasRenderingContext2D, pointer: PointerEvent): void {
  const { x, y } = levelRoot().toLocal(toWorld(pointer));
  const place = `x ${Math.round(x)}, y ${Math.round(y)}`;
  write(pen, place, { x: pointer.clientX, y: pointer.clientY - 30 });
}

function write(pen: CanvasRenderingContext2D, words: string, { x, y }: Point): void {
  const { width } = pen.measureText(words);
  pen.fillStyle = '#ffffffc0';
  pen.fillRect(x - width / 2 - 2, y - 7, width + 4, 14);
  pen.fillStyle = '#000000';
  pen.fillText(words, x - width / 2, y + 4);
}
