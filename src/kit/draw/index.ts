export { DrawLevelBase, type DrawStage, LINE } from './DrawLevelBase';
export { DrawMan } from './DrawMan';
export { drawManMoveCtr } from './drawManMoveCtr';
export { hero, solidActor } from './hero';
export { labelAni } from './labelAni';
export { RescueLevel } from './RescueLevel';
export { drawStage, sky } from './stage';
export { lengthOf } from './stroke';
export { TimedRescue } from './TimedRescue';
