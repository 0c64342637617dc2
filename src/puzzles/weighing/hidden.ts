import { popIn } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { cutItemAni } from '../../kit/cut';
import { pick } from '../../kit/pick';
import { type Component, Node, type Prefab, sprite } from '../../stage';
import type { Counter } from './Counter';
import { type Good, good, type Lot } from './goods';
import type { Row } from './offers';
import { sale } from './sale';
import { WeighLevel } from './WeighLevel';

export interface Hidden {
  /** What comes to light, in this order; it shares the space of the goods. */
  blindNode: Node;
}

/** Puts hidden things on top of the goods. */
export function bringOut(goods: Node, ...items: Node[]): void {
  for (const item of items) {
    item.moveTo(goods);
    popIn(item.need(cutItemAni).look);
  }
  soundManager.playSound('kaigai');
}

export function lightUp(level: Component, light: Node): void {
  light.active = true;
  level.after(0.6, () => {
    light.active = false;
  });
}

/** Rays on the board. */
export function flash({ given: { board } }: Counter): Node {
  const rays = sprite('ui/rays', { name: 'flash', width: 620, height: 620, active: false });
  board.append(rays);
  return rays;
}

/** The first cut opens a blind box: one of several groups of things is in it. */
export class jot_cutPolygonMeat4 extends WeighLevel<Hidden> {
  private firstCut = false;

  protected override whenCut(): void {
    if (this.firstCut) return;
    this.firstCut = true;
    const group = pick(this.given.blindNode.children);
    bringOut(this.shop.goods, ...group.children);
  }

  /** Who taps the box means to open it. */
  protected override gameEnd(): void {
    if (this.firstCut || this.given.counter.weighed.length > 0) super.gameEnd();
    else this.shop.customer.say(['切一刀，打开看看！']);
  }
}

/**
 * Each cut brings one hidden thing to light, or the first one all of them. What was only a shell
 * around it fades.
 */
export class jot_cutPolygonMeat5 extends WeighLevel<
  Hidden & { istulongMode?: boolean; blinkNode?: Node; isShell?: boolean }
> {
  protected override whenCut(pieces: readonly cutItemAni[]): void {
    const { blindNode, blinkNode, isShell, istulongMode } = this.given;
    const { goods } = this.shop;
    const items = [...blindNode.children];
    if (istulongMode) {
      bringOut(goods, ...items);
      return;
    }
    const [item] = items;
    if (!item) return;
    item.position = pieces[pieces.length - 1].node.position;
    bringOut(goods, item);
    if (blinkNode) lightUp(this, blinkNode);
    if (isShell) for (const { node } of pieces) node.tween().to(0.3, { opacity: 100 });
  }
}

/** Every piece that a knife leaves brings along something of its kind. */
export class jot_cutPolygonMeat8 extends WeighLevel<{ eggNode: Node }> {
  protected override whenCut(pieces: readonly cutItemAni[]): void {
    const { goods } = this.shop;
    for (const { node, middle } of pieces) {
      // The goods' names begin with the number of their kind.
      const kind = this.given.eggNode.children[Number.parseInt(node.name, 10)];
      const item = kind?.children[0];
      if (!item) continue;
      bringOut(goods, item);
      item.worldPosition = middle;
    }
  }
}

/** Wrapped in a box: three pieces of fruit for 30 each. */
const fruitBox = (wanted: number, wish: string, win: string): Row => ({
  goods: [['gift', { size: 0.9 }]],
  total: 147,
  wanted,
  tolerance: 4,
  price: '水果30元一个',
  who: 'monkey',
  wish,
  win,
});
const fruit = (what: Good, size: number): Node => {
  const places = [
    { x: -165, y: -60 },
    { x: 165, y: -60 },
    { x: 0, y: 60 },
  ];
  return new Node(what, {}, ...places.map((place) => good(what, { ...place, size })));
};
const blindBox = (row: Row) => (): Node => {
  const { level, tools, hide } = sale(row);
  const groups = [fruit('apple', 0.77), fruit('kiwi', 1.15), fruit('tangerine', 1.25)];
  return level.add(jot_cutPolygonMeat4, { ...tools, blindNode: hide(...groups) });
};

