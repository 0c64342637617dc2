import { soundManager } from '../../framework/soundManager';
import { block } from '../../kit/block';
import { ellipse } from '../../kit/strokes';
import { distanceToSegment, drawing, type Node, type Touch } from '../../stage';
import { Trick } from './Trick';
import type { WordItem } from './WordItem';

const MUD = 0x7d4f35;
/** Where it passes for ink, at a glance. */
const INKY = 0x5f3b3c;
/** So near the middle of a sign a finger wipes it. */
const REACH = 95;

/** A blot with drops around it. */
const splash = (x: number, y: number, size: number): Node =>
  drawing(
    { name: 'mud', x, y, scale: size },
    { polygon: ellipse({ x: 0, y: 0 }, 24, 13), fill: MUD },
    { polygon: ellipse({ x: 8, y: 5 }, 12, 15), fill: MUD },
    { circle: { x: -27, y: 15 }, radius: 5, fill: MUD },
    { circle: { x: 29, y: 19 }, radius: 4, fill: MUD },
    { circle: { x: -8, y: -22 }, radius: 4, fill: MUD },
  );

/** It makes 睛 of 晴. */
const stroke = (): Node => drawing({ name: 'mud', x: -50, y: -1 }, block(0, 0, 22, 12, INKY, 0));

/** All five seem to hold the right character. On four signs a stroke of it is mud. */
export class Mud extends Trick {
  override onLoad(): void {
    const { items, wanted } = this.given;
    for (const item of items) {
      const { sign } = item.given;
      if (item !== wanted) sign.append(stroke());
      sign.append(splash(86, -70, 1), splash(-88, 78, 0.8));
    }
    const lift = () => this.listen(true);
    this.node.onTouch({ watch: true, move: (touch) => this.wipe(touch), lift }, this);
  }

  /** Whoever wipes suspects nobody. */
  private listen(isOn: boolean): void {
    if (this.enabled) for (const item of this.given.items) item.isDeaf = !isOn;
  }

  private wipe(touch: Touch): void {
    if (touch.rests || !this.enabled) return;
    this.listen(false);
    for (const item of this.given.items) {
      const { sign } = item.given;
      const middle = { x: 0, y: 0 };
      if (distanceToSegment(middle, touch.lastIn(sign), touch.in(sign)) < REACH) this.tickle(item);
    }
  }

  private tickle(item: WordItem): void {
    const { wanted, say } = this.given;
    if (!this.clean(item)) return;
    item.twin.hop(1);
    say(item, item === wanted ? '嘿嘿，痒！' : '哎呀，露馅了！');
  }

  /** Answers whether there was any mud. */
  private clean(item: WordItem): boolean {
    const mud = item.given.sign.children.filter(({ name }) => name === 'mud');
    if (mud.length === 0) return false;
    soundManager.playSound('rub');
    mud.forEach(fall);
    return true;
  }

  protected hints({ word }: WordItem): string[] {
    return [`我是${word}，有一横是泥巴！`, '泥巴嘛，擦一擦就掉！'];
  }

  /** Once he is found, the others drop theirs, too. */
  override unmask(item: WordItem): void {
    const { items, wanted } = this.given;
    for (const one of item === wanted ? items : [item]) this.clean(one);
  }
}

function fall(mud: Node): void {
  mud.name = 'wiped';
  mud
    .tween()
    .to(0.5, { y: mud.y - 170 }, 'quadIn')
    .call(() => mud.destroy());
  mud.tween().wait(0.25).to(0.25, { opacity: 0 });
}
