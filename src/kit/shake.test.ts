import { expect, it } from 'vitest';
import { Node, stage } from '../stage';
import { steps } from '../testing/steps';
import { hop } from './hop';
import { shake } from './shake';

it('comes to rest where it stands, however often it is shaken', async () => {
  const jar = new Node('jar', { x: 30, y: 100 });
  await stage.showScene(() => new Node('scene', {}, jar));
  hop(jar);
  for (let i = 0; i < 5; i++) {
    await steps(4);
    shake(jar);
  }
  await steps(30);
  expect(jar.position).toEqual({ x: 30, y: 100 });

  shake(jar);
  await steps(4);
  jar.stopTweens();
  jar.position = { x: 300, y: 0 };
  shake(jar);
  await steps(30);
  expect(jar.position).toEqual({ x: 300, y: 0 });
});