/** Things come out of the goods when they are cut. */
const full =
  (
    row: Row,
    things: [Good, Lot][],
    { istulongMode = false, flashes = false, isShell = false } = {},
  ) =>
  (): Node => {
    const { level, tools, hide } = sale(row);
    const blindNode = hide(...things.map(([what, lot]) => good(what, lot)));
    const blinkNode = flashes ? flash(tools.counter) : undefined;
    return level.add(jot_cutPolygonMeat5, {
      ...tools,
      blindNode,
      istulongMode,
      blinkNode,
      isShell,
    });
  };

export const prefabs: Record<string, Prefab> = {
  level_cutMeat_33: blindBox(fruitBox(60, '盒子里是什么？来60元的！', '开盲盒，开出好心情！')),
  level_cutMeat_35: blindBox(fruitBox(66, '六六大顺，来66元水果！', '顺顺顺，吃水果都顺！')),

  /** Each doll has a smaller one in it. */
  level_cutMeat_34: full(
    {
      goods: 'doll',
      total: 150,
      wanted: 10,
      tolerance: 2,
      who: 'chick',
      wish: '我要最里面那个，最小的！',
      win: '叽！和我一样小。',
      more: '叽？里面还有更小的！',
    },
    [
      ['doll', { size: 0.68 }],
      ['doll', { size: 0.48 }],
      ['doll', { size: 0.35 }],
    ],
    { isShell: true },
  ),
  level_cutMeat_36: full(
    {
      goods: 'earth',
      total: 600,
      wanted: 300,
      tolerance: 45,
      unit: '万亿吨',
      who: 'monkey',
      wish: '地球太重，我先搬一半。',
      win: '剩下一半，要爱护哦！',
      more: '太重啦，我搬不动！',
      less: '这么一小块，站不下我全家。',
    },
    [['dinosaur', { size: 0.36 }]],
  ),
  level_cutMeat_39_1: full(
    {
      goods: 'gold-egg',
      total: 1000,
      wanted: 600,
      tolerance: 60,
      who: 'wolf',
      wish: '来600元金蛋，里面有什么？',
      win: '发财啦！母鸡在哪儿？',
      more: '太多啦，会被母鸡发现的。',
      less: '再来一点，我要发大财！',
    },
    [
      ['gem', { size: 0.49 }],
      ['gold-1', {}],
      ['star', { size: 0.4 }],
    ],
    { flashes: true },
  ),
  /** Seven pearls in a dragon of paper. */
  level_cutMeat_38: full(
    {
      goods: [['dragon', { y: -10, size: 0.8 }]],
      total: 1360,
      wanted: 300,
      tolerance: 25,
      who: 'man',
      wish: '龙珠100元一颗，我要三颗。',
      win: '再来四颗，就能许愿了！',
      more: '三颗就够，多了我抱不动。',
      less: '三颗哦，再数一数。',
    },
    ([1, 2, 3, 4, 5, 6, 7] as const).map((stars) => {
      const side = stars % 2 ? -1 : 1;
      const place = { x: side * (150 + 22 * (stars % 3)), y: 150 - 46 * stars };
      return [`pearl-${stars}`, place];
    }),
    { istulongMode: true },
  ),

  /** Each piece of apple has a worm, each piece of the pod a pea. */
  level_cutMeat_42: () => {
    const { level, tools, hide } = sale({
      goods: [
        ['peas', { x: 130, y: 0, size: 0.75, name: '1_bg' }],
        ['apple', { x: -130, y: 0, name: '0_bg_u' }],
      ],
      total: 100,
      wanted: 32,
      tolerance: 5,
      who: 'chick',
      wish: '半个苹果，虫子也要，32元！',
      win: '叽叽！虫子比苹果还香。',
      more: '太多啦！半个苹果加一条虫就好。',
      less: '叽？要半个苹果，再加一条虫。',
    });
    const worms = new Node('0', {}, good('worm'), good('worm'), good('worm'), good('worm'));
    const peas = new Node('1', {}, good('pea'), good('pea'), good('pea'), good('pea'));
    return level.add(jot_cutPolygonMeat8, { ...tools, eggNode: hide(worms, peas) });
  },
};
