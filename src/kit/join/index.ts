export { crossings } from './crossing';
export { type JoinEnd, type JoinedLine, type JoinGiven, JoinLevel } from './JoinLevel';
export { badge, clashMark, dot, inkOf, mat } from './marks';
