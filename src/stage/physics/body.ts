import type { Body as LibraryBody } from 'planck';
import { Component } from '../component';
import type { Point } from '../geometry';
import { guarded, log } from '../log';
import type { Collider } from './collider';
import { depthOf, type Place, placeOf, putAt } from './place';
import { PIXELS, toDegrees, toMetres, toPixels, toRadians } from './units';
import { bodies, bulky, wakeAround, world } from './world';

/**
 * `static` never moves by itself, `kinematic` only by its velocity, `dynamic` by forces. Two
 * bodies meet only when one of them is dynamic.
 */
export type BodyType = 'dynamic' | 'static' | 'kinematic';

export interface BodyProps {
  /** `dynamic` when left out. */
  type?: BodyType;
  /** At its first appearance, px/s and degrees/s. */
  velocity?: Point;
  angularVelocity?: number;
  gravityScale?: number;
  /** What it loses of its speed: 1 is about two thirds a second. */
  linearDamping?: number;
  angularDamping?: number;
  fixedRotation?: boolean;
  /** For what is small and fast: it doesn't skip through other moving bodies. */
  fast?: boolean;
  /**
   * For a long line that many things push: wedged in somewhere, it would slow the game down. Nothing
   * asks any more whether it skips through what it touches already.
   */
  bulky?: boolean;
  /** False: the components of its node hear of no contacts. */
  contacts?: boolean;
}

/** This close (px, degrees) a node and its body are in the same place. */
const CLOSE = 1e-3;

/** Lets its node move by the laws of physics. Its outline comes from the node's colliders. */
export class Body extends Component<BodyProps> {
  /** The library's body while the node takes part in the world. */
  core?: LibraryBody;
  readonly colliders = new Set<Collider>();
  /** Speeds to start with when the node appears. */
  private firstVelocity: Point = this.given.velocity ?? { x: 0, y: 0 };
  private firstAngularVelocity = this.given.angularVelocity ?? 0;
  private pushes: ((core: LibraryBody) => void)[] = [];
  /** For which its colliders were built. */
  private size = { scaleX: 1, scaleY: 1 };
  /** How often a level, not the world, has moved the node. */
  shifts = 0;

  override onEnable(): void {
    const place = placeOf(this.node);
    const core = world.createBody({
      type: this.type,
      position: toMetres(place),
      angle: toRadians(place.angle),
      linearVelocity: toMetres(this.firstVelocity),
      angularVelocity: toRadians(this.firstAngularVelocity),
    });
    this.core = core;
    this.size = place;
    this.firstVelocity = { x: 0, y: 0 };
    this.firstAngularVelocity = 0;
    this.obey();
    this.buildColliders();
    bodies.push(this);
  }

  override onDisable(): void {
    if (!this.core) return;
    world.destroyBody(this.core);
    this.core = undefined;
    bodies.splice(bodies.indexOf(this), 1);
  }

  private buildColliders(): void {
    for (const collider of this.colliders) guarded(collider.label, () => collider.build());
  }

  // ---- Settings: they act at once and wake the body

  get type(): BodyType {
    return this.given.type ?? 'dynamic';
  }
  set type(type: BodyType) {
    this.change({ type });
  }
  get gravityScale(): number {
    return this.given.gravityScale ?? 1;
  }
  set gravityScale(gravityScale: number) {
    this.change({ gravityScale });
  }
  get linearDamping(): number {
    return this.given.linearDamping ?? 0;
  }
  set linearDamping(linearDamping: number) {
    this.change({ linearDamping });
  }
  get angularDamping(): number {
    return this.given.angularDamping ?? 0;
  }
  set angularDamping(angularDamping: number) {
    this.change({ angularDamping });
  }
  get fixedRotation(): boolean {
    return this.given.fixedRotation ?? false;
  }
  set fixedRotation(fixedRotation: boolean) {
    this.change({ fixedRotation });
  }
  get fast(): boolean {
    return this.given.fast ?? false;
  }
  set fast(fast: boolean) {
    this.change({ fast });
  }
  get bulky(): boolean {
    return this.given.bulky ?? false;
  }
  set bulky(bulky: boolean) {
    this.change({ bulky });
  }
  get contacts(): boolean {
    return this.given.contacts ?? true;
  }
  set contacts(contacts: boolean) {
    this.given.contacts = contacts;
  }

