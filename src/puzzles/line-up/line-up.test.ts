import { beforeAll, describe, expect, it } from 'vitest';
import { fonts } from '../../generated/assets';
import { ziManager } from '../../kit/characters';
import { GAME_MODE, MainRoot, PAGE } from '../../shell/levels';
import {
  boxHolds,
  cornersOf,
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

  it('runs while two say that they are the wanted one, who are not', async () => {
    await game.open(GAME_MODE.FINDWORD, 6);
    await game.play([{ press: 'btOk' }, { wait: 3.5 }]);
    const liars = items().filter(({ isLiar }) => isLiar);
    expect(liars.map(({ word }) => word)).toEqual(['夫', '夫']);
    await game.play([{ press: liars[0].node.name }, { wait: 0.2 }]);
    expect(game.find('speech').need(Label).text).toBe('骗你的，我是夫！');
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
