export { frameBoxes } from './bundle';
export { keyCounter, powerCounter } from './counters';
export { BELOW_PANEL, uiModule } from './uiModule';
export { watchVideo } from './video';
