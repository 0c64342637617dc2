import { colours, write } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { playNote } from '../../kit/lineNote';
import type { LevelInfo } from '../../shell/levels';
import { Drawing, drawing, Node, type Point, type Shape, text } from '../../stage';
import type { Cake } from './cakes';
import { CORNER, pointBoard } from './PointBoard';
import { PointLevel } from './PointLevel';

const MOVES = 3;
/** Before the verdict one sees the last cut. */
const LOOK = 0.5;

const tones = [0xff9fb0, 0xffd04a, 0x8fd8ff, 0xa5e85a];

const dough = (outline: readonly Point[], fill: number): Shape => ({
  polygon: [...outline],
  fill,
  stroke: { color: colours.wood, width: 12 },
});

const cutLine = (line: Point[]): Shape[] => [
  { line, stroke: { color: colours.wood, width: 30 } },
  { line, stroke: { color: 0xfffdf7, width: 10 } },
];

/** Three cuts from node to node, in as many strokes as one likes. They stay. */
export class level_cutDrawline extends PointLevel<{
  cake: Cake;
  cuts: Node;
  maxCutLabel: Node;
}> {
  private readonly joins: (readonly [number, number])[] = [];
  /** How many there were when the finger came. */
  private before = 0;

  override Init(info: LevelInfo): Promise<void> {
    const page = super.Init(info);
    this.showCuts();
    return page;
  }

  private showCuts(): void {
    const { cake, cuts, maxCutLabel } = this.given;
    const { places } = cake.figure;
    const all = cake.cut ? [cake.cut, ...this.joins] : this.joins;
    cuts
      .need(Drawing)
      .clear()
      .draw(...all.flatMap((ends) => cutLine(ends.map((node) => places[node]))));
    write(maxCutLabel, 'moves', `移动次数${this.joins.length}/${MOVES}`);
  }

  protected StartDraw(at: Point): void {
    const node = this.board.dotAt(at);
    this.before = this.joins.length;
    if (this.verdict || node < 0) return;
    this.allPoint = [node];
    soundManager.playVibrate();
    this.board.reach(node, this.joins.length + 1);
  }

  protected MoveDraw(at: Point): void {
    const { allPoint, board, joins } = this;
    if (this.verdict || allPoint.length === 0) return;
    const last = allPoint[allPoint.length - 1];
    board.show([last], at);
    const next = board.nextFrom(last, at);
    if (next < 0 || next === allPoint[allPoint.length - 2]) return;
    allPoint.push(next);
    joins.push([last, next]);
    soundManager.playSound('slice');
    soundManager.playVibrate();
    board.reach(next, joins.length + 1);
    this.showCuts();
    if (joins.length > MOVES || (joins.length === MOVES && this.strays.length > 0)) this.judge();
  }

  protected EndDraw(): void {
    this.allPoint = [];
    this.board.clear();
    if (!this.verdict && this.joins.length === MOVES) this.judge();
  }

  protected ForgetDraw(): void {
    if (this.verdict) return;
    this.joins.length = this.before;
    this.allPoint = [];
    this.board.clear();
    this.showCuts();
  }

  /** The nodes of cuts that miss the middle. */
  private get strays(): number[] {
    return this.joins.filter((ends) => !ends.includes(this.given.cake.key)).flat();
  }

  private judge(): void {
    this.board.show([]);
    const joined = new Set(this.joins.flat());
    const isRight = this.joins.length === MOVES && this.strays.length === 0;
    const { ways } = this.given.cake;
    const way = isRight && ways.find(({ nodes }) => nodes.every((node) => joined.has(node)));
    this.conclude(way ? 'won' : 'lost');
    this.after(LOOK, () => {
      if (way) this.reveal(way.faces);
      else this.Lose(...this.board.culprits(this.strays));
    });
  }

  private reveal(faces: readonly (readonly Point[])[]): void {
    const drawn = this.given.cuts.need(Drawing);
    faces.forEach((face, i) => {
      this.after(i * 0.12, () => {
        drawn.draw(dough(face, tones[i]));
        playNote(i + 1);
      });
    });
    this.Win(CORNER);
  }
}

export function cutPuzzle(cake: Cake): Node {
  const cuts = drawing({ name: 'linelayer' });
  const maxCutLabel = new Node(
    'maxCutLabel',
    { y: 345 },
    text('', { name: 'moves', size: 38, color: colours.ink }),
  );
  const whole = drawing({}, dough(cake.outline, 0xffdca6));
  const board = pointBoard(cake.figure, whole, cuts, maxCutLabel);
  return new Node('cuts', {}, board).add(level_cutDrawline, { cake, board, cuts, maxCutLabel });
}
