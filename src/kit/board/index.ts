export {
  Board,
  type BoardLook,
  board,
  lively,
  pitchOf,
  type Thing,
  type Tone,
} from './Board';
export { cloudOver, takeOff } from './cover';
export { type Finger, hearFinger } from './finger';
export { GraphBoard, graphBoard } from './GraphBoard';
export * from './graph';
export * from './grid';
export { joined } from './joined';
export { onBoard } from './onBoard';
export { reachedFrom, searchChain, shortestChain } from './search';
export { WayLevel } from './WayLevel';
export { rounded } from './way';
