import { colours, popIn } from '../../framework/parts';
import { remark } from '../../kit/remark';
import { ellipse } from '../../kit/strokes';
import { Button, drawing, type Node, sprite } from '../../stage';
import type { Stand } from './stands';
import { Trick } from './Trick';
import type { WordItem } from './WordItem';

/** Round the wall's middle. */
export const TRACK = { x: 276, y: 232 };
const LAP = 8;
/** Seconds in which all catch their breath while one of them speaks. */
const BREATH = 2.4;
const SIZE = 0.64;

const onTrack = (lap: number): Stand => {
  const way = 2 * Math.PI * lap;
  const [x, y] = [TRACK.x * Math.cos(way), TRACK.y * Math.sin(way)];
  return { x, y, size: SIZE, angle: 9 * Math.sin(way) };
};

export const runners = (lap = 0): Stand[] => [0, 1, 2, 3, 4].map((i) => onTrack(lap + i / 5));

/** Seconds until one of them has had enough. */
const STAMINA = 5;

/** Seen from above. */
function sunshade(): Node {
  const middle = { x: 0, y: 0 };
  const panels = Array.from({ length: 8 }, (_, i) => ({
    polygon: [middle, ...ellipse(middle, 158, 158, 45 * i, 45)],
    fill: i % 2 ? colours.white : 0xff8a5c,
  }));
  const rim = { circle: middle, radius: 158, stroke: { color: colours.white, width: 8 } };
  const knob = { circle: middle, radius: 13, fill: 0xd9662f };
  return drawing({ name: 'sunshade', x: 60, y: 110, order: -1 }, ...panels, rim, knob);
}

/** All gallop, until the wanted one lies down under a sunshade. */
export class Race extends Trick {
  private lap = 0;
  private breath = 0;
  private isLazy = false;

  override onLoad(): void {
    // Whoever runs is gone before the finger is lifted.
    for (const { node } of this.given.items) node.need(Button).given.early = true;
    this.after(STAMINA, () => this.lieDown());
  }

  private lieDown(): void {
    const { wanted } = this.given;
    if (!this.enabled) return;
    this.isLazy = true;
    const shade = sunshade();
    wanted.given.twin.append(sprite('things/glasses', { height: 42, y: 26 }));
    wanted.given.figure.append(shade);
    popIn(shade);
    wanted.node.order = -1;
    wanted.node.tween().to(0.5, { x: 0, y: 0, angle: 80 }, 'quadInOut');
    remark(this.node, '歇会儿吧……', { x: 0, y: -130, tail: 'above' });
  }

  override update(seconds: number): void {
    this.breath -= seconds;
    if (this.breath < 0) this.run(seconds);
  }

  private run(seconds: number): void {
    const { items, wanted } = this.given;
    this.lap += seconds / LAP;
    for (const [i, stand] of runners(this.lap).entries())
      if (!this.isLazy || items[i] !== wanted) items[i].stand(stand);
  }

  protected hints({ word }: WordItem): string[] {
    return [`我是${word}，天生爱跑！`, '弛？找最有松弛感的那个！'];
  }

  override unmask(item: WordItem): void {
    this.breath = BREATH;
    if (item === this.given.wanted) item.node.stopTweens();
  }
}
