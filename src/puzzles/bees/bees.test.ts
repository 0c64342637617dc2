/*
 * Plays bee levels in one running game and checks how they end, how bees behave and what the pen
 * draws. Apart from the shared level tests, the cases open a prefab, play strokes, taps or waits
 * on it, and then look at the outcome or at nodes of the level. The player is shared and started
 * once, so a case has to open its own prefab before it plays, or it would act on what the previous
 * one left.
 */
import { stats } from 'planck';
import { beforeAll, describe, expect, it } from 'vitest';
import { JOT_mafeng, mafengMan } from '../../kit/bees';
import { LINE } from '../../kit/draw';
import { LevelBase, PAGE } from '../../shell/levels';
import { distance, type Point } from '../../stage';
import { Collider } from '../../stage/physics';
import { outcome, testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import { ideas } from './ideas';
import rows from './levels.json';
import { solutions } from './solutions';

testLevels(rows, solutions, { forgiving: true });

let game: Player;
beforeAll(async () => {
  game = await startGame();
});

const points = (...places: [x: number, y: number][]): Point[] => places.map(([x, y]) => ({ x, y }));

/** Wakes the stage and helps nobody. */
const aside = [{ draw: points([60, 1000], [60, 880]) }];

describe('somebody is lost to', () => {
  it.each([
    ['bees', 'Level_JOT_DrawLineMF1', aside],
    ['bees that he keeps himself', 'Level_JOT_DrawLineMF3', 'lid'],
    ['a bomb that a wheel drops', 'Level_JOT_DrawLineMF4', aside],
    ['a wheel that carries him off', 'Level_JOT_DrawLineMF15', 'on the wheel'],
    ['lava drops', 'Level_JOT_DrawLineMF12', aside],
    ['lava below him', 'Level_JOT_DrawLineMF19', aside],
    ['a whirlwind that lifts his roof', 'Level_JOT_DrawLineMF14', 'hut'],
    ['springs that hurl his roof aside', 'Level_JOT_DrawLineMF16', 'on the springs'],
    ['hornets that carry his roof off', 'Level_JOT_DrawLineMF33', 'low arch'],
    ['a bully who kicks a post away', 'Level_JOT_gazi', 'post'],
  ])('%s', async (_hazard, prefab, play) => {
    // A string picks a named stroke from the prefab's entry in ideas, and an array is played as it
    // stands.
    const solution = typeof play === 'string' ? ideas[prefab][play] : play;
    await game.openPrefab(prefab);
    await game.play(solution);
    expect(await outcome(game)).toBe('lost');
  });
});

it('whoever was stung just before the time is up is marked at once, and lost', async () => {
  await game.openPrefab('Level_JOT_DrawLineMF1');
  // The winning line keeps him unhurt through the long wait, so the sting below is the one that
  // counts.
  await game.play([...solutions.Level_JOT_DrawLineMF1, { wait: 9 }]);
  const bee = game.level.getBelow(JOT_mafeng);
  game
    .find('Man')
    .need(mafengMan)
    .Injured(bee?.node ?? game.level);
  await game.play([{ wait: 0.2 }]);
  expect(game.level.child('ring')).toBeTruthy();
  await game.play([{ wait: 1.3 }]);
  // By now 0.2 + 1.3 = 1.5 of waiting have passed since the sting: the ring is there, but no page
  // may be open yet.
  expect(game.isOpen(PAGE.WINPAGE) || game.isOpen(PAGE.LOSEPAGE)).toBe(false);
  expect(await outcome(game)).toBe('lost');
});

it('bees turn away from whoever has been saved', async () => {
  await game.openPrefab('Level_JOT_DrawLineMF1');
  await game.play(solutions.Level_JOT_DrawLineMF1);
  await game.until(() => game.level.need<LevelBase>(LevelBase).won, 12);
  // Without the line nothing shelters him, so the distance measured below has to come from the
  // bees themselves.
  game.level.find(LINE)?.destroy();
  await game.play([{ wait: 1.2 }]);
  const man = game.find('Man');
  const bees = game.level.getAllBelow(JOT_mafeng);
  // With no bees the loop below would check nothing and still pass.
  expect(bees.length).toBeGreaterThan(0);
  for (const { node } of bees)
    expect(distance(node.worldPosition, man.worldPosition)).toBeGreaterThan(300);
  expect(man.need(mafengMan).isHurt).toBe(false);
});

it('takes no more time for a step when a scribble is wedged in around the hive', async () => {
  await game.openPrefab('Level_JOT_DrawLineMF17');
  const corners = points([215, 250], [388, 275], [227, 316], [260, 309], [248, 413]);
  // Added to the same array, so that all ten corners make a single stroke.
  corners.push(...points([400, 298], [258, 250], [337, 250], [242, 250], [433, 323]));
  await game.play([{ draw: corners }]);
  let most = 0;
  for (let i = 0; i < 200; i++) {
    // The counter keeps growing, so a step's share is a difference: from 5000 to 5300 makes 300.
    // The largest share is kept, because an average would hide one slow step.
    const before = stats.toiCalls;
    await game.steps(1);
    most = Math.max(most, stats.toiCalls - before);
  }
  // How often the library asks when two things will meet.
  expect(most).toBeLessThan(2000);
});

describe('the pen', () => {
  const lines = () => [...game.level.below()].filter(({ name }) => name === LINE);
  // Needs a line to be there, and takes the first. Its points are turned into level coordinates,
  // so that they compare with the drawn ones.
  const outline = () => {
    const [line] = lines();
    return line.need(Collider).worldOutline.map((point) => game.level.toLocal(point));
  };

  it('stops at what has a body, however fast it comes', async () => {
    for (const slowness of [0.1, 1]) {
      await game.openPrefab('Level_JOT_DrawLineMF1');
      // Down into the earth, and up again elsewhere.
      await game.play([{ draw: points([100, 500], [100, 100], [200, 100]) }], { slowness });
      const lowest = Math.min(...outline().map(({ y }) => y));
      // The ground's top is at 240 and the stroke aims for 100, so a pen that went through would
      // leave a point far below 235.
      expect(lowest).toBeGreaterThan(235);
      expect(lowest).toBeLessThan(260);
    }
  });

  it('draws nothing with a tap, a short stroke or inside the earth, and then any finger draws', async () => {
    await game.openPrefab('Level_JOT_DrawLineMF6');
    await game.play([
      { tap: { x: 100, y: 600 } },
      { draw: points([100, 600], [140, 600]) },
      { draw: points([330, 150], [420, 100]) },
    ]);
    expect(lines()).toEqual([]);
    // The first finger moves by 1 only, the second by 200. This play and the next may leave just
    // one line between them.
    await game.play([{ fingers: [points([600, 700], [600, 701]), points([80, 600], [80, 800])] }]);
    await game.play([{ draw: points([100, 600], [300, 700]) }]);
    expect(lines().length).toBe(1);
    await game.play([{ draw: points([100, 800], [300, 800]) }]);
    expect(lines().length).toBe(1);
  });

  it.each([
    ['animals', 'Level_JOT_DrawLineMF47', points([80, 250], [84, 442], [650, 442], [660, 250])],
    ['a peg', 'Level_JOT_DrawLineMF21', points([497, 250], [495, 440], [650, 470], [665, 250])],
  ])(
    'slides along %s that a roof brushes, down to its second foot',
    async (_what, prefab, draw) => {
      await game.openPrefab(prefab);
      await game.play([{ draw }]);
      const line = outline();
      // The first and last corners are the feet. A pen caught halfway would leave the second
      // without any outline near it.
      for (const foot of [draw[0], draw[3]])
        expect(Math.min(...line.map((point) => distance(point, foot)))).toBeLessThan(20);
    },
  );

  it.each(['Level_JOT_DrawLineMF1', 'Level_JOT_gazi'])(
    'makes a closed band of what two fingers draw: %s',
    async (prefab) => {
      await game.openPrefab(prefab);
      const [upper, lower] = [points([80, 600], [600, 600]), points([80, 500], [600, 500])];
      await game.play([{ fingers: [upper, lower] }]);
      const heights = outline().map(({ y }) => y);
      expect(lines().length).toBe(1);
      // The fingers run 100 apart, so a line from just one of them would be far too flat.
      expect(Math.max(...heights) - Math.min(...heights)).toBeGreaterThan(90);
    },
  );
});
