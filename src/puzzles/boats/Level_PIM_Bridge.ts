import { background, button } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { hop, land } from '../../kit/hop';
import { remark } from '../../kit/remark';
import { LevelBase, type LevelInfo } from '../../shell/levels';
import {
  boxHolds,
  click,
  drawing,
  Node,
  type Point,
  type Prefab,
  type Shape,
  Sprite,
  sprite,
} from '../../stage';

/** The bridge's end, and its lower edge: with four of five aboard the crate is still too high. */
const BRIDGE = { x: -150, y: 30 };
/** Where the crate meets it. */
const colliderX = BRIDGE.x + 52;
/** How much deeper the boat lies with each stone. */
const DRAUGHT = 10;
/** Where the stones lie. */
const QUAY = -355;

/**
 * The load is too high for the bridge, unless the boat lies deeper with all the stones in it. One of them
 * lies on the bridge, and is a tortoise: a touch wakes it up, or the first crate that hits the bridge.
 */
class Level_PIM_Bridge extends LevelBase<{
  boat: Node;
  realBoat: Node;
  box: Node;
  /** With the tortoise. */
  stones: Node[];
  tortoise: Node;
  /** The stones as they lie in the boat. */
  ballast: Node[];
}> {
  private readonly loaded = new Set<Node>();
  private isAwake = false;

  override Init(info: LevelInfo): Promise<void> {
    const page = super.Init(info);
    for (const stone of this.given.stones)
      stone.onTouch(
        {
          start: () => this.budge(stone),
          move: (touch) => this.OnReleaseStone(stone, touch.in(this.node)),
        },
        this,
      );
    return page;
  }

  /** It can be moved, and that is the way. */
  private budge(stone: Node): void {
    if (this.verdict || this.loaded.has(stone)) return;
    hop(stone, 1, 44);
    if (stone === this.given.tortoise && !this.isAwake) this.speak();
  }

  /** A stone that is swiped into the boat flies there. */
  private OnReleaseStone(stone: Node, at: Point): void {
    const { boat } = this.given;
    if (this.verdict || this.loaded.has(stone) || !boxHolds(boat.box, at)) return;
    this.loaded.add(stone);
    land(stone);
    stone.order = 1;
    stone
      .tween()
      .to(0.4, { x: boat.x + 60, y: boat.y + 190 }, 'quadOut')
      .wait(0.15)
      .to(0.25, { y: boat.y + 10 }, 'quadIn')
      .call(() => {
        soundManager.playSound('rockDrop');
        this.stow(stone);
      });
  }

  private stow(stone: Node): void {
    const { ballast, realBoat, stones } = this.given;
    stone.active = false;
    ballast[stones.indexOf(stone)].active = true;
    const y = -DRAUGHT * ballast.filter(({ active }) => active).length;
    realBoat.stopTweens();
    realBoat.tween().to(0.3, { y }, 'backOut');
  }

  OnStartBtn(): void {
    const { boat, box } = this.given;
    if (this.verdict) return;
    this.conclude(this.loaded.size === this.given.stones.length ? 'won' : 'lost');
    soundManager.playSound('wind');
    if (this.won) {
      boat
        .tween()
        .wait(0.9)
        .to(3, { x: -620 }, 'quadIn')
        .call(() => this.Win());
      return;
    }
    boat
      .tween()
      .wait(0.9)
      .to(2, { x: colliderX }, 'quadIn')
      .call(() => {
        soundManager.playSound('zhuangche');
        this.offerHelp();
        box.tween().by(1, { x: 240, angle: -360 });
        box
          .tween()
          .to(1, { y: -90 }, 'quadIn')
          .call(() => this.Lose(box));
      })
      .by(0.5, { x: -90 }, 'quadOut');
  }

  /** When only the tortoise is missing. */
  private offerHelp(): void {
    const { stones, tortoise } = this.given;
    if (this.loaded.has(tortoise) || this.loaded.size < stones.length - 1) return;
    hop(tortoise, 2, 30);
    this.speak();
  }

  private speak(): void {
    const { tortoise } = this.given;
    this.isAwake = true;
    tortoise.need(Sprite).picture = 'things/stone-tortoise';
    remark(tortoise, '还有我呢！');
  }
}

const stoneArch = (): Shape[] => {
  const deck = { x: -400, y: BRIDGE.y, width: BRIDGE.x + 400, height: 60 };
  const pillar = { x: BRIDGE.x - 50, y: -210, width: 46, height: 270 };
  const height = [BRIDGE, { x: 400, y: BRIDGE.y }];
  return [
    { line: height, stroke: { color: 0xffffff, width: 6, dash: [14, 16] }, alpha: 0.9 },
    { box: pillar, corner: 12, fill: 0x9185b8 },
    { box: { ...pillar, x: pillar.x + 8, width: 14 }, corner: 7, fill: 0xaaa0cc },
    { box: deck, corner: 16, fill: 0x776aa0 },
    { box: { ...deck, y: deck.y + 14, height: 46 }, corner: 14, fill: 0xb3a9d3 },
    ...[0, 1, 2, 3].map((i) => ({
      box: { x: -389 + i * 58, y: BRIDGE.y + 22, width: 46, height: 30 },
      corner: 8,
      fill: 0xdcd2f2,
    })),
  ];
};

export const barge: Prefab = () => {
  const box = sprite('things/crate', { name: 'box', x: 10, y: 85, width: 124 });
  const hull = sprite('things/boat', { width: 340 });
  const ballast = [-112, -76, 96, 130].map((x) =>
    sprite('things/rock', { x, y: 48, width: 58, active: false }),
  );
  ballast.push(sprite('things/stone-tortoise', { x: -140, y: 66, width: 84, active: false }));
  const realBoat = new Node('realBoat', {}, box, ...ballast, hull);
  // As large as what a thumb may mean by it: the load and the air above, too.
  const boat = new Node('boat', { x: 185, y: -70, width: 460, height: 420 }, realBoat);
  const quay = drawing(
    {},
    { box: { x: -420, y: -1100, width: 840, height: 830 }, corner: 20, fill: 0xd9b27a },
    { box: { x: -420, y: -306, width: 840, height: 36 }, corner: 16, fill: 0xf3dcae },
  );
  const water = drawing(
    { opacity: 190 },
    { box: { x: -420, y: -290, width: 840, height: 170 }, fill: 0x52aee8 },
    { box: { x: -420, y: -132, width: 840, height: 14 }, corner: 7, fill: 0xb9e8ff },
  );
  const stones = [-255, -85, 85, 255].map((x, i) =>
    sprite('things/rock', { name: `Stone${i}`, x, y: QUAY, width: 128 }),
  );
  const look = { name: 'tortoise', x: -285, y: BRIDGE.y + 106, width: 168 };
  const tortoise = sprite('things/stone-tortoise-asleep', look);
  const sail = button({
    name: 'anniu',
    colour: 'green',
    label: '开船',
    sign: 'ui/sign-play',
    width: 260,
    height: 100,
    y: -470,
    click: click(Level_PIM_Bridge, 'OnStartBtn'),
  });
  const arch = drawing({ name: 'Qiao' }, ...stoneArch());
  const scenery = [background('sky'), boat, arch, water, quay];
  return new Node('boats', {}, ...scenery, ...stones, tortoise, sail).add(Level_PIM_Bridge, {
    boat,
    realBoat,
    box,
    stones: [...stones, tortoise],
    tortoise,
    ballast,
  });
};
