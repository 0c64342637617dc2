import { expect, it } from 'vitest';
import { stage } from '../stage';
import { bitByBit } from './searching';

it('a long search lets everything else have its turn', async () => {
  let time = 0;
  stage.now = () => time;
  const events: string[] = [];
  function* search() {
    for (; time < 100; time += 50) yield;
    events.push('found');
    return 'it';
  }
  setTimeout(() => events.push('touched'));
  expect(await bitByBit(search())).toBe('it');
  expect(events).toEqual(['touched', 'found']);
});
