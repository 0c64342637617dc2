import { background, button, invite } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { block } from '../../kit/block';
import { glide } from '../../kit/carry';
import { hop } from '../../kit/hop';
import { remark } from '../../kit/remark';
import { freeRoom } from '../../kit/room';
import { type LevelInfo, task } from '../../shell/levels';
import {
  cellPlace,
  clamp,
  click,
  distance,
  drawing,
  Node,
  type PictureName,
  type Point,
  placeInGrid,
  plus,
  type Shape,
  sprite,
  stage,
  type Touch,
} from '../../stage';
import { counter } from './Counter';
import { CountLevel } from './CountLevel';

interface Kind {
  picture: PictureName;
  feet: number;
  /** Says one of them when more are counted than there are. */
  enough: string;
}
const RABBIT: Kind = {
  picture: 'figures/head-rabbit',
  feet: 4,
  enough: '兔子就这么多啦！',
};
const HEN: Kind = { picture: 'things/hen', feet: 2, enough: '鸡就这么多啦！' };
/** All who sit in the cage, row by row. */
const CROWD = [...'HRHHRHRHHRHHHRHRHRRH'].map((letter) => (letter === 'R' ? RABBIT : HEN));
const [RABBITS, HENS] = [RABBIT, HEN].map((kind) => CROWD.filter((one) => one === kind).length);

/** What is left of the cloth when it is lifted; whoever pulls it half-way up has lifted it. */
const LIFTED = 0.1;
const HALF = 0.6;
/** Seconds from one stir behind the cloth to the next. */
const STIR = 3;

/**
 * Everybody calculates, though one only has to lift the cloth and count. Whoever is counted puts on
 * his boots, and a finger that strokes them counts them, too.
 */
