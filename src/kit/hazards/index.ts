// What bee stages and their kin are built of besides `bodies`. All of it wakes up when play begins.

export { gear } from './gear';
export { bomb, JOT_boom } from './JOT_boom';
export { electricBoard, JOT_dianwenpai } from './JOT_dianwenpai';
export { JOT_longjuanfeng, whirlwind } from './JOT_longjuanfeng';
export { JOT_rongjiang, volcano } from './JOT_rongjiang';
export { JOT_tanhuang, spring } from './JOT_tanhuang';
export { later, passable } from './later';
export { lava } from './lava';
