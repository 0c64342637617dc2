export { frameBoxes } from './bundle';
export { keyCounter, powerCounter } from './counters';
export { uiModule } from './uiModule';
export { watchVideo } from './video';
