import { soundManager } from '../../framework/soundManager';
import { Face } from '../../kit/face';
import { remark } from '../../kit/remark';
import { Level_JOT_match2 } from './Level_JOT_match2';
import { FULL, type Move, StarCross } from './rules';

/** While one line is full, the other lacks a star: unless one lies where both cross. */
const complaints = ['咦，那边又少了一颗！', '八颗星星，好像不够分……', '谁能同时站在两排里呢？'];

/** Eight stars are to make a row and a column of five. */
export class Level_FoldPentacle extends Level_JOT_match2 {
  override readonly rules = new StarCross(this.given.riddle);
  protected override readonly glad = this.given.pieces;
  private complained = 0;

  protected override count(): void {
    const { across, down } = this.rules.counts(this.now);
    this.given.left.text = `横 ${across}/${FULL}   竖 ${down}/${FULL}`;
  }

  protected override async show(move: Move): Promise<void> {
    await super.show(move);
    const { across, down } = this.rules.counts(this.now);
    if (this.rules.verdict(this.now) || Math.max(across, down) < FULL) return;
    const words = complaints[this.complained++ % complaints.length];
    remark(this.given.matchNodes, words, { x: 0, y: 350 }, 2);
  }

  protected override rejoice(): Promise<void> {
    soundManager.playSound('giggle');
    for (const face of this.node.getAllBelow(Face)) face.look = 'happy';
    return super.rejoice();
  }
}
