import { colours } from '../../framework/parts';
import { between, direction, distance, drawing, type Node, type Point, stage } from '../../stage';
import type { cutItemAni } from './cutItemAni';

/** A flash along a cut; both ends are places of the screen. */
export function flash(layer: Node, from: Point, to: Point): void {
  const half = distance(from, to) / 2;
  const polygon = [
    { x: -half, y: 0 },
    { x: 0, y: -9 },
    { x: half, y: 0 },
    { x: 0, y: 9 },
  ];
  const light = drawing({ order: 999, scaleX: 0.3 }, { polygon, fill: 0xffffff });
  layer.append(light);
  light.worldPosition = between(from, to, 0.5);
  light.worldAngle = direction(from, to);
  light
    .tween()
    .to(0.06, { scaleX: 1 }, 'quadOut')
    .to(0.2, { opacity: 0 }, 'quadIn')
    .call(() => light.destroy());
}

/** So many px of a cut for each crumb. */
const PX_PER_CRUMB = 18;
/** Pieces that have just parted are still this near to the cut. */
const NEAR = 16;

/** Crumbs jump out of what a stroke has laid bare, and lie there for a while. */
export function crumble(layer: Node, pieces: readonly cutItemAni[], from: Point, to: Point): void {
  const { random } = stage;
  const count = Math.floor(distance(from, to) / PX_PER_CRUMB);
  for (let i = 0; i < count; i++) {
    const place = between(from, to, (i + random()) / count);
    const source = pieces.find((piece) => piece.distanceTo(place) < NEAR);
    if (!source) continue;
    const radius = 2 + 3 * random();
    const crumb = drawing(
      { order: 3 },
      { circle: { x: 1, y: -2 }, radius, fill: colours.night, alpha: 0.2 },
      { circle: { x: 0, y: 0 }, radius, fill: source.given.flesh },
    );
    layer.append(crumb);
    crumb.worldPosition = place;
    const x = 50 * random() - 25;
    const fall = -10 - 30 * random();
    crumb
      .tween()
      .by(0.12, { x: x / 2, y: 14 }, 'quadOut')
      .by(0.16, { x: x / 2, y: fall - 14 }, 'quadIn')
      .wait(1.5)
      .to(0.5, { opacity: 0 })
      .call(() => crumb.destroy());
  }
}
