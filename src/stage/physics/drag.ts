import { MouseJoint } from 'planck';
import { Component } from '../component';
import { type Point, plus } from '../geometry';
import type { Node } from '../node';
import type { Touch } from '../touch';
import { Body } from './body';
import { physics } from './physics';
import { toMetres } from './units';
import { endJoint, ground, world } from './world';

interface TouchDragProps {
  /** Where touches must begin: the node itself when left out. It needs a size. */
  area?: Node;
  /** How tightly the body follows the finger: 1 lazily, 20 at once; 5 when left out. */
  frequency?: number;
  /** The strongest pull, as a multiple of the body's weight in normal gravity; 100 by itself. */
  strength?: number;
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
  private held = new Map<Touch, MouseJoint>();

  override onLoad(): void {
    const { area = this.node } = this.given;
    area.onTouch(
      {
        start: (touch) => this.grab(touch),
        move: (touch) => this.held.get(touch)?.setTarget(toMetres(this.placeOf(touch))),
        lift: (touch) => this.release(touch),
        watch: true,
      },
      this,
    );
  }
  override onDisable(): void {
    for (const touch of [...this.held.keys()]) this.release(touch);
  }

  private placeOf(touch: Touch): Point {
    return this.node.toWorld(touch.in(this.node));
  }

  private grab(touch: Touch): void {
    const place = this.placeOf(touch);
    const body = this.node.get(Body) ?? this.bodyAt(place);
    if (!this.isRunning || !body?.core || body.type !== 'dynamic') return;
    const { frequency: frequencyHz = 5, strength = 100 } = this.given;
    const maxForce = strength * body.mass * GRAVITY;
    const pull = new MouseJoint({ frequencyHz, maxForce }, ground, body.core, toMetres(place));
    this.held.set(touch, pull);
    world.createJoint(pull);
    body.wakeUp();
  }

  private release(touch: Touch): void {
    endJoint(this.held.get(touch));
    this.held.delete(touch);
  }

  private bodyAt(place: Point): Body | undefined {
    const spots = [place, ...FINGERTIP.map((offset) => plus(place, offset))];
    return spots
      .flatMap((spot) => physics.collidersAt(spot))
      .map(({ node }) => node.need(Body))
      .find((body) => body.type === 'dynamic' && isBelow(body.node, this.node));
  }
}

const isBelow = (node: Node, top: Node): boolean =>
  node === top || (node.parent !== null && isBelow(node.parent, top));
