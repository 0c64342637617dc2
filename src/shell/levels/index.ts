export { GAME_EVENT } from '../../framework/events';
export { GAME_MODE } from '../../framework/modes';
export { MainRoot } from '../MainRoot';
export type { Culprit } from './culprits';
export { PAGE, TOUCH_TYPE } from './enums';
export type { Gesture } from './gestures';
export { LevelBase } from './LevelBase';
export type { LevelEntry, LevelInfo, LevelLists } from './LevelInfo';
export { task } from './task';
