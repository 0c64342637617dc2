import { soundManager } from '../../framework/soundManager';
import {
  type Culprit,
  GAME_EVENT,
  LevelBase,
  type LevelInfo,
  TOUCH_TYPE,
} from '../../shell/levels';
import {
  Drawing,
  distance,
  drawing,
  log,
  Node,
  type Point,
  type Shape,
  stage,
  type Touch,
} from '../../stage';
import { Body, Collider, physics } from '../../stage/physics';
import { endLesson, teachAgain } from '../guide';
import { drawnLine } from '../line';
import { playLineNote } from '../lineNote';
import { MazePan } from '../pen';
import { hush, remark } from '../remark';
import { addLine, type LineMatter } from './addLine';
import { extend } from './stroke';
import { Timer, timer } from './timer';

/** Fewer are a tap: nothing begins by mistake. */
const FEWEST_POINTS = 3;
/** A growing line sings. */
const POINTS_PER_NOTE = 8;
/** How near a pen comes to a wall: half a line's width, and a little more. */
const ROOM = 9;
/** A finger may be so far from the pen. */
const SLACK = 24;
/** After so many the pen is as near to the finger as it can get. */
const MOST_SLIDES = 20;

export interface DrawStage {
  /** Everything that has a body; the finger draws on it. */
  phyStage: Node;
  line?: LineMatter;
}

/**
 * Base of the levels in which the player's stroke becomes a body. Places count from the lower left
 * corner of a screen 1334 high, which stays in the middle of higher ones.
 */
export abstract class DrawLevelBase<Given extends object = object> extends LevelBase<
  Given & DrawStage
