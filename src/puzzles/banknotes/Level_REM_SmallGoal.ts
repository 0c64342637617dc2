import { soundManager } from '../../framework/soundManager';
import { Actor } from '../../kit/actors';
import { glide, hearSettling } from '../../kit/carry';
import { hop } from '../../kit/hop';
import { remark } from '../../kit/remark';
import { type Gesture, LevelBase, type LevelInfo, TOUCH_TYPE } from '../../shell/levels';
import { between, clamp, distance, type Node, type Point, stage } from '../../stage';
import { Note } from './Note';

/** Milliseconds between two taps that fold a note. */
const QUICK = 500;
/** A pinch and its opposite, as shares of the distance at first. */
const PINCHED = 0.8;
const SPREAD = 1.2;
/** How clearly a place is seen that is not meant now. */
export const DIM = 90;
/** So near to a free place a note settles there. */
const NEAR = 90;
/** Notes are a row when they lie so far from one to the next, and none much higher than the first. */
const GAP = { least: 70, most: 120 };
const EVEN = 20;

const GOAL = '100000000';

/** What the owner says to some sums. */
const remarks: Readonly<Record<string, string | undefined>> = {
  '100000': '十万？把钱都摆上来呀！',
  '1000000': '一百万？还有钱没摆上来呢！',
  '10000000': '一千万？还差一张！',
  '111111111': '一亿只有一个1，\n别的都是0！',
  '000000000': '全是零？我破产啦！',
  '000000001': '一块钱？！',
  '010000000': '一千万？还差一点点！',
  '110000000': '一亿一千万？太多啦！',
};

/** Nine notes of a hundred are laid out as the number of a hundred million. */
export class Level_REM_SmallGoal extends LevelBase<{
  /** Holds the notes, which may lie anywhere in it. */
  MoneyNode: Node;
  /** Where the row belongs. */
  slots: readonly Node[];
  owner: Node;
}> {
  private readonly notes = this.given.MoneyNode.children.filter((node) => node.get(Note));
  protected override readonly glad = this.notes;
  private lastTap?: { note: Node; time: number };
  private slowTaps = 0;
  private hasFolded = false;
  /** The sum that the owner has seen last. */
  private said = '';

  override Init(info: LevelInfo): Promise<void> {
    const { MoneyNode, slots } = this.given;
    const { notes } = this;
    hearSettling<Node, number>(MoneyNode, this, {
      things: () => (this.verdict ? [] : notes),
      away: (note, place) =>
        Math.max(Math.abs(place.x - note.x) - 34, Math.abs(place.y - note.y) - 80),
      nodeOf: (note) => note,
      goalOf: (note) => {
        const isFree = (slot: Node) =>
          notes.every((other) => other === note || distance(other, slot) > EVEN);
        const near = slots.filter((slot) => distance(slot, note) < NEAR && isFree(slot));
        near.sort((a, b) => distance(a, note) - distance(b, note));
        return near.length > 0 ? slots.indexOf(near[0]) : undefined;
      },
      foretell: (_, goal) => {
        for (const [i, slot] of slots.entries()) slot.opacity = i === goal ? 255 : DIM;
      },
      lift: (note) => this.onTouchStart(note),
      settle: (note, goal, isTap) => this.settle(note, goal, isTap),
    });
    this.after(1, () => this.say('我只有九百块……'));
    this.RegisterTouchMove(MoneyNode, this.onTouchMove, () => this.judgeWin(), { fingers: 2 });
    return super.Init(info);
  }

  private onTouchStart(note: Node): void {
    const time = stage.now();
    const isSecond = this.lastTap?.note === note && time - this.lastTap.time < QUICK;
    this.lastTap = isSecond ? undefined : { note, time };
    if (isSecond) note.need(Note).fold();
  }

  /** Two fingers fold the note between them, or open it. */
  private readonly onTouchMove: Gesture = (kind, ratio, _, node, touch) => {
    const [first, second] = touch.all;
    if (kind !== TOUCH_TYPE.DOUBLE_ZOOM || !second || this.verdict) return;
    const middle = between(first.startIn(node), second.startIn(node), 0.5);
    const [note] = [...this.notes].sort((a, b) => distance(a, middle) - distance(b, middle));
    if (ratio.x < PINCHED) note.need(Note).fold(true);
    if (ratio.x > SPREAD) note.need(Note).fold(false);
  };

  /** In a free place of the row, or wherever it was dropped on the table. */
  private async settle(note: Node, goal: number | undefined, isTap: boolean): Promise<void> {
    const { MoneyNode, slots } = this.given;
    const { x, y } = goal === undefined ? withinTable(MoneyNode, note) : slots[goal];
    soundManager.playSound('luozi');
    if (isTap && this.lastTap) this.teach(note);
    // Whoever lies farther to the right lies on top.
    await glide(note, { x, y, angle: 0 }).set({ order: x }).end();
    this.judgeWin();
  }

  private teach(note: Node): void {
    note.need(Note).bow();
    this.after(0.6, () => {
      if (!this.hasFolded && ++this.slowTaps === 2) this.say('它弯腰了！连点两下呢？');
    });
  }

  private say(words: string): void {
    remark(this.given.owner, words, {}, 2.5);
  }

  /** Those that lie beside the first from the left, in their order. */
  private get row(): Node[] {
    const notes = [...this.notes].sort((a, b) => a.x - b.x);
    return notes.filter(({ y }) => Math.abs(y - notes[0].y) <= EVEN);
  }

  private judgeWin(): void {
    if (this.verdict) return;
    const { row } = this;
    const sum = row.map((note) => note.need(Note).digit).join('');
    if (sum === GOAL && isClose(row)) this.rejoice();
    else if (sum !== this.said) this.comment(sum);
  }

  private comment(sum: string): void {
    this.said = sum;
    const isFirst = !this.hasFolded && sum.includes('0');
    this.hasFolded ||= isFirst;
    const words = isFirst ? '咦，它好像一个0！' : remarks[sum];
    if (words) this.say(words);
  }

  private async rejoice(): Promise<void> {
    this.conclude('won');
    const { owner } = this.given;
    owner.need(Actor).mood = 'happy';
    owner.need(Actor).hop();
    this.say('一个亿！小目标达成！');
    for (const note of this.row) {
      hop(note, 1, 30);
      soundManager.playSound('line6');
      await this.wait(0.07);
    }
    await this.wait(0.3);
    this.Win();
  }
}

/** Each note lies beside the next, neither on top of it nor far away. */
const isClose = (row: readonly Node[]): boolean =>
  row.slice(1).every(({ x }, i) => x - row[i].x >= GAP.least && x - row[i].x <= GAP.most);

/** Where a note lies that was dropped there: not beside the table, where nobody could take it again. */
function withinTable({ width, height, anchorY }: Node, note: Node): Point {
  const [aside, up] = [note.width / 2, note.height / 2];
  return {
    x: clamp(note.x, aside - width / 2, width / 2 - aside),
    y: clamp(note.y, up - anchorY * height, (1 - anchorY) * height - up),
  };
}
