import { background, button, invite, popIn } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { block } from '../../kit/block';
import { glide } from '../../kit/carry';
import { hop } from '../../kit/hop';
import { hush, remark } from '../../kit/remark';
import { freeRoom } from '../../kit/room';
import { type LevelInfo, task } from '../../shell/levels';
import {
  cellPlace,
  click,
  drawing,
  Node,
  type PictureName,
  type Point,
  placeInGrid,
  plus,
  type Shape,
  sprite,
} from '../../stage';
import { counter } from './Counter';
import { CountLevel } from './CountLevel';

const RABBITS = 8;
const HENS = 12;
const ALL = RABBITS + HENS;

interface Kind {
  picture: PictureName;
  feet: number;
  /** Says whoever has to go barefoot. */
  complaint: string;
}
const RABBIT: Kind = {
  picture: 'figures/head-rabbit',
  feet: 4,
  complaint: '我有四只脚，靴子不够啦！',
};
const HEN: Kind = { picture: 'things/hen', feet: 2, complaint: '兔子太费靴子，我光着脚！' };

interface Guest {
  kind: Kind;
  node: Node;
}

const feetOf = (guests: readonly Guest[]): number =>
  guests.reduce((sum, { kind }) => sum + kind.feet, 0);

/** Seconds from the last count until somebody says what he thinks of it. */
const PAUSE = 0.4;
/** What is left of the cloth when it is lifted. */
const LIFTED = 0.1;

/**
 * Under the cloth of a cage stand boots, all alike. Whoever is counted comes in and puts his on, so
 * that everybody sees who goes barefoot.
 */
export class Level_DU_JiTuTongLong extends CountLevel<{
  cloth: Node;
  confirm: Node;
  cage: Node;
  seats: readonly Node[];
  /** How high somebody is who sits there. */
  size: number;
  boots: Node;
}> {
  private readonly guests: Guest[] = [];
  private readonly shelf = this.given.boots.children.map(({ position }) => position);
  protected override readonly glad = this.given.seats;

  override Init(info: LevelInfo): Promise<void> {
    [RABBIT, HEN].forEach((kind, i) => {
      this.counters[i].onStep = () => this.recount(kind, this.counts[i]);
    });
    return super.Init(info);
  }

  protected get isRight(): boolean {
    const [rabbits, hens] = this.counts;
    return rabbits === RABBITS && hens === HENS;
  }

  private recount(kind: Kind, count: number): void {
    const last = this.guests.filter((guest) => guest.kind === kind)[count];
    if (last) {
      this.guests.splice(this.guests.indexOf(last), 1);
      last.node.destroy();
    } else this.welcome(kind);
    this.lift();
    this.handOut();
    hush(this.node);
    invite(this.given.confirm, false);
    this.cancel(this.comment);
    this.after(PAUSE, this.comment);
  }

  private welcome(kind: Kind): void {
    const { cage, seats, size } = this.given;
    const picture = sprite(kind.picture, { name: 'picture', height: size });
    const node = new Node('guest', { ...seats[this.guests.length]?.position }, picture);
    cage.append(node);
    popIn(picture);
    this.guests.push({ kind, node });
  }

  private async lift(): Promise<void> {
    const { cloth } = this.given;
    if (cloth.scaleY < 1) return;
    soundManager.playSound('swing');
    await cloth.tween().to(0.5, { scaleY: LIFTED }, 'backOut').end();
  }

  /** First come, first served. Boots that nobody wears stay on the shelf. */
  private handOut(): void {
    const { boots, seats, size } = this.given;
    const feet = this.guests.slice(0, ALL).flatMap(({ kind, node }, i) => {
      glide(node, seats[i].position);
      return Array.from({ length: kind.feet }, (_, k): Point => {
        const x = (k - (kind.feet - 1) / 2) * 0.31 * size;
        return plus(seats[i].position, { x, y: -0.62 * size });
      });
    });
    for (const [i, { node }] of this.guests.entries()) node.active = i < ALL;
    const scale = (0.44 * size) / boots.children[0].height;
    boots.children.forEach((boot, i) => {
      glide(boot, feet[i] ? { ...feet[i], scaleX: scale, scaleY: scale } : this.shelf[i]);
    });
  }

  private readonly comment = (): void => {
    if (this.verdict) return;
    const { guests } = this;
    const count = guests.length;
    const left = this.shelf.length - feetOf(guests);
    const barefoot = guests.find((_, i) => feetOf(guests.slice(0, i + 1)) > this.shelf.length);
    const hen = guests.find(({ kind }) => kind === HEN);
    if (count > ALL) this.say(guests[ALL - 1], '挤不下啦，一共才20只！');
    else if (barefoot) this.say(barefoot, barefoot.kind.complaint);
    else if (count === ALL && left === 0) invite(this.given.confirm);
    else if (count === ALL && hen) this.say(hen, '我只有两只脚，靴子穿不完！');
    else if (left === 0) this.say(guests[count - 1], `才${count}只，靴子就穿完啦！`);
  };

  private say({ node }: Guest, words: string): void {
    hop(node, 2);
    remark(this.node, words, plus(node, { x: 0, y: this.given.size }), 3);
  }

  protected async judge(): Promise<Point | undefined> {
    const { confirm, left } = this.given;
    invite(confirm, false);
    await this.lift();
    if (this.won) {
      for (const { node } of this.guests) hop(node, 3, 16);
      await this.wait(0.6);
      return undefined;
    }
    const place = { x: 0, y: left.y + 120 };
    remark(this.node, `${this.guests.length}只动物，${feetOf(this.guests)}只脚？`, place, 4);
    await this.wait(0.8);
    return place;
  }
}

