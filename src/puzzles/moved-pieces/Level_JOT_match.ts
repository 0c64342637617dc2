import { soundManager } from '../../framework/soundManager';
import { hop } from '../../kit/hop';
import { distance, distanceToSegment, type Node, type Point, plus, turned } from '../../stage';
import { Level_JOT_match2 } from './Level_JOT_match2';
import { LENGTH } from './riddles';
import { MovedPieces } from './rules';

/** The same with sticks, which turn as their new place wants it. */
export class Level_JOT_match extends Level_JOT_match2<{ pear?: Node }> {
  protected override makeRules(): MovedPieces {
    return new MovedPieces(this.given.riddle, LENGTH);
  }

  protected override away(piece: number, place: Point): number {
    const { angle, position } = this.given.pieces[piece];
    const half = turned({ x: 0, y: LENGTH / 2 }, angle);
    const [from, to] = [plus(position, half), plus(position, turned(half, 180))];
    // Where the end of one meets the middle of another, the other one is meant.
    return distanceToSegment(place, from, to) + distance(place, position) / 20;
  }

  protected override foretell(piece: number, slot?: number): void {
    super.foretell(piece, slot);
    const node = this.given.pieces[piece];
    const { slots } = this.given.riddle;
    if (slot === undefined) return;
    // The short way round: a stick looks the same after half a turn.
    const angle = slots[slot].angle + 180 * Math.round((node.angle - slots[slot].angle) / 180);
    node.stopTweens('turn');
    node.tween().tagged('turn').to(0.12, { angle });
  }

  protected override async rejoice(): Promise<void> {
    const { pear } = this.given;
    if (!pear) return super.rejoice();
    soundManager.playSound('giggle');
    hop(pear, 3, 40);
    await this.wait(0.7);
  }
}