  private change(props: BodyProps): void {
    Object.assign(this.given, props);
    this.obey();
  }

  private obey(): void {
    const { core } = this;
    if (!core) return;
    core.setType(this.type);
    core.setGravityScale(this.gravityScale);
    core.setLinearDamping(this.linearDamping);
    core.setAngularDamping(this.angularDamping);
    core.setFixedRotation(this.fixedRotation);
    core.setBullet(this.fast);
    if (this.bulky) bulky.add(core);
    else bulky.delete(core);
    core.setAwake(true);
  }

  // ---- Motion

  /** Px/s; exactly 0 at rest. Set on a hidden node it counts from its appearance. */
  get velocity(): Readonly<Point> {
    return this.core ? toPixels(this.core.getLinearVelocity()) : this.firstVelocity;
  }
  set velocity(velocity: Readonly<Point>) {
    const speed = toMetres(velocity);
    if (this.core) this.core.setLinearVelocity(speed);
    else this.firstVelocity = { ...velocity };
  }

  /** Degrees/s, counter-clockwise; exactly 0 at rest. */
  get angularVelocity(): number {
    return this.core ? toDegrees(this.core.getAngularVelocity()) : this.firstAngularVelocity;
  }
  set angularVelocity(angularVelocity: number) {
    if (this.core) this.core.setAngularVelocity(toRadians(angularVelocity));
    else this.firstAngularVelocity = angularVelocity;
  }

  get isAtRest(): boolean {
    const { x, y } = this.velocity;
    return x === 0 && y === 0 && this.angularVelocity === 0;
  }

  /** Density × area in square metres: 100 × 100 px weigh about 10; 0 while it isn't there. */
  get mass(): number {
    return this.core?.getMass() ?? 0;
  }

  /** The centre of mass in the world. */
  get worldCenter(): Point {
    return this.core ? toPixels(this.core.getWorldCenter()) : this.node.worldPosition;
  }

  /** Pushes for one step; force ÷ mass = px/s². At the centre of mass or at a point of the world. */
  applyForce(force: Point, at?: Point): void {
    const [push, point] = [toMetres(force), at && toMetres(at)];
    this.push((core) => core.applyForce(push, point ?? core.getWorldCenter()));
  }

  /** Changes the speed at once, by impulse ÷ mass. */
  applyImpulse(impulse: Point, at?: Point): void {
    const [push, point] = [toMetres(impulse), at && toMetres(at)];
    this.push((core) => core.applyLinearImpulse(push, point ?? core.getWorldCenter()));
  }

  /** A body that isn't there yet is pushed when it appears and has its weight. */
  private push(push: (core: LibraryBody) => void): void {
    if (this.core) push(this.core);
    else this.pushes.push(push);
  }

  wakeUp(): void {
    this.core?.setAwake(true);
  }

  // ---- Node and body in step

  private isAt({ x, y, angle }: Place, core: LibraryBody): boolean {
    const at = core.getPosition();
    return (
      Math.abs(at.x * PIXELS - x) < CLOSE &&
      Math.abs(at.y * PIXELS - y) < CLOSE &&
      Math.abs(toDegrees(core.getAngle()) - angle) < CLOSE
    );
  }

  /** Before a step: the body goes where a level has put its node. */
  followNode(): void {
    const { core, node } = this;
    if (!core) return;
    const place = placeOf(node);
    if (!Number.isFinite(place.x + place.y + place.angle)) {
      log.error(this.label, 'was put nowhere');
      this.leadNode();
      return;
    }
    if (place.scaleX !== this.size.scaleX || place.scaleY !== this.size.scaleY) {
      this.size = place;
      this.buildColliders();
    }
    if (!this.isAt(place, core)) {
      this.shifts++;
      core.setTransform(toMetres(place), toRadians(place.angle));
      if (core.isStatic()) wakeAround(core);
    }
    for (const push of this.pushes.splice(0)) push(core);
  }

  /** After a step: the node goes where the world has moved its body. */
  leadNode(): void {
    const { core, node } = this;
    if (!core || core.isStatic() || this.isAt(placeOf(node), core)) return;
    putAt(node, toPixels(core.getPosition()), toDegrees(core.getAngle()));
  }

  /** Parents move before their children. */
  get depth(): number {
    return depthOf(this.node);
  }
}
