export {
  Board,
  type BoardLook,
  board,
  type Finger,
  fitted,
  PLAY_MIDDLE,
  pitchOf,
  type Thing,
  type Tone,
} from './Board';
export * from './grid';
export { onBoard } from './onBoard';
export { WayLevel } from './WayLevel';
export { rounded } from './way';
