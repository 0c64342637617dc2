import { uiModule } from '../../framework/boxes';
import { background, button, colours, showNumber } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { wriggle } from '../../kit/hop';
import { remark } from '../../kit/remark';
import { freeRoom } from '../../kit/room';
import type { LevelInfo } from '../../shell/levels';
import type { Solution } from '../../shell/solution';
import { click, drawing, Label, Node, type Prefab, sprite, text } from '../../stage';
import { COINS, coins } from './counts';
import { DuelLevel, type Side } from './DuelLevel';
import { Opponent, opponent } from './Opponent';

const FETCH = 0.32;
const COIN = 92;

/** Whoever takes the last coin gets them all. */
class KAV_GetCoin extends DuelLevel<
  number,
  number,
  {
    AllCoinNode: Node;
    count: Node;
    purses: Record<Side, Node>;
    cloth: Node;
    buttons: readonly Node[];
  }
> {
  override Init(info: LevelInfo): Promise<void> {
    this.showCount();
    // Who reaches for the coins is shown what takes them.
    const start = () => {
      if (this.isFree) this.given.buttons.forEach(wriggle);
    };
    this.given.cloth.onTouch({ start }, this);
    return super.Init(info);
  }

  override touchesFor(count: number): Solution {
    return [{ press: `take ${count}` }];
  }

  OnBtnGetCoin(count: string): void {
    this.take(Number(count));
  }

  protected override refuse(): void {
    uiModule.showMessageBox('场上只有一枚硬币，不能拿两枚');
  }

  private showCount(): void {
    const { count, AllCoinNode } = this.given;
    showNumber(count.need(Label), AllCoinNode.children.length);
  }

  protected async play(who: Side, count: number): Promise<void> {
    const { AllCoinNode, purses } = this.given;
    const purse = purses[who];
    const words = `拿${count}颗`;
    if (who === 'opponent') this.given.opponent.need(Opponent).say(words);
    else remark(purse, words, { x: 420, y: 8, tail: 'left' }, 1);
    for (const coin of AllCoinNode.children.slice(0, count)) {
      // The purse keeps its coins in a row, one over the edge of the other.
      const place = {
        x: purse.children.filter(({ name }) => name === coin.name).length * 26,
        y: 0,
      };
      coin.moveTo(purse, { keepPlace: true });
      this.showCount();
      soundManager.playSound('lift');
      await coin
        .tween()
        .to(FETCH, { ...place, scaleX: 0.6, scaleY: 0.6 }, 'quadInOut')
        .end();
      soundManager.playSound('luozi');
    }
  }
}

/** Rows of three, and one on top: whoever always completes a row gets the last coin. */
const placeOf = (i: number) => {
  const row = Math.ceil(i / 3);
  return { x: i === 0 ? 0 : (((i - 1) % 3) - 1) * 108, y: (2 - row) * 100 };
};

export const level: Prefab = () => {
  const pile = Array.from({ length: COINS }, (_, i) =>
    sprite('things/coin', { ...placeOf(i), height: COIN }),
  );
  const AllCoinNode = new Node('AllCoinNode', { y: 18 }, ...pile);
  const count = text('', { name: 'count', x: 262, y: 10, size: 76, color: colours.ink });
  const his = opponent('thief', { x: -246, y: 362, height: 220 });
  const purses = {
    opponent: new Node('AiPurse', { x: -120, y: 330 }),
    player: new Node('MyPurse', { x: -160, y: -300 }),
  };
  const take = (number: number, x: number) =>
    button({
      name: `take ${number}`,
      colour: 'green',
      label: `拿${number}颗`,
      x,
      y: -408,
      width: 300,
      height: 112,
      click: click(KAV_GetCoin, 'OnBtnGetCoin', String(number)),
    });
  const cloth = drawing(
    { name: 'cloth', y: 18, width: 380, height: 532 },
    {
      box: { x: -190, y: -266, width: 380, height: 532 },
      corner: 44,
      fill: 0x8fc7a0,
      stroke: { color: 0xffffff, width: 8 },
    },
  );
  const buttons = [take(1, -165), take(2, 165)];
  const things = [cloth, AllCoinNode, count, his, purses.opponent, purses.player];
  const table = new Node('table', { y: freeRoom().middle }, ...things, ...buttons);
  return new Node('coins', {}, background('wood'), table).add(KAV_GetCoin, {
    duel: coins,
    opponent: his,
    AllCoinNode,
    count,
    purses,
    cloth,
    buttons,
  });
};
