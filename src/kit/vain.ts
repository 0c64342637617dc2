import { GAME_EVENT } from '../shell/levels';
import { Component, Drawing, drawing, type Node, stage } from '../stage';
import type { InkedLine } from './line';

/** Keeps lines that were drawn in vain on the ground, pale, to be traced, until a tip shows better ones. */
export class VainLines extends Component {
  private lines: readonly InkedLine[] = [];

  override onLoad(): void {
    stage.bus.on(GAME_EVENT.ON_BTN_TIPS, () => this.show([]), this);
  }

  /** New ones take the place of those in their colour. */
  keep(lines: readonly InkedLine[]): void {
    const drawn = lines.filter(({ points }) => points.length > 1);
    const isOver = ({ ink }: InkedLine) => drawn.some((line) => line.ink[0] === ink[0]);
    this.show([...this.lines.filter((old) => !isOver(old)), ...drawn]);
  }

  private show(lines: readonly InkedLine[]): void {
    this.lines = lines;
    const pale = lines.flatMap(({ points, ink: [color] }) => [
      { line: points, stroke: { color: 0xffffff, width: 30 }, alpha: 0.5 },
      { line: points, stroke: { color, width: 18 }, alpha: 0.45 },
    ]);
    this.node
      .need(Drawing)
      .clear()
      .draw(...pale);
  }
}

export const vainLines = (): Node => drawing({ name: 'vain' }).add(VainLines);
