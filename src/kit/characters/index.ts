export { type Placement, type ZiDi, ziManager } from './ziManager';
