/*
 * Opens and leaves a level fifty times in each of four modes and checks that nothing piles up. The
 * counts of what takes part in the steps must be the same at the end as after round ten, and weak
 * references show whether each round's canvas could be freed.
 */
import { setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';
import { expect, it } from 'vitest';
import { stage } from '../../stage';
import { taking } from '../../stage/loop';
import { world } from '../../stage/physics/world';
import { startGame } from '../../testing/player';
import { GAME_MODE, MainRoot } from '.';

// The flag must be set before the new context is made: only a context created after it has a
// global gc.
setFlagsFromString('--expose-gc');
const collectGarbage: () => void = runInNewContext('gc');

/** Everything that takes part in the steps of the game. */
const running = () => {
  const { lateUpdate, timers, tweens, update } = taking;
  const bodies = world.getBodyCount();
  const pages = stage.overlay.children.length;
  return [lateUpdate.size, timers.size, tweens.size, update.size, bodies, pages];
};

it.each([
  ['bodies', GAME_MODE.DRAW_LINE_PROTECTED],
  ['a rope', GAME_MODE.ONE_DRAW],
  ['a board', GAME_MODE.CATCH_SHEEP],
  ['a scene of its own', GAME_MODE.APPLE_SNAKE],
])('a level with %s leaves nothing behind, however often it is opened', async (_, mode) => {
  const game = await startGame();
  const scenes: WeakRef<object>[] = [];
  let early: number[] = [];
  for (let round = 1; round <= 50; round++) {
    await game.open(mode, 1);
    scenes.push(new WeakRef(stage.canvas));
    await MainRoot.BackMain();
    // The page over the level fades.
    await game.steps(10);
    // By then as many sounds overlap as ever will.
    if (round === 10) early = running();
  }
  expect(running()).toEqual(early);
  collectGarbage();
  // A collected canvas derefs to undefined and drops out, so the list holds just the survivors.
  expect(scenes.filter((scene) => scene.deref())).toEqual([]);
});
