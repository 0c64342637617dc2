import { background, button, colours, showNumber } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { Actor, actor } from '../../kit/actors';
import { block } from '../../kit/block';
import { hearCarrying } from '../../kit/carry';
import { hop } from '../../kit/hop';
import { remark } from '../../kit/remark';
import { freeRoom } from '../../kit/room';
import { type LevelInfo, task } from '../../shell/levels';
import {
  Button,
  click,
  distance,
  drawing,
  Label,
  Node,
  type PictureName,
  type Point,
  plus,
  sprite,
  stage,
  text,
} from '../../stage';
import { counter } from './Counter';
import { CountLevel } from './CountLevel';
import { holdable } from './hold';

/** Whoever is let go at or below this line is in the pen, and trots to his place. */
const GATE = 0;
const PLACE: Point = { x: 0, y: -109 };
/** The dog's words, from his feet. */
const ABOVE: Point = { x: 0, y: 150 };
/** The pen begins where his feet are on that line. */
const PEN = { top: -85, height: 190 };
/** More than so many of a kind don't fit into the picture. */
const MOST = 12;

/** Ten animals, twice as many cows as sheep: that only works out with somebody else among them. */
export class Level_DU_NiuYangTongJuan extends CountLevel<{
  ndDog: Node;
  flocks: readonly [Node, Node];
  total: Label;
}> {
  private dogIn = false;
  protected override readonly glad = this.given.flocks;

  override Init(info: LevelInfo): Promise<void> {
    const { ndDog } = this.given;
    let from = ndDog.position;
    hearCarrying<Node>(this.node, this, {
      things: () => (this.dogIn || this.verdict ? [] : [ndDog]),
      away: (dog, place) => distance(dog, place) - dog.height / 2,
      lift: (dog) => {
        soundManager.playSound('lift');
        from = dog.position;
      },
      move: (dog, _, way) => {
        const { x, y } = plus(from, way);
        dog.position = { x, y: Math.max(PLACE.y, y) };
      },
      drop: (dog) => {
        if (dog.y <= GATE) this.enter();
      },
    });
    for (const one of this.counters) one.onStep = () => this.fill();
    return super.Init(info);
  }

  /** He counts from now on, not only when he has got there. */
  private enter(): void {
    const { ndDog } = this.given;
    this.dogIn = true;
    soundManager.playSound('dogjiao');
    ndDog.tween().to(0.5, { ...PLACE }, 'quadOut');
    remark(ndDog, '汪！谢谢！', ABOVE);
    this.fill();
  }

  /** As many as are counted stand in the pen. */
  private fill(): void {
    const { flocks, total } = this.given;
    flocks.forEach((flock, i) => {
      const count = Math.min(MOST, this.counts[i]);
      const columns = count > 6 ? 4 : 3;
      const rows = Math.ceil(count / columns);
      flock.children.forEach((head, k) => {
        const isNew = !head.active && k < count;
        head.active = k < count;
        const row = Math.floor(k / columns);
        const inRow = Math.min(columns, count - row * columns);
        head.x = ((k % columns) - (inRow - 1) / 2) * (264 / columns);
        head.y = ((rows - 1) / 2 - row) * (columns > 3 ? 60 : 80);
        head.scale = columns > 3 ? 0.76 : 1;
        if (isNew) hop(head, 1, 14);
      });
    });
    const [sheep, cows] = this.counts;
    showNumber(total, `${sheep + cows + Number(this.dogIn)}只`);
    if (sheep === 3 && cows === 6 && !this.dogIn) this.askForDog();
  }

  /** All is right but for him, and he would like to be let in. */
  private askForDog(): void {
    const { ndDog } = this.given;
    soundManager.playSound('dogjiao');
    ndDog.need(Actor).hop();
    remark(ndDog, '汪！我也想进羊圈！', ABOVE, 4);
  }

  protected get isRight(): boolean {
    const [sheep, cows] = this.counts;
    return sheep === 3 && cows === 6 && this.dogIn;
  }

  protected async judge(): Promise<Point | undefined> {
    const { flocks, ndDog } = this.given;
    const [sheep, cows] = this.counts;
    const all = sheep + cows + Number(this.dogIn);
    if (this.won) {
      ndDog.need(Actor).mood = 'happy';
      ndDog.need(Actor).hop();
      for (const head of flocks.flatMap((flock) => flock.children)) hop(head, 3, 16);
      await this.wait(0.6);
      return undefined;
    }
    remark(ndDog, this.objection(sheep, cows, all), ABOVE, 4);
    await this.wait(0.8);
    return plus(ndDog, ABOVE);
  }

  private objection(sheep: number, cows: number, all: number): string {
    if (cows === 2 * sheep && all === 9) {
      soundManager.playSound('dogjiao');
      return '汪！还有我呢！';
    }
    return all === 10 ? '牛不是羊的两倍呀！' : `一共${all}只？不是10只吗？`;
  }
}

