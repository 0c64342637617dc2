import { Circle, type Fixture, type Shape as LibraryShape, Polygon } from 'planck';
import type { Matrix, Point } from '../geometry';
import {
  type ColliderShape,
  moved,
  type Outline,
  Shaped,
  type ShapedProps,
} from '../overlap/shape';
import { Body } from './body';
import { filterFor, type Group } from './groups';
import { isSplinter, piecesOf } from './pieces';
import { placeOf } from './place';
import { PIXELS, toMetres } from './units';
import { wakeAround } from './world';

export interface ColliderProps extends ShapedProps {
  /** 1 when left out. */
  density?: number;
  /** 0.4 when left out; two colliders share the geometric mean of theirs. */
  friction?: number;
  /** How much speed a bounce leaves: 0 when left out; of two colliders the larger counts. */
  restitution?: number;
  /** Reports contacts and stops rays, but nothing bounces off it. */
  sensor?: boolean;
  group?: Group;
}

let made = 0;

/**
 * Gives its node's body an outline; without a body the node gets a dynamic one. A shape that can't
 * be built throws: from `add`, `apply` and when it is set, which then leaves the old one.
 */
export class Collider extends Shaped<ColliderProps> {
  readonly id = made++;
  private body?: Body;
  private fixtures: Fixture[] = [];
  private pieces = this.given.shape && piecesOf(this.given.shape);

  override onLoad(): void {
    this.body = this.node.get(Body) ?? this.node.attach(new Body());
  }
  override onEnable(): void {
    this.body?.colliders.add(this);
    this.build();
  }
  override onDisable(): void {
    this.body?.colliders.delete(this);
    this.clear();
  }

  override get shape(): ColliderShape | undefined {
    return this.given.shape;
  }
  override set shape(shape: ColliderShape | undefined) {
    this.pieces = shape && piecesOf(shape);
    this.given.shape = shape;
    this.build();
  }
  get sensor(): boolean {
    return this.given.sensor ?? false;
  }
  set sensor(sensor: boolean) {
    this.given.sensor = sensor;
    this.build();
  }
  get group(): Group {
    return this.given.group ?? 'default';
  }
  set group(group: Group) {
    this.given.group = group;
    this.build();
  }
  get density(): number {
    return this.given.density ?? 1;
  }
  set density(density: number) {
    this.given.density = density;
    this.touchUp();
  }
  get friction(): number {
    return this.given.friction ?? 0.4;
  }
  set friction(friction: number) {
    this.given.friction = friction;
    this.touchUp();
  }
  get restitution(): number {
    return this.given.restitution ?? 0;
  }
  set restitution(restitution: number) {
    this.given.restitution = restitution;
    this.touchUp();
  }

  /**
   * Builds the collider again, so that what already touches it reports a new contact. Needed after
   * changes inside the shape's own lists or of the node's size; all else acts by itself.
   */
  apply(): void {
    this.shape = this.given.shape;
  }

  /** What the body is made of, in the world: for a view of all colliders. */
  get worldPieces(): Outline[] {
    return this.cut().map((piece) => moved(piece, this.node.worldMatrix));
  }

  covers(point: Point): boolean {
    const place = toMetres(point);
    return this.fixtures.some((fixture) => fixture.testPoint(place));
  }

  private cut(): Outline[] {
    return this.pieces ?? piecesOf({ polygon: this.outline });
  }

  /** Called by the body when it appears or changes its size. */
  build(): void {
    this.clear();
    const core = this.body?.core;
    if (!core || !this.isRunning) return;
    const { density, friction, restitution, sensor: isSensor } = this;
    const filter = filterFor(this.group);
    const nature = { density, friction, restitution, isSensor, ...filter, userData: this };
    const { scaleX: a, scaleY: d } = placeOf(this.node);
    const sized: Matrix = { a, b: 0, c: 0, d, tx: 0, ty: 0 };
    for (const piece of this.cut()) {
      const shape = libraryShape(moved(piece, sized));
      if (shape) this.fixtures.push(core.createFixture(shape, nature));
    }
    core.setAwake(true);
    if (core.isStatic()) wakeAround(core);
  }

  private clear(): void {
    const core = this.body?.core;
    for (const fixture of this.fixtures)
      if (fixture.getBody() === core) core.destroyFixture(fixture);
    this.fixtures = [];
  }

  private touchUp(): void {
    const core = this.body?.core;
    if (!core) return;
    for (const fixture of this.fixtures) {
      fixture.setDensity(this.density);
      fixture.setFriction(this.friction);
      fixture.setRestitution(this.restitution);
    }
    core.resetMassData();
    for (let edge = core.getContactList(); edge; edge = edge.next) {
      edge.contact.resetFriction();
      edge.contact.resetRestitution();
      edge.other?.setAwake(true);
    }
    core.setAwake(true);
  }
}

export const colliderOf = (fixture: Fixture): Collider | undefined => {
  const owner = fixture.getUserData();
  return owner instanceof Collider ? owner : undefined;
};

/** Nothing when the node is scaled down to nothing, as at the start of many an animation. */
function libraryShape({ points, radius }: Outline): LibraryShape | undefined {
  const corners = points.map(toMetres);
  if (points.length === 1) return radius > 0 ? new Circle(corners[0], radius / PIXELS) : undefined;
  return isSplinter(points) ? undefined : new Polygon(corners);
}
