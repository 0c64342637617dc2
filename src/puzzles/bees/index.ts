import type { Prefab } from '../../stage';
import * as boards from './boards';
import * as dangers from './dangers';
import * as meadow from './meadow';
import * as mixed from './mixed';

/** From easy to hard. */
export const prefabs: Record<string, Prefab> = { ...meadow, ...dangers, ...boards, ...mixed };
