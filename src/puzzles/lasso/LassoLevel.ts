import { soundManager } from '../../framework/soundManager';
import { Actor } from '../../kit/actors';
import { Band, DrawLevelBase } from '../../kit/draw';
import { JOT_gaizi_dog } from '../../kit/JOT_gaizi_dog';
import { remark } from '../../kit/remark';
import { GAME_EVENT, type LevelInfo, TOUCH_TYPE } from '../../shell/levels';
import {
  Drawing,
  distance,
  insidePolygon,
  lengthOf,
  Node,
  type Point,
  type Shape,
  stage,
  type Touch,
} from '../../stage';
import { Body, physics, type RayHit } from '../../stage/physics';
import { Lasso } from './Lasso';
import { coil, ropeLine } from './look';
import { Explosive, Retort, Stroll, Swimmer } from './things';

/** Px from which on a stroke is one. */
const SHORTEST = 120;
/** A stroke that ends this near to its beginning is a ring. */
const RING = 90;
/** With so many knots left, all that it holds is caught. */
const TIGHT = 40;
/** Where a stroke's points are further apart (px), the rope is stretched between them. */
const GAP = 50;
const MISTAKE = 0xff9db0;
/** All are tinted; more rings would hide them. */
const MOST_MARKS = 2;
/** From here on (px) a low screen has no room for words between somebody and the clock. */
const CLOCK = 750;
/** Seconds after which a rope that didn't get any tighter never will. */
const PATIENT = 1.2;

interface Hunt {
  /** Its children are to be caught. */
  xtNode: Node;
  /** Its children must not be. */
  zawNode: Node;
  /** Who throws the rope and holds both of its ends. */
  jcNode: Node;
  rope: Node;
  /** Shows the rope in his hand, and how it will run between him and the stroke. */
  ends: Node;
}

/** One rope must go around all that is wanted, and around nothing else. */
export class Level_JOT_DLShouShengHJ extends DrawLevelBase<Hunt> {
  protected override longest = 7000;
  protected override readonly isPenSolid = true;
  protected override readonly pens = 2;
  /** Seconds that the rope has for a good catch, and for any other. */
  protected readonly patience: readonly [good: number, bad: number] = [10, 5];
  /** In the end it counts what the rope holds by then. */
  protected readonly recounts: boolean = true;
  /** More knots at the end are no catch. */
  protected readonly loosest: number = Infinity;
  /** Where a rope would have to go through a wall. */
  private readonly crossing = new Node('crossing');
  private running = false;
  private band = new Band();
  private doneFor = 0;
  private lastLength = 0;
  /** What is wrong with the rope's catch. */
  private missed: Node[] = [];
  private unwanted: Node[] = [];

  override Init(levelInfo: LevelInfo): Promise<void> {
    const page = super.Init(levelInfo);
    this.given.phyStage.append(this.crossing);
    this.freeze();
    this.hearLoss();
    this.showEnds();
    return page;
  }

  private get lasso(): Lasso {
    return this.given.rope.need(Lasso);
  }
  private get isGood(): boolean {
    return this.missed.length === 0 && this.unwanted.length === 0;
  }

  private count(loop: readonly Point[]): void {
    const isInside = ({ position }: Node) => insidePolygon(position, loop);
    this.missed = this.given.xtNode.children.filter((target) => !isInside(target));
    this.unwanted = this.given.zawNode.children.filter(isInside);
  }

  protected override look(stroke: Point[], refused?: boolean): Shape[] {
    return refused ? super.look(stroke, true) : ropeLine(stroke);
  }

  protected override get asker(): Node {
    return this.given.jcNode;
  }

  protected override isLine(stroke: readonly Point[]): boolean {
    return lengthOf(stroke) >= SHORTEST;
  }

  protected override DrawMove(kind: TOUCH_TYPE, touch: Touch): void {
    if (this.running) return;
    const isAlone = kind === TOUCH_TYPE.SINGLE && this.band.edges.length === 0;
    if (isAlone) super.DrawMove(kind, touch);
    else this.drawBoth(touch);
    this.showEnds();
    // Who draws around somebody counts on his staying there.
    this.letStrollersGo(false);
  }

