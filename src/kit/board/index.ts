export { Board, board, type Finger, fitted, PLAY_MIDDLE, pitchOf, type Thing } from './Board';
export * from './grid';
export { onBoard } from './onBoard';
export { WayLevel } from './WayLevel';
export { drawnWay } from './way';
