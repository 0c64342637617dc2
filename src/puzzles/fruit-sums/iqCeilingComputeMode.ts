import { background, button, confetti, write } from '../../framework/parts';
import { readRecord, writeRecord } from '../../framework/storage';
import { badge } from '../../kit/badge';
import { hop } from '../../kit/hop';
import { freeRoom } from '../../kit/room';
import { SceneLevel } from '../../kit/SceneLevel';
import { type LevelInfo, task } from '../../shell/levels';
import { click, Node, type Prefab, sprite } from '../../stage';
import { calculateItem, WHEEL_HEIGHT, wheel } from './calculateItem';
import { cellsOf } from './cells';
import { answerOf, slipsBehind, type Token, tokensOf } from './slips';
import { fruits, type Sum, sums } from './sums';

/** Seconds in which the player sees what he has overlooked. */
const LOOK = 1.4;

/** Stored when the next level is to begin with its hint, for nothing. */
const HINT = 'hintEvent';

/** Tint of the row that asks. */
const ASKING = 0xffedb0;

/** Rows of pictures tell what each is worth; the last one asks for a number, and looks a little different. */
export class iqCeilingComputeMode extends SceneLevel<{ ones: Node; tens: Node; rows: Node }> {
  override readonly offersUnlimited = true;
  override readonly recordSeconds = 600;
  private sum!: Sum;
  private cells: Node[][] = [];

  override async Init(info: LevelInfo): Promise<void> {
    const page = super.Init(info);
    this.sum = sums[(info.level ?? info.place) - 1];
    this.build();
    for (const digit of this.digits) digit.onTurn = () => this.showAnswer();
    await page;
    if (readRecord(HINT) !== true) return;
    writeRecord(HINT, false);
    this.hasSeenVideo = true;
    this.OnTips();
  }

  /** A hint that has been paid for can be read again. */
  onBtnHint(): void {
    if (this.hasSeenVideo) this.OnTips();
    else this.onBtnTool();
  }

  private build(): void {
    const { rows } = this.given;
    const tokens = tokensOf(this.sum);
    const pitch = rows.height / tokens.length;
    this.cells = cellsOf(tokens, pitch - 34);
    this.cells.forEach((cells, i) => {
      const y = rows.height / 2 - (i + 0.5) * pitch;
      const color = i === tokens.length - 1 ? ASKING : 0xffffff;
      const card = sprite('ui/card', { width: 702, height: pitch - 10, color });
      rows.append(new Node('row', { y }, card, ...cells));
    });
  }

  private get digits(): calculateItem[] {
    const { ones, tens } = this.given;
    return [ones, tens].map((node) => node.need(calculateItem));
  }

  private get theAnswer(): number {
    const [ones, tens] = this.digits;
    return ones.count + 10 * tens.count;
  }

  private showAnswer(): void {
    const sought = this.given.rows.find('sought');
    if (!sought) return;
    write(sought, 'answer', this.theAnswer);
    sought.children[0].active = false;
  }

  onBtnCheckAnswer(): void {
    if (this.verdict) return;
    this.showAnswer();
    if (this.theAnswer === answerOf(this.sum)) this.cheer();
    else this.showSlips();
  }

  private cheer(): void {
    this.node.append(confetti());
    const last = this.cells[this.cells.length - 1];
    last.forEach((cell, i) => {
      this.after(i * 0.06, () => hop(cell, 3, 20));
    });
    this.Win({ x: 0, y: this.given.ones.y });
  }

  /** Rings what was overlooked, with a number on each: how many there are, or what comes first. */
  private showSlips(): void {
    const slips = slipsBehind(this.sum, this.theAnswer);
    const seen = slips.flatMap(({ seen }) => seen);
    seen.forEach((token, i) => {
      const count = fruits[token.text]?.count ?? (i % 2) + 1;
      const mark = badge(count);
      Object.assign(mark, { y: -46, scale: 1.3, order: 95 });
      this.cellOf(token).append(mark);
    });
    this.MarkLoss(...seen.map((token) => this.cellOf(token)));
    this.after(LOOK, () => this.Lose());
  }

  private cellOf({ row, column }: Token): Node {
    return this.cells[row][column];
  }
}

export const iqCeilingComputeModeScene: Prefab = () => {
  const { top, bottom, height } = freeRoom();
  // Clear of the price on the page's first button.
  const y = bottom + WHEEL_HEIGHT / 2 + 12;
  const rows = new Node('rows', { width: 702, height: height - WHEEL_HEIGHT - 10 });
  rows.y = top - rows.height / 2;
  const tens = wheel('tens', { x: -262, y });
  const ones = wheel('ones', { x: -112, y });
  return new Node(
    'Canvas',
    {},
    background('paper'),
    task('看仔细喽，最后一行等于几？'),
    rows,
    tens,
    ones,
    button({
      name: 'confirm',
      colour: 'green',
      label: '确定',
      size: 64,
      x: 176,
      y,
      width: 320,
      height: 146,
      click: click(iqCeilingComputeMode, 'onBtnCheckAnswer'),
    }),
    // What the rows will show is fetched with the scene.
    new Node(
      'pieces',
      { active: false },
      ...Object.values(fruits).flatMap((fruit) => (fruit ? [sprite(fruit.picture)] : [])),
    ),
  ).add(iqCeilingComputeMode, { ones, tens, rows });
};
