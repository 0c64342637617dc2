import { colours, write } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { Component, clamp, Drawing, drawing, Node, type NodeProps, text } from '../../stage';
import { MINUTES } from './pan';

const SEGMENT = { width: 118, height: 34, gap: 10 };
const LATE = 0xff7a5c;

/** As many minutes as there are, and one that is too late. */
export class Clock extends Component<{ bar: Node }> {
  private total = 0;

  override onLoad(): void {
    this.fill(0);
  }

  private fill(minutes: number): void {
    const shapes = this.given.bar.need(Drawing).clear();
    const count = Math.max(MINUTES, Math.ceil(minutes));
    const { width, height, gap } = SEGMENT;
    for (let i = 0; i < count; i++) {
      const x = (i - MINUTES / 2) * (width + gap) + gap / 2;
      const share = clamp(minutes - i, 0, 1);
      const isLate = i >= MINUTES;
      shapes.draw({
        box: { x, y: -height / 2, width, height },
        corner: height / 2,
        fill: 0xf8e6c8,
        stroke: { color: isLate ? LATE : colours.lavender, width: 4 },
      });
      if (share > 0.1)
        shapes.draw({
          box: { x, y: -height / 2, width: Math.max(height, width * share), height },
          corner: height / 2,
          fill: isLate ? LATE : colours.green,
        });
    }
  }

  /** Lets a minute go by. */
  async pass(minutes: number, seconds: number): Promise<void> {
    this.total = minutes - 1;
    const step = 1 / (60 * seconds);
    while (this.total < minutes - step / 2) {
      this.total += step;
      this.fill(this.total);
      await this.wait(0);
    }
    this.fill(minutes);
    soundManager.playSound('luozi');
    write(this.node, 'timeLabel', `已用时: ${minutes}分钟`);
  }
}

export function clock(place: NodeProps): Node {
  const bar = drawing({ name: 'pbTimer' });
  const label = text('已用时：0分钟', { name: 'timeLabel', size: 34, color: colours.ink, y: 46 });
  return new Node('clock', { ...place, width: 420, height: 60 }, bar, label).add(Clock, { bar });
}
