import { fromEach } from '../../kit/fromEach';
import type { Prefab } from '../../stage';
import { type Cast, mice, runaways, sheep, thieves } from './casts';
import { cut, jot_cutPolygon } from './kinds';
import { fields, type Ground, pastures, streets, treasures } from './lands';
import { type Kind, territory } from './territory';

const levels = (Level: Kind, cast: Cast, grounds: Record<string, Ground>) =>
  fromEach<Ground, Prefab>(grounds, (ground) => () => territory(Level, cast, ground));

export const prefabs: Record<string, Prefab> = {
  ...levels(cut, mice, fields),
  ...levels(cut, thieves, treasures),
  ...levels(jot_cutPolygon, runaways, streets),
  ...levels(jot_cutPolygon, sheep, pastures),
};
