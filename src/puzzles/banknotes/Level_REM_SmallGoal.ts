import { soundManager } from '../../framework/soundManager';
import { Actor } from '../../kit/actors';
import { glide, hearSettling } from '../../kit/carry';
import { hop } from '../../kit/hop';
import { remark } from '../../kit/remark';
import { type Gesture, LevelBase, type LevelInfo, TOUCH_TYPE } from '../../shell/levels';
import { between, distance, length, type Node, type Point, stage } from '../../stage';
import { Note } from './Note';

/** Milliseconds between two taps that fold a note. */
const QUICK = 500;
/** A pinch and its opposite, as shares of the distance at first. */
const PINCHED = 0.8;
const SPREAD = 1.2;
/** A finger that moves less taps. */
const STILL = 14;

const GOAL = '100000000';

/** What the owner says to some sums. */
const remarks: Readonly<Record<string, string | undefined>> = {
  '000000000': '全是零？我破产啦！',
  '000000001': '一块钱？！',
  '010000000': '一千万？还差一点点！',
  '110000000': '一亿一千万？太多啦！',
};

/** Nine notes of a hundred are laid out as the number of a hundred million. */
export class Level_REM_SmallGoal extends LevelBase<{
  /** Holds the notes, in a row. */
  MoneyNode: Node;
  owner: Node;
}> {
  private readonly notes = [...this.given.MoneyNode.children];
  private readonly places = this.notes.map(({ position }) => position);
  protected override readonly glad = this.given.MoneyNode.children;
  private lastTap?: { note: Node; time: number };
  private slowTaps = 0;
  private isDone = false;
  private hasFolded = false;
  /** The sum that the owner has seen last. */
  private said = '';

  override Init(info: LevelInfo): Promise<void> {
    const { MoneyNode } = this.given;
    const { notes, places } = this;
    hearSettling<Node, number>(MoneyNode, this, {
      things: () => (this.isDone ? [] : notes),
      away: (note, place) =>
        Math.max(Math.abs(place.x - note.x) - 34, Math.abs(place.y - note.y) - 80),
      nodeOf: (note) => note,
      goalOf: (note) => {
        const away = (i: number) => distance(places[i], note);
        const nearest = [...places.keys()].sort((a, b) => away(a) - away(b))[0];
        return away(nearest) < 120 ? nearest : undefined;
      },
      foretell: () => {},
      lift: (note) => this.onTouchStart(note),
      settle: (note, goal, way) => this.settle(note, goal, way),
    });
    this.after(1, () => this.say('我只有九百块…'));
    this.RegisterTouchMove(MoneyNode, this.onTouchMove, () => this.judgeWin());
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
    if (kind !== TOUCH_TYPE.DOUBLE_ZOOM || !second || this.isDone) return;
    const middle = between(first.startIn(node), second.startIn(node), 0.5);
    const away = (note: Node) => Math.abs(this.places[this.notes.indexOf(note)].x - middle.x);
    const [note] = [...this.notes].sort((a, b) => away(a) - away(b));
    if (ratio.x < PINCHED) note.need(Note).fold(true);
    if (ratio.x > SPREAD) note.need(Note).fold(false);
  };

  /** Into a place of the row; whoever was there takes the one that became free. */
  private settle(note: Node, goal: number | undefined, way: Point): void {
    const { notes, places } = this;
    const from = notes.indexOf(note);
    const to = goal ?? from;
    [notes[from], notes[to]] = [notes[to], notes[from]];
    soundManager.playSound('luozi');
    for (const i of [from, to]) glide(notes[i], { ...places[i] });
    if (length(way) < STILL && this.lastTap) this.teach(note);
    this.judgeWin();
  }

  private teach(note: Node): void {
    note.need(Note).bow();
    this.after(0.6, () => {
      if (!this.hasFolded && ++this.slowTaps === 2) this.say('它弯腰了！快点两下呢？');
    });
  }

  private say(words: string): void {
    const { owner } = this.given;
    remark(this.node, words, { x: owner.x, y: owner.y + owner.height / 2 + 70 }, 2.5);
  }

  private get sum(): string {
    return this.notes.map((note) => note.need(Note).digit).join('');
  }

  private async judgeWin(): Promise<void> {
    const { sum } = this;
    if (this.isDone || sum === this.said) return;
    this.said = sum;
    const isFirst = !this.hasFolded && sum.includes('0');
    this.hasFolded ||= isFirst;
    const words = isFirst ? '咦，它好像一个0！' : remarks[sum];
    if (words) this.say(words);
    if (sum !== GOAL) return;
    this.isDone = true;
    const { owner } = this.given;
    owner.need(Actor).mood = 'happy';
    owner.need(Actor).hop();
    this.say('一个亿！小目标达成！');
    for (const note of this.notes) {
      hop(note, 1, 30);
      soundManager.playSound('line6');
      await this.wait(0.07);
    }
    await this.wait(0.3);
    this.Win();
  }
}
