export { crossings } from './crossing';
export { BERTH, type JoinEnd, type JoinGiven, JoinLevel } from './JoinLevel';
export { clashMark, dot, inkOf, kindBadge, mat } from './marks';
