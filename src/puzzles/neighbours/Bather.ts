import { soundManager } from '../../framework/soundManager';
import { hop } from '../../kit/hop';
import { ellipse } from '../../kit/strokes';
import { Component, drawing, type Node, type Point } from '../../stage';
import { moveObj } from './moveObj';

const mud = { edge: 0x7d5233, face: 0x9a6a44, bubble: 0xb98860 } as const;
const MIDDLE: Point = { x: 0, y: -14 };
const puddle = (): Node =>
  drawing(
    { name: 'puddle', order: -1 },
    { polygon: ellipse(MIDDLE, 58, 46), fill: mud.edge },
    { polygon: ellipse(MIDDLE, 52, 40), fill: mud.face },
    { circle: { x: -42, y: -10 }, radius: 6, fill: mud.bubble },
    { circle: { x: 36, y: 0 }, radius: 7, fill: mud.bubble },
  );

/** The half of it that is nearer, and hides whoever lies in it up to his ears. */
const front = (): Node =>
  drawing(
    {},
    {
      polygon: [...ellipse(MIDDLE, 52, 40, 180, 180), ...ellipse(MIDDLE, 52, 3, 0, -180)],
      fill: mud.face,
    },
    { circle: { x: 12, y: -36 }, radius: 6, fill: mud.bubble },
  );

/** Lies in the mud, until somebody comes too near. */
export class Bather extends Component {
  private readonly front = front();

  override onLoad(): void {
    this.node.append(puddle(), this.front);
    Object.assign(this.node.need(moveObj).given.picture, { y: -23, scale: 0.62 });
  }

  get isHidden(): boolean {
    return this.front.isValid;
  }

  /** Answers whether that surprises anybody. */
  rise(): boolean {
    if (!this.isHidden) return false;
    this.front.destroy();
    Object.assign(this.node.need(moveObj).given.picture, { y: 0, scale: 1 });
    hop(this.node, 2, 24);
    soundManager.playSound('splash');
    return true;
  }
}
