import type { PictureName } from '../../stage';
import type { Remarks } from './Counter';
import type { Lots } from './goods';
import type { Offer } from './shop';

/** A level in which nothing but the goods and the order is new. */
export interface Row extends Omit<Offer, 'remarks' | 'unit'> {
  goods: Lots;
  unit?: string;
  /** What the customer says at the end. */
  win: string;
  more?: string;
  less?: string;
  blocked?: string;
  /** Small things on the goods. */
  riders?: Rider[];
}

export interface Rider {
  x: number;
  y: number;
  /** None where the goods' own picture shows it. */
  picture?: PictureName;
  height?: number;
  /** No knife comes that near to its middle. */
  hard?: number;
}

export const remarks = ({ win, more, less, blocked = '' }: Row): Remarks => ({
  win: [win],
  more: more ? [more] : ['多啦多啦，拿回案板切掉一点。', '太多了，我可付不起。'],
  less: less ? [less] : ['少了点，再加一点吧。', '就这么点？还差一些呢。'],
  none: ['切好了就放到秤上。', '放到秤上，看看够不够。'],
  blocked: [blocked],
});

export const rows: Record<string, Row> = {
  level_cutMeat_1: {
    goods: 'pizza',
    ...{ total: 600, wanted: 300, tolerance: 30, unit: 'g' },
    who: 'pig',
    wish: '来300g披萨，正好一半！',
    win: '刚刚好！另一半……也给我吧。',
  },
  level_cutMeat_2: {
    goods: [['baguette', { angle: -45 }]],
    ...{ total: 600, wanted: 200, tolerance: 24, unit: 'g' },
    who: 'mouse',
    wish: '来200g法棍，三分之一就够啦。',
    win: '够我吃一个月了！',
    less: '这么短？只够当牙签。',
    more: '太长了，搬不进洞里！',
  },
  level_cutMeat_3: {
    goods: 'watermelon',
    ...{ total: 100, wanted: 25, tolerance: 4 },
    who: 'monkey',
    wish: '来25元西瓜，要四分之一。',
    win: '真甜！籽儿我也不吐。',
  },
  level_cutMeat_4: {
    goods: 'ham',
    ...{ total: 120, wanted: 90, tolerance: 6 },
    who: 'dog',
    wish: '来90元火腿，骨头也要！',
    win: '汪！剩下那块你留着吧。',
    more: '汪！这么大，我叼不动。',
    less: '汪？你切掉太多了。',
  },
  level_cutMeat_5: {
    goods: [
      ['strawberry', { x: -200, y: 70 }],
      ['strawberry', { x: 0, y: 70 }],
      ['strawberry', { x: 200, y: 70 }],
      ['strawberry', { x: -100, y: -95 }],
      ['strawberry', { x: 100, y: -95 }],
    ],
    ...{ total: 500, wanted: 250, tolerance: 20 },
    who: 'rabbit',
    wish: '来250元进口草莓吧。',
    win: '两颗半，一点不差！',
    more: '太多啦，我的小篮子装不下。',
    less: '这么点，做不成蛋糕呀。',
  },
  level_cutMeat_7: {
    goods: [
      ['gold-4', { x: -50, y: 70, size: 0.85 }],
      ['gold-1', { x: 195, y: 70, size: 0.85 }],
      ['gold-3', { x: 98, y: -70, size: 0.85 }],
      ['gold-2', { x: -146, y: -70, size: 0.85 }],
    ],
    ...{ total: 10000, wanted: 7000, tolerance: 300 },
    who: 'wolf',
    wish: '来7000元金条，最好别切坏。',
    win: '不用切也行，聪明！',
    more: '太沉了，我扛着跑不快！',
    less: '一个印是一千，再数一数？',
  },
  level_cutMeat_8: {
    goods: 'villa',
    ...{ total: 1000000, wanted: 500000, tolerance: 70000 },
    who: 'cat',
    wish: '一整套买不起，来半套别墅。',
    win: '半套也是家！谁要另一半？',
    more: '贷款要还到下辈子了！',
    less: '这只够放一张床。',
  },
  level_cutMeat_9: {
    goods: 'gem',
    ...{ total: 20000, wanted: 5000, tolerance: 1200 },
    who: 'mouse',
    wish: '来5000元宝石，求婚用！',
    win: '她一定会答应的！',
    more: '太大了，她的手会抬不起来！',
    less: '这么小，她看不见呀。',
  },
  level_cutMeat_11: {
    goods: 'cheese',
    // The face above the holes, or a strip below them.
    ...{ total: 360, wanted: 60, tolerance: 15 },
    who: 'mouse',
    wish: '来60元奶酪，洞可不算钱！',
    win: '吱！这下一点都不亏。',
    less: '吱？还不够我塞牙缝。',
    more: '太多啦！洞又不能吃，我可不买。',
  },
  level_cutMeat_12: {
    goods: 'mooncake',
    ...{ total: 90, wanted: 30, tolerance: 4 },
    who: 'rabbit',
    wish: '三个人分一个，我要一份。',
    win: '中秋快乐！',
    more: '切得太多啦，另外两人要哭了。',
    less: '说好三人平分，你偷吃了？',
  },
  level_cutMeat_13: {
    goods: 'croissant',
    // A quarter: both tips as they are baked.
    ...{ total: 80, wanted: 20, tolerance: 6 },
    who: 'chick',
    wish: '来20元，两头的尖尖正好！',
    win: '叽！咔嚓咔嚓，真香。',
    more: '太多啦！我吃尖尖，中间的归你。',
    less: '才这么点？尖尖有两个呢！',
  },
  level_cutMeat_14: {
    goods: 'steak',
    ...{ total: 1000, wanted: 250, tolerance: 45, unit: 'g' },
    who: 'dog',
    wish: '来半斤牛排，骨头可切不动。',
    win: '半斤就是250g，你真懂！',
    more: '超过半斤啦，我在控制体重。',
    less: '汪？舌头都比它重。',
    blocked: '骨头太硬，绕开切吧！',
    riders: [{ x: 49, y: 86, hard: 36 }],
  },
  level_cutMeat_15: {
    goods: 'cake',
    ...{ total: 100, wanted: 65, tolerance: 8 },
    who: 'pig',
    wish: '给你100元，找我35元。',
    win: '算得准，切得也准！',
    more: '切多啦，你就找不了我35元了。',
    less: '100减35，再算一算？',
  },
  level_cutMeat_16: {
    goods: [['fish', { size: 0.9 }]],
    // All but the tail.
    ...{ total: 48, wanted: 40, tolerance: 3 },
    who: 'cat',
    wish: '来40元鱼，尾巴留给你。',
    win: '喵——这鱼游不走了。',
    less: '只把尾巴留下，别的都归我！',
    more: '尾巴都是刺，切掉切掉！',
  },
  level_cutMeat_17: {
    goods: [['chocolate', { size: 0.92 }]],
    // A little over: the bar's corners are round, and a row of four still costs 40.
    ...{ total: 240.6, wanted: 70, tolerance: 4, price: '共240元' },
    who: 'sheep',
    wish: '一格10元，我要七格。',
    win: '七格，一格不少！',
    more: '多啦，掰掉几格。',
    less: '数一数，还不到七格。',
  },
  level_cutMeat_18: {
    goods: 'banknote',
    ...{ total: 100, wanted: 30, tolerance: 4 },
    who: 'monkey',
    wish: '你没有零钱？那就切一块给我。',
    win: '这……还能花出去吗？',
    more: '找多啦，老板你要亏本了！',
    less: '还差一点，别想糊弄猴子。',
  },
  level_cutMeat_19: {
    goods: [['painting', { size: 0.9 }]],
    ...{ total: 1000, wanted: 50, tolerance: 16 },
    who: 'chick',
    wish: '我只有50元，买名画的一个角。',
    win: '叽！我也有名画了。',
    more: '叽！这么大一块，我买不起。',
    less: '只有画框呀，再往里切一点！',
  },
  level_cutMeat_20: {
    goods: [
      ['kiwi', { x: -180 }],
      ['tangerine', { x: 0, y: 10 }],
      ['lemon', { x: 175, y: 10 }],
    ],
    ...{ total: 60, wanted: 30, tolerance: 6 },
    who: 'monkey',
    wish: '每样来一半，一刀行不行？',
    win: '一刀三果，大侠！',
    more: '每样一半就好，我只有两只手。',
    less: '还不够哦，三样都要一半。',
  },
  level_cutMeat_21: {
    goods: 'star',
    ...{ total: 100, wanted: 10, tolerance: 5 },
    who: 'sheep',
    wish: '摘不到星星，买一个角吧。',
    win: '今晚就挂在床头。',
    more: '切这么多，星星会疼的。',
    less: '这么小，晚上都看不见。',
    wears: 'things/star',
  },
  level_cutMeat_22: {
    goods: 'sausage',
    ...{ total: 360, wanted: 100, tolerance: 18 },
    who: 'dog',
    wish: '来100元香肠，直的那段正好！',
    win: '汪！夹进面包，就是热狗。',
    less: '这么短？面包要笑话我了。',
    more: '太多啦！我的面包可不会拐弯。',
  },
  level_cutMeat_23: {
    goods: 'pear',
    ...{ total: 20, wanted: 10, tolerance: 1 },
    who: 'pig',
    wish: '来半个梨，再送片叶子当帽子！',
    win: '好看吗？还能当零食。',
    more: '比一半多啦，我只付半个的钱。',
    less: '还不到一半，梨的肚子胖着呢！',
    wears: 'things/leaf',
  },
  level_cutMeat_24: {
    goods: 'moon',
    ...{ total: 2000, wanted: 1500, tolerance: 110 },
    who: 'wolf',
    wish: '来1500元月亮，别太圆，我怕变身……',
    win: '嗷呜——！咳，失礼了。',
    more: '太圆了！我的毛要长出来了！',
    less: '这么细一弯，嗷都嗷不响。',
    wears: 'things/moon',
  },
  level_cutMeat_25: {
    goods: 'pizza',
    ...{ total: 80, wanted: 40, tolerance: 4 },
    who: 'pig',
    wish: '来一半，嘘……别吵醒它。',
    win: '它还在睡，我们快走。',
    more: '太多啦，小猫要没地方睡了。',
    less: '还不够，另一边也切一块吧。',
    blocked: '嘘！差点碰到小猫！',
    riders: [{ picture: 'things/cat-asleep', x: 0, y: 0, height: 110, hard: 50 }],
  },
  level_cutMeat_26: {
    goods: 'cake-bitten',
    ...{ total: 200, wanted: 100, tolerance: 13 },
    who: 'mouse',
    wish: '谁偷吃了？剩下的我要一半。',
    win: '咳，不是我偷吃的……',
    more: '这就超过一半啦，给小偷留点。',
    less: '还不到一半！这次也不是我……',
  },
  level_cutMeat_27: {
    goods: 'heart',
    ...{ total: 1314, wanted: 520, tolerance: 75 },
    who: 'sheep',
    wish: '来520元爱心，蝴蝶结别剪坏！',
    win: '剩下的794元，留给自己。',
    less: '这么一点点爱，可不够520。',
    more: '多啦！贴着蝴蝶结，再切掉一点。',
    blocked: '别剪蝴蝶结！我打了一晚上！',
    riders: [-133, -83, -30].map((x) => ({ x, y: 14, hard: 38 })),
  },
  level_cutMeat_28: {
    goods: 'flatbread',
    ...{ total: 80, wanted: 10, tolerance: 2 },
    who: 'chick',
    wish: '八个人分，我要一份。',
    win: '对半、对半、再对半！',
    more: '太多啦！再对半切一刀？',
    less: '我再小，也要吃满一份呀。',
  },
  level_cutMeat_29: {
    goods: 'clock',
    ...{ total: 60, wanted: 10, tolerance: 2, unit: '分钟' },
    who: 'wolf',
    wish: '时间就是金钱，来10分钟！',
    win: '赚了10分钟，去睡觉。',
    more: '这么多时间？我会迟到的！',
    less: '这点时间，一眨眼就没了。',
  },
  level_cutMeat_30: {
    goods: 'lobster',
    // Each claw is 50.
    ...{ total: 320, wanted: 100, tolerance: 22 },
    who: 'cat',
    wish: '两只大钳子，100元包起来。',
    win: '小心，它还想夹我！',
    less: '一只钳子怎么夹？我要一双！',
    more: '我只要钳子！它瞪着我呢。',
  },
  level_cutMeat_31: {
    goods: [
      ['tomato', { x: -165, y: 75 }],
      ['corn', { x: -70, y: -85 }],
      ['eggplant', { x: 50, y: 80 }],
      ['carrot', { x: 165, y: -75 }],
    ],
    // All of it, at a fifth off.
    ...{ total: 100, wanted: 80, tolerance: 2, discount: 0.8, sign: '今天打八折' },
    who: 'rabbit',
    wish: '打八折？那我花80元！',
    win: '打完折全归我，格外香！',
    less: '打完八折，80元不止买这么点吧？',
  },
  level_cutMeat_32: {
    goods: [['chocolate', { size: 0.92 }]],
    // The whole bar: the customer pays a little less, he doesn't want less.
    ...{ total: 238, wanted: 235, tolerance: 3 },
    who: 'pig',
    wish: '抹个零头，235元卖不卖？',
    win: '零头抹掉啦，老板大气！',
    less: '我抹的是零钱，不是巧克力！',
  },
  level_cutMeat_41: {
    goods: 'cake-birthday',
    ...{ total: 360, wanted: 120, tolerance: 12 },
    who: 'rabbit',
    wish: '切120元，许愿前别碰蜡烛！',
    win: '愿望是：天天有蛋糕！',
    more: '太多啦，大家还等着分呢。',
    less: '才这么点？我可是寿星！',
    blocked: '哎呀，蜡烛！绕开切吧。',
    riders: [
      { x: 81, y: 85 },
      { x: -81, y: -65 },
      { x: -175, y: 65 },
      { x: 180, y: -45 },
    ].map((place) => ({ picture: 'things/candle', ...place, height: 110, hard: 22 })),
  },
};