  private letStrollersGo(may: boolean): void {
    for (const stroll of this.given.phyStage.getAllBelow(Stroll)) stroll.stays = !may;
  }

  /** Two fingers lay the rope around both sides at once, from the holder on or back to him. */
  private drawBoth(touch: Touch): void {
    if (!this.band.grow(touch, this.given.phyStage, (next, last) => this.isFree(next, last)))
      return;
    const [first, second] = this.band.edges;
    const { position } = this.given.jcNode;
    const leaves = distance(first[0], position) < distance(first[first.length - 1], position);
    this.show(leaves ? [...first, ...[...second].reverse()] : [...first].reverse().concat(second));
  }

  /** The rope runs from its holder to the stroke, and will come back to him. */
  private showEnds(): void {
    const { colliderPoints: stroke } = this;
    const { position } = this.given.jcNode;
    const ends = this.given.ends.need(Drawing).clear();
    if (stroke.length === 0) {
      ends.draw(...coil(position));
      return;
    }
    const last = stroke[stroke.length - 1];
    const back = { line: [last, position] };
    const [, ink] = this.isFree(last) ? ropeLine([]) : super.look([], true);
    ends.draw(
      { ...back, stroke: { color: 0xffffff, width: 12, dash: [14, 22] }, alpha: 0.9 },
      { ...back, stroke: { color: ink.stroke?.color ?? 0, width: 6, dash: [14, 22] }, alpha: 0.9 },
      ...ropeLine([position, stroke[0]]),
    );
  }

  /** Wherever a ring begins, the rope reaches it on the shortest free way. */
  private fromHolder(stroke: readonly Point[]): readonly Point[] {
    if (distance(stroke[0], stroke[stroke.length - 1]) > RING) return stroke;
    const far = (point: Point) => distance(point, this.given.jcNode.position);
    const nearest = [...stroke].sort((a, b) => far(a) - far(b)).find((point) => this.isFree(point));
    const start = nearest ? stroke.indexOf(nearest) : 0;
    return [...stroke.slice(start), ...stroke.slice(0, start + 1)];
  }

  /** Whether nothing but the holder is between two places. */
  private isFree(from: Point, to: Point = this.given.jcNode.position): boolean {
    return this.between(from, to).length === 0;
  }

  private between(from: Point, to: Point): RayHit[] {
    const { jcNode, phyStage } = this.given;
    const hits = physics.castRay(phyStage.toWorld(from), phyStage.toWorld(to));
    return hits.filter(({ collider }) => collider.node !== jcNode);
  }

  /** The way of the rope, from its holder and back to him. */
  private loopOf(stroke: readonly Point[]): Point[] {
    const { position } = this.given.jcNode;
    return [position, ...this.fromHolder(stroke), position];
  }

  /** Only what stands fast, and of a wall only the place where the rope meets it. */
  protected override culpritOf(stroke: readonly Point[]): Node | undefined {
    const hits = this.inTheWay(this.loopOf(stroke));
    const hit = hits.find(({ collider }) => collider.node.get(Body)?.type === 'static');
    if (hit?.collider.node.name !== 'wall') return hit?.collider.node;
    this.crossing.worldPosition = hit.point;
    return this.crossing;
  }

  protected override refuse(stroke: Point[]): void {
    super.refuse(stroke);
    if (stroke.length === 0) return;
    const loop = this.loopOf(stroke);
    if (this.inTheWay(loop).length === 0) return;
    if (!this.isFree(loop[1])) this.say('绳子在我手里，\n从我这里开始画！');
    else if (!this.isFree(loop[loop.length - 2])) this.say('还要画回我这里！');
    else this.say('绳子穿不过去！');
  }

  private say(words: string): void {
    remark(this.given.jcNode, words);
  }

  private inTheWay(loop: readonly Point[]): RayHit[] {
    return loop.flatMap((point, i) => {
      const last = loop[i - 1] ?? point;
      return distance(last, point) < GAP ? [] : this.between(point, last);
    });
  }

  protected override make(stroke: readonly Point[]): void {
    const loop = this.loopOf(stroke);
    if (this.inTheWay(loop).length > 0) throw new Error('something is in the way of the rope');
    this.count(loop);
    this.lasso.throwAlong(loop);
  }

