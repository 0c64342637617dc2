import type { Trips } from '../trip';
import {
  KAV_ConectLineDownToUp,
  PIM_NewConenectLine,
  PIM_NewConenectLine2,
  PIM_NewConenectLine3,
  PIM_NewConenectLine4,
  PIM_NewConenectLine5,
  PIM_NewConenectLine6,
  PIM_NewConenectLine7,
} from '../variants';
import { again } from './again';
import { counted, grown } from './counted';
import { inOrder } from './inOrder';
import { inTime } from './inTime';
import { picking, watched } from './samples';
import { streams } from './streams';
import { together } from './together';

/** All levels, by the class that plays them. */
export const trips: [typeof KAV_ConectLineDownToUp, Trips][] = [
  [KAV_ConectLineDownToUp, { ...together, ...watched }],
  [PIM_NewConenectLine3, streams],
  [PIM_NewConenectLine5, inTime],
  [PIM_NewConenectLine, inOrder],
  [PIM_NewConenectLine2, again],
  [PIM_NewConenectLine4, counted],
  [PIM_NewConenectLine6, grown],
  [PIM_NewConenectLine7, picking],
];