> {
  /** The stroke in progress, in the space of `phyStage`. */
  protected colliderPoints: Point[] = [];
  private isLongest = false;
  /** The bodies that the stage began with. */
  protected allRig: Body[] = [];
  private solid: Collider[] = [];
  /** Strokes stop at whatever has a body. */
  protected readonly isPenSolid: boolean = false;
  protected readonly pen = new Node('pen').add(MazePan);
  private isPenDown = false;
  /** Where the finger came down. */
  private downAt = { x: 0, y: 0 };
  private hasBuilt = false;
  /** So many fingers may draw together. */
  protected readonly pens: number = 1;
  /** Shows the stroke while it is being drawn. */
  private readonly preview = drawing({ name: 'preview', order: 9 });
  private readonly leashDots = drawing();
  private readonly timer = timer();
  /** From the pen to a finger that it can't follow. */
  private leash: Point[] = [];
  /** Px of the longest stroke: three times across the screen. Who wants more is scribbling. */
  protected longest = 2400;

  override Init(levelInfo: LevelInfo): Promise<void> {
    const page = super.Init(levelInfo);
    this.node.position = { x: -375, y: -667 };
    this.given.phyStage.append(this.pen, this.preview.append(this.leashDots));
    this.node.append(this.timer);
    this.RegisterTouchMove(
      this.given.phyStage,
      (kind, _offset, _delta, _node, touch) => this.DrawMove(kind, touch),
      () => this.Draw(),
      { lose: () => this.forget(), ...(this.pens > 1 && { fingers: this.pens, moving: true }) },
    );
    const start = (touch: Touch) => {
      this.downAt = touch.startIn(this.given.phyStage);
    };
    // Whatever the finger did, nothing has come of it.
    const lift = () => {
      if (!this.hasBuilt) teachAgain(this);
    };
    this.given.phyStage.onTouch({ start, lift }, this);
    return page;
  }

  /** Shows how the time runs out, and calls when it has. */
  protected countDown(seconds: number, ring: () => unknown): void {
    this.timer.need(Timer).run(seconds, ring);
  }

  /** Once all is over, nobody needs to see the clock run out, or a hand that still shows what to do. */
  private calm(): void {
    if (!this.hadEnd) return;
    this.timer.need(Timer).stop();
    endLesson(this);
  }

  override Win(position?: Point, longWait?: boolean): void {
    super.Win(position, longWait);
    this.calm();
  }

  override Lose(...culprits: Culprit[]): void {
    super.Lose(...culprits);
    this.calm();
  }

  /** Whatever decides that all is lost may name a culprit. */
  protected hearLoss(): void {
    stage.bus.on(GAME_EVENT.DRAWLINE_LOSE, (...culprits) => this.Lose(...culprits), this);
  }

  protected DrawMove(kind: TOUCH_TYPE, touch: Touch): void {
    if (kind !== TOUCH_TYPE.SINGLE || this.verdict) return;
    const { phyStage } = this.given;
    const begins = this.colliderPoints.length === 0;
    const way = [...(begins ? [touch.lastIn(phyStage)] : []), ...touch.pathIn(phyStage)];
    const points = way.flatMap((point) => this.reach(point) ?? []);
    if (points.length > 0) this.grow(points);
    this.showLeash(touch);
  }

  private grow(points: Point[]): void {
    const preview = this.preview.need(Drawing);
    const { notes } = this;
    if (this.colliderPoints.length === 0) {
      hush(this.given.phyStage); // nobody's words lie over the line
      this.colliderPoints = points.splice(0, 1);
      this.isLongest = false;
      preview.clear().draw(...this.look(this.colliderPoints));
    }
    const grows = points.every((point) => extend(this.colliderPoints, point, this.longest));
    if (!grows && !this.isLongest) this.runDry(preview);
    if (this.notes > notes) playLineNote(this.notes);
    preview.changed();
  }

  /** How a stroke looks. */
  protected look(stroke: Point[], refused = false): Shape[] {
    return drawnLine(stroke, refused);
  }

  /** From now on this is the stroke in progress. */
  protected show(stroke: Point[]): void {
    this.colliderPoints = stroke;
    this.leash = [];
    this.preview
      .need(Drawing)
      .clear()
      .draw(...this.look(stroke));
  }

  /** Where the pen gets that follows the finger to a point. None: it gets nowhere. */
  protected reach(point: Point): Point | undefined {
    if (!this.isPenSolid) return point;
    const pen = this.pen.need(MazePan);
    const follows = () => pen.Approach(point, ROOM) || pen.Slide(point, ROOM);
    const moves = this.isPenDown ? follows() : pen.Put(point);
    this.isPenDown ||= moves;
    return moves ? this.pen.position : undefined;
  }

  /** Dots lead from a pen that something holds up to the finger. */
  private showLeash(touch: Touch): void {
    const { phyStage } = this.given;
    if (!this.isPenSolid) return;
    const from = this.isPenDown ? this.pen.position : this.downAt;
    const line = [from, touch.in(phyStage)];
    this.leash = distance(line[0], line[1]) > SLACK ? line : [];
    const dots = {
      line: this.leash,
      stroke: { color: 0xffffff, width: 8, dash: [1, 18] },
    } as const;
    this.leashDots.need(Drawing).clear().draw(dots);
  }

  /** A quick finger leaves before a pen that slides along something has come after it. */
  private catchUp(): void {
    const [, finger] = this.leash;
    for (let i = 0; finger && this.isPenDown && i < MOST_SLIDES; i++) {
      const point = this.reach(finger);
      if (!point) return;
      this.grow([point]);
    }
  }

  /** The pen is empty: the line ends in a blot, wherever the finger goes. */
  private runDry(preview: Drawing): void {
    this.isLongest = true;
    soundManager.playSound('penDry');
    const circle = this.colliderPoints[this.colliderPoints.length - 1];
    const [, ink] = this.look([]);
    preview.draw(
      { circle, radius: 19, fill: 0xffffff },
      { circle, radius: 14, fill: ink.stroke?.color },
    );
    preview.node.tween().to(0.05, { x: 6 }).to(0.1, { x: -6 }).to(0.05, { x: 0 });
  }

  private get notes(): number {
    return Math.ceil(this.colliderPoints.length / POINTS_PER_NOTE);
  }

  /** The stroke in progress is gone, as if it had never begun. */
  protected forget(): void {
    this.colliderPoints = [];
    this.isPenDown = false;
    this.leash = [];
    this.preview.need(Drawing).clear();
    this.leashDots.need(Drawing).clear();
  }

  /** The finger has left: its stroke becomes a body. False when there was none, or a bad one. */
  protected Draw(): boolean {
    this.catchUp();
    const { colliderPoints: stroke, leash } = this;
    this.forget();
    if (this.verdict) return false;
    const drawn = this.isLine(stroke) && this.build(stroke);
    // Where the pen got nowhere, the finger's way is what is refused.
    if (!drawn) this.refuse(stroke.length > 0 ? stroke : leash);
    return drawn;
  }

  protected isLine(stroke: readonly Point[]): boolean {
    return stroke.length >= FEWEST_POINTS;
  }

  private build(stroke: readonly Point[]): boolean {
    try {
      this.make(stroke);
      this.hasBuilt = true;
      return true;
    } catch (fault) {
      log.warn(this.label, 'refused a stroke of', stroke.length, 'points:', fault);
      return false;
    }
  }

  /** Makes of a stroke what it is to be. Throws when that can't be built. */
  protected make(stroke: readonly Point[]): void {
    addLine(this.given.phyStage, stroke, this.given.line);
  }

  /** Who is in the way of a stroke that can't be built. */
  protected culpritOf(_stroke: readonly Point[]): Node | undefined {
    if (!this.isPenSolid) return undefined;
    return physics.collidersAt(this.given.phyStage.toWorld(this.downAt))[0]?.node;
  }

  /** Who wants a line; without him the words appear at the finger. */
  protected get asker(): Node | undefined {
    return undefined;
  }

  /** Whoever only taps is told what is wanted. */
  protected readonly plea: string = '画条线试试！';

  private ask(words: string): void {
    const { x, y } = this.downAt;
    if (this.asker) remark(this.asker, words);
    else remark(this.given.phyStage, words, { x, y: y + 50 });
  }

  /** The stroke turns grey, shakes and is gone; what was in its way is ringed. */
  protected refuse(stroke: Point[]): void {
    if (stroke.length === 0) {
      if (!this.hasBuilt) this.ask(this.plea);
      return;
    }
    const culprit = this.culpritOf(stroke);
    if (culprit) this.ShowWrong(culprit);
    else soundManager.playSound('error');
    if (!culprit && !this.isLine(stroke)) this.ask('太短啦，画长一点！');
    const grey = drawing({ name: 'refused' }, ...this.look(stroke, true));
    this.given.phyStage.append(grey);
    grey
      .tween()
      .to(0.05, { x: 8 })
      .to(0.1, { x: -8 })
      .to(0.05, { x: 0 })
      .to(0.2, { opacity: 0 })
      .call(() => grey.destroy());
  }

  /** Until `release` nothing falls and nothing is solid: the player can draw through everything. */
  protected freeze(): void {
    this.allRig = this.given.phyStage.getAllBelow(Body);
    for (const body of this.allRig) body.gravityScale = 0;
    this.solid = this.allRig.map(({ node }) => node.need(Collider)).filter(({ sensor }) => !sensor);
    for (const collider of this.solid) collider.sensor = true;
  }

  protected release(gravityScale = 1): void {
    for (const body of this.allRig) if (body.isValid) body.gravityScale = gravityScale;
    for (const collider of this.solid) if (collider.isValid) collider.sensor = false;
  }
}
