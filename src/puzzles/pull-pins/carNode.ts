import { soundManager } from '../../framework/soundManager';
import { Impact } from '../../kit/bodies';
import { Component, direction, drawing, Node, type Point, type Shape } from '../../stage';
import { Body, Collider, type Contact, type ContactListener, physics } from '../../stage/physics';
import { hurl } from './hurl';

/** From its middle to the way on which it rolls. */
const RADIUS = 44;
const AXLE = 29;
const WHEEL = 17;

/** Everything rolls this many times faster than in the open. */
export const WEIGHT = 3;

/**
 * A cart. A booster pushes it, and how hard depends on the pin that it touched last; a stopper holds
 * it for good.
 */
export class carNode
  extends Component<{ wheels: Node[]; force1?: Point; force2?: Point }>
  implements ContactListener
{
  private force: Point = { x: 0, y: 0 };

  onContactBegin({ other: { node } }: Contact): void {
    const usual = { x: 15000, y: 40000 };
    const { force1 = usual, force2 = usual } = this.given;
    if (node.name === 'chazi1') this.force = force1;
    if (node.name === 'chazi2') this.force = force2;
    if (node.name === 'jiasu') {
      soundManager.playSound('boing');
      hurl(this, this.force);
    }
    if (node.name === 'dang')
      this.after(0, () => {
        this.node.need(Body).type = 'static';
      });
  }

  /** Its body is round, so that it never topples; it leans as the way below it does. */
  override update(seconds: number): void {
    const { node } = this;
    const [left, right] = [this.groundBelow(-AXLE), this.groundBelow(AXLE)];
    const slope = left && right ? direction(left, right) : 0;
    if (Math.abs(slope) < 40) node.angle += (slope - node.angle) * 0.25;
    const turn = (node.need(Body).velocity.x * seconds * 180) / Math.PI / WHEEL;
    for (const wheel of this.given.wheels) wheel.angle -= turn;
  }

  private groundBelow(x: number): Point | undefined {
    const middle = this.node.worldPosition;
    const from = { x: middle.x + x, y: middle.y };
    return physics.castRayToClosest(from, { x: from.x, y: from.y - 2 * RADIUS })?.point;
  }
}

const wheel = (x: number): Node =>
  drawing(
    { x, y: WHEEL - RADIUS },
    { circle: { x: 0, y: 0 }, radius: WHEEL, fill: 0x5536b8 },
    { circle: { x: 0, y: 0 }, radius: WHEEL - 5, fill: 0xc3a8ff },
    { box: { x: -2, y: 5 - WHEEL, width: 4, height: 2 * WHEEL - 10 }, fill: 0x5536b8 },
  );

const tub: Point[] = [
  { x: -52, y: 18 },
  { x: 52, y: 18 },
  { x: 40, y: -26 },
  { x: -40, y: -26 },
];

const paint: Shape[] = [
  { polygon: tub, fill: 0xffffff, stroke: { color: 0xffffff, width: 12 } },
  { polygon: tub, fill: 0x3590f4, stroke: { color: 0x1f62bf, width: 5 } },
  { box: { x: -40, y: 3, width: 58, height: 6 }, corner: 3, fill: 0x8fcbff },
];

/** A cart whose wheels stand at (x, y). */
export function cart({
  x,
  y,
  ...forces
}: Point & Pick<carNode['given'], 'force1' | 'force2'>): Node {
  const wheels = [wheel(-AXLE), wheel(AXLE)];
  const size = { width: 2 * RADIUS, height: 2 * RADIUS };
  return new Node('cart', { x, y: y + RADIUS, ...size }, drawing({}, ...paint), ...wheels)
    .add(Body, { gravityScale: WEIGHT, fixedRotation: true, linearDamping: 0.2 })
    .add(Collider, { shape: { circle: RADIUS }, friction: 0, group: 'cart' })
    .add(carNode, { wheels, ...forces })
    .add(Impact, { sound: 'lineDrop', from: 150 });
}
