import { Component, distance, type Point } from '../../stage';
import { Actor } from '../actors';

/** How far somebody goes with one foot. */
const STRIDE = 44;

/** What stands lower on the screen stands in front. */
export const orderAt = (y: number): number => Math.round(1000 - y);

/** Goes from place to place on a board; the node stands where the feet are. */
export class Walker<Given extends object = object> extends Component<Given> {
  private walked = 0;
  private last: Point = { x: 0, y: 0 };

  override start(): void {
    this.last = this.node.position;
  }

  /** Looks where he goes; straight up and down he keeps his side. */
  moveNode(target: Point, seconds = 0.15): void {
    this.walk([target], seconds);
  }

  /** From place to place, with so many seconds for each. */
  walk(places: readonly Point[], seconds: number): void {
    this.follow(places.map((place) => ({ place, seconds })));
  }

  /** The same with other seconds for each; then something else may happen. */
  follow(steps: readonly { place: Point; seconds: number }[], then?: () => void): void {
    const { node } = this;
    node.stopTweens('walk');
    const tween = node.tween().tagged('walk');
    for (const { place, seconds } of steps)
      tween.call(() => this.face(place)).to(seconds, { ...place });
    if (then) tween.call(then);
  }

  private face({ x }: Point): void {
    const { node } = this;
    // What he carries stays readable.
    const figure = node.getBelow(Actor)?.node ?? node;
    if (Math.abs(x - node.x) > 1) figure.scaleX = x > node.x ? 1 : -1;
  }

  override update(): void {
    const { node, last } = this;
    const way = distance(node.position, last);
    if (way === 0) return;
    this.last = node.position;
    node.order = orderAt(node.y);
    const steps = Math.floor(this.walked / STRIDE);
    this.walked += way;
    const now = Math.floor(this.walked / STRIDE);
    if (now > steps) this.stride(now % 2 === 0);
  }

  /** One foot forward. */
  protected stride(left: boolean): void {
    this.node.getBelow(Actor)?.step(left);
  }
}
