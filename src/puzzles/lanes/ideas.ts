import type { Ideas, Move } from '../../shell/solution';
import { endOf, laneX, RIVER, SHORE } from './places';

const bring = (lane: number): Move => ({
  draw: [lane, RIVER.bridge].map(endOf),
  in: 'MoveLayer',
});
const liftFrom = (lane: number): Move => ({
  draw: [
    { x: laneX(lane), y: SHORE },
    { x: laneX(RIVER.bridge), y: RIVER.y },
  ],
  in: 'MoveLayer',
});

/** As the hand shows it; then all wait until the first one has parked. */
const begin: Move[] = [bring(0), { wait: 0.4 }, { press: 'okbtn' }, { wait: 5 }];

export const ideas: Ideas = {
  Level_JOT_ConttLine1: {
    'lifts a car before its place has come': [...begin, liftFrom(0)],
    'brings each place while its car is on the bridge': [
      ...begin,
      liftFrom(0),
      bring(0),
      { wait: 3 },
      liftFrom(2),
      bring(2),
    ],
  },
  Level_JOT_ConttLine2: {
    'trusts the first colours': [{ press: 'okbtn' }],
  },
};
