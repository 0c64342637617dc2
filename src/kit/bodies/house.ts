import { beckon } from '../../framework/parts';
import { Node, type NodeProps, Overlap, sprite } from '../../stage';
import { GOAL } from './tags';

/** Where the hero wants to go; x and y are the middle of its foot. */
export const house = (props: NodeProps): Node =>
  new Node('house', props, beckon(sprite('things/house', { height: 150, anchorY: 0, y: -6 }))).add(
    Overlap,
    { shape: { box: { width: 50, height: 130 }, at: { x: 0, y: 65 } }, tag: GOAL },
  );
