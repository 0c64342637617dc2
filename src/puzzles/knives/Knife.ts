import { soundManager } from '../../framework/soundManager';
import { sparks } from '../../kit/bodies';
import {
  Component,
  Drawing,
  direction,
  drawing,
  type Node,
  type Point,
  plus,
  sprite,
  times,
} from '../../stage';
import { Body, type Collider, type Contact, type ContactListener } from '../../stage/physics';
import { GIRTH } from './flight';
import { shake } from './hits';

/** What speed looks like, from the usual one up. */
const HEAT = [0xffffff, 0xffd04a, 0xffab2e, 0xff8424, 0xff5a1f];

/** Hears whatever its knives meet. */
export interface KnifeOwner {
  CollisionEnterFun(other: Collider, own: Collider): void;
}

/** Flies point first, leaves a track and sticks in wood. */
export class Knife
  extends Component<{ blade: Node; owner?: KnifeOwner }>
  implements ContactListener
{
  isFlying = true;
  /** How often it was sped up. */
  boosts = 0;
  private track?: Node;
  /** Where it bounced, and where it is. */
  private corners: Point[] = [];
  private flame?: Node;

  override start(): void {
    this.track = drawing({ name: 'track', order: this.node.order - 1 });
    this.node.parent?.append(this.track);
    this.leaveTrack();
  }

  private leaveTrack(from: Point = this.node.position): void {
    this.corners = [from, this.node.position];
    const heat = Math.min(this.boosts, HEAT.length - 1);
    const stroke = { color: HEAT[heat], width: 8 + 3 * heat };
    this.track?.need(Drawing).draw({ line: this.corners, stroke, alpha: 0.6 + 0.1 * heat });
  }

  override lateUpdate(): void {
    if (!this.isFlying) return;
    const body = this.node.need(Body);
    this.given.blade.worldAngle = direction({ x: 0, y: 0 }, body.velocity) - 90;
    this.corners[this.corners.length - 1] = this.node.position;
    this.track?.need(Drawing).changed();
  }

  onContactBegin({ other, own, points: [point], normal }: Contact): void {
    if (!this.isFlying) return;
    if (point) {
      this.turnAt(plus(point, times(normal, -GIRTH)));
      if (this.node.parent) sparks(this.node.parent, this.node.parent.toLocal(point));
    }
    // Wood gives no bounce: it holds the blade.
    if (!other.sensor && other.restitution === 0) {
      soundManager.playSound('fddsMode/knifeInWood');
      this.stop();
      // Some wood turns.
      if (other.node.parent) this.node.moveTo(other.node.parent, { keepPlace: true });
    } else this.given.owner?.CollisionEnterFun(other, own);
  }

  private turnAt(place: Point): void {
    const corner = this.node.parent?.toLocal(place) ?? place;
    this.corners.splice(-1, 1, corner, corner);
  }

  private stop(): void {
    this.isFlying = false;
    this.flame?.destroy();
    this.node.position = this.corners[this.corners.length - 1];
    this.node.need(Body).type = 'static';
    shake(this.given.blade);
  }

  /** From now on the blade goes where that one goes. */
  stickIn(hit: Node): void {
    this.corners[this.corners.length - 1] = this.node.position;
    this.given.blade.moveTo(hit, { keepPlace: true }).scale = 1 / (hit.parent?.scale ?? 1);
    this.stop();
  }

  /** Burns more with each boost. */
  speedUp(factor: number): void {
    const body = this.node.need(Body);
    body.velocity = times(body.velocity, factor);
    this.boosts++;
    this.flame ??= sprite('things/fire', { y: -76, angle: 180, height: 84, order: -1 });
    this.given.blade.append(this.flame);
    this.flame.scale = Math.min(1.6, 0.7 + 0.2 * this.boosts);
    this.leaveTrack(this.corners[this.corners.length - 1]);
  }

  /** Comes out somewhere else, as fast as before. */
  jumpTo(place: Point): void {
    this.node.worldPosition = place;
    this.leaveTrack();
  }
}
