import { soundManager } from '../../framework/soundManager';
import { type Gesture, LevelBase, type LevelInfo, TOUCH_TYPE } from '../../shell/levels';
import { distance, type Node, plus } from '../../stage';

/** From so far a coin falls into a box. */
const boxSize = 230;

/** Statues that collect money. One of them says thank you. */
export class Level_PIM_FakeMan extends LevelBase<{
  correctIndex: number;
  talkFrame: Node;
  boxRoot: Node;
  manRoot: Node;
  coins: Node;
}> {
  private currCoin: Node | null = null;
  private canWin = false;

  override Init(levelInfo: LevelInfo): Promise<void> {
    const { coins, manRoot, talkFrame } = this.given;
    talkFrame.opacity = 0;
    coins.onTouch({ start: () => this.OnCoinsDown() }, this);
    this.RegisterTouchMove(coins, this.OnDragCoins, () => this.OnRealseCoin());
    for (const [i, man] of manRoot.children.entries())
      man.onTouch({ end: () => this.OnClickMan(man, i) }, this);
    return super.Init(levelInfo);
  }

  async OnCoinsDown(): Promise<void> {
    const { x, y } = this.given.coins;
    this.currCoin ??= await this.ShowObj('Coin');
    if (this.currCoin) this.currCoin.position = { x, y: y + 120 };
  }

  private readonly OnDragCoins: Gesture = (kind, _offset, delta) => {
    const coin = this.currCoin;
    if (coin && kind === TOUCH_TYPE.SINGLE) coin.position = plus(coin.position, delta);
  };

  OnRealseCoin(): void {
    const coin = this.currCoin;
    if (!coin) return;
    this.currCoin = null;
    const { boxRoot, correctIndex, talkFrame } = this.given;
    // It falls into the nearest one.
    const gaps = boxRoot.children.map(({ position }) => distance(position, coin.position));
    const nearest = Math.min(...gaps);
    coin
      .tween()
      .to(0.2, { opacity: 0 })
      .call(() => coin.destroy());
    if (nearest >= boxSize) return;
    soundManager.playSound('fenshu');
    if (gaps.indexOf(nearest) !== correctIndex) return;
    this.canWin = true;
    talkFrame.tween().to(0.3, { opacity: 255 }, 'backOut').wait(1).to(0.2, { opacity: 0 });
  }

  OnClickMan(man: Node, i: number): void {
    if (this.hadEnd) return;
    if (this.canWin && i === this.given.correctIndex) this.Win();
    else this.ShowWrong(man);
  }
}
