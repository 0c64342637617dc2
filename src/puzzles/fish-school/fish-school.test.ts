import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { gameManager } from '../../framework/gameManager';
import { miniGameService } from '../../framework/miniGameService';
import { userService } from '../../framework/userService';
import { length, type Point, stage, times, unit } from '../../stage';
import { type Player, seeded, startGame } from '../../testing/player';
import { eaterOf } from './eaterOf';
import { FishBase } from './FishBase';
import { FishLevel } from './FishConfig';
import { FishRobotAiManager } from './FishRobotAiManager';
import { gameLayer } from './gameLayer';
import { PlayerCircular } from './PlayerCircular';
import { POND, Pond, type PondNews } from './Pond';
import { bestWay, hasty, play, steady } from './players';
import { Shoal } from './Shoal';

const news = { onMerge: vi.fn(), onWin: vi.fn() };

function schoolOf(...levels: number[]): PlayerCircular {
  const school = new PlayerCircular(POND, news);
  for (const level of levels) school.add(new FishBase(level));
  return school;
}

const levelsOf = (school: PlayerCircular) => school.fish.map(({ level }) => level).join(' ');

describe('a school', () => {
  beforeEach(() => vi.clearAllMocks());

  it('makes one larger fish of three alike, and so on', () => {
    const school = schoolOf(0, 1, 1, 2, 2, 0);
    school.add(new FishBase(0));
    expect(levelsOf(school)).toBe('3');
    expect([school.level, school.moveSpeed]).toEqual([3, expect.closeTo(8.9)]);
    expect(news.onWin).not.toHaveBeenCalled();
  });

  it('wins with three of the largest', () => {
    const { HAMERSHARK } = FishLevel;
    schoolOf(HAMERSHARK, HAMERSHARK, 0, HAMERSHARK);
    expect(news.onWin).toHaveBeenCalledOnce();
  });

  it('is only as strong as its largest fish, also after a loss', () => {
    const school = schoolOf(1, 4, 2);
    school.lose(school.fish[1]);
    expect([school.level, school.lastFishLevel]).toEqual([2, 4]);
  });

  it('swims on when the finger lifts, and stays in the pond', () => {
    const school = schoolOf(0);
    school.swim([]);
    expect(school.place).toEqual({ x: 0, y: 0 });
    school.follow({ x: 30, y: 0 });
    for (let step = 0; step < 1000; step++) school.swim([]);
    expect(school.place).toEqual({ x: POND.width / 2 - school.radius, y: 0 });
    expect(school.fish[0].angle).toBeCloseTo(-90);
  });
});

it.each<[string, school: number[], toucher: number, robot: number, end: string, string]>([
  ['eats its own size head-on', [2], 0, 2, 'head', 'school'],
  ['is eaten by a larger one', [2], 0, 3, 'head', 'robot'],
  ['may touch the tail of a larger one', [2], 0, 3, 'tail', 'nobody'],
  ['lets its small fish eat what only the largest could', [4, 1], 1, 3, 'tail', 'school'],
  ['keeps its small fish from heads that are larger', [4, 1], 1, 3, 'head', 'nobody'],
])('a school %s', (_, levels, toucher, level, end, eater) => {
  const fish = schoolOf(...levels).fish[toucher];
  const robot = new FishBase(level);
  // It looks up, so its head is above its middle.
  const reach = (0.48 * robot.length + 0.45 * fish.length) * (end === 'head' ? -1 : 1);
  robot.place = { x: fish.position.x, y: fish.position.y + reach };
  const found = eaterOf(fish, robot);
  expect(found === fish ? 'school' : found === robot ? 'robot' : 'nobody').toBe(eater);
});

/** A pond that nobody looks at. */
function pondWith(news: Partial<PondNews>): Pond {
  const quiet = () => {};
  return new Pond({
    onAppear: quiet,
    onCatch: quiet,
    onEaten: quiet,
    onMerge: quiet,
    onChange: quiet,
    onLeave: quiet,
    onEnd: quiet,
    ...news,
  });
}

it('takes a steady hand two to five minutes, and no fish vanishes in sight', () => {
  const vanished: FishBase[] = [];
  const minutes = [1, 2, 3].map((seed) => {
    stage.random = seeded(seed * 7919);
    let hasWon = false;
    const pond: Pond = pondWith({
      onLeave: (fish) => pond.sees(fish) && vanished.push(fish),
      onEnd: (won) => {
        hasWon = won;
      },
    });
    pond.start();
    const steps = play(pond, steady);
    return hasWon ? steps / 3600 : Infinity;
  });
  const [, median] = minutes.sort((a, b) => a - b);
  expect(median).toBeGreaterThan(2);
  expect(median).toBeLessThan(5);
  expect(vanished).toEqual([]);
});

it.each([0, 3, 6])('begins with meals close by, but no hunter upon a fish of size %i', (level) => {
  for (let seed = 1; seed <= 10; seed++) {
    stage.random = seeded(seed);
    const pond = pondWith({});
    // The last run may have ended far above the water.
    pond.zoom = 0.26;
    pond.start(level);
    const [first] = pond.school.fish;
    const near = pond.fish
      .filter((fish) => !fish.school)
      .map((fish) => ({ isMeal: fish.level <= level, gap: length(first.wayTo(fish)) }));
    const reach = 10 * pond.school.radius;
    expect(near.filter(({ isMeal, gap }) => isMeal && gap < reach).length).toBeGreaterThan(2);
    expect(near.every(({ gap }) => gap > 2 * pond.school.radius)).toBe(true);
  }
});

