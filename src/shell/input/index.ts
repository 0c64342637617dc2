export { directionPad, pressAgain, spaceAbovePad } from './directionPad';
export { inputSystem, type Steered } from './InputSystem';
export { pageButtons, presses } from './presses';
export { readWay } from './readWay';
export { bump, refuse } from './refuse';
