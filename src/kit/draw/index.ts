export { DrawLevelBase, type DrawStage, drawStage } from './DrawLevelBase';
export { DEADLY, DrawMan, GOAL } from './DrawMan';
export { ground, hill } from './ground';
export { hero } from './hero';
export { rock } from './rock';
export { spikes } from './spikes';
