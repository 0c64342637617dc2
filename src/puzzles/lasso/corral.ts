import type { Who } from '../../kit/actors';
import { drawStage } from '../../kit/draw';
import { drawing, Node, type NodeProps } from '../../stage';
import { floor, type Tone } from './floors';
import { lasso } from './Lasso';
import {
  Level_JOT_DLShouSheng,
  Level_JOT_DLShouShengHJ,
  Level_JOT_DLShouShengYF,
} from './LassoLevel';
import { roper } from './things';

export interface Scene {
  on: Tone;
  /** Who throws the rope; x and y are the middle of his feet. */
  who: Who;
  at?: NodeProps;
  wanted: Node[];
  /** What must not be caught. */
  others?: Node[];
  /** All else that is in the way. */
  around?: Node[];
}

/** How many knots the rope loses at a time: a thick one is slower. */
const QUICK = 4;
const SLOW = 6;

const corral =
  (Level: typeof Level_JOT_DLShouShengHJ, grip: number) =>
  ({ on, who, at, wanted, others = [], around = [] }: Scene): Node => {
    const jcNode = roper(who, { x: 375, y: 180, ...at });
    const xtNode = new Node('xtNode', {}, ...wanted);
    const zawNode = new Node('zawNode', {}, ...others);
    const rope = lasso(jcNode, grip);
    const ends = drawing({ name: 'ends' });
    const layers = [...around, zawNode, xtNode, ends, rope, jcNode];
    const phyStage = drawStage(floor(on), ...layers);
    const given = { phyStage, xtNode, zawNode, jcNode, rope, ends };
    return new Node('corral', {}, phyStage).add(Level, given);
  };

export const treasure = corral(Level_JOT_DLShouShengHJ, SLOW);
export const shoal = corral(Level_JOT_DLShouShengYF, SLOW);
export const herd = corral(Level_JOT_DLShouSheng, QUICK);
