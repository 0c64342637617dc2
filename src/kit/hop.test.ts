import { expect, it } from 'vitest';
import { Node, stage } from '../stage';
import { steps } from '../testing/steps';
import { hop, land } from './hop';

it('always lands where it stood, however often it is asked to hop', async () => {
  const sheep = new Node('sheep', { y: 100 });
  await stage.showScene(() => new Node('scene', {}, sheep));
  for (let i = 0; i < 5; i++) {
    hop(sheep);
    await steps(4);
    expect(sheep.y).toBeGreaterThan(100);
  }
  await steps(30);
  expect(sheep.y).toBe(100);
  hop(sheep, 3);
  await steps(4);
  land(sheep);
  await steps(30);
  expect(sheep.y).toBe(100);
});
