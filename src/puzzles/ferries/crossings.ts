import type { Crossing } from './crossing';

export interface River extends Crossing {
  /** What the player must know. */
  task: string;
  /** What an empty boat is answered. */
  empty?: string;
  /** And one that is under way already. */
  busy?: string;
  /** All who are left alone have their meal, but not before the boat is across. */
  isFeast?: boolean;
}

/** The rivers by the names of their levels. */
export const rivers: Record<string, River> = {
  Level_KAV_WolfAndSheep: {
    cast: '人羊狼菜',
    seats: 2,
    rowers: '人',
    rules: ['狼,羊,人', '羊,菜,人'],
    empty: '它不会划船',
    task: '他们要过河，小船一次只能载2个，并且只有农夫会划船。同时羊和狼都不能离开农夫，不然羊吃掉白菜，狼会吃羊',
  },
  Level_KAV_WolfAndSheep2: {
    cast: '狼狼狼羊羊羊',
    seats: 2,
    rules: ['狼狼,羊'],
    task: '动物过河，船一次只能带2只动物，同一岸狼数量大于羊时，羊就会被吃掉。空船不能用',
  },
  // 黑 and 白 are the big sheep, 墨 and 雪 their children.
  Level_KAV_WolfAndSheep3: {
    cast: '猎黑墨墨白雪雪狼',
    seats: 2,
    rowers: '猎黑白',
    rules: ['狼,黑,猎', '狼,墨,猎', '狼,白,猎', '狼,雪,猎', '黑,雪,白', '白,墨,黑'],
    task: '它们要过河，其中只有大羊和猎人能开船。当狼离开猎人时，狼会攻击羊。当两只大羊分开时，大羊会攻击另一只羊的孩子。',
  },
  Level_KAV_WolfAndSheep4: {
    cast: '羊羊羊羊羊羊羊',
    equalTrips: 3,
    task: '7只羊过河，必须要三次运完，要求每次运过去的羊必须同样多。',
  },
  Level_KAV_WolfAndSheep5: {
    cast: '大大大小小小',
    weights: { 大: 1, 小: 0.5 },
    bears: 1,
    task: '三个大人和三个小孩要过河，船最多只能承受一个大人或者两个小孩的重量',
  },
  Level_DU_CrossRiver: {
    cast: '人羊菜牛牛狼狼',
    seats: 3,
    rowers: '人',
    rules: ['羊,菜,人', '牛,菜,人', '狼,羊,人', '狼狼,牛,人'],
    empty: '船是空的',
    busy: '船正在移动!!',
    isFeast: true,
    task: '只有农夫能划船，船上最多承载3个。农夫不在时，羊和牛会吃白菜，狼会吃羊，狼比牛多，狼会吃牛。',
  },
  Level_DU_CrossRiver02: {
    cast: '人菜羊羊羊狼狐',
    seats: 3,
    rowers: '人',
    rules: ['羊,菜,人', '狼,羊,人', '狐,羊羊,人'],
    empty: '船是空的',
    busy: '船正在移动!!',
    isFeast: true,
    task: '只有农夫能划船，船上最多承载3个。农夫不在时，羊会吃白菜，狼会吃羊，羊比狐狸多时，狐狸不会吃羊',
  },
};