const WIDTH = 676;
/** The boots' shelf. */
const SHELF = 236;

function folds(height: number): Shape[] {
  const count = 7;
  const fold = WIDTH / count;
  const y = 12 - height;
  return Array.from({ length: count }, (_, i): Shape[] => {
    const x = i * fold - WIDTH / 2;
    const fill = i % 2 ? 0x7f5cec : 0x9a7bf4;
    return [
      { circle: { x: x + fold / 2, y }, radius: fold / 2, fill },
      { box: { x, y, width: fold, height: -y }, fill },
    ];
  }).flat();
}

/** A mat for each of them, as large as they can be. */
function seating(middle: number, height: number) {
  const columns = height > 450 ? 5 : 7;
  const rows = Math.ceil(ALL / columns);
  const grid = { columns, rows, width: (WIDTH - 30) / columns, height: height / rows };
  const size = Math.min(0.68 * grid.width, 0.66 * grid.height);
  const mat = block(0, -0.8 * size, 1.2 * size, 0.2 * size, 0xbfe3a0, 8);
  const seats = Array.from({ length: ALL }, (_, i) => {
    const { x, y } = cellPlace(i % columns, Math.floor(i / columns), grid);
    return drawing({ x, y: y + middle + 0.2 * size, width: size, height: 1.6 * size }, mat);
  });
  return { size, seats };
}

export function cage(): Node {
  const { bottom, top } = freeRoom();
  const floor = bottom + 262;
  const height = top - 52 - floor;
  const feet = RABBITS * RABBIT.feet + HENS * HEN.feet;
  const boots = Array.from({ length: feet }, () => sprite('tricks/boot', { height: 52 }));
  placeInGrid(boots, 14, 46, 55);
  for (const boot of boots) boot.y += floor + SHELF / 2;
  const drape = height - SHELF;
  const room = drape * (1 - LIFTED) - 20;
  const { seats, size } = seating(floor + SHELF + room / 2, room);
  const cloth = drawing({ name: 'cloth', y: floor + height + 6 }, ...folds(drape));
  const middle = floor + height / 2;
  const left = counter('left', 'figures/head-rabbit', { x: -172, y: bottom + 190 });
  const right = counter('right', 'things/hen', { x: 172, y: bottom + 190 });
  const confirm = button({
    name: 'confirm',
    colour: 'green',
    label: '确定',
    size: 56,
    y: bottom + 64,
    width: 300,
    height: 120,
    click: click(Level_DU_JiTuTongLong, 'OnBtn'),
  });
  const guests = new Node('guests');
  const shelf = new Node('boots', {}, ...boots);
  return new Node(
    'cage',
    {},
    background('meadow'),
    task('笼子里有鸡兔共20只，56只脚。有多少只鸡和兔？'),
    drawing(
      {},
      block(0, middle - 10, WIDTH + 16, height + 16, 0xa3623f, 40),
      block(0, middle, WIDTH + 16, height + 16, 0xd98f5a, 40),
      block(0, middle, WIDTH - 16, height - 16, 0xd9f0c3, 28),
    ),
    ...seats,
    guests,
    shelf,
    cloth,
    left,
    right,
    confirm,
  ).add(Level_DU_JiTuTongLong, {
    left,
    right,
    cloth,
    confirm,
    cage: guests,
    seats,
    size,
    boots: shelf,
  });
}
