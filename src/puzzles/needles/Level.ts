import { showNumber } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { Guide } from '../../kit/guide';
import { playNote } from '../../kit/lineNote';
import { LevelBase, type LevelInfo, MainRoot } from '../../shell/levels';
import { NOW } from '../../shell/pages/tipStrokes';
import { Label, type Node, placeInRow, stage } from '../../stage';
import { Cushion, dresses } from './Cushion';
import { driftOf, girthAmong, nearestTo, roomAt } from './gaps';
import { type CoreBallNeedle, clash, FAR, needle, needleIcon, READY } from './needle';
import { type Task, tasks } from './tasks';

/** Steps between two throws at least. */
const PAUSE = 8;
/** Of a flying needle, in px per step. */
const SPEED = 40;
/** Seconds: with a tip, every tap counts that comes while its ring is closed. */
const SLACK_OF_TIP = NOW / 2 + 0.03;

/** Needles are thrown into a turning cushion and must not hit each other. */
export class Level extends LevelBase<{
  /** Holds the cushion in its middle, and all needles. */
  house: Node;
  cushion: Node;
  cloth: Node;
  ready: Node;
  /** How many needles are left, and the last five of them. */
  left: Node;
  icons: Node;
}> {
  task!: Task;
  private ready!: CoreBallNeedle;
  private readonly flying: CoreBallNeedle[] = [];
  private readonly stuck: CoreBallNeedle[] = [];
  /** Where they stick, in the same order. */
  private readonly angles: number[] = [];
  private isAsked = false;
  private sinceThrow = PAUSE;

  get isShooting(): boolean {
    return this.flying.length > 0;
  }

  private get cushion(): Cushion {
    return this.given.cushion.need(Cushion);
  }

  private get slack(): number {
    const { slack } = this.task;
    return MainRoot.GotTips ? Math.max(slack, SLACK_OF_TIP) : slack;
  }

  private get placed(): number {
    return this.stuck.length - this.task.given;
  }

  get left(): number {
    return this.task.needles - this.placed;
  }

  override Init(info: LevelInfo): Promise<void> {
    const number = info.level ?? MainRoot.LevelSystem.GetCurrLevel(info.mode);
    this.task = tasks[(number - 1) % tasks.length];
    const { given, kind } = this.task;
    this.cushion.dress(kind);
    this.cushion.house(number);
    this.given.cloth.color = dresses[kind].cloth;
    for (let i = 0; i < given; i++) this.place(needle(this.task, 0), (i * 360) / given);
    this.ready = this.nextNeedle(READY);
    this.makeRoom();
    const { icons, ready } = this.given;
    icons.append(...Array.from({ length: 5 }, () => needleIcon(this.task)));
    placeInRow(icons.children, 8);
    this.showCounts();
    if (number === 1) this.node.add(Guide, { way: [this.node.toLocal(ready.worldPosition)] });
    const start = () => {
      this.isAsked = true;
    };
    this.node.onTouch({ start }, this);
    return super.Init(info);
  }

  override update(seconds: number): void {
    if (this.hadEnd) return;
    this.cushion.turn((seconds * 360) / this.task.turn);
    this.sinceThrow++;
    const isReady = this.flying.length < this.left && this.sinceThrow >= PAUSE;
    if (this.isAsked && isReady) this.throw();
    for (const one of [...this.flying]) this.fly(one);
  }

  private nextNeedle(y: number): CoreBallNeedle {
    const next = needle(this.task, y);
    this.given.house.append(next.node);
    return next;
  }

  private throw(): void {
    this.isAsked = false;
    this.sinceThrow = 0;
    if (this.placed === 0) this.cushion.duck();
    // A hasty finger doesn't wait until it has quite arrived.
    const { node } = this.ready;
    node.stopTweens();
    Object.assign(node, { y: READY, opacity: 255 });
    this.flying.push(this.ready);
    soundManager.playSound('CoreBallMode/throw');
    if (this.flying.length < this.left) this.reload();
  }

  private reload(): void {
    this.ready = this.nextNeedle(FAR);
    const { node } = this.ready;
    node.tween().to(0.2, { y: READY }, 'quintOut');
    // Not to be seen between the page's buttons.
    node.opacity = 0;
    node.tween().wait(0.05).to(0.1, { opacity: 255 });
    this.makeRoom();
  }

  private fly(one: CoreBallNeedle): void {
    one.node.y += SPEED;
    if (one.node.y > -SPEED) this.arrive(one);
  }

  private arrive(one: CoreBallNeedle): void {
    // After the end nothing counts.
    if (this.hadEnd) return;
    this.flying.splice(this.flying.indexOf(one), 1);
    soundManager.playVibrate();
    const angle = this.cushion.below + driftOf(this.placed, this.task);
    const room = roomAt(angle, this.angles, { ...this.task, slack: this.slack });
    if (room === undefined) this.crash(one, this.stuck[nearestTo(angle, this.angles).index]);
    else this.stick(one, angle, room);
  }

  private place(one: CoreBallNeedle, angle: number): void {
    this.cushion.take(one.node, angle);
    this.stuck.push(one);
    this.angles.push(angle);
  }

  private stick(one: CoreBallNeedle, angle: number, room: number): void {
    const { distance, index } = nearestTo(room, this.angles);
    const isTight = distance < 1.3 * girthAmong(this.angles);
    one.shiver(isTight ? 7 : 3);
    if (isTight) this.stuck[index].shiver(7);
    soundManager.playSound(isTight ? 'CoreBallMode/squeeze' : 'CoreBallMode/stick');
    this.place(one, room);
    one.node.angle = angle;
    one.node.tween().to(0.08, { angle: room }, 'quadOut');
    this.cushion.jump(isTight);
    this.makeRoom();
    this.showCounts();
    // The last ones sing.
    if (this.left < 6) playNote(6 - this.left);
    if (this.left === 1) this.cushion.peek();
    else if (this.placed % 10 === 0 && this.left > 0) {
      soundManager.playSound('guestYes');
      this.cushion.cheer();
    }
    if (this.left === 0) this.finish();
  }

  /** For one more. */
  private makeRoom(): void {
    const girth = girthAmong(this.angles);
    for (const one of [...this.stuck, ...this.flying, this.ready]) one.girth = girth;
  }

  private showCounts(): void {
    this.cushion.number = this.placed;
    showNumber(this.given.left.need(Label), this.left);
    this.given.icons.children.forEach((icon, i) => {
      icon.active = i < this.left;
    });
  }

  private crash(one: CoreBallNeedle, hit: CoreBallNeedle): void {
    soundManager.playSound('CoreBallMode/clash');
    hit.shiver(7);
    this.given.house.append(clash());
    this.drop([one, ...this.flying]);
    this.cushion.tell(this.placed, this.task.needles);
    // The cross comes beside the hit, halfway between the number and the screen's lower edge.
    const edge = { x: 0, y: -stage.height / 2 };
    this.Lose(hit.given.picture, this.given.house.position, edge);
  }

  private finish(): void {
    soundManager.playSound('CoreBallMode/burst');
    this.drop(this.stuck);
    this.cushion.burst();
    this.given.left.active = false;
    this.Win({ x: 0, y: -300 });
  }

  private drop(needles: readonly CoreBallNeedle[]): void {
    for (const one of needles) one.fall(this.given.house);
    const shake = this.given.house.tween();
    for (const [x, y] of jolts) shake.by(0.02, { x, y });
    shake.repeat(3);
  }
}

/** They lead back to where they began. */
const jolts = [
  [8, 8],
  [0, -8],
  [-8, -8],
  [-8, 0],
  [0, 8],
  [8, 0],
];
