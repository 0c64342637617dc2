import {
  Component,
  Drawing,
  distance,
  drawing,
  lengthOf,
  Node,
  type Point,
  stage,
  type Touch,
} from '../../stage';
import { LevelBase } from '../levels/LevelBase';
import type { LevelEntry } from '../levels/LevelInfo';
import { MainRoot } from '../MainRoot';
import { isNewStart, levelRoot, type WayToWin } from '../solution';
import {
  arrowHead,
  closingRing,
  isNumbered,
  NOW,
  numberMarks,
  type Stroke,
  strokeShapes,
  strokesOf,
} from './tipStrokes';
import { isWay } from './tipWay';

/** So far beside a stroke (px) a thumb still means it. */
const BESIDE = 70;
/** How clear several strokes are, which must not hide the play, and a single next one. */
const PALE = 100;
const CLEAR = 190;
/** Px. */
const CREEPING = 15;
/** Seconds until the first look at what the player has done; each pause is longer than the last. */
const LOOK = 0.25;
const CALMER = 1.3;

/** Whether a finger did what the stroke shows, in either direction. */
function isLike(path: readonly Point[], line: readonly Point[]): boolean {
  const isNear = (one: Point, other: Point) => distance(one, other) < BESIDE;
  const [start, end] = [path[0], path[path.length - 1]];
  const [from, to] = [line[0], line[line.length - 1]];
  const joins =
    (isNear(start, from) && isNear(end, to)) || (isNear(start, to) && isNear(end, from));
  return joins && lengthOf(path) > 0.6 * lengthOf(line) - BESIDE;
}

/** Whether they differ by no more than what creeps. */
const areAlike = (one: readonly Point[], other: readonly Point[]): boolean =>
  one.length === other.length && one.every((point, i) => distance(point, other[i]) < CREEPING);

/**
 * What a tip has shown lies on the level, pale and numbered, until the player has done it. Where the
 * way goes on from anywhere, it is the next move alone.
 */
export class TipTrace extends Component<{ level: LevelEntry; lines: Node; ring: Node }> {
  /** What is still to be done. */
  left: readonly Stroke[] = [];
  /** There were several. */
  private isNumbered = false;
  private leads = false;
  /** Of the fingers that play now. */
  private readonly paths = new Map<Touch, Point[]>();
  private looks = 0;
  /** Only a new start helps. */
  isHopeless = false;
  /** Seconds until the next stroke's moment, once that is known. */
  private pause?: number;

  override onLoad(): void {
    const follow = (touch: Touch) => {
      const path = this.paths.get(touch) ?? [touch.startIn(this.node)];
      path.push(...touch.pathIn(this.node));
      this.paths.set(touch, path);
    };
    const lift = (touch: Touch) => {
      const path = this.paths.get(touch);
      lose(touch);
      if (path) this.judge(path);
    };
    const lose = (touch: Touch) => this.paths.delete(touch);
    const hear = { aside: true, watch: true, start: follow, move: follow, lift, lose };
    stage.canvas.onTouch(hear, this);
  }

  /** The tip has been seen, perhaps once more. */
  override async onEnable(): Promise<void> {
    if (this.left.length > 0 && !this.leads) return;
    const way = await MainRoot.WayToWin(this.given.level);
    if (this.isValid && way) this.take(way);
  }

  private take({ leads, moves }: WayToWin): void {
    const { level, lines } = this.given;
    this.leads = leads;
    lines.opacity = leads ? CLEAR : PALE;
    if (leads) this.lookOn();
    else if (isWay(level.tips, level)) this.show(strokesOf(moves, levelRoot()));
  }

  private judge(path: readonly Point[]): void {
    this.pause = undefined;
    const done = this.shown.find(({ line }) => isLike(path, line));
    // Whoever follows a beat does the same again.
    const staysOn = this.leads && done?.moment;
    if (done && !staysOn) this.show(this.left.filter((stroke) => stroke !== done));
    if (this.leads) this.lookOn();
  }

  /** Until the level rests nobody can say where the next stroke begins. */
  private async lookOn(): Promise<void> {
    const look = ++this.looks;
    let last: Stroke | undefined;
    for (let pause = LOOK; ; pause *= CALMER) {
      await this.wait(pause);
      const way = await MainRoot.WayToWin(this.given.level);
      if (look !== this.looks || !this.isValid || !way || this.hasEnded) return;
      if (!way.leads) return this.take(way);
      const strokes = strokesOf(way.moves, levelRoot());
      const [next] = strokes;
      const rests = next && last && areAlike(next.line, last.line);
      last = next;
      if (!rests) {
        // What he has done must not look as if it were to be undone.
        if (next && this.shown[0] && !areAlike(next.line, this.shown[0].line)) this.show([]);
        continue;
      }
      this.isHopeless = isNewStart(next.move);
      this.show(this.isHopeless ? [] : strokes.filter(({ turn }) => turn === next.turn));
      // That may be so for a moment only.
      if (!this.isHopeless) return;
    }
  }

  private get hasEnded(): boolean {
    return stage.canvas.getBelow(LevelBase)?.verdict !== undefined;
  }

  /** What waits for its moment comes in its turn. */
  private get shown(): readonly Stroke[] {
    const waiting = this.left.findIndex(({ moment }) => moment);
    return waiting < 0 ? this.left : this.left.slice(0, Math.max(1, waiting));
  }

  private show(strokes: readonly Stroke[]): void {
    const { lines } = this.given;
    this.left = strokes;
    this.isNumbered ||= isNumbered(strokes);
    lines.destroyChildren();
    lines
      .need(Drawing)
      .clear()
      .draw(...this.shown.flatMap(({ line, turn }) => strokeShapes(line, turn)))
      .draw(...(this.leads ? this.shown.flatMap(({ line }) => arrowHead(line)) : []));
    if (this.isNumbered) lines.append(...numberMarks(this.shown));
  }

  override update(seconds: number): void {
    const { lines, ring } = this.given;
    const [next] = this.shown;
    lines.active = !this.hasEnded;
    ring.need(Drawing).clear();
    if (!next?.moment || this.hasEnded) return;
    this.count(next, seconds);
    ring.need(Drawing).draw(...closingRing(next.line[0], this.pause ?? Infinity));
  }

  private count({ moment }: Stroke, seconds: number): void {
    if (this.pause !== undefined && this.pause > -NOW) this.pause -= seconds;
    else {
      const answer = moment?.(levelRoot());
      this.pause = answer && ('wait' in answer ? answer.wait : 0);
    }
  }
}

/** To be laid over the level once its tip is paid for. */
export function tipTrace(level: LevelEntry): Node {
  const lines = drawing({ name: 'lines' });
  const ring = drawing({ name: 'ring' });
  return new Node('tipTrace', {}, lines, ring).add(TipTrace, { level, lines, ring });
}
