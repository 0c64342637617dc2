import type { Who } from '../../kit/actors';
import type { PictureName } from '../../stage';

/** What is for sale: a picture and its price. */
export type Good = [picture: PictureName, price: number];

export interface Offer {
  who: Who;
  wish: string;
  /** What the customer wants to spend. */
  wanted: number;
  says: string[];
  /** When it gets too expensive. */
  tooMuch: string[];
  thanks: string;
  /**
   * What the goods say when exactly these lie on the scale: each by its place on the shelf and its
   * price, in alphabetical order.
   */
  hints?: Record<string, string>;
  /** When many small ones lie there. */
  crowded?: string;
}

export interface ShelfOffer extends Offer {
  goods: Good[];
  /** Somebody has nibbled at some of them; then they are cheaper. */
  nibbler: PictureName;
  reduced: number[];
}

export const shelves: Record<string, ShelfOffer> = {
  level_maiCai: {
    who: 'rabbit',
    wish: '来20元月饼',
    wanted: 20,
    goods: [
      ['things/mooncake-white', 0.1],
      ['things/mooncake-pink', 1.5],
      ['things/mooncake-green', 2.7],
      ['things/mooncake', 5.4],
      ['things/mooncake-brown', 20.1],
      ['things/mooncake-gold', 888.8],
    ],
    nibbler: 'figures/head-mouse',
    reduced: [0.05, 1, 2, 5, 15, 88],
    says: ['每种都来点，不差钱', '你这馅怎么有点奇怪', '你这有蛋黄莲蓉的吗', '金黄饱满，皮薄馅靓'],
    tooMuch: ['再错就不礼貌了'],
    thanks: '月饼里藏着家的味道',
    hints: { '4_20.1': '我就贵一毛！\n换一个试试？', '4_15': '还剩5元，\n再来一个！' },
  },
  level_maiCai_2: {
    who: 'monkey',
    wish: '来100元水果',
    wanted: 100,
    goods: [
      ['things/apple', 5.7],
      ['things/watermelon', 0.1],
      ['things/banana', 2.2],
      ['things/grapes', 8],
      ['things/pineapple', 16.5],
      ['things/cherries', 100.1],
    ],
    nibbler: 'things/caterpillar',
    reduced: [5, 0.05, 2, 7.5, 15, 50],
    says: ['每种都来点，不差钱', '有没有酸甜爽口的水果？', '这个西瓜便宜，多来点'],
    tooMuch: ['再错就不礼貌了', '一点点就这么贵吗？'],
    thanks: '你没掺坏的给我吧？',
    crowded: '好挤呀……\n全换成樱桃吧！',
    hints: {
      '5_100.1': '我就贵一毛！\n换一份试试？',
      '5_50': '有虫，半价！\n这样的再来一份？',
      '5_100.1 + 5_50': '两份都要半价的！',
    },
  },
};

/** The price is a surprise: what looks plain may cost a fortune. */
export const fridge: Offer & { layers: [Good[], Good[]] } = {
  who: 'man',
  wish: '来10块钱冰激凌',
  wanted: 10,
  layers: [
    [
      ['things/popsicle-white', 0.5],
      ['things/popsicle-pink', 66],
      ['things/ice-cream', 4],
      ['things/popsicle-white', 0.5],
      ['things/shaved-ice', 18],
      ['things/popsicle-green', 1.5],
      ['things/popsicle-brown', 3],
    ],
    [
      ['things/popsicle-yellow', 2.5],
      ['things/sundae', 6],
      ['things/popsicle-pink', 66],
      ['things/lollipop', 9.9],
      ['things/popsicle-yellow', 2.5],
      ['things/shaved-ice', 18],
    ],
  ],
  says: [
    '我怎么记得原价是5毛',
    '这是人吃雪糕还是雪糕吃人',
    '冰淇淋那么凉，哪来的热量',
    '上次吃过这个，太甜了',
    '还没吃，心就开始凉了',
  ],
  tooMuch: [
    '有雪糕刺客，快来护驾',
    '假如雪糕欺骗了你',
    '咱不是买不起，是吃不下',
    '这个价格，一定是我拿错了',
  ],
  thanks: '透心凉，心飞扬',
};
