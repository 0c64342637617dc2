import { colours } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { glide, hearSettling } from '../../kit/carry';
import { hop, wriggle } from '../../kit/hop';
import { hush, remark } from '../../kit/remark';
import { freeRoom } from '../../kit/room';
import { shake } from '../../kit/shake';
import { LevelBase, type LevelInfo } from '../../shell/levels';
import {
  clamp,
  Drawing,
  distanceToBox,
  distanceToSegment,
  type Node,
  type Point,
} from '../../stage';
import { Level_JOT_CDItemTou, REACH } from './Level_JOT_CDItemTou';
import { PHONE, Phone } from './phone';
import { areInTheWay, holeAt, PITCH, type Strip, widthOf } from './strip';

type Plug = Level_JOT_CDItemTou;

/** So far from a hole a plug still finds it: with its pins, or with the finger that brings it. */
const NEAR = 78;
/** The hidden hole gives way to so many pushes. */
const PUSHES = 3;
/** A plug in the strip's side sits lower than the others. */
export const SIDE = { x: -PITCH / 2, y: -92 };

interface Goal {
  hole: number | 'side';
  /** Why it doesn't go in. */
  refusal?: 'pins' | 'way';
}

/** All phones want power at the same time. */
export class Level_JOT_ChongDian extends LevelBase<{
  strip: Strip;
  /** Its middle is that of the row of holes. */
  board: Node;
  /** Shows which hole a plug would go into. */
  glow: Node;
  plugs: readonly Node[];
  /** Covers the hidden hole. */
  cover?: Node;
}> {
  private readonly all = this.given.plugs.map((node) => node.need(Level_JOT_CDItemTou));
  private pushes = 0;

  override Init(info: LevelInfo): Promise<void> {
    hearSettling<Plug, Goal>(this.node, this, {
      things: () => (this.verdict ? [] : this.all.filter(({ isFree }) => isFree)),
      away: (plug, place) => this.away(plug, place),
      nodeOf: ({ node }) => node,
      lift: (plug) => this.pullOut(plug),
      goalOf: (plug) => this.goalOf(plug),
      foretell: (_, goal) => this.foretell(goal),
      settle: (plug, goal, isTap) => this.drop(plug, goal, isTap),
    });
    this.given.cover?.onTouch({ lift: () => this.pickAtCover() }, this);
    return super.Init(info);
  }

  /** Fingers are too thick for it. */
  private pickAtCover(): void {
    const plug = this.all.find(({ hole }) => hole === undefined);
    if (!plug || !this.given.cover) return;
    soundManager.playSound('creak');
    wriggle(this.given.cover);
    this.say(plug, '抠不开，要硬一点的……');
  }

  private away({ node, given }: Plug, place: Point): number {
    const width = widthOf(given.kind);
    const far = distanceToBox(place, {
      x: node.x - width / 2,
      y: node.y - 60,
      width,
      height: 60 + REACH,
    });
    // Who pulls at the cover doesn't mean the plug beside it.
    const isAtCover = this.given.cover?.isLive && this.given.cover.holds(this.node.toWorld(place));
    return far > 0 && isAtCover ? Infinity : far;
  }

  private placeOf(hole: number | 'side'): Point {
    const { board, strip } = this.given;
    if (hole === 'side') return { x: board.x + SIDE.x, y: board.y + SIDE.y };
    return { x: board.x + holeAt(strip, hole), y: board.y };
  }

  private get holes(): (number | 'side')[] {
    const { hasSideHole, holes } = this.given.strip;
    return [...holes.keys(), ...(hasSideHole ? (['side'] as const) : [])];
  }

  private goalOf(plug: Plug): Goal | undefined {
    const far = (hole: number | 'side') =>
      distanceToSegment(this.placeOf(hole), plug.tips, plug.node.position);
    const [hole] = this.holes.filter((one) => far(one) < NEAR).sort((a, b) => far(a) - far(b));
    if (hole === undefined) return undefined;
    return { hole, refusal: this.refusalOf(plug, hole) };
  }

  private refusalOf(plug: Plug, hole: number | 'side'): Goal['refusal'] {
    if (hole === 'side') return undefined;
    if (this.given.strip.holes[hole] !== 2) return 'pins';
    return this.blocker(plug, hole) && 'way';
  }

  private blocker(plug: Plug, hole: number): Plug | undefined {
    const { strip } = this.given;
    return this.all.find(
      (other) =>
        other !== plug &&
        typeof other.hole === 'number' &&
        areInTheWay(strip, plug.in(hole), other.in(other.hole)),
    );
  }

  /** The hidden hole is not given away. */
  private foretell(goal?: Goal): void {
    const glow = this.given.glow.need(Drawing).clear();
    if (!goal || (goal.hole === 'side' && this.pushes < PUSHES)) return;
    const circle = this.placeOf(goal.hole);
    const color = goal.refusal ? 0xf24e4e : colours.green;
    glow.draw({ circle, radius: 58, stroke: { color, width: 9 } });
  }

  private pullOut(plug: Plug): void {
    if (plug.hole === undefined) return;
    plug.hole = undefined;
    plug.given.pins.active = true;
    plug.given.phone.need(Phone).isCharging = false;
  }

  private drop(plug: Plug, goal: Goal | undefined, isTap: boolean): void {
    if (goal?.refusal) this.refuse(plug, goal);
    else if (goal?.hole === 'side' && ++this.pushes < PUSHES) this.creak(plug);
    else if (goal) this.plugIn(plug, goal.hole);
    else if (isTap && !plug.turn()) wriggle(plug.node);
    else if (!isTap) this.rest(plug);
  }

  /** It stays where it was let go, as long as it can be seen there. */
  private rest({ node }: Plug, lower = 0): void {
    const { board } = this.given;
    const least = freeRoom().bottom + PHONE.height + 100;
    const y = clamp(node.y - lower, least, board.y - 220);
    glide(node, { x: clamp(node.x, -270, 270), y });
  }

  private refuse(plug: Plug, { hole, refusal }: Goal): void {
    soundManager.playSound('knock');
    const blocker = typeof hole === 'number' ? this.blocker(plug, hole) : undefined;
    if (refusal === 'way' && blocker) this.ShowWrong(blocker.node);
    const words = refusal === 'way' ? '挤不下啦！' : '这是三个孔的！';
    this.say(plug, words);
    this.rest(plug, 120);
  }

  /** The phone that still waits for its power has something to say. */
  private say({ given }: Plug, words: string): void {
    hush(this.node);
    remark(given.phone, words);
  }

  /** Something gives way there. */
  private creak(plug: Plug): void {
    const { board, cover } = this.given;
    soundManager.playSound('creak');
    shake(board);
    if (cover) cover.tween().to(0.1, { angle: -9 * this.pushes }, 'backOut');
    const words = this.pushes === 1 ? '咦？' : '好像松动了……';
    this.say(plug, words);
    this.rest(plug, 70);
  }

  private plugIn(plug: Plug, hole: number | 'side'): void {
    const { x, y } = this.placeOf(hole);
    plug.hole = hole;
    if (this.all.every((other) => other.hole !== undefined)) this.conclude('won');
    if (hole === 'side' && this.given.cover) this.given.cover.active = false;
    glide(plug.node, { x: x - plug.aside, y: y - REACH + 16 }).call(() => {
      plug.given.pins.active = false;
      soundManager.playSound('ding');
      plug.given.phone.need(Phone).isCharging = true;
      if (hole === 'side') this.flicker();
      this.judge();
    });
  }

  /** There is a little less power for each now. */
  private flicker(): void {
    for (const { node, hole } of this.all)
      if (hole !== undefined)
        node.tween().to(0.25, { opacity: 125 }).to(0.25, { opacity: 255 }).repeat(2);
  }

  private async judge(): Promise<void> {
    if (this.all.some(({ given }) => !given.phone.need(Phone).isCharging)) return;
    for (let i = 0; i < 3; i++) {
      for (const { given } of this.all) hop(given.phone, 2, 26);
      if (i === 0) soundManager.playSound('lingsheng');
      await this.wait(0.6);
    }
    this.Win();
  }
}
