import { MouseJoint } from 'planck';
import { Component } from '../component';
import { distance, length, type Point, plus } from '../geometry';
import { guarded } from '../log';
import type { Node } from '../node';
import type { Touch } from '../touch';
import { Body } from './body';
import { physics } from './physics';
import { toMetres, toPixels } from './units';
import { catchUp, endJoint, ground, isWhole, world } from './world';

interface TouchDragProps {
  /** Where touches must begin: the node itself when left out. It needs a size. */
  area?: Node;
  /** How tightly the body follows the finger: 1 lazily, 20 at once; 5 when left out. */
  frequency?: number;
  /** The strongest pull, as a multiple of the body's weight in normal gravity; 100 by itself. */
  strength?: number;
  /**
   * A quick finger has left before a heavy body is there: for so many seconds at most it is still
   * pulled to where the finger was lifted. 0 when left out.
   */
  linger?: number;
}

interface Hold {
  body: Body;
  pull: MouseJoint;
  /** Seconds after the finger has left. */
  left: number;
  /** Seconds for which the body has not given way. */
  strained: number;
}

/** A body that is so near to where it is pulled (px) has arrived. */
const ARRIVED = 24;

/** A pull this far (px) and this long (seconds) at a body that stays where it is, is in vain. */
const STRETCHED = 60;
const IN_VAIN = 0.2;

/** What a component may implement to hear that a finger holds its node's body. */
export interface DragListener {
  onGrab?(): void;
  /** Once for each hold: the finger pulls, but something holds the body fast. */
  onStrain?(): void;
  onRelease?(): void;
}

/** Normal gravity, as the library counts. */
const GRAVITY = 10;

/** A finger is no needle: it also gets hold of what lies this close to it. */
const REACH = 14;
const FINGERTIP: Point[] = [0, 45, 90, 135, 180, 225, 270, 315].map((degrees) => {
  const radians = (degrees * Math.PI) / 180;
  return { x: Math.cos(radians) * REACH, y: Math.sin(radians) * REACH };
});

/**
 * Lets fingers pull bodies along, softly, so that they still bump into others: the body of its
 * node, or, on a node without one, whichever body below that node lies under the finger.
 */
export class TouchDrag extends Component<TouchDragProps> {
  private held = new Map<Touch, Hold>();
  /** Those whose finger has left. */
  private trailing = new Set<Hold>();

  override onLoad(): void {
    const { area = this.node } = this.given;
    area.onTouch(
      {
        start: (touch) => this.grab(touch),
        move: (touch) => this.held.get(touch)?.pull.setTarget(toMetres(this.placeOf(touch))),
        lift: (touch) => this.release(touch),
        watch: true,
        fingers: 10,
      },
      this,
    );
  }
  override onDisable(): void {
    for (const touch of [...this.held.keys()]) this.release(touch);
    for (const hold of this.trailing) this.letGo(hold);
  }
  override update(seconds: number): void {
    for (const hold of this.trailing) this.trail(hold, seconds);
    for (const hold of this.held.values()) this.strain(hold, seconds);
  }

  private strain(hold: Hold, seconds: number): void {
    const isFast = stretchOf(hold) > STRETCHED && length(hold.body.velocity) < STRETCHED / 4;
    const before = hold.strained;
    hold.strained = isFast ? before + seconds : Math.min(0, before);
    if (hold.strained < IN_VAIN) return;
    hold.strained = -Infinity;
    tell(hold.body, 'onStrain');
  }

  private placeOf(touch: Touch): Point {
    return this.node.toWorld(touch.in(this.node));
  }

  private grab(touch: Touch): void {
    const place = this.placeOf(touch);
    // Whoever heard of the touch before may have moved the body.
    catchUp();
    const body = this.node.get(Body) ?? this.bodyAt(place);
    if (!this.isRunning || !body?.core || body.type !== 'dynamic') return;
    for (const hold of this.trailing) if (hold.body === body) this.letGo(hold);
    const { frequency: frequencyHz = 5, strength = 100, linger = 0 } = this.given;
    const maxForce = strength * body.mass * GRAVITY;
    const pull = new MouseJoint({ frequencyHz, maxForce }, ground, body.core, toMetres(place));
    this.held.set(touch, { body, pull, left: linger, strained: 0 });
    world.createJoint(pull);
    body.wakeUp();
    tell(body, 'onGrab');
  }

  private release(touch: Touch): void {
    const hold = this.held.get(touch);
    if (!hold) return;
    this.held.delete(touch);
    this.trailing.add(hold);
    this.trail(hold, 0);
  }

  private trail(hold: Hold, seconds: number): void {
    hold.left -= seconds;
    if (hold.left <= 0 || stretchOf(hold) < ARRIVED) this.letGo(hold);
  }

  private letGo(hold: Hold): void {
    endJoint(hold.pull);
    this.trailing.delete(hold);
    tell(hold.body, 'onRelease');
  }

  private bodyAt(place: Point): Body | undefined {
    const spots = [place, ...FINGERTIP.map((offset) => plus(place, offset))];
    return spots
      .flatMap((spot) => physics.collidersAt(spot))
      .map(({ node }) => node.need(Body))
      .find((body) => body.type === 'dynamic' && isBelow(body.node, this.node));
  }
}

/** Px from where the finger took the body to where it is pulled. */
const stretchOf = ({ pull }: Hold): number =>
  isWhole(pull) ? distance(toPixels(pull.getAnchorB()), toPixels(pull.getTarget())) : 0;

function tell({ node }: Body, what: keyof DragListener): void {
  for (const component of [...node.components]) {
    const listener: Component & DragListener = component;
    if (listener[what] && component.isValid) guarded(component.label, () => listener[what]?.());
  }
}

const isBelow = (node: Node, top: Node): boolean =>
  node === top || (node.parent !== null && isBelow(node.parent, top));
