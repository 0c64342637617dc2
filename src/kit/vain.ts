import { GAME_EVENT } from '../shell/levels';
import { Component, Drawing, drawing, type Node, stage } from '../stage';
import type { InkedLine } from './line';

/** Lines that were drawn in vain. As a level's `HasSetUp` they are there in the next try, too. */
export class Vain {
  constructor(readonly lines: readonly InkedLine[] = []) {}

  /** New ones take the place of those in their colour. */
  with(lines: readonly InkedLine[]): Vain {
    const drawn = lines.filter(({ points }) => points.length > 1);
    const isOver = ({ ink }: InkedLine) => drawn.some((line) => line.ink[0] === ink[0]);
    return new Vain([...this.lines.filter((old) => !isOver(old)), ...drawn]);
  }
}

/** Keeps them on the ground, pale, for whoever wants to trace them, until a tip shows better ones. */
export class VainLines extends Component {
  private vain = new Vain();

  override onLoad(): void {
    const hear = (setUp: unknown) => {
      if (setUp instanceof Vain) this.keep(setUp.lines);
    };
    stage.bus.on(GAME_EVENT.ON_TRY_AGAIN, hear, this);
    stage.bus.on(GAME_EVENT.ON_BTN_TIPS, () => this.show(new Vain()), this);
  }

  with(lines: readonly InkedLine[]): Vain {
    return this.vain.with(lines);
  }

  keep(lines: readonly InkedLine[]): void {
    this.show(this.with(lines));
  }

  private show(vain: Vain): void {
    this.vain = vain;
    const pale = vain.lines.flatMap(({ points, ink: [color] }) => [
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
