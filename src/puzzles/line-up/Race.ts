import { colours } from '../../framework/parts';
import { remark } from '../../kit/remark';
import { ellipse } from '../../kit/strokes';
import { drawing, type Node, sprite } from '../../stage';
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

/** Four run. The last one lies in the middle. */
export const runners = (lap = 1 / 8): Stand[] => [
  ...[0, 1, 2, 3].map((i) => onTrack(lap + i / 4)),
  { x: 0, y: 0, size: SIZE, angle: 80 },
];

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

/** Four gallop. The wanted one has lain down beside a sunshade. */
export class Race extends Trick {
  private lap = 1 / 8;
  private breath = 0;

  override onLoad(): void {
    const { wanted } = this.given;
    wanted.given.twin.append(sprite('things/glasses', { height: 42, y: 26 }));
    wanted.given.figure.append(sunshade());
    this.run(0);
    wanted.node.order = -1;
    this.after(8, () => remark(this.node, '歇会儿吧……', { x: 0, y: 30 }));
  }

  override update(seconds: number): void {
    this.breath -= seconds;
    if (this.breath < 0) this.run(seconds);
  }

  private run(seconds: number): void {
    const { items, wanted } = this.given;
    this.lap += seconds / LAP;
    const stands = runners(this.lap);
    const ahead = items.filter((item) => item !== wanted);
    for (const [i, item] of [...ahead, wanted].entries()) item.stand(stands[i]);
  }

  protected hints({ word }: WordItem): string[] {
    return [`我是${word}，天生爱跑！`, '弛？找最有松弛感的那个！'];
  }

  override unmask(): void {
    this.breath = BREATH;
  }
}
