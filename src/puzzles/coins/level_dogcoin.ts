import { showNumber } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { hearCarrying, raise } from '../../kit/carry';
import { hop } from '../../kit/hop';
import { Rehearsal } from '../../kit/rehearsal';
import { remark } from '../../kit/remark';
import { LevelBase, type LevelInfo } from '../../shell/levels';
import type { Move } from '../../shell/solution';
import { clamp, distance, type Label, type Node, type Point, plus } from '../../stage';
import { FRAME, slipped, wrongAmong } from './places';

const RADIUS = 80;
const PALE = 0xbfb2d0;
/** After so many drops with one coin left outside, somebody gives a hint. */
const PATIENCE = 3;

/** Ten coins have to lie in a frame, and none too near to another. */
export class level_dogcoin extends LevelBase<{
  /** Its middle is that of the frame. */
  GameArea: Node;
  coins: readonly Node[];
  counter: Label;
  /** The lowest place for a coin. */
  lowest: number;
}> {
  private drops = 0;
  /** It goes as soon as another coin is taken, which may be who said it. */
  private hint?: Node;

  private readonly rehearsal = new Rehearsal(this.given.coins);

  override Rehearse(move?: Move, seconds?: number): void {
    this.rehearsal.act(move, seconds);
  }

  override Init(info: LevelInfo): Promise<void> {
    const { GameArea, coins, lowest } = this.given;
    let from: Point = { x: 0, y: 0 };
    hearCarrying<Node>(GameArea, this, {
      things: () => (this.verdict ? [] : coins),
      away: (coin, place) => distance(coin, place) - RADIUS,
      lift: (coin) => {
        soundManager.playSound('lift');
        raise(coin, true);
        this.hint?.destroy();
        from = coin.position;
      },
      move: (coin, _, way) => {
        const { x, y } = plus(from, way);
        coin.position = { x: clamp(x, -290, 290), y: clamp(y, lowest, 300) };
        this.look();
      },
      drop: (coin) => this.drop(coin),
    });
    this.look();
    return super.Init(info);
  }

  /** Coins shine where they may lie. */
  private look(): number {
    const { coins, counter } = this.given;
    const wrong = wrongAmong(coins);
    for (const [i, coin] of coins.entries()) coin.color = wrong.includes(i) ? PALE : 0xffffff;
    const right = coins.length - wrong.length;
    showNumber(counter, `${right}/${coins.length}`);
    return right;
  }

  private drop(coin: Node): void {
    soundManager.playSound('luozi');
    raise(coin, false);
    const others = this.given.coins.filter((other) => other !== coin);
    coin.position = slipped(coin, others);
    coin.tween().to(0.1, { scaleX: 0.95 }).to(0.1, { scaleX: 1 });
    if (this.look() === this.given.coins.length) this.complete();
    else if (++this.drops === PATIENCE)
      this.hint = remark(this.given.GameArea, '排得太整齐啦！', { x: 0, y: FRAME.y - 130 }, 3);
  }

  private async complete(): Promise<void> {
    this.conclude('won');
    const { coins } = this.given;
    for (const [i, coin] of [...coins].sort((a, b) => b.y - a.y || a.x - b.x).entries())
      this.after(0.05 * i + 0.01, () => {
        soundManager.playSound('ding');
        hop(coin, 1, 30);
      });
    await this.wait(0.7);
    this.Win();
  }
}
