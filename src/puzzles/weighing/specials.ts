import { colours } from '../../framework/parts';
import { actor, type Who } from '../../kit/actors';
import {
  drawing,
  Label,
  Node,
  type Point,
  type Prefab,
  type Shape,
  sprite,
  text,
} from '../../stage';
import type { Counter } from './Counter';
import { jot_cutPolygonMeat2, jot_cutPolygonMeat3 } from './caviar';
import { type Good, good, type Lot } from './goods';
import { heart } from './heart';
import { Joker } from './Joker';
import { jot_drawPolygonMeat } from './jot_drawPolygonMeat';
import type { Rider, Row } from './offers';
import { sale } from './sale';
import { bubble, tag } from './shop';
import {
  jot_cutPolygonMeat4,
  jot_cutPolygonMeat5,
  jot_cutPolygonMeat6,
  jot_cutPolygonMeat7,
  jot_cutPolygonMeat8,
} from './surprises';

type Place = [x: number, y: number];

const caviar = (...places: Place[]): Rider[] =>
  places.map(([x, y]) => ({ x, y, picture: 'things/caviar-grain', height: 46 }));

const square = (far: number): Place[] => [
  [-far, far],
  [far, far],
  [far, -far],
  [-far, -far],
];

const toast: Row = {
  goods: 'toast',
  ...{ total: 30000, wanted: 10000, tolerance: 1500 },
  who: 'cat',
  wish: '来10000元鱼子酱，三分之一。',
  win: '一口一万，慢慢嚼……',
  riders: caviar(...[-110, -37, 37, 110].flatMap((x) => [-95, 0, 95].map((y): Place => [x, y]))),
};

const oneGrain: Row = {
  goods: 'toast',
  ...{ total: 80, wanted: 10, tolerance: 2 },
  who: 'mouse',
  wish: '我只有10块钱，来一粒鱼子酱。',
  win: '一粒也是鱼子酱！',
  more: '太多粒了，我只买得起一粒！',
  less: '鱼子酱呢？吐司我家里有。',
  riders: caviar(...square(110), ...square(40)),
};

