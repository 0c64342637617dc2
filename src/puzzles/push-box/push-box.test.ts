import { describe, expect, it } from 'vitest';
import { atOnce } from '../../kit/searching';
import type { Direction } from '../../stage';
import { testLevels } from '../../testing/levels';
import rows from './levels.json';
import { solutions } from './solutions';
import { isDone, isHopeless, readYard, searchWay, walk, yardOf } from './yard';

testLevels(rows, solutions);

it('finds the way from where a tip was asked for, though the worker goes on pushing', () => {
  const yard = yardOf(1);
  const search = searchWay(yard);
  search.next();
  walk(yard, 'left');
  walk(yard, 'right');
  walk(yard, 'right');
  expect(atOnce(search)).toEqual(atOnce(searchWay(yardOf(1))));
});

describe('the worker', () => {
  it.each<[string, string, Direction, number | undefined]>([
    ['steps onto an empty goal', 'P G B .', 'right', -1],
    ['pushes a box off a goal', 'P B .', 'right', 0],
    ['stops at a wall', 'B P #', 'right', undefined],
    ['stops at the edge, also where the next row begins', '. P\nB .', 'right', undefined],
    ['pushes no box against a wall', 'P B # .', 'right', undefined],
    ['pushes no two boxes', 'P B B .', 'right', undefined],
    ['pushes no box over the edge', '. .\nB P', 'left', undefined],
  ])('%s', (_, drawing, direction, box) => {
    const yard = readYard(drawing);
    const before = structuredClone(yard);
    expect(walk(yard, direction)).toBe(box);
    if (box === undefined) expect(yard).toEqual(before);
  });

  it('is done when every goal has its box', () => {
    const yard = readYard('P B G B G');
    walk(yard, 'right');
    expect(isDone(yard)).toBe(false);
    expect(isDone({ ...yard, boxes: [2, 4] })).toBe(true);
  });

  it.each([
    ['has no hope with a box in a corner', 'B . . .\n. . P G', true],
    ['has none with two that bar each other', '# G . .\n# B B .\n# . P #\n# G . #', true],
    ['has none with one that others bar for ever', '# . . .\n# B B G\n. . P B\n. . . G', true],
    ['has some with a spare one in a corner', 'B . . .\n. B G .\n. P . .', false],
  ])('%s', (_, drawing, isLost) => {
    expect(isHopeless(readYard(drawing))).toBe(isLost);
  });
});
