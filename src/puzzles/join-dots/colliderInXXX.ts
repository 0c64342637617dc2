import { crossings } from '../../kit/join';
import { Component, type Point, stage } from '../../stage';

/** Sent when one line touches another. */
export const COLLIDER_IN = 'ColliderIn';

declare module '../../stage/bus' {
  interface Payloads {
    [COLLIDER_IN]: [];
  }
}

/** A finished line, which tells when another one touches it where that counts. */
export class colliderInXXX extends Component<{ points: readonly Point[] }> {
  feel(other: readonly Point[], counts: (at: Point) => boolean): void {
    if (crossings(other, this.given.points).some(counts)) stage.bus.emit(COLLIDER_IN);
  }
}
