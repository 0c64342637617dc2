export { directionPad, spaceAbovePad } from './directionPad';
export { type Direction, directions, readWay } from './directions';
export { inputSystem, type Steered } from './InputSystem';
export { pageButtons, presses } from './presses';
export { refuse } from './refuse';
