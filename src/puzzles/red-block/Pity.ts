import { remark } from '../../kit/remark';
import { Component } from '../../stage';
import { KAV_RedBlock } from './KAV_RedBlock';
import { CELL } from './looks';

/** Seconds in which the player finds it out by himself. */
const PATIENCE = 7;

/** The red one feels for the post that still stands on tiptoe when it has passed below. */
export class Pity extends Component {
  private passedFor = 0;

  override update(seconds: number): void {
    const level = this.node.need(KAV_RedBlock);
    if (level.verdict || this.passedFor > PATIENCE) return;
    const red = level.blocks.find(({ given }) => given.isRed);
    if (!red) return;
    const hasPassed = level.beams.some(
      ({ axis, lane, at }) => axis === 'y' && at > red.given.lane && lane < red.given.at,
    );
    this.passedFor = hasPassed ? this.passedFor + seconds : 0;
    if (this.passedFor <= PATIENCE) return;
    // On the board the other blocks would hide it.
    const { x, y } = this.node.toLocal(red.node.worldMiddle);
    remark(
      this.node,
      '后面那根举得好累，\n放它下来吧！',
      { x, y: y - 1.35 * CELL, tail: 'above' },
      4,
    );
  }
}
