import { expect, test } from 'vitest';
import { planAtlases } from './atlases.js';

test('pictures come with the part of the game that shows them', () => {
  const used = {
    loading: ['figures/pig'],
    shell: ['figures/pig', 'ui/toggle-on', 'things/coin'],
    kit: ['figures/dog', 'figures/dog-*', 'things/coin'],
    ferry: ['things/boat', 'things/lamp'],
    maze: ['things/lamp', 'figures/head-*'],
    parcels: ['things/*'],
  };
  const usage = Object.entries(used).map(([part, names]) => [part, { pictures: new Set(names) }]);
  const expected = {
    'figures/pig': 'first',
    'ui/toggle-on': 'pages',
    'things/coin': 'coin',
    'things/boat': 'puzzles-ferry',
    'things/lamp': 'lamp',
    'figures/dog': 'dog',
    'figures/dog-sad': 'dog',
    'figures/head-ox': 'puzzles-maze',
    'things/soap': 'puzzles-parcels',
  };
  const plan = planAtlases([...Object.keys(expected), 'figures/unused'], new Map(usage));
  const atlases = [...plan].map(([name, { atlas }]) => [name, atlas]);
  expect(Object.fromEntries(atlases)).toEqual(expected);
});
