import { showNumber } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { glide, hearSettling } from '../../kit/carry';
import { pick } from '../../kit/pick';
import { remark } from '../../kit/remark';
import { LevelBase, type LevelInfo } from '../../shell/levels';
import { distance, type Label, type Node, type Point, plus } from '../../stage';
import { Box, type Kind } from './Box';

/** All labels wrong: there are two ways. */
const wrong: readonly (readonly Kind[])[] = [
  [1, 2, 0],
  [2, 0, 1],
];

/** Three boxes with wrong labels, and one look has to do. */
export class Level_REM_GuessCandy extends LevelBase<{
  table: Node;
  boxes: readonly Node[];
  /** The labels, which are carried; each stays with its box. */
  tags: readonly Node[];
  lookCount: Label;
}> {
  private looks = 0;

  private boxAt(i: number): Box {
    return this.given.boxes[i].need(Box);
  }

  override Init(info: LevelInfo): Promise<void> {
    const { boxes, table, tags } = this.given;
    // What each holds is fixed, so they stand in another order each time.
    const order = pick([
      [0, 1, 2],
      [0, 2, 1],
      [1, 0, 2],
      [1, 2, 0],
      [2, 0, 1],
      [2, 1, 0],
    ]);
    const places = boxes.map(({ x }) => x);
    const labels = pick(wrong);
    boxes.forEach((box, i) => {
      box.x = places[order[i]];
      this.boxAt(i).says = labels[i];
    });
    const homeOf = (i: number): Point => plus(boxes[i], { x: 0, y: TAG });
    tags.forEach((tag, i) => {
      tag.position = homeOf(i);
    });
    hearSettling<number, number>(table, this, {
      things: () => (this.verdict ? [] : tags.keys()),
      away: (i, place) => distance(place, tags[i]) - 60,
      nodeOf: (i) => tags[i],
      goalOf: (i) =>
        [...tags.keys()].find((other) => other !== i && distance(tags[i], homeOf(other)) < 120),
      foretell: (_, goal) => {
        for (const [i, tag] of tags.entries()) tag.angle = i === goal ? 8 : 0;
      },
      settle: (i, goal) => {
        soundManager.playSound('luozi');
        if (goal !== undefined) this.swap(i, goal);
        glide(tags[i], homeOf(i));
      },
    });
    return super.Init(info);
  }

  /** The labels change places; each node shows what the other one did, from where that lay. */
  private swap(one: number, other: number): void {
    const { tags } = this.given;
    const [a, b] = [this.boxAt(one), this.boxAt(other)];
    [a.says, b.says] = [b.says, a.says];
    const home = tags[other].position;
    tags[other].position = tags[one].position;
    tags[one].position = home;
    glide(tags[other], home);
  }

  /** A look counts once, for its box, however often it is asked for meanwhile. */
  async onBtnCKTG(box: string): Promise<void> {
    const seen = this.boxAt(Number(box));
    if (seen.isOpen || this.verdict) return;
    this.looks++;
    soundManager.playSound('kaigai');
    showNumber(this.given.lookCount, `已查看糖果次数:${this.looks}`);
    if (this.looks === 2) this.say('其实看一颗就够了……');
    this.isStuck = this.looks > 1;
    await seen.look();
  }

  private say(words: string): void {
    const { boxes, table } = this.given;
    remark(table, words, { x: 0, y: boxes[0].y + 330 }, 3);
  }

  async onBtnJudegeWin(): Promise<void> {
    if (this.verdict) return;
    this.isStuck = false;
    const { boxes, lookCount } = this.given;
    const mislabelled = boxes.filter((_, i) => !this.boxAt(i).isRight);
    this.conclude(mislabelled.length > 0 || this.looks > 1 ? 'lost' : 'won');
    soundManager.playSound('kaigai');
    for (const i of boxes.keys()) this.boxAt(i).reveal();
    await this.wait(0.8);
    if (mislabelled.length > 0) {
      // The list's words are about too many looks.
      this.levelInfo = { ...this.levelInfo, loseText: '标签还没有贴对哦' };
      this.Lose(...mislabelled);
    } else if (this.looks > 1) this.Lose(lookCount.node);
    else this.Win();
  }
}

/** How high on its box a label sticks. */
export const TAG = -6;
