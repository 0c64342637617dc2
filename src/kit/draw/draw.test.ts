import { expect, it } from 'vitest';
import { GAME_MODE, MainRoot } from '../../shell/levels';
import { LevelSystem } from '../../shell/levels/LevelSystem';
import { distance, Node, type Point, stage } from '../../stage';
import { Collider } from '../../stage/physics';
import { world } from '../../stage/physics/world';
import { seeded, startGame } from '../../testing/player';
import { ground } from '../bodies';
import { DrawLevelBase, drawStage } from '.';
import { extend } from './stroke';

class Paper extends DrawLevelBase {}

function paper(): Node {
  const phyStage = drawStage(ground({ top: 300 }));
  return new Node('paper', {}, phyStage).add(Paper, { phyStage });
}

/** To and fro within a box of that size on the ground, for 20000 px. */
function scribble(size: number, seed: number): Point[] {
  const random = seeded(seed);
  const way: Point[] = [{ x: 375, y: 310 }];
  for (let drawn = 0; drawn < 20000; ) {
    const next = { x: 375 + size * (random() - 0.5), y: 310 + size * random() };
    drawn += distance(way[way.length - 1], next);
    way.push(next);
  }
  return way;
}

it('takes about the same time for a step, however wildly lines are scribbled over each other', async () => {
  const game = await startGame();
  stage.bundles.offer({ trial: async () => ({ prefabs: { 'Level/paper': async () => paper } }) });
  const texts = { title: '', tips: '', winText: '', loseText: '' };
  const level = { family: '', solution: '', bundleName: 'trial', name: 'paper', ...texts };
  MainRoot.LevelSystem = new LevelSystem({ [GAME_MODE.NORMAL]: { 1: level } });
  for (const size of [60, 150, 400]) {
    await game.open(GAME_MODE.NORMAL, 1);
    let most = 0;
    for (const seed of [1, 2, 3, 4]) {
      await game.play([{ draw: scribble(size, seed), seconds: 8 }]);
      for (let i = 0; i < 60; i++) {
        await game.steps(1);
        most = Math.max(most, world.getContactCount());
      }
    }
    const lines = [...game.level.below()].filter(({ name }) => name === 'LineNode');
    const strokes = lines.flatMap((line) => line.getAll(Collider));
    const pieces = strokes.flatMap((stroke) => stroke.worldPieces);
    expect(strokes.length).toBe(4);
    expect(pieces.length).toBeLessThanOrEqual(4 * 60);
    // The library compares each new contact with those that there are.
    expect(most).toBeLessThan(500);
  }
});

it('keeps the corner at which a quick stroke turns off, however near the point before it is', () => {
  const corner = { x: 0, y: 108 };
  const stroke = [{ x: 0, y: 0 }, { x: 0, y: 100 }, corner];
  extend(stroke, { x: 200, y: 108 }, 1000);
  expect(stroke).toContain(corner);
});
