import { popIn, showNumber } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { Guide } from '../../kit/guide';
import { hop } from '../../kit/hop';
import { LevelBase, type LevelInfo, MainRoot } from '../../shell/levels';
import { drawing, Label, Node, placeInRow, stage } from '../../stage';
import { driftOf, nearestTo, roomAt } from './gaps';
import { CUSHION, DEPTH, dresses, LAUNCH, needle, needleIcon } from './looks';
import { type Task, tasks } from './tasks';

/** Milliseconds between two throws at least. */
const PAUSE = 120;
/** Of a flying needle, in px per step. */
const SPEED = 40;

/** Where a needle waits, seen from where it will stick. */
const READY = DEPTH - LAUNCH;
const FAR = DEPTH - 1200;

/** Needles are thrown into a turning cushion and must not hit each other. */
export class Level extends LevelBase<{
  /** Holds all else; the middle of the cushion is its (0, 0). */
  house: Node;
  /** Turns, with the needles in it. */
  wheel: Node;
  face: Node;
  /** Its lower edge, and the light on it. */
  lip: Node;
  gloss: Node;
  badge: Node;
  /** How many have been placed. */
  placed: Node;
  /** How many are left, and the last five of them. */
  left: Node;
  icons: Node;
  /** Who was in the cushion all the time, and his glory. */
  guest: Node;
  rays: Node;
}> {
  private task!: Task;
  private ready!: Node;
  private readonly flying: Node[] = [];
  private readonly stuck: Node[] = [];
  /** Where they stick, in the same order. */
  private readonly angles: number[] = [];
  private thrown = 0;
  private isWaiting = false;
  private lastThrow = 0;

  private get count(): number {
    return this.stuck.length - this.task.given;
  }

  override Init(info: LevelInfo): Promise<void> {
    const number = info.level ?? MainRoot.LevelSystem.GetCurrLevel(info.mode);
    this.task = tasks[(number - 1) % tasks.length];
    const { given, kind } = this.task;
    const { face, lip } = dresses[kind];
    this.given.face.color = face;
    this.given.lip.color = lip;
    for (let i = 0; i < given; i++) this.place(needle(this.task), (i * 360) / given);
    this.ready = this.nextNeedle();
    this.ready.y = READY;
    for (let i = 0; i < 5; i++) this.given.icons.append(needleIcon(this.task));
    placeInRow(this.given.icons.children, 8);
    this.showCounts();
    const { x, y, scale } = this.given.house;
    if (number === 1) this.node.add(Guide, { way: [{ x, y: y - LAUNCH * scale }] });
    const start = () => {
      this.isWaiting = true;
    };
    this.node.onTouch({ start }, this);
    return super.Init(info);
  }

  override update(seconds: number): void {
    if (this.hadEnd) return;
    this.given.wheel.angle -= (seconds * 360) / this.task.turn;
    if (this.isWaiting && stage.now() - this.lastThrow >= PAUSE) this.throw();
    for (const one of [...this.flying]) this.fly(one);
  }

  private nextNeedle(): Node {
    const next = needle(this.task, { y: FAR });
    this.given.house.append(next);
    return next;
  }

  private throw(): void {
    this.isWaiting = false;
    this.lastThrow = stage.now();
    this.flying.push(this.ready);
    this.ready = this.nextNeedle();
    this.ready.tween().to(0.2, { y: READY });
    soundManager.playSound('throw');
  }

  /** Who was thrown before it was ready gets there first. */
  private fly(one: Node): void {
    if (one.y < READY) return;
    one.y += SPEED;
    if (one.y > -SPEED) this.arrive(one);
  }

  private arrive(one: Node): void {
    if (this.hadEnd) return;
    this.flying.splice(this.flying.indexOf(one), 1);
    soundManager.playVibrate();
    const angle = driftOf(this.thrown++, this.task) - this.given.wheel.angle;
    const room = roomAt(angle, this.angles, this.task);
    if (room === undefined) this.crash(one, this.stuck[nearestTo(angle, this.angles).index]);
    else this.stick(one, angle, room);
  }

  private place(one: Node, angle: number): void {
    one.angle = angle;
    this.given.wheel.append(one);
    this.stuck.push(one);
    this.angles.push(angle);
  }

  private stick(one: Node, angle: number, room: number): void {
    const near = nearestTo(room, this.angles);
    one.y = 0;
    this.place(one, room);
    const isTight = near.distance < 1.3 * this.task.girth;
    if (isTight) {
      // It hits the other one and slips beside it.
      one.angle = angle;
      one.tween().to(0.08, { angle: room }, 'quadOut');
      for (const shaken of [one, this.stuck[near.index]]) shiver(shaken);
    }
    soundManager.playSound(isTight ? 'squeeze' : 'stick');
    this.bob();
    this.given.house.append(crumbs());
    this.showCounts();
    const left = this.task.needles - this.count;
    if (left < 6) soundManager.playSound(`line${6 - left}`);
    if (left === 0) this.finish();
  }

  private bob(): void {
    for (const part of [this.given.wheel, this.given.gloss])
      part.tween().to(0.05, { y: 5 }).to(0.05, { y: 0 });
  }

  private showCounts(): void {
    const { placed, left, icons } = this.given;
    const rest = this.task.needles - this.count;
    showNumber(placed.need(Label), this.count);
    showNumber(left.need(Label), rest);
    icons.children.forEach((icon, i) => {
      icon.active = i < rest;
    });
  }

  private crash(one: Node, hit: Node): void {
    soundManager.playSound('clash');
    shiver(hit);
    this.fall(one);
    this.stopAll();
    // The number of needles stays in sight.
    this.Lose(hit.child('picture') ?? hit, this.given.house.position);
  }

  /** Whoever still flies counts no more. */
  private stopAll(): void {
    for (const one of this.flying) this.fall(one);
    this.shake();
  }

  /** The cushion bursts, and out comes who was in it. */
  private finish(): void {
    const { house, face, lip, gloss, badge, left, guest, rays } = this.given;
    soundManager.playSound('burst');
    for (const one of this.stuck) this.fall(one);
    this.stopAll();
    this.Win({ x: 0, y: -300 });
    for (const part of [lip, gloss, badge, left, this.ready]) part.active = false;
    face.tween().to(0.08, { scaleX: 1.15, scaleY: 1.15 }).to(0.15, { scaleX: 0, scaleY: 0 });
    this.ShowObj('ef_Die', (puff) => {
      puff.position = house.position;
    });
    rays.active = true;
    rays.scale = 0.1;
    rays.tween().to(1, { scaleX: 1, scaleY: 1 }, 'quadOut');
    rays.tween().by(4, { angle: 360 }).forever();
    guest.active = true;
    popIn(guest);
    hop(guest, 5, 30);
  }

  /** Tumbles down to the left or right. */
  private fall(one: Node): void {
    const picture = one.child('picture');
    if (!picture) return;
    picture.moveTo(this.given.house, { keepPlace: true });
    picture.order = 5;
    const x = stage.random() < 0.5 ? -200 : 200;
    picture.tween().together(
      (part) => part.by(1.5, { x, angle: -360 }),
      (part) => part.by(1.5, { y: -1500 }, 'quadIn'),
    );
  }

  private shake(): void {
    const { node } = this;
    node.stopTweens('shake');
    Object.assign(node, { x: 0, y: 0 });
    const tween = node.tween().tagged('shake');
    for (const [x, y] of jolts) tween.by(0.02, { x, y });
    tween.repeat(3);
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

function shiver(one: Node): void {
  const picture = one.child('picture');
  picture?.stopTweens();
  picture?.tween().to(0.03, { angle: 7 }).to(0.06, { angle: -7 }).to(0.03, { angle: 0 }).repeat(3);
}

/** Bits of stuffing where a needle went in. */
function crumbs(): Node {
  const all = new Node('crumbs', { y: -CUSHION });
  for (const x of [-70, -25, 30, 75]) {
    const crumb = drawing({}, { circle: { x: 0, y: 0 }, radius: 7, fill: 0xd9c8ff });
    all.append(crumb);
    crumb.tween().to(0.35, { x, y: -60 + Math.abs(x) / 2, opacity: 0 }, 'quadOut');
  }
  all
    .tween()
    .wait(0.4)
    .call(() => all.destroy());
  return all;
}
