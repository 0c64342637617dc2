import { soundManager } from '../../framework/soundManager';
import { glide, hearCarrying } from '../../kit/carry';
import { Ink } from '../../kit/ink';
import { LevelBase } from '../../shell/levels';
import { Component, clamp, distance, minus, type Point, plus } from '../../stage';
import { Answer } from './level';
import { ziOne } from './ziOne';

/** A stroke that was only touched has not been moved. */
const NUDGE = 20;

/**
 * The strokes of a character. One of them may lie elsewhere: those that make another character are
 * called "start", and hidden ends say where they belong.
 */
export class ziLevel extends Component {
  private homes: Point[] = [];
  /** Where they lie now, or are on their way to. */
  private laid: Point[] = [];
  /** Places among the children. */
  private starts: number[] = [];
  private ends: number[] = [];
  private hear: (result: boolean) => unknown = () => {};
  held?: ziOne;
  /** The stroke that lies elsewhere. */
  moved?: ziOne;
  /** It would make another character if it lay a little nearer to where it belongs. */
  isNear = false;
  /** What the strokes make as they lie now. */
  answer?: Answer;

  /** Hears after every carried stroke whether there is another character now. */
  setLevelInfo(hear: (result: boolean) => unknown): void {
    this.hear = hear;
  }

  override onLoad(): void {
    const { children } = this.node;
    this.homes = children.map(({ position }) => position);
    this.laid = [...this.homes];
    for (const [i, child] of children.entries()) {
      if (child.name.includes('start')) this.starts.push(i);
      if (child.name.includes('end')) {
        this.ends.push(i);
        child.active = false;
      }
      child.get(ziOne)?.setData(
        i,
        (index) => this.onMoveStart(index),
        (index) => this.onMoveEnd(index),
      );
    }
    this.listen();
  }

  /** A wave goes through the strokes, for they can be lifted. */
  override start(): void {
    for (const [i, { node }] of this.strokes.entries())
      node
        .tween()
        .wait(0.5 + 0.07 * i)
        .to(0.12, { scaleX: 1.1, scaleY: 1.1 }, 'sineOut')
        .to(0.2, { scaleX: 1, scaleY: 1 }, 'sineInOut');
  }

  get strokes(): ziOne[] {
    return this.node.getAllBelow(ziOne);
  }

  private listen(): void {
    const { width, height } = this.node;
    hearCarrying<ziOne>(this.node, this, {
      things: () => (this.node.getAbove(LevelBase)?.verdict ? [] : this.strokes),
      away: (stroke, place) => stroke.away(place),
      lift: (stroke) => {
        soundManager.playSound('lift');
        this.held = stroke;
        stroke.lift();
      },
      move: (stroke, _, { x, y }) => stroke.carry({ x, y }),
      drop: (stroke) => {
        soundManager.playSound('luozi');
        this.held = undefined;
        const { node } = stroke;
        node.x = clamp(node.x, -width / 2, width / 2);
        node.y = clamp(node.y, -height / 2, height / 2);
        stroke.drop();
      },
    });
  }

  /** Only one stroke may lie elsewhere. */
  private onMoveStart(index: number): void {
    this.moved = this.node.children[index].need(ziOne);
    this.laid = [...this.homes];
    for (const [i, child] of this.node.children.entries())
      if (i !== index && child.get(Ink)) glide(child, this.homes[i]);
  }

  private onMoveEnd(index: number): void {
    const piece = this.node.children[index];
    this.laid[index] = piece.position;
    if (distance(piece, this.homes[index]) < NUDGE) this.moved = undefined;
    const ends = this.endsOf(index).map((i) => this.node.children[i]);
    const reached = ends.filter(({ x, y, width, height }) => {
      return Math.abs(x - piece.x) < height / 2 && Math.abs(y - piece.y) < width / 2;
    });
    this.isNear = ends.some((end) => distance(end, piece) < end.width);
    const [end] = reached.sort((a, b) => distance(a, piece) - distance(b, piece));
    this.answer = end?.get(Answer);
    this.hear(!!end);
  }

  /** All strokes become those of the new character. */
  settle(answer: Answer): void {
    const { strokes } = this;
    for (const [i, goal] of answer.strokes.entries())
      strokes[i].become(goal, goal.need(Ink).given.outline);
  }

  /** For a tip: leads a stroke along the way of a hand, or puts all back. */
  rehearse(way?: readonly Point[], seconds = 0): void {
    const taken = way && this.strokes.sort((a, b) => a.away(way[0]) - b.away(way[0]))[0];
    for (const [i, { node }] of this.strokes.entries()) {
      node.stopTweens();
      const place = way && node !== taken?.node ? this.homes[i] : this.laid[i];
      Object.assign(node, place, { scale: 1 });
    }
    if (way) taken?.node.tween().to(seconds, plus(taken.node, minus(way[1], way[0])), 'sineInOut');
  }

  /** The first end belongs to the first stroke, and so on; what is left over, to the last one. */
  private endsOf(index: number): number[] {
    const { starts, ends } = this;
    return ends.filter((_, i) => starts[Math.min(i, starts.length - 1)] === index);
  }
}
