import { soundManager } from '../../framework/soundManager';
import { Actor } from '../../kit/actors';
import { hush, remark } from '../../kit/remark';
import { TurnLevel } from '../../kit/turns';
import { drawing, type Node } from '../../stage';
import { square } from './paints';
import { type Cells, type Line, Painting, type Picture, SIZE } from './rules';

/** Seconds from one edge to the other, and back home. */
const SWEEP = 0.6;
const RETURN = 0.25;
/** So few wrong squares are worth a word. */
const NEARLY = 4;

/** A wall is painted with brushes that each do a whole row or column, until it looks like a picture. */
export class KAV_ChangeColor extends TurnLevel<
  Cells,
  Line,
  {
    picture: Picture;
    /** In the middle of the wall; its children are the cells. */
    wall: Node;
    cell: number;
    /** By the number of their line. */
    rollers: readonly Node[];
    customer: Node;
  }
> {
  readonly rules = new Painting(this.given.picture);
  private complained = false;
  /** Asked for while another brush was still on its way. */
  private readonly next: Line[] = [];

  brush(line: string): void {
    this.next.push(Number(line));
  }

  protected override mayTake(): boolean {
    return true;
  }

  protected async show(line: Line): Promise<void> {
    const { cell, rollers } = this.given;
    const roller = rollers[line];
    soundManager.playSound('rub');
    this.after(SWEEP / 2, () => soundManager.playSound('rub'));
    this.paint(line);
    const home = roller.y;
    roller.stopTweens();
    // The roller of a row is turned, so that for each of them up is forward.
    await roller
      .tween()
      .to(SWEEP, { y: home + SIZE * cell }, 'linear')
      .end();
    roller.tween().to(RETURN, { y: home }, 'quadOut');
    if (this.rules.verdict(this.now)) this.cheer();
    else this.compare();
  }

  /** Whoever is nearly done hears how many squares are still wrong. */
  private compare(): void {
    const { wanted } = this.rules;
    const wrong = [...this.now].filter((paint, i) => paint !== wanted[i]).length;
    if (wrong <= NEARLY && !this.isStuck) this.say(`就差${wrong}格啦！`);
  }

  private say(words: string): void {
    remark(this.given.customer, words, {}, 2.5);
  }

  /** The cells fill as the brush comes by, and hide what was there. */
  private paint(line: Line): void {
    const { cell, wall } = this.given;
    const isRow = line < SIZE;
    for (let i = 0; i < SIZE; i++) {
      const node = wall.children[isRow ? line * SIZE + i : i * SIZE + line - SIZE];
      const before = [...node.children];
      const half = cell / 2;
      const edge = isRow ? { x: half } : { y: -half };
      const middle = isRow ? { x: -half } : { y: half };
      const flat = isRow ? { scaleX: 0 } : { scaleY: 0 };
      const coat = drawing({ ...edge, ...flat }, ...square(this.rules.paints[line], cell, middle));
      node.append(coat);
      coat
        .tween()
        .wait((SWEEP / SIZE) * (SIZE - 1 - i))
        .to(SWEEP / SIZE, { scaleX: 1, scaleY: 1 })
        .call(() => {
          for (const old of before) old.destroy();
        });
    }
  }

  private cheer(): void {
    const { customer } = this.given;
    hush(this.node);
    customer.need(Actor).mood = 'happy';
    customer.need(Actor).hop();
  }

  override update(): void {
    super.update();
    const line = this.isFree ? this.next.shift() : undefined;
    if (line !== undefined) this.take(line);
    if (!this.isStuck || this.complained) return;
    this.complained = true;
    this.say('哎呀，白的地方\n不能刷！');
  }
}