it('lets a hasty hand play for a while, too', () => {
  for (let seed = 1; seed <= 10; seed++) {
    stage.random = seeded(seed * 7919);
    const pond = pondWith({});
    pond.start();
    expect(play(pond, hasty, 20 * 60)).toBe(20 * 60);
  }
});

it.each([0, 3, 7])('can swim away from a hunter, be the school ever so slow: size %i', (level) => {
  const school = schoolOf(level);
  const [fish] = school.fish;
  const robots = new FishRobotAiManager();
  const hunter = new FishBase(level + 1);
  hunter.place = { x: 0, y: -1.1 * hunter.length };
  robots.addRobotFish(hunter);
  school.follow({ x: 0, y: 1 });
  for (let step = 0; step < 300; step++) {
    if (step % 6 === 0) robots.tick(school);
    hunter.swim(POND);
    school.swim([hunter]);
    expect(eaterOf(hunter, fish)).toBeUndefined();
  }
  expect(length(hunter.wayTo(fish))).toBeGreaterThan(2 * hunter.length);
});

describe('a run', () => {
  let game: Player;
  beforeAll(async () => {
    game = await startGame({ 'user-power': '9' });
  });

  const pond = () => stage.canvas.getBelow(gameLayer)?.pond ?? expect.fail('no pond');

  /** From the hall's card on. */
  const begin = async (seed: number) => {
    await gameManager.returnMainScene();
    await game.press('Tab3');
    await game.steps(60);
    await game.press('DragonModeBtn');
    await game.steps(30);
    stage.random = seeded(seed);
    await game.press('BtnStart');
  };

  /** With the finger, into the mouth of the closest hunter once the school has grown so large. */
  const lose = (size: number) => {
    let isLarge = false;
    return steer(() => {
      const { school, hunters } = pond();
      isLarge ||= school.level >= size;
      const ways = hunters.map((hunter) => school.fish[0].wayTo(hunter));
      const [closest] = ways.sort((a, b) => length(a) - length(b));
      // Small schools meet no hunters: it has to grow first.
      return isLarge && closest ? unit(closest) : bestWay(pond(), steady.care);
    });
  };

  /** How many sizes the page after a run shows as reached. */
  const reached = () =>
    game.find('ladder').children.filter(({ opacity }) => opacity === 255).length;

  /** Steers with a finger until the run has ended. */
  const steer = async (wish: () => Point) => {
    const start = { x: 0, y: -300 };
    while (pond().isPlaying) {
      const { x, y } = times(wish(), 90);
      await game.play([
        { draw: [start, { x: start.x + x, y: start.y + y }], in: 'ndOperation', seconds: 0.2 },
      ]);
    }
    // The last picture stays for a moment.
    await game.steps(150);
  };

  it('is won by a steady hand, and leads back to the start', async () => {
    await begin(7);
    expect(userService.getPower()).toBe(8);
    await steer(() => bestWay(pond(), steady.care));
    expect(game.find('centerWin').isLive).toBe(true);
    await game.press('BtnNot');
    await game.steps(30);
    expect(game.find('StartPage').isLive).toBe(true);
    expect(game.faults).toEqual([]);
  });

  it('is lost among larger fish, and goes on with the last one after a video', async () => {
    await begin(3);
    const power = userService.getPower();
    await lose(FishLevel.GOLDFISH);
    expect(game.find('center').isLive).toBe(true);
    const best = reached();
    expect(best).toBeGreaterThan(FishLevel.GOLDFISH);
    const lost = pond().school.lastFishLevel;
    const record = vi.spyOn(miniGameService.getAppApiInstance(), 'gameRecordStart');
    await game.press('Reliver');
    await game.until(() => pond().isPlaying, 2);
    // Figures of the last run are used again: the first picture shows none where that one was.
    const places = stage.canvas.getBelow(Shoal)?.node.children.filter(({ opacity }) => opacity > 0);
    const seen = pond().fish.filter((fish) => pond().sees(fish));
    expect(new Set(places?.map(({ position }) => position))).toEqual(
      new Set(seen.map(({ position }) => position)),
    );
    expect(record).toHaveBeenCalledOnce();
    expect([pond().isPlaying, pond().school.level, userService.getPower()]).toEqual([
      true,
      lost,
      power,
    ]);
    await lose(FishLevel.TADPOLE);
    expect(reached()).toBeGreaterThanOrEqual(best);
    await game.press('Reliver');
    await game.until(() => pond().isPlaying, 2);
    const stop = vi.spyOn(miniGameService.getAppApiInstance(), 'gameRecordStop');
    await game.press('BtnExit');
    await game.steps(1);
    expect(gameManager.sceneName).toBe('hall');
    expect(stop).toHaveBeenCalled();
    expect(game.faults).toEqual([]);
  });
});
