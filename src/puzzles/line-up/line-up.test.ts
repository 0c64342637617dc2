import { beforeAll, describe, expect, it } from 'vitest';
import { fonts } from '../../generated/assets';
import { ziManager } from '../../kit/characters';
import { GAME_MODE, MainRoot, PAGE } from '../../shell/levels';
import {
  boxHolds,
  cornersOf,
  Drawing,
  insidePolygon,
  Label,
  type Point,
  plus,
  stage,
  turned,
} from '../../stage';
import { outcome, testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import levels from './levels.json';
import { rows } from './rows';
import { solutions } from './solutions';
import { type Stand, scenes, WALL } from './stands';
import { TWIN, WordItem } from './WordItem';

testLevels(levels, solutions);

it('knows how each wanted character is read, and has all of them in thin strokes', () => {
  const thin = fonts.filter(({ font }) => font === 'thin').map(({ characters }) => characters);
  for (const { answer, mistake } of rows) {
    expect(ziManager.getZiDiInfo(answer)?.py, answer).toBeTruthy();
    for (const character of [answer, ...mistake]) expect(thin.join('')).toContain(character);
  }
});

it('shows every twin as a whole, and none where a finger means another', () => {
  const outlineOf = ({ x, y, size, angle }: Stand): Point[] => {
    // Corners may touch: there is nothing in them.
    const [width, height] = [TWIN.width * size - 8, TWIN.height * size - 8];
    const corners = cornersOf({ x: -width / 2, y: -height / 2, width, height });
    return corners.map((corner) => plus({ x, y }, turned(corner, angle)));
  };
  const wall = { x: -WALL.width / 2, y: -WALL.height / 2, ...WALL };
  const faults = scenes.flatMap(({ stands }, level) => {
    const outlines = stands.map(outlineOf);
    const isFree = (point: Point) =>
      boxHolds(wall, point) &&
      outlines.filter((outline) => insidePolygon(point, outline)).length <= 1;
    return outlines.flatMap((outline, i) =>
      outline.every(isFree) ? [] : [`level ${level + 1}, twin ${i + 1}`],
    );
  });
  expect([scenes.length, faults]).toEqual([rows.length, []]);
});

describe('the clock', () => {
  let game: Player;
  beforeAll(async () => {
    game = await startGame();
  });

  const items = () => game.find('WordGather').getAllBelow(WordItem);
  const isWanted = ({ word }: WordItem) => word === rows[0].answer;
  const shown = () => game.find('CountLabel').need(Label).text;
  const open = async () => {
    await game.open(GAME_MODE.FINDWORD, 1);
    await game.steps(60 * 40);
    await game.play([{ press: 'btOk' }, { wait: 0.8 }]);
  };
  const miss = async () => {
    const twin = items().find((item) => !isWanted(item));
    await game.play([{ press: twin?.node.name ?? '' }, { wait: 0.05 }]);
  };

  it('stands still until the start, then loses after 30 s', async () => {
    await open();
    expect(items().filter(isWanted)).toHaveLength(1);
    expect(game.isOpen(PAGE.LOSEPAGE)).toBe(false);
    await game.steps(60 * 28);
    expect(shown()).toMatch(/^倒计时：[12]$/);
    expect(await outcome(game)).toBe('lost');
    expect(game.faults).toEqual([]);
  });

  it('loses 6 s with each wrong one, and the level with the fifth', async () => {
    await open();
    await miss();
    expect(shown()).toMatch(/^倒计时：2[34]$/);
    for (let i = 0; i < 4; i++) await miss();
    expect(shown()).toBe('倒计时：0');
    await game.steps(60);
    for (const { node } of items()) await game.press(node.name);
    expect(await outcome(game)).toBe('lost');
  });

  it('runs before a tip is sold, which then points at the wanted one', async () => {
    await game.open(GAME_MODE.FINDWORD, 1);
    await game.press('TIpsBtn');
    expect([MainRoot.GotTips, !!stage.overlay.child('kvMessageBox')]).toEqual([false, true]);
    await game.play([{ press: 'btOk' }, { wait: 0.8 }, { press: 'TIpsBtn' }, { wait: 0.1 }]);
    expect(MainRoot.GotTips).toBe(true);
    const wanted = items().find(isWanted);
    expect(game.find('toolItem').position).toEqual(wanted?.node.position);
    await game.press(wanted?.node.name ?? '');
    expect(await outcome(game)).toBe('won');
    expect(game.faults).toEqual([]);
  });
});

describe('whoever is suspected wrongly gives a hint, and the wanted one can be found out', () => {
  let game: Player;
  beforeAll(async () => {
    game = await startGame();
  });

  const items = () => game.find('WordGather').getAllBelow(WordItem);
  const wantedAt = (place: number) => items().find(({ word }) => word === rows[place - 1].answer);
  const begin = async (place: number) => {
    await game.open(GAME_MODE.FINDWORD, place);
    await game.play([{ press: 'btOk' }, { wait: 0.9 }]);
  };
  const accuse = async (item?: WordItem) => {
    await game.play([{ press: item?.node.name ?? '' }, { wait: 0.2 }]);
  };
  const win = async (place: number) => {
    await accuse(wantedAt(place));
    expect(await outcome(game)).toBe('won');
    expect(game.faults).toEqual([]);
  };

  it('by the eyes of a stroke that makes another character of his', async () => {
    await begin(6);
    await game.steps(60 * 2.6);
    const liars = items().filter(({ isLiar }) => isLiar);
    expect(liars.map(({ word }) => word)).toEqual(['夫', '夫']);
    await accuse(liars[0]);
    expect(game.said).toEqual(['骗你的，我是夫！']);
    expect(game.find('bug').getAbove(WordItem)).toBe(wantedAt(6));
    await win(6);
  });

  it('by the mud that a finger wipes off the others, without suspecting them', async () => {
    await begin(12);
    const mud = () => game.find('WordGather').getAllBelow(Drawing);
    const strokes = () => mud().filter(({ node }) => node.name === 'mud').length;
    expect(strokes()).toBe(5 * 2 + 4);
    const draw = [-60, 60].map((x) => ({ x, y: -50 }));
    for (const { node } of items()) await game.play([{ draw, in: node.name }, { wait: 0.6 }]);
    expect(strokes()).toBe(0);
    expect(items().some(({ isAsked }) => isAsked)).toBe(false);
    await win(12);
  });

  it('among sleepers, whom the countdown wakes', async () => {
    await begin(16);
    const awake = () => items().filter(({ given }) => given.sign.angle === 0);
    const wrong = items().find((item) => item !== wantedAt(16));
    await accuse(wrong);
    await game.steps(20);
    expect([game.said, awake()]).toEqual([['我是春，春眠不觉晓！'], [wrong]]);
    await game.play([{ tap: 'bells' }, { wait: 0.5 }]);
    expect(awake()).toHaveLength(5);
    await win(16);
  });

  it('among runners, of whom he is the first to lie down', async () => {
    await begin(17);
    const still = async () => {
      const before = items().map(({ node }) => node.x);
      await game.steps(10);
      return items().filter(({ node }, i) => node.x === before[i]);
    };
    expect(await still()).toEqual([]);
    await game.press('TIpsBtn');
    await game.steps(60 * 6);
    expect(await still()).toEqual([wantedAt(17)]);
    expect(game.find('toolItem').position).toEqual(wantedAt(17)?.node.position);
    await accuse(items().find((item) => item !== wantedAt(17)));
    expect(game.said).toEqual(['我是驰，天生爱跑！']);
    await win(17);
  });

  it.each([6, 12, 16, 17])('or steps forward when the time is up (14:%i)', async (place) => {
    await begin(place);
    expect(await outcome(game)).toBe('lost');
    expect(wantedAt(place)?.given.label.isLive).toBe(true);
    expect([game.said, game.faults]).toEqual([['嘿嘿，是我！'], []]);
  });
});
