export { DrawLevelBase, type DrawStage } from './DrawLevelBase';
export { DrawMan } from './DrawMan';
export { drawManMoveCtr } from './drawManMoveCtr';
export { hero } from './hero';
export { RescueLevel } from './RescueLevel';
export { drawStage, sky } from './stage';