const WIDTH = 690;

function flock(picture: PictureName, x: number): Node {
  const heads = Array.from(
    { length: MOST },
    () => new Node('head', { active: false }, sprite(picture, { name: 'picture', height: 78 })),
  );
  return new Node('flock', { x, y: PEN.top - PEN.height / 2 - 4 }, ...heads);
}

export function pasture(): Node {
  const { bottom } = freeRoom();
  const y = (bottom + 112 + PEN.top - PEN.height) / 2;
  const sheep = counter('sheep', 'figures/head-sheep', { x: -172, y, most: 999 });
  const cow = counter('cow', 'figures/head-cow', { x: 172, y, most: 999 });
  for (const { node } of [sheep, cow].flatMap((one) => one.getAllBelow(Button))) holdable(node);
  const ndDog = Object.assign(actor('dog', { y: 108, height: 190 }), { order: 20 });
  const flocks = [flock('figures/head-sheep', -205), flock('figures/head-cow', 205)] as const;
  const ground = (shift: number, fill: number) =>
    block(0, PEN.top - PEN.height / 2 + shift, WIDTH, PEN.height, fill, 46);
  const rails = (at: number) =>
    Array.from({ length: 5 }, (_, i) =>
      sprite('things/fence', { x: (i - 2) * 138, y: at, width: 140 }),
    );
  const total = text('0只', { size: 40, color: colours.ink, y: 3 });
  // The dog waits on a hill behind.
  const hill = drawing(
    {},
    { circle: { x: 0, y: -580 }, radius: 700, fill: 0xc3ea8d },
    { circle: { x: 0, y: -592 }, radius: 700, fill: 0xb2e07a },
  );
  const trees = [-250, 262].map((x) => sprite('things/tree', { x, y: 170, height: 170 }));
  return new Node(
    'pasture',
    { width: 750, height: stage.height },
    background('meadow'),
    task('一共有10只动物，牛的数量是羊的两倍，请问牛和羊的数量各是多少？'),
    ...trees,
    hill,
    drawing({}, ground(-10, 0x4fa347), ground(0, 0x9bd96f)),
    new Node('rails', { opacity: 235 }, ...rails(PEN.top + 8)),
    ...flocks,
    new Node(
      'total',
      { x: -250, y: PEN.top + 62 },
      sprite('ui/pill', { width: 130, height: 62 }),
      total,
    ),
    ndDog,
    sheep,
    cow,
    button({
      name: 'confirm',
      colour: 'green',
      label: '确 定',
      size: 56,
      y: bottom + 58,
      width: 300,
      height: 108,
      click: click(Level_DU_NiuYangTongJuan, 'OnBtn'),
    }),
  ).add(Level_DU_NiuYangTongJuan, {
    left: sheep,
    right: cow,
    ndDog,
    flocks,
    total: total.need(Label),
  });
}
