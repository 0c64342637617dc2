import { type Background, background } from '../../framework/parts';
import { Node } from '../../stage';

/** Where a level's bodies live and fingers draw. It reaches beyond every screen. */
export const drawStage = (...things: Node[]): Node =>
  new Node('phyStage', { width: 750, height: 2100, anchorX: 0, anchorY: 0.2 }, ...things);

/** What lies behind a stage instead of the meadow. */
export const backdrop = (kind: Background): Node =>
  new Node('backdrop', { x: 375, y: 607 }, background(kind));

/** Behind islands: there is nothing below them. */
export const sky = (): Node => backdrop('sky');
