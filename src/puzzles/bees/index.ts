import type { Prefab } from '../../stage';
import * as first from './first';
import * as fourth from './fourth';
import * as second from './second';
import * as third from './third';

export const prefabs: Record<string, Prefab> = { ...first, ...second, ...third, ...fourth };
