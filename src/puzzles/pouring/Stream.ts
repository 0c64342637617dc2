import { soundManager } from '../../framework/soundManager';
import { Component, Drawing, drawing, type Node, type Point, sprite, stage } from '../../stage';
import { type Liquid, WATER } from './water';

/** They tell how full a glass is. One of them comes every so many steps. */
const tones = ['fill1', 'fill2', 'fill3', 'fill4', 'fill5', 'fill6', 'fill7', 'fill8'] as const;
const BEAT = 7;

/** Water on its way from one glass into another. */
export class Stream extends Component {
  liquid: Liquid = WATER;
  private steps = 0;

  /** Runs down from a lip; what it fills sounds higher the fuller it is. */
  run({ x, y }: Point, surface: number, fullness: number): void {
    const { body, light } = this.liquid;
    const time = this.steps++;
    const line = Array.from({ length: 8 }, (_, i) => ({
      x: x + 2.5 * Math.sin(i * 1.3 - time * 0.6) * (i / 7),
      y: y + ((surface - y) * i) / 7,
    }));
    const splash = { x, y: surface };
    this.node
      .need(Drawing)
      .clear()
      .draw(
        { line, stroke: { color: body, width: 17 } },
        { line, stroke: { color: light, width: 6 }, alpha: 0.8 },
        { circle: splash, radius: 13 + 3 * Math.sin(time * 0.9), fill: light, alpha: 0.8 },
      );
    if (time % BEAT === 0) soundManager.playSound(toneOf(fullness));
  }

  /** What has no room any more runs down on both sides. */
  spill({ x, y, width, height }: Node): void {
    if (this.steps % 4 !== 0) return;
    const side = this.steps % 8 === 0 ? 1 : -1;
    const drop = sprite('things/drop', {
      height: 34,
      x: x + side * (width / 2 + 8),
      y: y + height / 2,
    });
    drop.order = 2100;
    this.node.parent?.append(drop);
    drop
      .tween()
      .together(
        (fall) => fall.to(0.45, { y: y - height / 2 - 30 }, 'quadIn'),
        (aside) => aside.by(0.45, { x: side * (14 + 40 * stage.random()) }, 'quadOut'),
      )
      .call(() => drop.destroy());
  }

  stop(): void {
    this.node.need(Drawing).clear();
  }
}

const toneOf = (fullness: number) =>
  tones[Math.min(tones.length - 1, Math.floor(fullness * tones.length))];

export const stream = (): Node => drawing({ name: 'stream', order: 2050 }).add(Stream);
