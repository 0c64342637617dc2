import { soundManager } from '../../framework/soundManager';
import { glide, hearSettling } from '../../kit/carry';
import { hush } from '../../kit/remark';
import { freeRoom } from '../../kit/room';
import { LevelBase, type LevelInfo } from '../../shell/levels';
import {
  type Box,
  boxAround,
  clamp,
  cornersOf as cornersOfBox,
  distanceToOutline,
  insidePolygon,
  Node,
  type Point,
  plus,
} from '../../stage';
import type { Jigsaw } from './jigsaws';
import { places, waiting } from './places';
import { SubPuzzle } from './SubPuzzle';
import { areAcross, cornersOf, isInside, isWhole, outlineOf, pull } from './shape';

/** Between a piece and its buttons. */
const BESIDE = 56;
const EDGE = 318;
/** Seconds from one piece that flies in to the next. */
const STEP = 0.2;

/** Pieces are carried, turned and mirrored until all lie in the frame and none across another. */
export class LevelPuzzle extends LevelBase<{
  jigsaw: Jigsaw;
  levelNode: Node;
  /** Its middle is that of the frame. */
  frame: Node;
  /** Shows where a piece would click to others. */
  ghost: Node;
  handleRoot: Node;
  pieces: readonly Node[];
}> {
  private selected?: SubPuzzle;
  private readonly all = this.given.pieces.map((node) => node.need(SubPuzzle));

  override Init(info: LevelInfo): Promise<void> {
    const page = super.Init(info);
    const { levelNode } = this.given;
    for (const [i, one] of this.all.entries())
      one.flyIn(0.4 + STEP * i, () => soundManager.playVibrate());
    this.hearTapsBeside();
    hearSettling<SubPuzzle, Point>(levelNode, this, {
      things: () => (this.verdict ? [] : this.inOrder),
      away: (one, place) => this.away(one, place),
      nodeOf: ({ node }) => node,
      lift: (one) => this.select(one),
      goalOf: (one) => this.goalOf(one),
      foretell: (one, goal) => this.foretell(one, goal),
      settle: (one, goal, isTap) => this.drop(one, goal, isTap),
    });
    return page;
  }

  /** The uppermost last. */
  private get inOrder(): SubPuzzle[] {
    const { children } = this.given.levelNode;
    return [...this.all]
      .filter(({ isMoving }) => !isMoving)
      .sort((a, b) => children.indexOf(a.node) - children.indexOf(b.node));
  }

  private away(one: SubPuzzle, place: Point): number {
    const outline = this.outlineNow(one);
    if (insidePolygon(place, outline)) return 0;
    return distanceToOutline(place, outline);
  }

  /** Smaller in the tray. */
  private outlineNow(one: SubPuzzle): Point[] {
    const { x, y } = one.node;
    const size = one.isInTray ? one.given.small : 1;
    return outlineOf(one.piece).map((p) => ({ x: x + (p.x - x) * size, y: y + (p.y - y) * size }));
  }

  /** Who taps where no piece is has done with the one before. */
  private hearTapsBeside(): void {
    const { levelNode } = this.given;
    let isBeside = false;
    levelNode.onTouch(
      {
        start: (touch) => {
          const place = touch.in(levelNode);
          isBeside = this.inOrder.every((one) => this.away(one, place) > 44);
        },
        end: () => isBeside && this.select(),
      },
      this,
    );
  }

  private select(one?: SubPuzzle): void {
    const { handleRoot, levelNode } = this.given;
    handleRoot.active = false;
    hush(levelNode);
    if (this.selected) this.selected.glows = false;
    this.selected = one;
    if (!one) return;
    one.glows = true;
    one.node.child('DHK')?.destroy();
    one.settle(false);
    one.node.moveTo(levelNode);
    for (const { given, node } of this.all) if (given.piece.onTop) node.moveTo(levelNode);
  }

  /** Below the frame is the tray, where pieces are small. */
  private isOverTray({ y }: Point): boolean {
    return y < places(this.given.jigsaw).edge;
  }

  private keepInside({ node }: SubPuzzle): void {
    const { scale } = places(this.given.jigsaw);
    const { top, bottom } = freeRoom();
    node.x = clamp(node.x, -350 / scale, 350 / scale);
    node.y = clamp(node.y, (bottom + 40) / scale, (top - 40) / scale);
  }

  /** Where it would lie in the frame; in the tray all is well. */
  private goalOf(one: SubPuzzle): Point | undefined {
    this.keepInside(one);
    const isInTray = this.isOverTray(one.node);
    if (isInTray !== one.isInTray) {
      one.isInTray = isInTray;
      one.show(0.07);
    }
    return isInTray ? undefined : this.placeIn(one);
  }

  /** Wholly inside the frame, and where its corners click to others. */
  private placeIn(one: SubPuzzle): Point {
    const others = this.all.filter((other) => other !== one && !other.isInTray);
    const corners = [...others.flatMap(({ piece }) => cornersOf(piece)), ...cornersOfBox(this.box)];
    const { piece } = one;
    const inside = plus(one.node, this.wayInside(boxAround(outlineOf(piece))));
    const way = pull({ ...piece, laid: { ...piece.laid, ...inside } }, corners);
    return way ? plus(inside, way) : inside;
  }

  /** What is too long for the frame stays where it is, and so keeps its half when it is turned on. */
  private wayInside({ x, y, width, height }: Box): Point {
    const { box } = this;
    const into = (at: number, size: number, start: number, room: number) =>
      size > room + 1 ? 0 : clamp(at, start, Math.max(start, start + room - size)) - at;
    return { x: into(x, width, box.x, box.width), y: into(y, height, box.y, box.height) };
  }

  private get box() {
    const { frame, jigsaw } = this.given;
    const { width, height } = jigsaw;
    return { x: frame.x - width / 2, y: frame.y - height / 2, width, height };
  }

  private foretell(one: SubPuzzle, goal?: Point): void {
    const { ghost } = this.given;
    ghost.destroyChildren();
    if (!goal) return;
    const shown = one.given.glow.clone();
    const { angle, mirrored } = one.laid;
    Object.assign(shown, { ...goal, angle, scaleX: mirrored ? -1 : 1, active: true });
    ghost.append(shown);
  }

  private drop(one: SubPuzzle, goal: Point | undefined, isTap: boolean): void {
    const home =
      one.isInTray && !isTap ? waiting(this.given.jigsaw, one.given.piece.tray) : undefined;
    if (home) this.comment();
    this.land(one, goal ?? home);
  }

  /** It lies down, and then all is judged. */
  private land(one: SubPuzzle, goal: Point = one.node.position): void {
    one.isMoving = true;
    glide(one.node, { x: goal.x, y: goal.y }).call(() => {
      one.isMoving = false;
      soundManager.playSound('luozi');
      if (one === this.selected) this.showHandles(one);
      this.judge();
    });
  }

  private judge(): void {
    const board = this.all.filter(({ isInTray }) => !isInTray);
    for (const one of this.all) one.settle(one.isInTray || this.isFlat(one, board));
    if (this.verdict || this.all.some(({ isMoving, isInTray }) => isMoving || isInTray)) return;
    const pieces = this.all.map(({ piece }) => piece);
    if (isWhole(this.box, pieces)) this.complete();
    else this.comment();
  }

  private comment(): void {
    const { frame, jigsaw } = this.given;
    jigsaw.comment?.(frame, this.all);
  }

  private isFlat(one: SubPuzzle, board: readonly SubPuzzle[]): boolean {
    const others = board.filter((other) => other !== one);
    return (
      isInside(this.box, one.piece) && !others.some(({ piece }) => areAcross(one.piece, piece))
    );
  }

  /** Its hand only carries: how the pieces must be turned is seen below it at once. */
  override OnTips(): void {
    this.Trace();
    super.OnTips();
  }

  /** Whoever has bought a tip sees the whole picture faintly in the frame. */
  protected override Trace(): void {
    const { frame, jigsaw } = this.given;
    if (frame.child('trace')) return;
    const shown = jigsaw.pieces.map(({ picture, goal: { x, y, angle, mirrored } }) =>
      Object.assign(picture(), { x, y, angle, scaleX: mirrored ? -1 : 1 }),
    );
    frame.append(new Node('trace', { opacity: 70 }, ...shown));
  }

  private async complete(): Promise<void> {
    this.conclude('won');
    this.given.frame.child('trace')?.destroy();
    this.select();
    await this.wait(this.given.jigsaw.finish(this.given.frame, this.all));
    this.Win();
  }

  /** The buttons stand beside the piece, or above it in the tray, and keep still while it is turned. */
  private showHandles(one: SubPuzzle): void {
    const { handleRoot, jigsaw } = this.given;
    if (handleRoot.active) return;
    const { x, y, width, height } = boxAround(this.outlineNow(one));
    const edge = EDGE / places(jigsaw).scale;
    const middle = { x: x + width / 2, y: y + height / 2 };
    const right = x + width + BESIDE;
    const beside = { x: right <= edge ? right : Math.max(-edge, x - BESIDE), y: middle.y };
    const above = { x: clamp(middle.x, 50 - edge, edge - 50), y: y + height + BESIDE };
    const [turn, mirror] = handleRoot.children;
    mirror.active = !!one.given.piece.canMirror;
    const apart = mirror.active ? 50 : 0;
    turn.position = one.isInTray ? { x: -apart, y: 0 } : { x: 0, y: apart };
    mirror.position = one.isInTray ? { x: apart, y: 0 } : { x: 0, y: -apart };
    Object.assign(handleRoot, one.isInTray ? above : beside, { active: true, opacity: 0 });
    handleRoot.stopTweens();
    handleRoot.tween().to(0.1, { opacity: 255 });
  }

  OnRotBtn(): void {
    this.change((one) => one.turn());
  }

  OnInvBtn(): void {
    this.change((one) => one.turnOver());
  }

  private change(change: (one: SubPuzzle) => void): void {
    const one = this.selected;
    if (!one || one.isMoving || this.verdict) return;
    change(one);
    soundManager.playSound('swap');
    one.isMoving = true;
    this.after(0.2, () => this.land(one, one.isInTray ? undefined : this.placeIn(one)));
  }
}
