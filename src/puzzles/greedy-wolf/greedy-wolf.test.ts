import { beforeAll, describe, expect, it, vi } from 'vitest';
import { gameManager } from '../../framework/gameManager';
import { inputSystem, pageButtons, presses } from '../../shell/input';
import { GAME_MODE, MainRoot, PAGE } from '../../shell/levels';
import { type Direction, directions, stage } from '../../stage';
import { testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import rows from './levels.json';
import { readMap, worldOfLevel } from './maps';
import { dropRocks, dropWolf, isHurt, step, turnRound } from './rules';
import { solutions } from './solutions';
import { abysses, solve } from './solve';

const MODE = GAME_MODE.APPLE_SNAKE;
const world = (drawing: string) => readMap({ x: 0, y: 0, drawing });

testLevels(rows, solutions);

it('shows the shortest way in every guide', async () => {
  const guides = Object.keys(rows[0].levels).map((place) => solve(worldOfLevel(Number(place))));
  // After a change of a map `npx vitest -u` writes its guide anew.
  await expect(`${JSON.stringify(guides, null, 2)}\n`).toMatchFileSnapshot('guides.json');
});

describe('a step', () => {
  it.each<[string, string, Direction, ReturnType<typeof step>, string]>([
    ['takes the body along', '. 1H. ###', 'right', 'moved', '2,1 1,1'],
    ['leaves the tail where it is when the wolf eats', '1Ho ###', 'right', 'ate', '2,0 1,0 0,0'],
    ['leaves the whole body where it is on a trap', '1Ht ###', 'right', 'moved', '2,0 0,0'],
    ['is refused by ground', '1H# ###', 'right', 'refused', '1,0 0,0'],
    ['is refused by the own body, also by its end', '1H 23', 'down', 'refused', '1,0 0,0 0,1 1,1'],
    ['becomes a hop when the whole wolf stands upright', 'o H 1 #', 'up', 'hopped', '0,1 0,2'],
    ['pushes a rock', '1H*. ####', 'right', 'moved', '2,0 1,0'],
    ['pushes no two rocks', '1H**. #####', 'right', 'refused', '1,0 0,0'],
    ['pushes no rock into food', '1H*o ####', 'right', 'refused', '1,0 0,0'],
    ['goes through the door', '1HD ##.', 'right', 'entered the door', '2,0 1,0'],
  ])('%s', (_, drawing, direction, outcome, cells) => {
    const start = world(drawing);
    expect(step(start, directions[direction])).toBe(outcome);
    expect(start.wolf.map(({ x, y }) => `${x},${y}`).join(' ')).toBe(cells);
  });
});

it('grows with every step into the air after a cake', () => {
  const start = world('1Hc.# #####');
  const outcomes = ['right', 'right', 'up'] as const;
  expect(outcomes.map((way) => step(start, directions[way]))).toEqual(['ate', 'moved', 'moved']);
  expect(start.wolf).toHaveLength(5);
});

it('looks the other way after a portal', () => {
  const start = world('pH1. ####');
  expect(step(start, directions.left)).toBe('swallowed a portal');
  turnRound(start);
  expect(step(start, directions.right)).toBe('moved');
  expect(start.wolf.map(({ x }) => x)).toEqual([3, 2, 1]);
});

it('is bitten before a dog, and eats it from above', () => {
  const [before, above] = [world('1H.d ####'), world('..1H ...d ####')];
  step(before, directions.right);
  expect(isHurt(before)).toBe(true);
  expect(step(above, directions.down)).toBe('ate');
  expect(isHurt(above)).toBe(false);
});

describe('falling', () => {
  it('ends when one cell of the wolf rests on something, be it food', () => {
    expect(dropWolf(world('1H ... ... .o'))).toBe(2);
    expect(dropWolf(world('1H #.'))).toBe(0);
  });

  it('is the end of a wolf with nothing below it, and of one that lands on spikes', () => {
    expect(dropWolf(world('1H. ..#'))).toBe(Infinity);
    const hurt = world('1H .. .^ ##');
    dropWolf(hurt);
    expect(isHurt(hurt)).toBe(true);
  });

  it.each([
    ['every way but back', '1H #.', ['1,-1', '1,1', '2,0']],
    ['no way while its body stays on the ground', '1H ##', []],
  ])('threatens on %s', (_, drawing, cells) => {
    const found = abysses(world(drawing)).map(({ x, y }) => `${x},${y}`);
    expect(found.sort()).toEqual(cells);
  });

  it('lets rocks land on each other, and leaves nothing of one that falls off the map', () => {
    const pile = world('1H .. *. ** .. #.');
    expect(dropRocks(pile)).toHaveLength(3);
    expect([...pile.things.keys()].sort()).toEqual(['0,3', '0,4', '0,5']);
    expect(dropRocks(pile)).toEqual([]);
  });
});

describe('the game', () => {
  let game: Player;
  beforeAll(async () => {
    game = await startGame();
  });

  const open = async (level: number) => {
    await game.open(MODE, level);
    await game.steps(60);
  };
  const press = (way: string, pause = 0.75) => game.play(presses(way, pageButtons, pause));
  const head = () => game.find('head').position;

  it('is lost by a step over the last edge, after which nobody steers', async () => {
    await open(1);
    await press('ULLLL');
    await press('RR', 0.2);
    expect(game.isOpen(PAGE.LOSEPAGE)).toBe(false);
    await game.until(() => game.isOpen(PAGE.LOSEPAGE), 6);
    expect(MainRoot.LevelSystem.GetCurrLevel(MODE)).toBe(1);
    expect(game.faults).toEqual([]);
  });

  it('lets the restart beckon once no way leads to the door, though nothing is lost yet', async () => {
    await open(1);
    await press('ULL', 1);
    expect(inputSystem.isStuck).toBe(false);
    await press('L', 1);
    expect(inputSystem.isStuck).toBe(true);
  });

  it('lets an impatient player go on once the wolf has fallen out of sight', async () => {
    await open(1);
    await press('ULLLL');
    await press('R', 1);
    await press('R', 0.5);
    expect(game.isOpen(PAGE.LOSEPAGE)).toBe(true);
  });

  it('keeps a win when the player is in a hurry to leave', async () => {
    await open(1);
    await game.play(solutions['25:1']);
    for (const button of ['BtnExit', 'SkipBtn', 'TIpsBtn']) await game.press(button);
    await game.until(() => game.isOpen(PAGE.WINPAGE), 6);
    expect(MainRoot.LevelSystem.GetCurrLevel(MODE)).toBe(2);
  });

  it('leads back to the hall when the win page can not be fetched', async () => {
    await open(1);
    await game.play(solutions['25:1']);
    vi.spyOn(MainRoot.UISystem, 'OpenPage').mockResolvedValueOnce(false);
    await game.until(() => gameManager.sceneName === 'hall', 6);
    expect(MainRoot.LevelSystem.GetCurrLevel(MODE)).toBe(2);
  });

  it('says what the wolf lacks who stands upright below the door', async () => {
    await open(2);
    await press('LLLULURRRRRUUU');
    expect(game.said).toEqual([]);
    await press('U', 0.2);
    expect(game.said).toEqual(['还差一个苹果！']);
  });

  it('keeps the wolf on the screen where it reaches far beyond the land', async () => {
    await open(2);
    await press('LLLULL');
    expect(game.find('head').worldPosition.x).toBeGreaterThan(40 - stage.width / 2);
  });

  it('shows the way from the start after a video, and again to whoever strays and starts anew', async () => {
    await open(1);
    await press('U');
    const moved = head();
    await game.press('TIpsBtn');
    await game.until(() => game.find('guide').children[0].active, 2);
    expect(head()).not.toEqual(moved);
    expect(MainRoot.GotTips).toBe(true);
    const arrow = () => game.find('guide').children[0];
    await game.steps(60);
    expect(arrow().angle).toBe(90);
    await press('U');
    expect(arrow().angle).toBe(0);
    expect(inputSystem.isStuck).toBe(false);
    await press('L');
    expect(arrow().active).toBe(false);
    expect(inputSystem.isStuck).toBe(true);
    await game.press('RestartBtn');
    await game.steps(60);
    expect([arrow().active, arrow().angle]).toEqual([true, 90]);
    expect(inputSystem.isStuck).toBe(false);
  });

  it('skips from the last level to the first, which a plain reload finds, too', async () => {
    await open(10);
    MainRoot.LevelSystem.AddLevel(MODE);
    await gameManager.selectMode(MODE);
    await game.steps(60);
    expect(game.faults).toEqual([]);
    await open(10);
    await game.press('SkipBtn');
    await game.steps(60);
    // Not before he has heard of it.
    expect(MainRoot.LevelSystem.GetCurrLevel(MODE)).toBe(10);
    await game.press('btOk');
    await game.steps(60);
    expect(MainRoot.LevelSystem.GetCurrLevel(MODE)).toBe(1);
  });
});
