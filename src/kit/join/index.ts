export { type JoinEnd, type JoinedLine, type JoinGiven, JoinLevel } from './JoinLevel';
export { inkOf, mat } from './marks';