  protected override forget(): void {
    super.forget();
    this.showEnds();
    this.band = new Band();
    this.letStrollersGo(true);
  }

  protected override Draw(): boolean {
    if (this.running || !super.Draw()) return false;
    this.running = true;
    this.given.ends.active = false;
    soundManager.playSound('swing');
    // Everything lies on the ground, seen from above, and must be solid before the rope pulls.
    this.release(0);
    stage.bus.emit(GAME_EVENT.DRAWLINE_GAME_RUN);
    const seconds = this.patience[this.isGood ? 0 : 1];
    this.countDown(seconds, () => this.judge());
    this.showCatch();
    this.pull();
    return true;
  }

  /** Everybody sees at once what will come of it. */
  private showCatch(): void {
    const { missed, unwanted } = this;
    const wrong = [...missed, ...unwanted];
    for (const node of wrong) node.color = MISTAKE;
    // Beside him, for all that he has caught comes down to him.
    if (this.isGood) remark(this.given.jcNode, '套住啦！', { tail: 'left' });
    else this.retort(wrong);
    for (const target of this.given.xtNode.children) {
      const actor = target.get(Actor);
      const isMissed = missed.includes(target);
      if (actor) actor.mood = isMissed ? 'happy' : 'scared';
      const dog = target.get(JOT_gaizi_dog);
      dog?.jinxia();
      if (isMissed) continue;
      dog?.liulei();
      target.get(Swimmer)?.wriggle();
    }
  }

  /** One of those whom the player got wrong says why, where no rope will pull his words along. */
  private retort(wrong: readonly Node[]): void {
    const who = wrong.find((node) => node.get(Retort));
    if (!who) return;
    const { x, y, height } = who;
    const far = height / 2 + 60;
    // Above him may be the clock.
    const place = y > CLOCK ? { x, y: y - far, tail: 'above' as const } : { x, y: y + far };
    remark(this.given.phyStage, who.need(Retort).given.words, place, 4);
  }

  /** He leans back with all his weight. */
  private pull(): void {
    const { figure } = this.given.jcNode.need(Actor).given;
    figure.stopTweens();
    figure.tween().to(0.12, { angle: 9 }, 'quadOut').to(0.22, { angle: -4 }).forever();
  }

  override update(seconds: number): void {
    if (!this.running || (this.hadEnd && !this.won)) return;
    const { length } = this.lasso.knots;
    if (length <= TIGHT && this.isGood) this.caught();
    this.lasso.tighten();
    // What wriggles in a bad catch won't mend it.
    const goesOn = length !== this.lastLength || (this.isGood && this.lasso.moves);
    this.lastLength = length;
    this.doneFor = goesOn ? 0 : this.doneFor + seconds;
    if (!this.hadEnd && this.doneFor > PATIENT) this.judge();
  }

  /** What the rope holds by now is all that it will ever hold. */
  private judge(): void {
    if (this.hadEnd) return;
    if (this.recounts) this.count(this.lasso.outline);
    const isHung = this.lasso.knots.length > this.loosest;
    if (this.isGood && !isHung) {
      this.caught();
      return;
    }
    const { jcNode } = this.given;
    const holder = jcNode.need(Actor);
    holder.breathe();
    holder.mood = 'sad';
    for (const node of this.unwanted) node.get(Explosive)?.goOff();
    if (this.isGood) this.say('卡住了，拉不动！');
    const wrong = [...this.unwanted, ...this.missed];
    this.Lose(...(this.isGood ? this.lasso.snags : wrong.slice(0, MOST_MARKS)));
  }

  private caught(): void {
    if (this.hadEnd) return;
    const highest = Math.max(...this.lasso.outline.map(({ y }) => y));
    this.Win({ x: 375, y: Math.min(highest + 170, 940) });
    this.given.jcNode.need(Actor).hop();
  }
}

/** The rope must also be pulled tight in the end: what it hangs on is in its way. */
export class Level_JOT_DLShouSheng extends Level_JOT_DLShouShengHJ {
  protected override readonly recounts = false;
  protected override readonly loosest = TIGHT;
}

/** Fish; they don't struggle for long. */
export class Level_JOT_DLShouShengYF extends Level_JOT_DLShouShengHJ {
  protected override readonly patience = [3, 5] as const;
}
