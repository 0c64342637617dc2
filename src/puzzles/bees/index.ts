import type { Prefab } from '../../stage';
import * as first from './first';
import * as second from './second';

export const prefabs: Record<string, Prefab> = { ...first, ...second };