export class Level_DU_JiTuTongLong extends CountLevel<{
  cloth: Node;
  confirm: Node;
  /** In the order of `CROWD`. */
  animals: readonly Node[];
  /** How large they are. */
  size: number;
  boots: Node;
}> {
  private isOpen = false;
  /** The numbers of those who wear their boots. */
  private shod: number[] = [];
  private readonly shelf = this.given.boots.children.map(({ position }) => position);
  protected override readonly glad = this.given.animals;

  override Init(info: LevelInfo): Promise<void> {
    const { cloth } = this.given;
    [RABBIT, HEN].forEach((kind, i) => {
      this.counters[i].onStep = () => this.recount(kind, this.counts[i]);
    });
    // A finger that begins below the cloth means it, too.
    const move = (touch: Touch) => {
      const up = touch.in(this.node).y - touch.startIn(this.node).y;
      if (this.isOpen) this.stroke([touch.in(this.node), ...touch.pathIn(this.node)]);
      else cloth.scaleY = clamp(1 - up / cloth.height, LIFTED, 1);
    };
    const start = (touch: Touch) => {
      cloth.stopTweens();
      move(touch);
    };
    const lift = () => {
      if (this.isOpen) return;
      if (cloth.scaleY < HALF) this.open();
      else cloth.tween().to(0.3, { scaleY: 1 }, 'bounceOut');
    };
    this.node.onTouch({ start, move, lift }, this);
    return super.Init(info);
  }

  override start(): void {
    const { cloth } = this.given;
    this.say('嘻嘻，算得出来吗？');
    this.every(STIR, () => {
      if (!this.isOpen && cloth.scaleY === 1)
        cloth.tween().to(0.15, { scaleY: 0.86 }, 'quadOut').to(0.35, { scaleY: 1 }, 'bounceOut');
    });
  }

  protected get isRight(): boolean {
    const [rabbits, hens] = this.counts;
    return rabbits === RABBITS && hens === HENS;
  }

  private async open(): Promise<void> {
    const { animals, cloth, confirm } = this.given;
    this.isOpen = true;
    soundManager.playSound('swing');
    for (const animal of animals) hop(animal, 2);
    this.handOut();
    if (!this.verdict) {
      invite(confirm, this.isRight);
      this.say(`哎呀，被看见啦！\n${this.advice}`);
    }
    cloth.stopTweens();
    await cloth.tween().to(0.4, { scaleY: LIFTED }, 'backOut').end();
  }

  /** To whoever sees them: some may be counted already. */
  private get advice(): string {
    const [rabbits, hens] = this.counts;
    if (rabbits > RABBITS) return RABBIT.enough;
    if (hens > HENS) return HEN.enough;
    return this.isRight ? '靴子都穿好啦！' : '摸摸我们，就能数。';
  }

  /** Whoever is touched for the first time is counted. */
  private stroke(places: readonly Point[]): void {
    const { animals, size } = this.given;
    animals.forEach((animal, i) => {
      const isTouched = places.some((place) => distance(place, animal) < 0.6 * size);
      if (!isTouched || this.shod.includes(i) || this.verdict) return;
      this.shod.push(i);
      soundManager.playSound('luozi');
      this.counters[CROWD[i] === RABBIT ? 0 : 1].step('1');
    });
  }

  private recount(kind: Kind, count: number): void {
    const kin = CROWD.flatMap((one, i) => (one === kind ? i : []));
    const shod = this.shod.filter((i) => kin.includes(i));
    const barefoot = kin.filter((i) => !shod.includes(i));
    if (count < shod.length) this.shod = this.shod.filter((i) => i !== shod[shod.length - 1]);
    else if (count > shod.length) this.shod.push(...barefoot.slice(0, 1));
    if (this.isOpen) {
      this.handOut();
      invite(this.given.confirm, this.isRight);
      if (count > kin.length) this.say(kind.enough);
    }
  }

  /** Boots that nobody wears stay on the shelf. */
  private handOut(): void {
    const { animals, boots, size } = this.given;
    const feet = this.shod.flatMap((i) =>
      Array.from({ length: CROWD[i].feet }, (_, k): Point => {
        const x = (k - (CROWD[i].feet - 1) / 2) * 0.31 * size;
        return boots.toLocal(plus(animals[i].worldPosition, { x, y: -0.62 * size }));
      }),
    );
    const scale = (0.44 * size) / boots.children[0].height;
    boots.children.forEach((boot, i) => {
      glide(boot, feet[i] ? { ...feet[i], scaleX: scale, scaleY: scale } : this.shelf[i]);
    });
  }

  /** Those in the cage speak below it, where their words hide nobody. */
  private say(words: string): void {
    const { y } = this.node.toLocal(this.given.boots.worldPosition);
    remark(this.node, words, { x: 0, y, tail: 'above' }, 3);
  }

  protected async judge(): Promise<Point | undefined> {
    const { animals, confirm, left } = this.given;
    invite(confirm, false);
    const hasCalculated = !this.isOpen;
    if (hasCalculated) await this.open();
    if (this.won) {
      if (hasCalculated) this.say('算对啦！不过……\n掀开布就能数呀！');
      for (const animal of animals) hop(animal, 3, 16);
      await this.wait(hasCalculated ? 2 : 0.6);
      return undefined;
    }
    if (hasCalculated) this.say('不用算，掀开布数一数！');
    else this.say(this.shod.length < CROWD.length ? '还有人光着脚呢！' : '再数一数！');
    await this.wait(0.8);
    return { x: 0, y: left.y + 120 };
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
  const rows = Math.ceil(CROWD.length / columns);
  const grid = { columns, rows, width: (WIDTH - 30) / columns, height: height / rows };
  const size = Math.min(0.68 * grid.width, 0.66 * grid.height);
  const mat = block(0, -0.8 * size, 1.2 * size, 0.2 * size, 0xbfe3a0, 8);
  const seats = CROWD.map((_, i) => {
    const { x, y } = cellPlace(i % columns, Math.floor(i / columns), grid);
    return drawing({ x, y: y + middle + 0.2 * size }, mat);
  });
  const animals = seats.map(
    ({ position }, i) =>
      new Node(
        'animal',
        { ...position, width: size, height: 1.6 * size },
        sprite(CROWD[i].picture, { name: 'picture', height: size }),
      ),
  );
  return { size, seats, animals };
}

export function cage(): Node {
  const { bottom, top } = freeRoom();
  const floor = bottom + 262;
  const height = top - 52 - floor;
  const feet = CROWD.reduce((sum, kind) => sum + kind.feet, 0);
  const boots = Array.from({ length: feet }, () => sprite('tricks/boot', { height: 52 }));
  placeInGrid(boots, 14, 46, 55);
  const drape = height - SHELF;
  const room = drape * (1 - LIFTED) - 20;
  const { animals, seats, size } = seating(floor + SHELF + room / 2, room);
  const hang = { y: floor + height + 6, width: WIDTH, height: drape, anchorY: 1 };
  const cloth = drawing({ name: 'cloth', ...hang }, ...folds(drape));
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
  const shelf = new Node('boots', { y: floor + SHELF / 2 }, ...boots);
  return new Node(
    'cage',
    { width: 750, height: stage.height },
    background('meadow'),
    task('笼子里有鸡兔共20只，56只脚。有多少只鸡和兔？'),
    drawing(
      {},
      block(0, middle - 10, WIDTH + 16, height + 16, 0xa3623f, 40),
      block(0, middle, WIDTH + 16, height + 16, 0xd98f5a, 40),
      block(0, middle, WIDTH - 16, height - 16, 0xd9f0c3, 28),
    ),
    ...seats,
    new Node('crowd', {}, ...animals),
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
    animals,
    size,
    boots: shelf,
  });
}
