import type { Who } from '../../kit/actors';
import type { FenceKind } from './fence';

/** Who plays, and how the ground looks. */
export interface Cast {
  thief: Who;
  guard: Who;
  owner: Who;
  kind: FenceKind;
  meadow: number;
  free: number;
  trodden: number;
  cages: boolean;
}

export const mice: Cast = {
  thief: 'mouse',
  guard: 'cat',
  owner: 'farmer',
  cages: true,
  kind: 'iron',
  meadow: 0xc8ec9a,
  free: 0x9fe069,
  trodden: 0xdcb07c,
};
export const thieves: Cast = {
  thief: 'thief',
  guard: 'policeman',
  owner: 'king',
  cages: true,
  kind: 'tape',
  meadow: 0x5645a3,
  free: 0xffe9a8,
  trodden: 0x8676d6,
};
export const runaways: Cast = { ...thieves, owner: 'policeman', free: 0x9fe069, trodden: 0xa79ec9 };
export const sheep: Cast = {
  thief: 'sheep',
  guard: 'dog',
  owner: 'farmer',
  cages: false,
  kind: 'wood',
  meadow: 0xb5e489,
  free: 0x8fd75c,
  trodden: 0xe3f3a6,
};
