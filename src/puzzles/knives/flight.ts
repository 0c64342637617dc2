import { clamp, dot, minus, type Point, plus, times, turned } from '../../stage';
import { type Collider, physics } from '../../stage/physics';

/** How far a knife reaches around its middle, for whatever it hits. */
export const GIRTH = 12;

/** Where a portal leads must be found out. */
const stops = ({ sensor, node }: Collider): boolean => !sensor || node.name === 'portal';

/** Corners; in a wedge between two plates there would be no end of them. */
const MOST = 30;

interface Meeting {
  /** Px up to there. */
  far: number;
  normal: Point;
  bounces: boolean;
}

/** What the knife will meet first; both its sides count, not only its middle. */
function nextMeeting(from: Point, way: Point, length: number): Meeting | undefined {
  const side = times(turned(way, 90), GIRTH);
  const rays = [-1, 0, 1].flatMap((share) => {
    const start = plus(from, times(side, share));
    return physics.castRay(start, plus(start, times(way, length + GIRTH)));
  });
  return rays
    .filter(({ collider, normal }) => stops(collider) && dot(way, normal) < -0.01)
    .map(({ collider, point, normal }) => ({
      far: (GIRTH + dot(normal, minus(point, from))) / dot(way, normal),
      normal,
      bounces: collider.restitution > 0,
    }))
    .sort((a, b) => a.far - b.far)[0];
}

/** More than the longest way through a room without a bounce. */
const FAR = 2000;

/**
 * A flight in the world, as far as the first bounce and so many px beyond, but no longer than it is
 * said: where it begins, each bounce, and its end.
 */
export function flightOf(from: Point, angle: number, beyond: number, length = FAR): Point[] {
  const corners = [from];
  let way = turned({ x: 0, y: 1 }, angle);
  for (let at = from; length > 0 && corners.length < MOST; ) {
    const meeting = nextMeeting(at, way, length);
    const far = clamp(meeting?.far ?? length, 0, length);
    at = plus(at, times(way, far));
    corners.push(at);
    if (!meeting?.bounces || far === length) break;
    way = minus(way, times(meeting.normal, 2 * dot(way, meeting.normal)));
    length = Math.min(length - far, beyond);
  }
  return corners;
}
