import { beckon } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { Actor, actor, type Mood, type Who } from '../../kit/actors';
import {
  Component,
  Node,
  Overlap,
  type OverlapListener,
  type Point,
  sprite,
  stage,
} from '../../stage';
import { Body, Collider, type Contact, type ContactListener } from '../../stage/physics';
import { fish } from './fish';
import { hurl } from './hurl';
import { TAG } from './tags';

/** His body once he has left the cart. */
const BALL = { circle: 30, at: { x: 0, y: 30 } };
/** How deep he sits in a cart. */
const SEAT = -18;

const isFalling = (cart: Node): boolean => cart.need(Body).velocity.y < -200;

/** The hero rides on something until he is thrown off, and takes the cheese when he reaches it. */
export class fishNode
  extends Component<{
    figure: Node;
    targetNode?: Node;
    /** The cat's is a fish. */
    Cheese?: Node;
    force1?: Point;
    force2?: Point;
    force3?: Point;
    /** Seconds after which a trap means that all is lost. */
    fTime?: number;
    /** He walks off to the left. */
    isLeft?: boolean;
  }>
  implements OverlapListener, ContactListener
{
  private look = true;
  private falls = false;
  private ending = false;
  private force: Point = { x: 0, y: 0 };

  override lateUpdate(): void {
    const { targetNode } = this.given;
    if (!this.look || !targetNode) return;
    this.node.position = targetNode.position;
    this.node.angle = targetNode.angle;
    const falls = isFalling(targetNode);
    if (!this.ending && falls !== this.falls) this.feel(falls ? 'scared' : 'calm');
    this.falls = falls;
  }

  onOverlapEnter({ tag, node }: Overlap): void {
    if (this.ending) return;
    const { force1, force2, force3 } = this.given;
    if (tag === TAG.force1) this.force = force1 ?? { x: 20000, y: 60000 };
    else if (tag === TAG.force2) this.force = force2 ?? { x: 15000, y: 50000 };
    else if (tag === TAG.force3) this.force = force3 ?? { x: 15000, y: 40000 };
    else if (tag === TAG.jump) this.jump();
    else this.meet(tag, node);
  }

  onContactBegin({ other }: Contact): void {
    if (!this.ending && !(this.look && this.given.targetNode)) this.meet(other.tag, other.node);
  }

  private meet(tag: number, node: Node): void {
    if (tag === TAG.goal) this.win();
    if (tag === TAG.deadly) this.lose(node);
    if (tag === TAG.trap) this.after(this.given.fTime ?? 5, () => this.lose(node));
  }

  private jump(): void {
    const { figure, targetNode } = this.given;
    if (!this.look || !targetNode) return;
    this.look = false;
    this.after(0.5, () => {
      targetNode.need(Body).type = 'static';
    });
    soundManager.playSound('boing');
    this.node.angle = 0;
    this.node.order = 5;
    this.node.need(Overlap).shape = { box: { width: 40, height: 40 }, at: { x: 0, y: 30 } };
    figure.tween().to(0.15, { y: figure.y - SEAT });
    this.feel('scared');
    this.node.add(Collider, { shape: BALL, friction: 0, group: 'rider' });
    hurl(this, this.force);
  }

  private win(): void {
    const { Cheese } = this.given;
    this.ending = true;
    this.look = false;
    this.feel('happy');
    soundManager.playSound('ding');
    if (Cheese) {
      Cheese.moveTo(this.node);
      Cheese.position = { x: 50, y: 50 };
      Cheese.need(Body).type = 'static';
    }
    this.move();
    stage.bus.emit(fish.FISH_WIN, { x: 0, y: 0 });
  }

  private feel(mood: Mood): void {
    const actor = this.given.figure.get(Actor);
    if (actor) actor.mood = mood;
  }

  /** Takes the cheese home. */
  private move(): void {
    const { node } = this;
    const { isLeft = true } = this.given;
    const way = isLeft ? -1 : 1;
    node.need(Body).type = 'static';
    for (const collider of node.getAll(Collider)) node.removeComponent(collider);
    node.order = 5;
    this.given.figure.get(Actor)?.hop(2);
    const walk = node.tween().wait(0.9);
    if (isLeft) walk.by(0.5, { x: 20 });
    walk
      .to(0.1, { scaleX: way })
      .by(1, { x: way * 500 })
      .by(0.6, { x: way * 300, y: 100 })
      .wait(0.5)
      .by(0.5, { x: way * 100, y: way * 100 });
  }

  private lose(culprit: Node): void {
    if (this.ending) return;
    this.ending = true;
    this.feel('sad');
    // He comes to a halt.
    this.node.active = false;
    this.node.active = true;
    soundManager.playSound('Attack');
    stage.bus.emit(fish.FISH_LOSE, culprit);
  }
}

/** Somebody who rides on `targetNode`. */
export function rider(
  who: Who,
  given: Omit<fishNode['given'], 'figure'> & { targetNode: Node },
): Node {
  const figure = actor(who, { y: SEAT, height: 128 });
  const { x, y } = given.targetNode;
  return new Node('fishNode', { x, y }, figure)
    .add(Body, { gravityScale: 0, fixedRotation: true })
    .add(Overlap, { shape: { box: { width: 92, height: 100 }, at: { x: 0, y: 20 } } })
    .add(fishNode, { figure, ...given });
}

/** A fish out of the water; he falls as soon as nothing holds him. */
export function swimmer({ x, y }: Point): Node {
  const figure = beckon(sprite('things/fish', { width: 100 }));
  return new Node('fishNode', { x, y, width: 100, height: 70 }, figure)
    .add(Body, { gravityScale: 3, fixedRotation: true })
    .add(Collider, { shape: { circle: 34 }, friction: 0 })
    .add(Overlap, { shape: { circle: 34 } })
    .add(fishNode, { figure });
}
