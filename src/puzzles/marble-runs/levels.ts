import { MarbleRun } from './MarbleRun';

/** The boards differ in their data only. */
export class level_10 extends MarbleRun {}
export class level_11 extends MarbleRun {}
export class level_12 extends MarbleRun {}
export class level_13 extends MarbleRun {}
