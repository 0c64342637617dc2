export {
  Board,
  type BoardLook,
  board,
  fitted,
  PLAY_MIDDLE,
  pitchOf,
  type Thing,
  type Tone,
} from './Board';
export { type Finger, hearFinger } from './finger';
export { GraphBoard, graphBoard } from './GraphBoard';
export * from './graph';
export * from './grid';
export { onBoard } from './onBoard';
export { WayLevel } from './WayLevel';
export { rounded } from './way';
