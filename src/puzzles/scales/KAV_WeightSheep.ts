import { uiModule } from '../../framework/boxes';
import { background, button, colours, showNumber } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { Actor, actor } from '../../kit/actors';
import { badge } from '../../kit/badge';
import { Balance, balance } from '../../kit/balance';
import { glide, hearCarrying, isOnButton, raise } from '../../kit/carry';
import { wriggle } from '../../kit/hop';
import { remark } from '../../kit/remark';
import { freeRoom } from '../../kit/room';
import { LevelBase, type LevelInfo } from '../../shell/levels';
import {
  clamp,
  click,
  distance,
  drawing,
  Label,
  Node,
  type Point,
  type Prefab,
  plus,
  stage,
  text,
} from '../../stage';
import { Suspects } from './suspects';

const SHEEP = 8;
const HEIGHT = 118;
const WEIGHINGS = 2;
const NEAR = 100;
/** Degrees for as much as a sheep weighs, and at the most. */
const LEAN = 10;
const MOST = 30;
/** On a pan three stand side by side; whoever comes later climbs onto them. */
const STEP = 62;
/** So far around its middle a finger means a sheep. */
const BREADTH = 45;
const DROP = 215;

type Side = 0 | 1;

/** One of eight sheep is heavier, and the balance may be used twice. */
export class KAV_WeightSheep extends LevelBase<{
  sheep: Node[];
  balance: Node;
  field: Node;
  confirm: Node;
  count: Node;
  /** How high sheep can stand on it. */
  meadow: number;
}> {
  private readonly suspects = new Suspects(SHEEP);
  /** Who is on the left pan, and who on the right one. */
  readonly pans: readonly [number[], number[]] = [[], []];
  private readonly homes = this.given.sheep.map(({ position }) => position);
  private chosen?: number;
  left = WEIGHINGS;
  private held?: number;
  private isWeighing = false;
  protected override readonly glad = [this.given.confirm];

  override Init(info: LevelInfo): Promise<void> {
    const { field, sheep } = this.given;
    let from: Point = { x: 0, y: 0 };
    hearCarrying<number>(field, this, {
      things: () => (this.isFree ? sheep.keys() : []),
      away: (i, place) => distance(field.toLocal(sheep[i].worldPosition), place) - BREADTH,
      lift: (i) => {
        this.held = i;
        sheep[i].moveTo(field, { keepPlace: true });
        from = sheep[i].position;
        sheep[i].angle = 0;
        soundManager.playSound('lift');
        raise(sheep[i], true);
      },
      move: (i, _, way) => {
        sheep[i].position = plus(from, way);
      },
      drop: (i, _, isTap) => {
        if (isTap) this.walk(i);
        else this.drop(i);
      },
    });
    return super.Init(info);
  }

  get isFree(): boolean {
    return !this.isWeighing && this.held === undefined && !this.hadEnd;
  }

  get balance(): Balance {
    return this.given.balance.need(Balance);
  }

  /** Where sheep are dropped that belong into a pan. */
  areaOf(side: Side): Point {
    return this.balance.given.pans[side].toWorld({ x: 0, y: 40 - DROP });
  }

  /** Nobody has him any more. */
  private release(i: number): void {
    this.held = undefined;
    for (const pan of this.pans) if (pan.includes(i)) pan.splice(pan.indexOf(i), 1);
    if (this.chosen === i) this.chosen = undefined;
  }

  /** Who is tapped walks by himself: onto the emptier pan, and from there home. */
  private walk(i: number): void {
    const isAtHome = this.chosen !== i && !this.pans.some((pan) => pan.includes(i));
    this.release(i);
    const [left, right] = this.pans;
    if (isAtHome) (left.length > right.length ? right : left).push(i);
    else glide(this.given.sheep[i], this.homeOf(i));
    this.settle();
    soundManager.playSound('luozi');
  }

  /** His own place, or the nearest one where nobody stands. */
  private homeOf(i: number): Point {
    const { field, sheep } = this.given;
    const others = sheep.filter((_, k) => k !== i).map((one) => field.toLocal(one.worldPosition));
    const own = this.homes[i];
    return (
      [...this.homes]
        .sort((a, b) => distance(own, a) - distance(own, b))
        .find((home) => others.every((other) => distance(other, home) > 2 * BREADTH)) ?? own
    );
  }

  private drop(i: number): void {
    const { sheep, confirm } = this.given;
    const { worldPosition } = sheep[i];
    this.release(i);
    const side = ([0, 1] as const).find((one) => distance(this.areaOf(one), worldPosition) < NEAR);
    if (side !== undefined) this.pans[side].push(i);
    else if (distance(confirm.worldPosition, worldPosition) < NEAR) this.choose(i);
    else this.land(i);
    this.settle();
    soundManager.playSound('luozi');
  }

  /** Nobody floats: whoever is let go in the air comes down to the meadow. */
  private land(i: number): void {
    const node = this.given.sheep[i];
    const here = { x: node.x, y: Math.min(node.y, this.given.meadow) };
    glide(node, isOnButton(node, this.node) ? this.homeOf(i) : here);
  }

  private choose(i: number): void {
    const { sheep, confirm } = this.given;
    if (this.chosen === undefined) {
      this.chosen = i;
      glide(sheep[i], plus(confirm.position, { x: 0, y: 42 }));
    } else {
      uiModule.showMessageBox('只能选定一只羊');
      glide(sheep[i], plus(confirm.position, { x: 0, y: 190 }));
    }
  }

  /** Everybody in a pan finds his place, one row upon the other. */
  private settle(): void {
    for (const [side, pan] of this.pans.entries())
      for (const [place, i] of pan.entries()) {
        const node = this.given.sheep[i];
        node.moveTo(this.balance.given.pans[side], { keepPlace: true });
        const row = Math.floor(place / 3);
        const x = ((place % 3) - 1) * STEP;
        glide(node, { x, y: HEIGHT / 2 - DROP + row * 90 }).set({ order: row });
      }
  }

  // ---- Weighing and choosing

  async OnBtnBalanceCheck(): Promise<void> {
    if (!this.isFree) return;
    if (this.left === 0) {
      uiModule.showMessageBox('称重次数不足');
      return;
    }
    const [left, right] = this.pans;
    if (left.length + right.length === 0) {
      // Nobody wants to weigh nothing.
      for (const one of this.given.sheep) wriggle(one);
      return;
    }
    this.left--;
    showNumber(this.given.count.need(Label), `(可称${this.left}次)`);
    const difference = this.suspects.weigh({ left: [...left], right: [...right] });
    const angle = clamp(difference * LEAN, -MOST, MOST);
    this.isWeighing = true;
    soundManager.playSound('creak');
    const turn = Math.abs(angle - this.balance.angle);
    await this.balance.lean(angle, clamp(turn / LEAN + 0.6, 0.5, 1.4));
    soundManager.playSound(angle === 0 ? 'ding' : 'luozi');
    this.isWeighing = false;
  }

  async OnBtnConfirm(): Promise<void> {
    if (!this.isFree) return;
    if (this.chosen === undefined) {
      uiModule.showMessageBox('请选择比较重的羊');
      return;
    }
    const { sheep } = this.given;
    const isRight = this.suspects.choose(this.chosen);
    const heavy = sheep[this.suspects.heavy];
    const own = heavy.getBelow(Actor);
    if (own) own.mood = 'happy';
    if (isRight) {
      own?.hop();
      this.Win();
    } else {
      remark(heavy, '是我！', {}, 3);
      this.Lose(sheep[this.chosen]);
    }
  }
}

