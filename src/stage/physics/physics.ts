import { distance, minus, type Point, plus, times } from '../geometry';
import { STEP, taking } from '../loop';
import { stage } from '../stage';
import { type Collider, colliderOf } from './collider';
import { tellContacts } from './contacts';
import { toMetres, toPixels } from './units';
import { bodies, catchUp, world } from './world';

/** Where a ray enters a collider. */
export interface RayHit {
  collider: Collider;
  point: Point;
  normal: Point;
  /** The share of the ray's length up to there. */
  fraction: number;
}

const NORMAL_GRAVITY: Readonly<Point> = { x: 0, y: -320 };

class Physics {
  private own = { scene: stage.canvas, gravity: NORMAL_GRAVITY };

  /** Px/s². Each scene begins with (0, -320). */
  get gravity(): Readonly<Point> {
    return this.own.scene === stage.canvas ? this.own.gravity : NORMAL_GRAVITY;
  }
  set gravity({ x, y }: Readonly<Point>) {
    world.setGravity(toMetres({ x, y }));
    this.own = { scene: stage.canvas, gravity: { x, y } };
    for (const body of bodies) body.wakeUp();
  }

  /**
   * Every place where the straight way between two points of the world enters a collider, sensors
   * included. They come in the order in which the colliders were made, whichever way the ray runs;
   * a collider in which it starts is only hit when it comes back to it.
   */
  castRay(from: Point, to: Point): RayHit[] {
    const far = distance(from, to);
    if (far === 0) return [];
    catchUp();
    const hits: RayHit[] = [];
    const justBefore = times(minus(from, to), 0.05 / far);
    world.rayCast(toMetres(from), toMetres(to), (fixture, place, { x, y }, fraction) => {
      const collider = colliderOf(fixture);
      const point = toPixels(place);
      // From one piece of a collider into its next the ray enters nothing new.
      if (collider?.counts && !collider.covers(plus(point, justBefore)))
        hits.push({ collider, point, normal: { x, y }, fraction });
      return 1;
    });
    return hits.sort((a, b) => a.collider.id - b.collider.id || a.fraction - b.fraction);
  }

  /** The first thing on the way. */
  castRayToClosest(from: Point, to: Point): RayHit | undefined {
    return this.castRay(from, to).sort((a, b) => a.fraction - b.fraction)[0];
  }

  /** All colliders that cover a point of the world, in the order in which they were made. */
  collidersAt(point: Point): Collider[] {
    catchUp();
    const found = new Set<Collider>();
    const place = toMetres(point);
    world.queryAABB({ lowerBound: place, upperBound: place }, (fixture) => {
      const collider = colliderOf(fixture);
      if (collider?.counts && fixture.testPoint(place)) found.add(collider);
      return true;
    });
    return [...found].sort((a, b) => a.id - b.id);
  }
}

export const physics = new Physics();

taking.physics = () => {
  catchUp();
  world.setGravity(toMetres(physics.gravity));
  bodies.sort((a, b) => a.depth - b.depth);
  world.step(STEP);
  for (const body of bodies) body.leadNode();
  tellContacts();
};
