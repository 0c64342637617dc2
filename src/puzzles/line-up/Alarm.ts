import { colours, wag } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { snore } from '../../kit/nap';
import { hush } from '../../kit/remark';
import { ellipse } from '../../kit/strokes';
import { drawing, type Node, type Shape } from '../../stage';
import { Trick } from './Trick';
import type { WordItem } from './WordItem';

/** For eyes that want no light. */
function mask(): Node {
  const stroke = { color: colours.white, width: 4 };
  return drawing(
    { name: 'mask', y: 169 },
    { box: { x: -46, y: -17, width: 92, height: 34 }, corner: 16, fill: colours.violet },
    ...[-18, 18].map((x) => ({ arc: { x, y: 5 }, radius: 9, from: 200, to: 340, stroke })),
  );
}

/** With them the countdown looks like what it is for. */
function bells(): Node {
  const [gold, edge] = [0xf6c445, 0xc98a1c];
  const bell = (side: number): Shape => ({
    polygon: ellipse({ x: 92 * side, y: 10 }, 42, 42, -30 * side, 180),
    fill: gold,
    stroke: { color: edge, width: 6 },
  });
  const hammer: Shape[] = [
    { line: [0, 34].map((y) => ({ x: 0, y })), stroke: { color: edge, width: 8 } },
    { circle: { x: 0, y: 38 }, radius: 11, fill: edge },
  ];
  // As large as a thumb wants it: they are what one rings.
  const box = { width: 290, height: 130 };
  return drawing({ name: 'bells', y: 52, order: -1, ...box }, bell(-1), bell(1), ...hammer);
}

/** Nobody holds his sign straight in his sleep. */
const ASKEW = [180, 115, -140, -100, 155];

/** They are fast asleep. The countdown is an alarm clock. */
export class Alarm extends Trick {
  override onLoad(): void {
    const { clock, items } = this.given;
    for (const [i, item] of items.entries()) {
      item.given.sign.angle = ASKEW[i];
      item.twin.given.figure.append(mask());
      item.given.twin.append(snore({ name: 'snore', x: 70, y: 110, height: 60 }));
    }
    const top = bells();
    clock.append(top);
    for (const part of [clock, top]) part.onTouch({ start: () => this.ring(), keep: true }, this);
  }

  private ring(): void {
    if (!this.enabled) return;
    soundManager.playSound('normalMode/naozhong');
    wag(this.given.clock, 7, 6);
    hush(this.node);
    for (const item of this.given.items) {
      this.getUp(item);
      item.twin.mood = 'scared';
      item.twin.hop(2);
    }
    this.after(1.2, () => {
      if (this.enabled) for (const { twin } of this.given.items) twin.mood = 'calm';
    });
  }

  private getUp(item: WordItem): void {
    item.twin.given.figure.child('mask')?.destroy();
    item.given.twin.child('snore')?.destroy();
    item.given.sign.tween().to(0.3, { angle: 0 }, 'backOut');
  }

  protected hints({ word }: WordItem): string[] {
    return [`我是${word}，春眠不觉晓！`];
  }

  /** When he is found, or the time is up, it rings for all. */
  override unmask(item: WordItem): void {
    if (item === this.given.wanted) this.ring();
    else this.getUp(item);
  }
}
