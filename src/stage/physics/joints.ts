import {
  DistanceJoint,
  type Body as LibraryBody,
  type Joint as LibraryJoint,
  RevoluteJoint,
  RopeJoint,
  WeldJoint,
} from 'planck';
import { Component } from '../component';
import { distance, type Point } from '../geometry';
import type { Node } from '../node';
import { Body } from './body';
import { PIXELS, toMetres, toRadians } from './units';
import { endJoint, ground, isWhole, joints, world } from './world';

interface JointProps {
  /** The node whose body it holds on to. Without one it holds on to the world. */
  to?: Node;
  /** Where on its own node, (0, 0) when left out. */
  at?: Point;
  /** Joined bodies pass through each other unless this is set. */
  collide?: boolean;
}

/** Joins the body of its node to another one while both are in the world. */
export abstract class Joint<Given extends JointProps = JointProps> extends Component<Given> {
  protected core?: LibraryJoint;
  private shifts = 0;

  protected abstract make(own: LibraryBody, other: LibraryBody): LibraryJoint;

  override onEnable(): void {
    this.to?.need(Body);
    joints.add(this);
  }
  override onDisable(): void {
    joints.delete(this);
    this.part();
  }

  get to(): Node | undefined {
    return this.given.to;
  }
  set to(to: Node | undefined) {
    this.given.to = to;
    this.part();
  }

  protected get partner(): LibraryBody | undefined {
    return this.to ? this.to.get(Body)?.core : ground;
  }

  /** The place where it holds its own node, in the world. */
  protected get anchor(): Point {
    return toMetres(this.node.toWorld(this.given.at ?? { x: 0, y: 0 }));
  }

  /** Called before each step: either body may have come, gone or been put elsewhere. */
  join(): void {
    const body = this.node.get(Body);
    const own = body?.core;
    const other = this.partner;
    // What holds on to the world goes along when a level moves its node.
    if (!this.to && body?.shifts !== this.shifts) this.part();
    if (isWhole(this.core) || !own || !other) return;
    this.core = world.createJoint(this.make(own, other)) ?? undefined;
    this.shifts = body?.shifts ?? 0;
    own.setAwake(true);
    other.setAwake(true);
  }

  protected part(): void {
    endJoint(this.core);
    this.core = undefined;
  }
}

interface HingeProps extends JointProps {
  /** Degrees/s. A speed of 0 brakes; without one it turns freely. */
  motorSpeed?: number;
  /** What the motor can do at most, mass × px²/s². As much as it takes when left out. */
  torque?: number;
  /** How far it turns from where it began, in degrees. */
  lower?: number;
  upper?: number;
}

/** Lets the node turn around a point: wheels, seesaws, swings. */
export class Hinge extends Joint<HingeProps> {
  /** The angle between both bodies from which limits count. */
  private zero?: number;

  protected make(own: LibraryBody, other: LibraryBody): LibraryJoint {
    const { motorSpeed, torque = 1e12, lower, upper, collide: collideConnected } = this.given;
    this.zero ??= own.getAngle() - other.getAngle();
    const { anchor } = this;
    return new RevoluteJoint({
      bodyA: other,
      bodyB: own,
      localAnchorA: other.getLocalPoint(anchor),
      localAnchorB: own.getLocalPoint(anchor),
      referenceAngle: this.zero,
      enableMotor: motorSpeed !== undefined,
      motorSpeed: toRadians(motorSpeed ?? 0),
      maxMotorTorque: torque / PIXELS ** 2,
      enableLimit: lower !== undefined || upper !== undefined,
      lowerAngle: toRadians(lower ?? -1e6),
      upperAngle: toRadians(upper ?? 1e6),
      collideConnected,
    });
  }

  get motorSpeed(): number | undefined {
    return this.given.motorSpeed;
  }
  set motorSpeed(speed: number | undefined) {
    this.given.motorSpeed = speed;
    this.part();
  }
}

interface RopeProps extends JointProps {
  /** Where on the other node, (0, 0) when left out. */
  toAt?: Point;
  /** As far as they are apart when left out. */
  length?: number;
  /** Swings per second of an elastic rope; a rod when left out. */
  frequency?: number;
  /** How fast an elastic rope calms down: 1 at once. */
  damping?: number;
  /** It only pulls: both may come closer. */
  slack?: boolean;
}

/** Keeps two nodes at a distance: stiffly, like a spring or only from parting. Without `to` it holds nothing yet. */
export class Rope extends Joint<RopeProps> {
  protected override get partner(): LibraryBody | undefined {
    return this.to && super.partner;
  }

  protected make(own: LibraryBody, other: LibraryBody): LibraryJoint {
    const { to, toAt = { x: 0, y: 0 }, frequency, damping, slack, collide } = this.given;
    const { anchor } = this;
    const end = to ? toMetres(to.toWorld(toAt)) : anchor;
    const length =
      this.given.length === undefined ? distance(anchor, end) : this.given.length / PIXELS;
    if (slack)
      return new RopeJoint({
        bodyA: other,
        bodyB: own,
        collideConnected: collide,
        maxLength: length,
        localAnchorA: other.getLocalPoint(end),
        localAnchorB: own.getLocalPoint(anchor),
      });
    const settings = {
      length,
      frequencyHz: frequency,
      dampingRatio: damping,
      collideConnected: collide,
    };
    return new DistanceJoint(settings, other, own, end, anchor);
  }
}

/** Holds two bodies together as one, as they stand when it is made. */
export class Weld extends Joint {
  protected make(own: LibraryBody, other: LibraryBody): LibraryJoint {
    return new WeldJoint({ collideConnected: this.given.collide }, other, own, this.anchor);
  }
}
