/*
 * Loses one level by play and then twice by a direct call, and checks the cause noted each time.
 */
import { beforeAll, expect, it } from 'vitest';
import { LevelBase } from '../../shell/levels';
import { Node, sprite } from '../../stage';
import { type Player, startGame } from '../player';
import { lostTo, watchCulprits } from './culprit';

let game: Player;
beforeAll(async () => {
  // Comes before the game starts, because a class of listeners is wrapped only when one of its
  // components loads afterwards.
  watchCulprits();
  game = await startGame();
});

it('tells what a level was lost to: whom somebody met, else whom it blames', async () => {
  await game.openPrefab('POTK_DU_1');
  await game.play([{ draw: [650, 685, 720].map((x) => ({ x, y: 900 })) }]);
  await game.until(() => game.level.need(LevelBase).hadEnd, 12);
  expect(lostTo()).toBe('man met spikes');
  for (const [culprit, cause] of [
    [new Node('rock'), 'rock'],
    [new Node('thing', {}, sprite('things/mine-red')), 'things/mine-red'],
  ] as const) {
    // Opened anew, since a cause is noted only while the level has not ended.
    await game.openPrefab('POTK_DU_1');
    game.level.need(LevelBase).Lose(culprit);
    expect(lostTo()).toBe(cause);
  }
});
