import { soundManager } from '../../framework/soundManager';
import { hearFinger } from '../../kit/board';
import { Component, Drawing, Node, type NodeProps, type Point, type Shape } from '../../stage';

/** Of the hole that a finger scratches. */
export const RADIUS = 20;
const CELL = 10;

interface Look {
  color: number;
  light: number;
}

/** Covers something until a finger has scratched it away. */
export class Foil extends Component<Look> {
  onScratch: () => void = () => {};
  /** Also where nothing is left to scratch away. */
  onRub: (at: Point) => void = () => {};
  onLift: () => void = () => {};
  /** Row by row from below: what is still covered. */
  private cells: boolean[][] = [];
  private gone = 0;

  override onLoad(): void {
    const { height, width } = this.node;
    const row = () => Array.from({ length: Math.ceil(width / CELL) }, () => true);
    this.cells = Array.from({ length: Math.ceil(height / CELL) }, row);
    this.draw();
    let heard = 0;
    hearFinger(this.node, this, CELL, {
      start: (at) => this.rub(at),
      follow: (at) => {
        this.rub(at);
        if (++heard % 12 === 0) soundManager.playSound('rub');
      },
      lift: () => this.onLift(),
      // What is scratched off stays so.
      lose: () => {},
    });
  }

  /** The part that is uncovered, from 0 to 1. */
  get share(): number {
    return this.gone / (this.cells.length * this.cells[0].length);
  }

  private rub(at: Point): void {
    this.scratch(at.x, at.y);
    this.onRub(at);
  }

  private scratch(x: number, y: number): void {
    const { x: left, y: bottom } = this.node.ownBox;
    const before = this.gone;
    this.cells.forEach((row, j) => {
      const up = bottom + (j + 0.5) * CELL - y;
      if (Math.abs(up) > RADIUS) return;
      row.forEach((isCovered, i) => {
        const aside = left + (i + 0.5) * CELL - x;
        if (!isCovered || Math.hypot(aside, up) > RADIUS) return;
        row[i] = false;
        this.gone++;
      });
    });
    if (this.gone === before) return;
    this.draw();
    this.onScratch();
  }

  /** Cells side by side are one stripe, which overlaps those above and below. */
  private draw(): void {
    const { x: left, y: bottom } = this.node.ownBox;
    const { color, light } = this.given;
    const stripes = this.cells.flatMap((row, j) =>
      runsOf(row).map(([from, to]): Shape => {
        const box = { x: left + from * CELL, y: bottom + j * CELL - 3, width: 0, height: CELL + 6 };
        box.width = (to - from) * CELL;
        return { box, corner: 8, fill: j % 8 < 4 ? color : light };
      }),
    );
    this.node
      .need(Drawing)
      .clear()
      .draw(...stripes);
  }
}

/** Where what is covered begins and ends. */
function runsOf(row: readonly boolean[]): [from: number, to: number][] {
  const runs: [number, number][] = [];
  row.forEach((isCovered, i) => {
    const last = runs.at(-1);
    if (!isCovered) return;
    if (last?.[1] === i) last[1]++;
    else runs.push([i, i + 1]);
  });
  return runs;
}

export const foil = (place: NodeProps, look: Look): Node =>
  new Node('foil', place).add(Drawing).add(Foil, look);
