import type { Who } from '../../kit/actors';
import type { Dish } from './helpings';

/** What every customer wants. */
export const WISH = '来三菜一汤';

/** What customers say. */
export interface Lines {
  normal: string[];
  angry: string[];
  win: string[];
  lose: string[];
}

/** One canteen: who is hungry, and what there is to eat. */
export interface Menu {
  who: Who;
  lines: Lines;
  /** By the names of the trays: a number and the kind of food. */
  dishes: Record<string, Dish>;
  /** The customer's plate from the left: "cai" is for a dish, "tang" for the soup. */
  plate: ('cai' | 'tang')[];
  /** What the hand that holds a full ladle should do. */
  hint: string;
  /** At the end the boss tells what he thinks of how much was saved. */
  rated?: boolean;
}

const lines: Lines = {
  normal: ['肉肉肉，给我点肉！', '您高抬贵手，求求了', '一个靓仔吃这么少合适吗？'],
  angry: ['抖抖抖，你在抖什么？', '再抖不给钱了啊', '抖这么少，你很辛苦吧'],
  win: ['我吃个饭容易吗！'],
  lose: ['偌大食堂却没我一席之地'],
};

const ODD = '怎么饭里掺了奇怪东西？';

const pork: Dish = { label: '红烧肉', pieces: ['things/pork'], surprise: 'things/socks' };
const greens: Dish = {
  label: '炒青菜',
  pieces: ['things/leafy-green'],
  size: 60,
  surprise: 'things/caterpillar',
};
const tofuSoup: Dish = {
  label: '豆腐汤',
  pieces: ['things/tofu'],
  size: 34,
  surprise: 'things/key',
};

export const menus: Record<string, Menu> = {
  level_dacai: {
    who: 'worker',
    lines: { ...lines, lose: [...lines.lose, '妈妈，救我，我要回家'] },
    dishes: {
      '0_r': pork,
      '1_r': { label: '大鸡腿', pieces: ['things/drumstick'], size: 66, surprise: 'things/shoe' },
      '2_r': { label: '油焖虾', pieces: ['things/shrimp'], size: 60, surprise: 'things/crab' },
      '0_s': greens,
      '1_s': {
        label: '番茄炒蛋',
        pieces: ['things/egg-fried', 'things/tomato'],
        surprise: 'things/toothbrush',
      },
      '0_t': tofuSoup,
    },
    plate: ['cai', 'cai', 'cai', 'tang'],
    hint: '别抖，拖到餐盘里',
  },
  // The cook has had ideas.
  level_dacai2: {
    who: 'strongman',
    lines: {
      ...lines,
      angry: [...lines.angry, ODD],
      lose: [...lines.lose, '妈妈，救我，我要回家'],
    },
    dishes: {
      '0_t': { label: '棒棒糖汤', pieces: ['things/lollipop'], size: 44, surprise: 'things/duck' },
      '0_r': {
        label: '月饼炒辣椒',
        pieces: ['things/mooncake', 'things/chilli'],
        surprise: 'things/dice',
      },
      '0_s': {
        label: '香蕉炒玉米',
        pieces: ['things/banana', 'things/corn'],
        surprise: 'things/snail',
      },
      '1_r': {
        label: '草莓炒培根',
        pieces: ['things/strawberry', 'things/bacon'],
        surprise: 'things/socks',
      },
      '1_s': {
        label: '西瓜炒蘑菇',
        pieces: ['things/watermelon', 'things/mushroom'],
        surprise: 'things/frog',
      },
      '2_r': {
        label: '甜甜圈烧肉',
        pieces: ['things/doughnut', 'things/pork'],
        surprise: 'things/wheel',
      },
    },
    plate: ['tang', 'cai', 'cai', 'cai'],
    hint: '别抖，拖到餐盘里',
  },
  level_dacai3: {
    who: 'pig',
    lines: { ...lines, angry: [...lines.angry, ODD] },
    dishes: {
      '0_r': pork,
      '1_r': { label: '炸饺子', pieces: ['things/dumpling'], size: 58, surprise: 'things/coin' },
      '2_r': { label: '五花肉', pieces: ['things/bacon'], size: 58, surprise: 'things/ruler' },
      '0_y': { label: '红烧鱼', pieces: ['things/fish-fried'], size: 85, surprise: 'things/hook' },
      '0_s': greens,
      '0_t': tofuSoup,
    },
    plate: ['cai', 'cai', 'tang', 'cai'],
    hint: '左右抖一抖，再拖到餐盘里',
    rated: true,
  },
};
