import { colours, popIn } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { hop, wriggle } from '../../kit/hop';
import { notes, playNote } from '../../kit/lineNote';
import type { Culprit, LevelInfo } from '../../shell/levels';
import {
  distance,
  distanceToSegment,
  drawing,
  Node,
  type Point,
  plus,
  text,
  times,
  turned,
} from '../../stage';
import { Level_JOT_match2 } from './Level_JOT_match2';
import { LENGTH, trianglesIn } from './riddles';
import { type Laid, type Move, MovedPieces } from './rules';

const TRIANGLES = [0xff8a3d, colours.green, 0x3590f4, 0xf065b0];

/** The same with sticks, which turn as their new place wants it. */
export class Level_JOT_match extends Level_JOT_match2<{ pear?: Node }> {
  protected override readonly glad = [
    ...this.given.pieces,
    ...(this.given.pear ? [this.given.pear] : []),
  ];

  protected override makeRules(): MovedPieces {
    return new MovedPieces(this.given.riddle, LENGTH);
  }

  override Init(info: LevelInfo): Promise<void> {
    const { pear } = this.given;
    const refuse = (): void => {
      if (!pear || !this.isFree) return;
      wriggle(pear);
      this.say(pear, '别拉我，动火柴呀！');
    };
    pear?.onTouch({ lift: refuse }, this);
    return super.Init(info);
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

  protected override async show(move: Move): Promise<void> {
    await super.show(move);
    if (this.rules.verdict(this.now) !== 'lost') return;
    if (this.given.pear) this.complain(this.given.pear);
    else await this.countTriangles();
  }

  private complain(pear: Node): void {
    const places = ({ at }: Laid) => [...at].sort((a, b) => a - b).join();
    const isAsBefore = places(this.now) === places(this.rules.start);
    this.say(pear, isAsBefore ? '我还在里面呢！' : '形状不一样啦！');
  }

  /** Rings around sticks would hide what became of them. */
  protected override culprits(): Culprit[] {
    const { pear, pieces } = this.given;
    return pear ? [pear] : pieces.map((node) => this.node.toLocal(node.worldPosition));
  }

  /** Lights up one triangle after the other. */
  private async countTriangles(): Promise<void> {
    const { matchNodes, riddle } = this.given;
    const triangles = trianglesIn(this.now.at.map((slot) => riddle.slots[slot].name));
    for (const [i, polygon] of triangles.entries()) {
      const middle = times(polygon.reduce(plus), 1 / 3);
      const number = text(String(i + 1), { ...middle, size: 60, color: colours.white });
      const fill = TRIANGLES[i % TRIANGLES.length];
      const light = new Node('triangle', {}, drawing({}, { polygon, fill, alpha: 0.8 }), number);
      matchNodes.append(light);
      popIn(number);
      playNote(1 + (i % notes.length));
      await this.wait(0.22);
    }
  }

  protected override async rejoice(): Promise<void> {
    const { pear } = this.given;
    if (!pear) return this.countTriangles();
    soundManager.playSound('giggle');
    hop(pear, 3, 40);
    await this.wait(0.7);
  }
}
