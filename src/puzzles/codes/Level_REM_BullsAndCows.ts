import { remark } from '../../kit/remark';
import { LevelBase } from '../../shell/levels';
import type { Node } from '../../stage';
import { Padlock } from './padlock';

export interface Riddle {
  answer: string;
  /** What the lock says to a wrong code. */
  answerTo: (code: string) => string;
}

/** A lock opens to the answer of a riddle, and there is only one try. */
export class Level_REM_BullsAndCows extends LevelBase<{ riddle: Riddle; lock: Node }> {
  protected override readonly glad = [this.given.lock];

  onBtnComit(): void {
    if (this.verdict) return;
    const { lock, riddle } = this.given;
    const padlock = lock.need(Padlock);
    this.conclude(padlock.code === riddle.answer ? 'won' : 'lost');
    if (this.won) {
      padlock.open();
      this.after(0.5, () => this.Win());
      return;
    }
    padlock.refuse();
    remark(this.node, riddle.answerTo(padlock.code), { x: lock.x, y: lock.y + 250 }, 4);
    // The code and the answer stay in sight.
    const seen = [-200, -70, 70, 200].map((x) => ({ x, y: lock.y - 34 }));
    this.after(0.9, () => this.Lose(...seen, { x: 0, y: lock.y + 250 }));
  }
}
