import { beforeAll, describe, expect, it } from 'vitest';
import { LevelBase } from '../../shell/levels';
import { levelRoot } from '../../shell/solution';
import { type Box, boxesOverlap, type Point, plus, stage } from '../../stage';
import { loseTouches, reportPointers } from '../../stage/touch';
import { onScreen } from '../../testing/fingers';
import { outcome, testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import { Block } from './Block';
import { boards } from './boards';
import rows from './levels.json';
import { middleIn, middleOf } from './looks';
import { solutions, wayOn } from './solutions';

testLevels(rows, solutions);

it('asks for ever more slides, from two to more than thirty', () => {
  const names = Object.keys(boards).filter((name) => /^Level_.*\d$/.test(name));
  const slides = names.map((name) => solutions[name].length);
  expect(slides).toEqual([...new Set(slides)].sort((a, b) => a - b));
  expect([slides[0], slides[slides.length - 1] > 30]).toEqual([2, true]);
});

describe('blocks', () => {
  let game: Player;
  beforeAll(async () => {
    game = await startGame();
  });

  const blocks = () => game.find('coordinate').getAllBelow(Block);
  const red = middleIn(2, 3);
  const standing = middleIn(4, 3);

  // The red one lies in columns 2 and 3, a standing one in rows 3 and 4 before it.
  it.each<[string, Point, Point, number, { red: number; standing: number }]>([
    ['settle on the nearest cell', standing, { x: 0, y: -160 }, 0.5, { red: 2, standing: 2 }],
    [
      'can be taken beside them',
      plus(standing, { x: 80, y: 0 }),
      { x: 0, y: -160 },
      0.5,
      { red: 2, standing: 2 },
    ],
    ['go all the way when flicked', standing, { x: 0, y: -160 }, 0.08, { red: 2, standing: 0 }],
    ['need a long flick for that', standing, { x: 0, y: -140 }, 0.08, { red: 2, standing: 2 }],
    ['stop at others', red, { x: 300, y: 0 }, 0.5, { red: 2, standing: 3 }],
    ['stop at the edge', red, { x: -900, y: 200 }, 0.5, { red: 0, standing: 3 }],
  ])('%s', async (_, from, way, seconds, expected) => {
    await game.open(6, 1);
    await game.play([{ draw: [from, plus(from, way)], in: 'coordinate', seconds }, { wait: 1 }]);
    const at = (isRed: boolean) => blocks().find(({ given }) => given.isRed === isRed)?.given.at;
    expect({ red: at(true), standing: at(false) }).toEqual(expected);
  });

  it('let the red one out with a short flick, also when it is touched on its way', async () => {
    await game.open(6, 1);
    const draw = (from: Point, to: Point) => ({
      draw: [from, to],
      in: 'coordinate',
      seconds: 0.08,
    });
    await game.play([
      draw(standing, plus(standing, { x: 0, y: -400 })),
      { wait: 0.3 },
      draw(red, plus(red, { x: 60, y: 0 })),
      { wait: 0.3 },
    ]);
    const { place, node } = blocks().find(({ given }) => given.isRed) as Block;
    expect([place > middleOf(4), place < 1000]).toEqual([true, true]);
    await game.play([{ tap: { x: 0, y: 0 }, in: node.name }]);
    expect(await outcome(game)).toBe('won');
  });

  it('may be held while the red one leaves, and let go when it dances', async () => {
    await game.open(6, 10);
    await game.play(solutions.Level_KAV_RedBlock10);
    game.faults.length = 0;
    // It stands in the lane of the red one, behind it.
    const other = blocks().find(({ given }) => given.axis === 'y' && given.lane === 0) as Block;
    const at = onScreen(other.node.worldPosition);
    reportPointers({ pointer: 0, phase: 'down', ...at });
    await game.until(() => game.level.need<LevelBase>(LevelBase).won, 3);
    await game.steps(10);
    reportPointers({ pointer: 0, phase: 'up', ...at });
    await game.steps(30);
    expect(game.faults).toEqual([]);
    expect(other.place).toBe(middleOf(other.given.at));
  });

  it('are where the player left them when a tip has shown the way on', async () => {
    await game.open(6, 8);
    await game.play(solutions.Level_KAV_RedBlock8.slice(0, 3));
    const way = (await wayOn(levelRoot())) ?? [];
    expect(way).toHaveLength(7);
    const pictures = () => blocks().map(({ given }) => ({ ...given.picture.position }));
    const before = pictures();
    await game.press('TIpsBtn');
    // The tip goes while a block is on its way.
    await game.until(() => blocks().some(({ away }) => away !== 0), 3);
    await game.press('Close');
    await game.steps(60);
    expect(pictures()).toEqual(before);
    await game.play(way);
    expect(await outcome(game)).toBe('won');
  });

  it('never slip through each other, however wildly two fingers push them', async () => {
    await game.open(6, 7);
    const slim = ({ node: { box } }: Block): Box => ({
      x: box.x + 1,
      y: box.y + 1,
      width: box.width - 2,
      height: box.height - 2,
    });
    const arrangements = new Set<string>();
    const isDown = [false, false];
    for (let step = 0; step < 3000; step++) {
      const pointer = step % 2;
      const isTurning = stage.random() < 0.3;
      const phase = !isTurning ? 'move' : isDown[pointer] ? 'up' : 'down';
      if (isTurning) isDown[pointer] = !isDown[pointer];
      const place = { x: 50 + stage.random() * 650, y: 280 + stage.random() * 650 };
      reportPointers({ pointer, phase, ...place });
      await game.steps(1);
      const boxes = blocks().map(slim);
      const isOverlapping = boxes.some((box, i) =>
        boxes.slice(i + 1).some((other) => boxesOverlap(box, other)),
      );
      expect(isOverlapping).toBe(false);
      arrangements.add(JSON.stringify(blocks().map(({ given }) => given.at)));
    }
    loseTouches();
    await game.steps(60);
    for (const { given, place } of blocks()) expect(place).toBe(middleOf(given.at));
    expect(arrangements.size).toBeGreaterThan(20);
  });
});
