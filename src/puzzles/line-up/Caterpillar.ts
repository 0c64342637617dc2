import { randomSortArray } from '../../framework/data_control';
import { colours, wag } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { drawing, type Node } from '../../stage';
import { Trick } from './Trick';
import type { WordItem } from './WordItem';

/** Seconds for which somebody says that it is him. */
const LIE = 1.5;
/** From one blink to the next. */
const BLINK = 2.6;

/** It sits where 天 would have to go on to be 夫, as thick as a stroke, but green. */
const PLACE = { x: -1, y: 54 };
const BODY = { x: -6.5, y: -6, width: 13, height: 32 };
const GREEN = 0x4fa83d;
/** Between the ears of who holds the sign. */
const HEAD = { x: 0, y: 222 };
/** So much lower 天 has to hang then. */
const LOWER = 9;

function caterpillar(): { bug: Node; eyes: Node } {
  const eyes = drawing(
    { name: 'eyes', y: 18 },
    ...[-10, 10].flatMap((x) => [
      {
        circle: { x, y: 0 },
        radius: 11,
        fill: colours.white,
        stroke: { color: colours.ink, width: 4 },
      },
      { circle: { x: x + 2, y: 0 }, radius: 5, fill: colours.ink },
    ]),
  );
  const bug = drawing({ name: 'bug', ...PLACE }, { box: BODY, corner: 6, fill: GREEN });
  return { bug: bug.append(eyes), eyes };
}

/** All five seem to hold the same wrong character. On one sign a stroke is alive. */
export class Caterpillar extends Trick {
  private readonly parts = caterpillar();

  override onLoad(): void {
    const { label, sign } = this.given.wanted.given;
    label.y -= LOWER;
    sign.append(this.parts.bug);
    this.lie();
    this.every(BLINK, () => this.blink());
  }

  /** Two claim to be the wanted one, until somebody is suspected. */
  private async lie(): Promise<void> {
    const { items, wanted, say } = this.given;
    const words = [`我是${wanted.word}！`, '别信他，我才是！'];
    const innocent = randomSortArray(items.filter((item) => item !== wanted));
    for (const [i, lie] of words.entries()) {
      await this.wait(LIE);
      if (this.misses > 0) return;
      innocent[i].isLiar = true;
      say(innocent[i], lie, LIE);
    }
  }

  private blink(): void {
    const { bug, eyes } = this.parts;
    wag(bug, 9, 2, 0.1);
    eyes.tween().to(0.1, { scaleY: 0 }).to(0.1, { scaleY: 1 });
  }

  protected hints({ isLiar, word }: WordItem): string[] {
    return [isLiar ? `骗你的，我是${word}！` : `我真的是${word}！`, '嘘，有一笔长着眼睛！'];
  }

  /** Found out, it climbs onto his head, and looks at who has found it. */
  override unmask(item: WordItem): void {
    if (item !== this.given.wanted) return;
    this.cancelAll();
    const { bug, eyes } = this.parts;
    soundManager.playSound('squeak');
    eyes.stopTweens();
    eyes.scaleY = 1;
    bug.stopTweens();
    bug
      .tween()
      .to(0.45, { ...HEAD, angle: 0, scaleX: 2, scaleY: 2 }, 'backOut')
      .call(() => wag(bug, 14, 12, 0.08));
  }
}
