import { colours, showNumber } from '../framework/parts';
import { soundManager } from '../framework/soundManager';
import { Component, drawing, Label, type Node, type Point, text } from '../stage';

const STEEL = { face: 0xeef1fb, light: 0xffffff, groove: 0xd6d3ee, lip: 0xa99fd0 };
const YELLOW = 0xfff27a;
const RED = 0xff9f93;

/** Seconds from one number to the next. */
export const COUNTING = 0.5;
const TICK = 0.07;

/** What a scale shows; it counts up or down to a new number. */
export class Reading extends Component<{ label: Label; unit: string; decimals: number }> {
  private shown = 0;

  count(to: number): void {
    const { decimals, label, unit } = this.given;
    const from = this.shown;
    this.cancelAll();
    let ticks = 0;
    const tick = () => {
      const share = Math.min(1, (++ticks * TICK) / COUNTING);
      if (share === 1) return this.show(to);
      this.shown = Number((from + (to - from) * share).toFixed(decimals));
      label.text = `${this.shown} ${unit}`;
      soundManager.playSound('luozi');
    };
    if (to !== from) this.every(TICK, tick, { times: Math.ceil(COUNTING / TICK) });
  }

  /** More than was wanted glows red. */
  set isTooMuch(isTooMuch: boolean) {
    this.given.label.restyle({ color: isTooMuch ? RED : YELLOW });
  }

  /** Without counting. */
  show(number: number): void {
    const { decimals, label, unit } = this.given;
    this.shown = Number(number.toFixed(decimals));
    showNumber(label, `${this.shown} ${unit}`);
  }

  /** Glows red and goes back to nothing. */
  async complain(): Promise<void> {
    const { label } = this.given;
    label.restyle({ color: RED });
    await this.node
      .tween()
      .to(0.5, { scaleX: 1.3, scaleY: 1.3 }, 'backOut')
      .to(0.8, { scaleX: 1, scaleY: 1 })
      .end();
    label.restyle({ color: YELLOW });
    this.count(0);
  }
}

/** The scale, seen from above; what lies on its plate may hang over the edges. */
export function scalePlate({ height, ...place }: Point & { height: number }): Node {
  const box = { x: -180, y: -height / 2 - 74, width: 360, height: height + 74 };
  const inner = { x: -160, y: 20 - height / 2, width: 320, height: height - 40 };
  return drawing(
    { name: 'plate', width: 390, height: height + 70, ...place },
    { box: { ...box, y: box.y - 16 }, corner: 44, fill: colours.night, alpha: 0.2 },
    { box: { ...box, y: box.y - 10 }, corner: 44, fill: STEEL.lip },
    { box, corner: 44, fill: STEEL.face },
    { box: inner, corner: 34, fill: STEEL.groove },
    { box: { ...inner, height: inner.height - 8 }, corner: 34, fill: STEEL.light },
  );
}

/** Lies above the goods, so that nothing hides the number. */
export function scaleDisplay(
  unit: string,
  { decimals = 0, ...place }: Point & { decimals?: number },
): Node {
  const box = { x: -140, y: -32, width: 280, height: 64 };
  const number = text(`0 ${unit}`, { name: 'weight', size: 46, color: YELLOW });
  return drawing(
    { name: 'display', ...place, order: 2 },
    { box, corner: 20, fill: colours.deepViolet },
    { box: { ...box, height: 58 }, corner: 20, fill: 0x35207c },
  )
    .append(number)
    .add(Reading, { label: number.need(Label), unit, decimals });
}
