import { background, button, colours, pressable } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { hop } from '../../kit/hop';
import { remark } from '../../kit/remark';
import { freeRoom } from '../../kit/room';
import type { Solution } from '../../shell/solution';
import {
  Button,
  click,
  Drawing,
  drawing,
  Label,
  Node,
  type Prefab,
  sprite,
  text,
} from '../../stage';
import { race } from './counts';
import { DuelLevel, type Side } from './DuelLevel';
import { NumberRow, numberRow } from './NumberRow';
import { Opponent, opponent } from './Opponent';

const GOAL = 30;
/** So many calls lie between two numbers that win. */
const COLUMNS = 6;
const CELL = { width: 100, height: 78 };
const tones = { free: 0xfffdf7, player: 0xc3a8ff, opponent: 0xffc27a } as const;

/** Whoever first calls 30 gets all the fruit. */
class Level_DU_JingJia extends DuelLevel<
  number,
  number,
  { cells: Node[]; lbPriceSum: Node; ndNumberLayout: Node; btPlayerBid: Node; prize: Node }
> {
  override start(): void {
    this.after(1, async () => {
      await this.open();
      this.given.opponent.need(Opponent).say('每次加1到5，\n先到30就赢！', 4);
    });
  }

  private get numbers(): NumberRow {
    return this.given.ndNumberLayout.need(NumberRow);
  }

  override touchesFor(bid: number): Solution {
    const call: Solution = [{ press: 'btPlayerBid' }];
    return this.numbers.choice === bid ? call : [{ press: `number ${bid}` }, ...call];
  }

  protected override invite(): void {
    this.numbers.allow(this.given.duel.turns(this.now.board));
  }

  OnBtnBidSelect(number: string): void {
    this.numbers.choose(Number(number));
    this.given.btPlayerBid.need(Button).interactable = true;
  }

  /** Who taps the number that he wants to call chooses the bid that leads there. */
  OnCell(number: string): void {
    const bid = Number(number) - this.now.board;
    if (this.isReady && this.given.duel.turns(this.now.board).includes(bid))
      this.OnBtnBidSelect(String(bid));
  }

  OnBtnBid(): void {
    const { choice } = this.numbers;
    this.given.btPlayerBid.need(Button).interactable = false;
    this.numbers.allow([]);
    this.take(choice);
  }

  protected async play(who: Side, bid: number, before: number): Promise<void> {
    const { cells, lbPriceSum, prize, btPlayerBid } = this.given;
    const words = `我出价 :${bid}`;
    if (who === 'opponent') this.given.opponent.need(Opponent).say(words);
    // Over the numbers, which the player can't use meanwhile.
    else remark(btPlayerBid, words, { x: 0, y: 126 }, 0.8);
    for (let sum = before + 1; sum <= before + bid; sum++) {
      soundManager.playSound(who === 'player' ? 'line3' : 'line1');
      lbPriceSum.need(Label).text = `总价 :${sum}`;
      const cell = cells[sum - 1];
      cell.find('card')?.need(Drawing).clear().draw(card(tones[who]));
      hop(cell, 1, 14);
      await this.wait(0.16);
    }
    if (before + bid === GOAL) hop(prize, 3);
  }
}

const card = (fill: number) => ({
  box: { x: -CELL.width / 2 + 4, y: -CELL.height / 2 + 4, width: 92, height: 70 },
  corner: 20,
  fill,
  stroke: { color: 0xffffff, width: 4 },
});

export const level: Prefab = () => {
  const cells = Array.from({ length: GOAL }, (_, i) => {
    const x = ((i % COLUMNS) - (COLUMNS - 1) / 2) * CELL.width;
    const y = (2 - Math.floor(i / COLUMNS)) * CELL.height;
    const number = text(String(i + 1), { size: 34, color: colours.ink });
    const call = click(Level_DU_JingJia, 'OnCell', String(i + 1));
    const shown = drawing({ name: 'card' }, card(tones.free)).append(number);
    return pressable({ name: `cell ${i + 1}`, x, y: y + 20, ...CELL, click: call }, shown);
  });
  const pictures = [
    'things/pineapple',
    'things/grapes',
    'things/apple',
    'things/orange',
    'things/mango',
  ] as const;
  const fruits = pictures.map((fruit, i) =>
    sprite(fruit, { x: (i - 2) * 58, y: i % 2 === 0 ? 0 : 34, height: 92 }),
  );
  const prize = new Node('prize', { x: 180, y: 340, width: 330, height: 130 }, ...fruits);
  const his = opponent('monkey', { x: -230, y: 344, height: 210 });
  const lbPriceSum = text('总价 :0', { name: 'lbPriceSum', y: -212, size: 44, color: colours.ink });
  const ndNumberLayout = numberRow('ndNumberLayout', 5, -300, (number) =>
    click(Level_DU_JingJia, 'OnBtnBidSelect', number),
  );
  ndNumberLayout.need(NumberRow).allow([]);
  const btPlayerBid = button({
    name: 'btPlayerBid',
    colour: 'green',
    label: '出价',
    y: -422,
    width: 300,
    height: 108,
    click: click(Level_DU_JingJia, 'OnBtnBid'),
    disabled: true,
  });
  const parts = [...cells, prize, his, lbPriceSum, ndNumberLayout, btPlayerBid];
  const table = new Node('table', { y: freeRoom().middle }, ...parts);
  return new Node('race', {}, background('wood'), table).add(Level_DU_JingJia, {
    duel: race,
    opponent: his,
    cells,
    lbPriceSum,
    ndNumberLayout,
    btPlayerBid,
    prize,
  });
};