/** A low stage for the one who is chosen. */
function podium(place: Point): Node {
  const box = { x: -88, y: -48, width: 176, height: 48 };
  return drawing(
    { name: 'Confirm', ...place, width: 176, height: 60 },
    { box: { ...box, y: -58 }, corner: 20, fill: 0xd4560f },
    { box, corner: 20, fill: 0xffb03a },
    { box: { ...box, y: -14, height: 14 }, corner: 7, fill: 0xffdf8a },
  ).append(text('最重的羊', { size: 30, color: colours.ink, y: -30 }));
}

export const flock: Prefab = () => {
  const { top, bottom } = freeRoom();
  // The balance stands where the meadow begins, and the sheep before it.
  const floor = bottom + 500;
  const pivot = top - 60 - stage.extraHeight * 0.35;
  const scales = balance({ reach: 218, drop: DROP, pan: 226, foot: pivot - floor, y: pivot });
  const sheep = Array.from({ length: SHEEP }, (_, i) => {
    const number = Object.assign(badge(i + 1), { y: -26, scale: 0.86 });
    const x = -262 + (i % 4) * 175;
    const y = bottom + 335 - Math.floor(i / 4) * 122;
    const figure = actor('sheep', { y: -HEIGHT / 2, height: HEIGHT });
    return new Node(`sheep${i + 1}`, { x, y, width: 90, height: HEIGHT }, figure, number);
  });
  const weigh = button({
    name: 'btnWeigh',
    colour: 'violet',
    label: '称重',
    y: floor - 56,
    width: 230,
    height: 96,
    click: click(KAV_WeightSheep, 'OnBtnBalanceCheck'),
  });
  const count = text('（可称2次）', { size: 32, color: colours.ink, x: 222, y: floor - 50 });
  const confirm = podium({ x: -190, y: bottom + 70 });
  const sure = button({
    name: 'btnConfirm',
    colour: 'orange',
    label: '确定',
    x: 170,
    y: bottom + 62,
    width: 260,
    height: 108,
    click: click(KAV_WeightSheep, 'OnBtnConfirm'),
  });
  const field = new Node(
    'SheepGather',
    { width: 750, height: stage.height },
    scales,
    confirm,
    weigh,
    count,
    sure,
    ...sheep,
  );
  const given = { sheep, balance: scales, field, confirm, count, meadow: floor - 150 };
  return new Node('flock', {}, background('meadow'), field).add(KAV_WeightSheep, given);
};
