import type { Point } from '../../stage';

/** Where lanes begin and end. */
export const START = -365;
export const END = 300;
const WIDTH = 224;
export const laneX = (lane: number): number => (lane - 1) * WIDTH;
export const endOf = (lane: number): Point => ({ x: laneX(lane), y: END });

/** Where a river crosses the lanes, how high it is, and which of them has a bridge. */
export const RIVER = { y: -90, height: 110, bridge: 1 };
/** Where those stand who can't get over it. */
export const SHORE = RIVER.y - RIVER.height / 2 - 80;
