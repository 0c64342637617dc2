import { beforeEach, expect, it, vi } from 'vitest';
import { Label, stage } from '../../stage';
import { start } from '../../start';
import { type Player, startGame } from '../../testing/player';

let game: Player;
let signs: Record<string, string | null>;
const isReady = () => signs.ready === 'tap';

beforeEach(async () => {
  vi.restoreAllMocks();
  game = await startGame();
  signs = {};
  stage.sign = (name, value) => {
    signs[name] = value;
  };
});

it('tells how far the start is, then waits for the tap that opens the hall', async () => {
  await start(null);
  const told = new Set<string>();
  await game.until(() => {
    const label = stage.canvas.find('pmLoadLabel');
    if (label) told.add(label.need(Label).text);
    return isReady();
  }, 5);
  expect([...told]).toEqual([
    '加载框架包(0.00%)',
    '加载框架资源(16.66%)',
    '加载游戏公共包(33.33%)',
    '加载游戏资源(49.99%)',
    '加载总场景包(66.66%)',
    '加载主场景(83.33%)',
  ]);
  expect(signs.scene).toBe('loading');
  // Two thumbs are one tap.
  const thumbs = [-200, 200].map((x) => [
    { x, y: 0 },
    { x, y: 0 },
  ]);
  await game.play([{ fingers: thumbs, in: 'checkNode' }]);
  expect(signs).toMatchObject({ scene: 'hall', ready: null });
  expect(game.faults).toEqual([]);
});

it('offers another try when a part can not be loaded, and when the hall can not', async () => {
  const load = vi.spyOn(stage.bundles, 'load').mockRejectedValueOnce(new Error('offline'));
  await start(null);
  await game.until(() => stage.canvas.find('retry')?.active, 5);
  expect(isReady()).toBe(false);
  await game.press('retry');
  await game.until(isReady, 5);
  await game.steps(5); // what is fetched ahead has its own faults

  load.mockRejectedValueOnce(new Error('offline'));
  await game.press('checkNode');
  await game.until(isReady, 5);
  expect(signs.scene).toBe('loading');
  await game.press('checkNode');
  await game.until(() => signs.scene === 'hall', 5);
});
