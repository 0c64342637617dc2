export { crossings } from './crossing';
export { BERTH, type JoinEnd, type JoinedLine, type JoinGiven, JoinLevel } from './JoinLevel';
export { badge, clashMark, dot, inkOf, mat } from './marks';
