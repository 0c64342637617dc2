import { soundManager } from '../../framework/soundManager';
import { LevelBase, type LevelInfo } from '../../shell/levels';
import { Drawing, distance, drawing, type Node, type Point } from '../../stage';
import { hearFinger } from '../board';
import { teachAgain } from '../guide';
import { hop } from '../hop';
import { glossyLine, type InkedLine, refusedInk } from '../line';
import { playLineNote } from '../lineNote';
import { sayDrawn } from '../remark';
import { VainLines } from '../vain';
import { inkOf } from './marks';

/** Where a line may begin or end. Those with the same letter, large or small, belong together. */
export interface JoinEnd {
  letter: string;
  at: Point;
  node: Node;
}

interface JoinedLine {
  letter: string;
  points: Point[];
}

export interface JoinGiven {
  /** Takes the touches; all places are in its space. */
  phyStage: Node;
  ends: readonly JoinEnd[];
  /** Holds the lines; what it shows itself are those that were drawn in vain. */
  drawn: Node;
}

/** How near to an end a finger may begin or end a line. */
const THUMB = 62;
/** So far a finger moves that rests. */
const STILL = 20;
/** Px that a line normally keeps from somebody else. */
export const BERTH = 29;
/** Px from one point of a line to the next, and points from note to note. */
const GRAIN = 10;
const NOTE = 12;
const WIDTHS = [22, 14, 4] as const;

const isSameLetter = (a: JoinEnd, b: JoinEnd): boolean =>
  a.letter.toLowerCase() === b.letter.toLowerCase();

/** The player joins what belongs together, with a line for each pair. */
export abstract class JoinLevel<Given extends JoinGiven = JoinGiven> extends LevelBase<Given> {
  protected readonly lines: JoinedLine[] = [];
  /** The line that is being drawn. */
  protected stroke: { from: JoinEnd; start: Point; points: Point[] } | null = null;
  private readonly shown = drawing();
  /** How near a line may come to somebody else. */
  protected readonly berth: number = BERTH;

  override Init(levelInfo: LevelInfo): Promise<void> {
    this.given.drawn.add(VainLines).append(this.shown);
    hearFinger(this.given.phyStage, this, GRAIN, {
      start: (at) => this.begin(at),
      follow: (at) => this.follow(at),
      lift: (at) => this.finish(at),
      lose: () => {
        this.stroke = null;
        this.show();
      },
    });
    return super.Init(levelInfo);
  }

  protected abstract mayStart(end: JoinEnd): boolean;
  /** No line may lead there. */
  protected abstract isOutside(at: Point): boolean;
  /** Both ends belong to a line now; the level keeps it. */
  protected abstract join(from: JoinEnd, to: JoinEnd, points: Point[]): void;

  protected isPartner(a: JoinEnd, b: JoinEnd): boolean {
    return a !== b && isSameLetter(a, b);
  }

  protected mayEnd(_to: JoinEnd, _from: JoinEnd): boolean {
    return true;
  }

  /** Somebody else, or nobody, is in the line's way there. */
  protected stray(at: Point, culprit?: JoinEnd): void {
    this.refuse(at, culprit);
  }

  /** No line can begin there. */
  protected miss(at: Point): void {
    const hasLine = (end: JoinEnd) =>
      this.lines.some(({ points }) => points[0] === end.at || points.at(-1) === end.at);
    const joined = this.endAt(at, hasLine);
    if (joined) sayDrawn(joined.node);
  }

  private endAt(at: Point, fits: (end: JoinEnd) => boolean): JoinEnd | undefined {
    const reach = (end: JoinEnd) => distance(end.at, at);
    const near = this.given.ends.filter((end) => reach(end) <= THUMB && fits(end));
    return near.sort((a, b) => reach(a) - reach(b))[0];
  }

  protected begin(at: Point): void {
    if (this.verdict) return;
    const from = this.endAt(at, (end) => this.mayStart(end));
    if (!from) {
      this.miss(at);
      return;
    }
    this.stroke = { from, start: at, points: [from.at] };
    for (const end of this.given.ends) if (end === from || this.isPartner(end, from)) hop(end.node);
  }

  protected follow(at: Point): void {
    if (!this.stroke || this.verdict) return;
    const { from, start, points } = this.stroke;
    // The finger may begin anywhere on an end.
    const isOnEnd = distance(at, from.at) < THUMB / 2 || distance(at, start) < STILL;
    if (points.length === 1 && isOnEnd) return;
    const isStranger = (end: JoinEnd) => !isSameLetter(end, from);
    const stranger = this.given.ends.find(
      (end) => isStranger(end) && distance(at, end.at) < this.berth,
    );
    if (stranger || this.isOutside(at)) this.stray(at, stranger);
    else {
      points.push(at);
      if (points.length % NOTE === 0) playLineNote(points.length / NOTE);
      this.show();
    }
  }

  protected finish(at: Point): void {
    // Nobody has gone anywhere: a tap only tells who belongs together.
    if ((this.stroke?.points.length ?? 1) === 1) this.stroke = null;
    if (!this.stroke && this.lines.length === 0) teachAgain(this);
    if (!this.stroke || this.verdict) return;
    const { from, points } = this.stroke;
    const to = this.endAt(at, (end) => this.isPartner(end, from));
    if (!to || !this.mayEnd(to, from)) this.refuse(at, to);
    else {
      this.stroke = null;
      soundManager.playSound('luozi');
      for (const { node } of [from, to]) hop(node, 2);
      this.join(from, to, [...points, to.at]);
      this.show();
    }
  }

  /** The line turns grey and goes; the player may try again. */
  protected drop(): void {
    const refused = this.stroke?.points ?? [];
    this.given.drawn.need(VainLines).keep(this.inked);
    if (this.lines.length === 0) teachAgain(this);
    this.stroke = null;
    this.show();
    this.shown.need(Drawing).draw(...glossyLine(refused, refusedInk, WIDTHS));
    this.after(0.2, () => this.show());
  }

  /** The same with a cross, where something was wrong about it. */
  protected refuse(at: Point, culprit?: JoinEnd): void {
    this.drop();
    if (culprit) hop(culprit.node, 2);
    this.ShowObj('Xz_Cw', (cross) => {
      cross.scale = 0.5;
      cross.worldPosition = this.given.phyStage.toWorld(at);
      cross
        .tween()
        .wait(0.5)
        .call(() => cross.destroy());
    });
  }

  private get inked(): InkedLine[] {
    const { stroke } = this;
    const own = stroke ? [{ letter: stroke.from.letter, points: stroke.points }] : [];
    return [...this.lines, ...own].map(({ letter, points }) => ({ points, ink: inkOf(letter) }));
  }

  protected show(): void {
    const shapes = this.inked.flatMap(({ points, ink }) => glossyLine(points, ink, WIDTHS));
    this.shown
      .need(Drawing)
      .clear()
      .draw(...shapes);
  }
}
