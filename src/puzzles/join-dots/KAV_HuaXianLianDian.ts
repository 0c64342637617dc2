import { popIn } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { hop } from '../../kit/hop';
import { crossings, type JoinEnd, type JoinGiven, JoinLevel } from '../../kit/join';
import { remark } from '../../kit/remark';
import { type Solution, startAgain } from '../../shell/solution';
import { distance, minus, Node, type Point, plus, stage } from '../../stage';
import { type DotBoard, solutionOf } from './board';
import { COLLIDER_IN, colliderInXXX } from './colliderInXXX';
import { drawHold, HOLD } from './HoldLesson';

export interface DotsGiven extends JoinGiven {
  holds(at: Point): boolean;
  /** Whoever draws beyond the edge loses. */
  OutIsFail: boolean;
  /** Can be dragged after it was held for a while. */
  CanMoveNode?: JoinEnd;
  warning: Node;
  /** Tells how long it still has to be held. */
  ring: Node;
  board: DotBoard;
}

/** Near its own dots a line may leave the board. */
const OWN = 44;
/** What a board that is too small says to whoever pulls at it, again and again. */
const protests = ['哎哟，我拉不大！', '线可以画到我外面去呀！'];

/** The player joins dots of one colour. Lines must not touch each other, nor other dots. */
export class KAV_HuaXianLianDian extends JoinLevel<DotsGiven> {
  protected override readonly glad = this.given.ends.map(({ node }) => node);
  private readonly joined: Node[] = [];
  private dragged: JoinEnd | null = null;
  /** From the finger to the dot that it drags. */
  private grip: Point = { x: 0, y: 0 };
  /** For so many seconds the dot that can be moved has been held. */
  private held = -1;
  private pulls = 0;

  override start(): void {
    stage.bus.on(COLLIDER_IN, this.touched, this);
  }

  private touched(): void {
    this.show();
    this.Lose(this.given.warning);
  }

  protected mayStart({ letter }: JoinEnd): boolean {
    return !this.lines.some((line) => line.letter === letter);
  }

  protected isOutside(at: Point): boolean {
    const { OutIsFail, holds, ends } = this.given;
    const isOwn = (end: JoinEnd) =>
      end.letter === this.stroke?.from.letter && distance(end.at, at) < OWN;
    return OutIsFail && !holds(at) && !ends.some(isOwn);
  }

  protected override stray(at: Point, culprit?: JoinEnd): void {
    // The finger may come down beside a dot where the board has ended already.
    if (!culprit && this.stroke?.points.length === 1) return;
    const { warning } = this.given;
    this.warn(at);
    this.Lose(culprit?.node ?? warning);
  }

  private warn(at?: Point): void {
    const { warning } = this.given;
    if (at && !warning.active) popIn(warning);
    warning.active = !!at;
    if (at) warning.position = at;
  }

  /** Whoever lets go somewhere else has changed his mind. */
  protected override refuse(): void {
    this.drop();
  }

  protected override begin(at: Point): void {
    super.begin(at);
    const { CanMoveNode } = this.given;
    if (CanMoveNode && this.stroke?.from === CanMoveNode) this.held = 0;
  }

  protected override miss(at: Point): void {
    if (this.given.OutIsFail) super.miss(at);
    else this.protest();
  }

  private protest(): void {
    const words = protests[Math.min(this.pulls++, protests.length - 1)];
    remark(this.given.phyStage, words, { x: 0, y: 350 }, 2.5);
  }

  override update(seconds: number): void {
    const { stroke, held } = this;
    if (held < 0) return;
    // Whoever moves before it is loose draws a line.
    if (stroke?.points.length !== 1) this.held = -1;
    else this.held += seconds;
    if (stroke && this.held >= HOLD) this.loosen(stroke.from, stroke.start);
    const { ring, CanMoveNode } = this.given;
    drawHold(ring, CanMoveNode?.at ?? ring.position, Math.max(0, this.held / HOLD));
  }

  private loosen(end: JoinEnd, finger: Point): void {
    this.held = -1;
    this.grip = minus(end.at, finger);
    this.dragged = end;
    this.stroke = null;
    soundManager.playSound('ding');
    soundManager.playVibrate();
    hop(end.node, 2);
    end.node.scale = 1.15;
  }

  /** A way to win from here. */
  get wayOn(): Solution {
    const { board, CanMoveNode } = this.given;
    const joined = this.lines.map(({ letter }) => letter);
    const way = solutionOf(board, { heldAt: CanMoveNode?.at, joined });
    const isBarred = this.lines.some(({ points }) =>
      way.some((move) => 'draw' in move && crossings(move.draw, points).length > 0),
    );
    return isBarred ? startAgain : way;
  }

  protected override follow(at: Point): void {
    const { dragged } = this;
    const place = plus(at, this.grip);
    if (!dragged) super.follow(at);
    else if (this.given.holds(place)) {
      dragged.at = place;
      dragged.node.position = place;
    }
  }

  protected override finish(at: Point): void {
    if (this.dragged) this.dragged.node.scale = 1;
    this.dragged = null;
    super.finish(at);
  }

  protected join({ letter }: JoinEnd, _to: JoinEnd, points: Point[]): void {
    this.lines.push({ letter, points });
    for (const line of this.joined) line.need(colliderInXXX).feel(points, this.given.holds);
    const line = new Node('line').add(colliderInXXX, { points });
    this.given.phyStage.append(line);
    this.joined.push(line);
    const isFull = this.lines.length === this.given.ends.length / 2;
    if (isFull && this.conclude('won')) this.after(0.3, () => this.finishBoard());
  }

  private finishBoard(): void {
    for (const { node } of this.given.ends) hop(node, 3, 20);
    this.Win();
  }

  protected override show(): void {
    super.show();
    const { holds, warning } = this.given;
    const lines = this.lines.map(({ points }) => points);
    // While a line grows, only its end is new.
    if (this.stroke && warning.active) return;
    const newest = this.stroke?.points.slice(-2) ?? lines.pop() ?? [];
    this.warn(lines.flatMap((points) => crossings(newest, points)).find(holds));
  }
}

/** The same where lines may pass close by other dots. */
export class Level_DU_HuaXianLianDian extends KAV_HuaXianLianDian {
  protected override readonly berth = 0;
}
