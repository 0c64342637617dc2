/*
 * Presses random buttons for 400 rounds and checks after each tap that no more power has been paid
 * than levels were opened. All choices come from one seeded generator, so a failure can be
 * repeated. Prefabs are held up or refused on their way, while one or two fingers tap whatever can
 * be pressed at that moment. The seed runs on from the first case into the second, so the second
 * case alone makes other choices than both together.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { gameManager } from '../framework/gameManager';
import { userService } from '../framework/userService';
import { Button, type Node, stage } from '../stage';
import { Bundle } from '../stage/bundles';
import { reportPointers, topTarget } from '../stage/touch';
import { onScreen } from '../testing/fingers';
import { startGame } from '../testing/player';
import { settled, steps } from '../testing/steps';

const TAPS = 400;

let seed = 1;
/** The same numbers in each run. */
const random = (): number => {
  // The product stays below 2 to the 53rd, so it is exact. The modulus is prime, so the seed never
  // becomes 0 and the result lies strictly between 0 and 1; upTo(3) thus gives 0, 1 or 2.
  seed = (seed * 48271) % 0x7fffffff;
  return seed / 0x7fffffff;
};
const upTo = (most: number): number => Math.floor(random() * most);

/** The buttons that a finger can press now. */
const buttons = (): Node[] =>
  [stage.overlay, stage.canvas]
    .flatMap((root) => [...root.below()])
    .filter((node) => node.get(Button)?.isRunning && topTarget(node.worldMiddle) === node);

function touch(fingers: readonly Node[], phase: 'down' | 'up'): void {
  fingers.forEach((node, pointer) => {
    reportPointers({ pointer, phase, ...onScreen(node.worldMiddle) });
  });
}

/** Whatever is fetched for the first time takes a while, and may fail. */
function slowDown(failures: number): void {
  const fetched = new Set<string>();
  const { prefab } = Bundle.prototype;
  vi.spyOn(Bundle.prototype, 'prefab').mockImplementation(async function (this: Bundle, path) {
    if (!fetched.has(path)) for (let i = upTo(60); i > 0; i--) await settled();
    if (!fetched.has(path) && random() < failures) throw new Error('offline');
    // Only a success is remembered, so a path that failed is slow again and may fail again at the
    // next try.
    fetched.add(path);
    return prefab.call(this, path);
  });
}

afterEach(() => {
  vi.restoreAllMocks();
});

it.each([
  ['a slow', 0],
  ['a bad', 0.3],
])('hasty fingers on %s network find no dead end and pay no level twice', async (_, failures) => {
  const game = await startGame({ 'user-power': '9', 'user-key': '4' });
  stage.random = random;
  await gameManager.returnMainScene();
  await steps(1);
  slowDown(failures);
  const sign = vi.spyOn(stage, 'sign');
  const opened = () => sign.mock.calls.filter(([name, level]) => name === 'level' && level).length;
  const way: string[] = [];
  let power = userService.getPower();
  let paid = 0;
  for (let i = 0; i < TAPS; i++) {
    const recent = () => `after ${way.slice(-9).join(', ')}`;
    await game.until(() => buttons().length > 0, 15, `something to press ${recent()}`);
    const choice = buttons();
    // Dropping 0 or 1 of the two picks leaves two fingers or one; both picks may be the same
    // button.
    const fingers = [choice[upTo(choice.length)], choice[upTo(choice.length)]].slice(upTo(2));
    way.push(fingers.map(({ name }) => name).join(' with '));
    for (let taps = 1 + upTo(2); taps > 0; taps--) {
      // The school of fish has no levels and takes its price for each run.
      const isFish = gameManager.sceneName === 'fishMode';
      touch(fingers, 'down');
      await steps(upTo(2));
      touch(fingers, 'up');
      await steps(1 + upTo(9));
      // Only a loss counts: from 9 to 8 adds 1, from 8 to 13 adds nothing.
      if (!isFish) paid += Math.max(0, power - userService.getPower());
      // Also brought up to date in the fish mode, or its price would be counted at the next tap
      // elsewhere.
      power = userService.getPower();
      expect(paid, recent()).toBeLessThanOrEqual(opened());
    }
    await steps(upTo(100));
    if (failures === 0) expect(game.faults, recent()).toEqual([]);
  }
  // The game starts with 9 power, so more can be paid only if the taps also earned some on the
  // way.
  expect(paid).toBeGreaterThan(9);
});
