import type { PictureName } from '../../stage';

export type Suspect =
  | 'beekeeper'
  | 'birthday-girl'
  | 'chef'
  | 'farmer'
  | 'hunter'
  | 'king'
  | 'man'
  | 'monk'
  | 'old-man'
  | 'policeman'
  | 'strongman'
  | 'worker';

export const pictureOf = (who: Suspect): PictureName => `suspects/${who}`;

/** What they say once they are put together. The innocent tell why the shadow can't be theirs. */
export const words: Readonly<Record<Suspect, string>> = {
  beekeeper: '摘帽子？蜜蜂会蜇我！',
  'birthday-girl': '是我！今天我过生日！',
  chef: '王冠？我只会做生日蛋糕！',
  farmer: '我的草帽从来不摘！',
  hunter: '好眼力，跟我一样准！',
  king: '不是我！我的披风拖到地！',
  man: '我头上是小苗，不是羽毛！',
  monk: '施主好眼力！',
  'old-man': '我头上光溜溜的！',
  policeman: '我的帽子可没插羽毛！',
  strongman: '我也是光头，可我穿短裤！',
  worker: '我戴的是安全帽！',
};

export interface Case {
  people: readonly [Suspect, Suspect, Suspect, Suspect];
  /** The number of whoever threw the shadow. */
  okNum: number;
  /** The number of whoever looks most like him. */
  double: number;
  /** As in the evening. */
  isLong?: boolean;
}

export const cases = {
  // A crown doesn't make a king.
  Level_JOT_people_1: { people: ['birthday-girl', 'chef', 'worker', 'king'], okNum: 0, double: 3 },
  Level_JOT_people_2: {
    people: ['policeman', 'hunter', 'man', 'old-man'],
    okNum: 1,
    double: 2,
    isLong: true,
  },
  // Two of them are bald: only what they wear tells them apart. And two have the same kind of hat.
  Level_JOT_people_3: { people: ['strongman', 'farmer', 'monk', 'beekeeper'], okNum: 2, double: 0 },
} satisfies Record<string, Case>;