/** Wrapped in a box: three pieces of fruit for 30 each. */
const fruitBox = (wanted: number, wish: string, win: string): Row => ({
  goods: [['gift', { size: 0.9 }]],
  ...{ total: 145, wanted, tolerance: 4 },
  ...{ who: 'monkey', wish, win },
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
  const { level, counter, riders, layer } = sale(row);
  const groups = [fruit('apple', 1.15), fruit('kiwi', 1.15), fruit('tangerine', 1.25)];
  const blindNode = Object.assign(layer('hidden', ...groups), { active: false });
  return level.add(jot_cutPolygonMeat4, { counter, riders, blindNode });
};

/** Things come out of the goods when they are cut. */
const full =
  (row: Row, things: [Good, Lot][], how: { istulongMode?: boolean; hasFlash?: boolean } = {}) =>
  (): Node => {
    const { level, counter, riders, layer } = sale(row);
    const items = things.map(([what, lot]) => good(what, lot));
    const blindNode = Object.assign(layer('hidden', ...items), { active: false });
    const { istulongMode, hasFlash } = how;
    const blinkNode = hasFlash ? flash(counter) : undefined;
    return level.add(jot_cutPolygonMeat5, { counter, riders, blindNode, istulongMode, blinkNode });
  };

/** Rays on the board. */
function flash({ given: { board } }: Counter): Node {
  const rays = sprite('ui/rays', { name: 'flash', width: 620, height: 620, active: false });
  board.append(rays);
  return rays;
}

/** Somebody who stands on the board and talks. */
function joker(who: Who, height: number, { given: { board } }: Counter, place: Point): Joker {
  const talk = Object.assign(bubble('', { width: 270, height: 90, size: 28 }), {
    ...{ y: height / 2 + 70, active: false },
  });
  const node = actor(who, { x: place.x, y: board.y + place.y, height, order: 3 });
  node.append(talk);
  board.parent?.append(node);
  node.add(Joker, { bubble: talk, words: talk.children[0].need(Label), board });
  return node.need(Joker);
}

const lasso = (row: Row, pattern?: Point[]) => (): Node => {
  const { level, counter, layer } = sale(row);
  const { board, goods } = counter.given;
  const rest = Object.assign(sale(row).counter.given.goods, {
    name: 'rest',
    opacity: 70,
    order: 0,
  });
  level.append(rest.detach());
  const dashes: Shape[] = pattern
    ? [{ line: pattern, closed: true, stroke: { color: 0xf78fb0, width: 9, dash: [18, 18] } }]
    : [];
  goods.children[0].find('inside')?.append(drawing({}, ...dashes));
  const hint = { size: 30, color: colours.ink, y: 26 - board.height / 2 + 50 };
  const tipNode = text('请绘制不交叉的线条', { name: 'tip', ...hint });
  const state = tag('移动', { x: 335, y: board.height / 2 - 69, anchorX: 1 });
  board.append(tipNode, state);
  return level.add(jot_drawPolygonMeat, {
    ...{ counter, rest, tipNode },
    draw: layer('draw', drawing()).children[0],
    operateLabel: state.children[0].need(Label),
  });
};

export const specials: Record<string, Prefab> = {
  level_cutMeat_6: () => {
    const { level, counter, riders } = sale(toast);
    return level.add(jot_cutPolygonMeat2, { counter, riders });
  },
  level_cutMeat_10: () => {
    const { level, counter, riders } = sale(oneGrain);
    return level.add(jot_cutPolygonMeat3, { counter, riders });
  },
  level_cutMeat_33: blindBox(fruitBox(60, '水果30元一个，来60元的！', '开盲盒，开出好心情！')),
  level_cutMeat_35: blindBox(fruitBox(66, '六六大顺，来66元水果！', '顺顺顺，吃水果都顺！')),

  /** Each doll has a smaller one in it. */
  level_cutMeat_34: full(
    {
      goods: 'doll',
      ...{ total: 150, wanted: 10, tolerance: 2 },
      who: 'chick',
      wish: '我要最里面那个，最小的！',
      win: '叽！和我一样小。',
    },
    [
      ['doll', { size: 0.68 }],
      ['doll', { size: 0.48 }],
      ['doll', { size: 0.35 }],
    ],
  ),
  level_cutMeat_36: full(
    {
      goods: 'earth',
      ...{ total: 600, wanted: 300, tolerance: 45, unit: '万亿吨' },
      who: 'monkey',
      wish: '地球太重，我先搬一半。',
      win: '剩下一半，要爱护哦！',
    },
    [['dinosaur', { size: 0.36 }]],
  ),
  level_cutMeat_39_1: full(
    {
      goods: 'gold-egg',
      ...{ total: 1000, wanted: 600, tolerance: 60 },
      who: 'wolf',
      wish: '来600元金蛋，里面有什么？',
      win: '发财啦！母鸡在哪儿？',
    },
    [
      ['gem', { size: 0.49 }],
      ['gold-1', {}],
      ['star', { size: 0.4 }],
    ],
    { hasFlash: true },
  ),
  /** Seven pearls in a dragon of paper. */
  level_cutMeat_38: full(
    {
      goods: [['dragon', { y: -10, size: 0.8 }]],
      ...{ total: 1360, wanted: 300, tolerance: 25 },
      who: 'man',
      wish: '龙珠100元一颗，我要三颗。',
      win: '再来四颗，就能许愿了！',
    },
    ([1, 2, 3, 4, 5, 6, 7] as const).map((stars) => {
      const side = stars % 2 ? -1 : 1;
      const place = { x: side * (150 + 22 * (stars % 3)), y: 150 - 46 * stars };
      return [`pearl-${stars}`, place];
    }),
    { istulongMode: true },
  ),

  level_cutMeat_37: () => {
    const { level, counter, riders, layer } = sale({
      goods: [
        ['coconut', { x: -165, y: -20, size: 0.8, name: '0_bg' }],
        ['coconut', { x: 0, y: -20, size: 0.8, name: '1_bg' }],
        ['coconut', { x: 165, y: -20, size: 0.8, name: '2_bg' }],
      ],
      ...{ total: 300, wanted: 150, tolerance: 20 },
      who: 'pig',
      wish: '来150元椰子，一个半。',
      win: '总算切到了！好喝！',
    });
    const items = [
      good('kiwi', { size: 0.4 }),
      good('strawberry', { size: 0.5 }),
      good('lemon', { size: 0.4 }),
    ];
    const blindNode = Object.assign(layer('hidden', ...items), { active: false });
    const monkey = joker('monkey', 230, counter, { x: 0, y: -110 });
    const taunts = ['你切不到', '你又切不到'];
    return level.add(jot_cutPolygonMeat6, { counter, riders, blindNode, joker: monkey, taunts });
  },

  level_cutMeat_40: () => {
    const { level, counter, riders, layer } = sale({
      goods: [],
      ...{ total: 400, wanted: 250, tolerance: 14 },
      who: 'cat',
      wish: '来250元月饼。咦，月饼呢？',
      win: '月饼真圆，兔子真好！',
    });
    const cakes = [-180, -60, 60, 180].map((x, i) =>
      good('mooncake', { x, y: i % 2 ? -65 : 65, size: 0.45 }),
    );
    const blindNode = Object.assign(layer('hidden', ...cakes), { active: false });
    const rabbit = joker('rabbit', 330, counter, { x: 0, y: -170 });
    const taunts = ['呜~~~，别切我', '我给你月饼，别切我呀'];
    const given = { joker: rabbit, taunts, blinkAniNode: flash(counter) };
    return level.add(jot_cutPolygonMeat7, { counter, riders, blindNode, ...given });
  },

  /** Each piece of apple has a worm, each piece of the pod a pea. */
  level_cutMeat_42: () => {
    const { level, counter, riders, layer } = sale({
      goods: [
        ['peas', { x: 130, y: 0, size: 0.75, name: '1_bg' }],
        ['apple', { x: -130, y: 0, size: 1.5, name: '0_bg_u' }],
      ],
      ...{ total: 100, wanted: 32, tolerance: 5 },
      who: 'chick',
      wish: '半个苹果，虫子也要，32元！',
      win: '叽叽！虫子比苹果还香。',
    });
    const worms = new Node('0', {}, good('worm'), good('worm'), good('worm'), good('worm'));
    const peas = new Node('1', {}, good('pea'), good('pea'), good('pea'), good('pea'));
    const eggNode = Object.assign(layer('hidden', worms, peas), { active: false });
    return level.add(jot_cutPolygonMeat8, { counter, riders, eggNode });
  },

  level_DrawMeat_1: lasso(
    {
      goods: 'cake',
      ...{ total: 1560, wanted: 520, tolerance: 90 },
      who: 'sheep',
      wish: '画个爱心，要520元的！',
      win: '我也爱你，店长！',
    },
    heart(158754 / 3),
  ),
  level_DrawMeat_2: lasso({
    goods: 'chocolate',
    ...{ total: 942, wanted: 314, tolerance: 45 },
    who: 'mouse',
    wish: '画个圆，要314元巧克力。',
    win: '3.14，真是圆周率的味道！',
  }),
  level_DrawMeat_3: lasso({
    goods: 'mooncake',
    ...{ total: 400, wanted: 100, tolerance: 15 },
    who: 'rabbit',
    wish: '画颗星星，要100元的。',
    win: '星星和月亮，都在这儿了。',
  }),
};
