/*
 * Joins the rules of patrol to touches: walk makes a tap and a pause of each stop, for whole
 * solutions as well as for going on from a level's present state.
 */
import { fromEach } from '../../kit/fromEach';
import { lazily } from '../../kit/lazily';
import { playOn, playWin, type Touches } from '../../kit/turns';
import type { Node } from '../../stage';
import { type Beat, patrol } from './beat';
import { towns } from './towns';

export const walk: Touches<Beat, number> = (stop) => [{ tap: `stop ${stop}` }, { wait: 1 }];

export const solutions = lazily(fromEach(towns, (town) => () => playWin(patrol(town), walk)));

export const wayOn = (level: Node) => playOn(level, walk);
