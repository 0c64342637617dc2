export { Board, board, type Finger, fitted, PLAY_MIDDLE, pitchOf } from './Board';
export * from './grid';
export { WayLevel } from './WayLevel';
export { drawnWay } from './way';
