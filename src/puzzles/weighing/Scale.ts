import { showNumber } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { Component, type Label } from '../../stage';

/** Seconds from one weight to the next. */
const COUNTING = 0.5;
const TICK = 0.07;

/** The display of a scale: it counts up and down to what lies there. */
export class Scale extends Component<{ display: Label; unit: string }> {
  private from = 0;
  private weight = 0;
  private time = COUNTING;

  show(weight: number): void {
    this.from = this.shown;
    this.weight = weight;
    this.time = 0;
    this.cancelAll();
    if (weight !== this.from) this.every(TICK, () => soundManager.playSound('luozi'), { times: 5 });
  }

  private get shown(): number {
    const share = Math.min(1, this.time / COUNTING);
    return Math.round(this.from + (this.weight - this.from) * share ** 0.6);
  }

  override update(seconds: number): void {
    if (this.time >= COUNTING) return;
    this.time += seconds;
    const { display, unit } = this.given;
    const words = `${this.shown} ${unit}`;
    if (this.time < COUNTING) display.text = words;
    else showNumber(display, words);
  }
}
