import { distance } from '../../../stage';
import type { Road } from './Road';

/** Px between the places that are compared, and how near ways come where they touch. */
const GRAIN = 20;

/**
 * How fast somebody walks who reaches the first place where his way touches another one's at the
 * same moment as that one. Ways that keep apart leave him his speed.
 */
export function inTime(first: Road, own: Road, speed: number): number {
  for (let far = 0; far <= first.length; far += GRAIN) {
    const place = first.at(far);
    for (let mine = 0; mine <= own.length; mine += GRAIN) {
      if (distance(place, own.at(mine)) > GRAIN) continue;
      return far > 0 && mine > 0 ? (speed * mine) / far : speed;
    }
  }
  return speed;
}
