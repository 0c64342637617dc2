import { beforeAll, describe, expect, it, vi } from 'vitest';
import { uiModule } from '../../framework/boxes';
import type { Move } from '../../shell/solution';
import { Drawing, Label, type Point, times } from '../../stage';
import { reportPointers } from '../../stage/touch';
import { onScreen } from '../../testing/fingers';
import { outcome, testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import rows from './levels.json';
import { PAD } from './paper';
import { manyCharacters, newCharacter, type Problem } from './problems';
import { solutions, wayOn } from './solutions';

testLevels(rows, solutions);

describe('the pad', () => {
  let game: Player;
  beforeAll(async () => {
    game = await startGame();
  });

  const words = (name: string) => game.find(name).need(Label).text;
  const ink = () => game.find('gdi').need(Drawing).shapes.length;
  const onPad = (line: readonly Point[]) => line.map((place) => times(place, PAD));
  const stroke = (line: readonly Point[]): Move => ({
    draw: onPad(line),
    in: 'ziCom',
    seconds: 0.3,
  });
  const answer = ({ lines }: Problem, made: string) => stroke(lines[made]);
  const ok: Move = { press: 'btOk' };
  const wall = stroke([
    { x: -0.4, y: 0.3 },
    { x: -0.4, y: -0.4 },
    { x: 0.4, y: -0.4 },
  ]);

  it('tells at once what it has read; only the last stroke counts', async () => {
    await game.open(12, 1);
    const [first] = newCharacter;
    await game.play([answer(first, '方')]);
    expect(words('lbDesc')).toBe('你写的是:方');
    await game.play([wall]);
    expect(words('lbDesc')).toBe('完全不对');
    await game.play([ok]);
    expect(ink()).toBe(0);
    await game.play([{ tap: { x: 0, y: 0 }, in: 'ziCom' }]);
    expect(words('lbDesc')).toBe('笔划对了');
    await game.play([ok]);
    expect(ink()).toBeGreaterThan(0);
    // Praise and "书写不规范" would contradict each other.
    expect(words('lbDesc')).toBe('加一笔，变新字');
    await game.play([answer(first, '方'), ok]);
    expect(await outcome(game)).toBe('won');
  });

  it('knows characters that it does not ask for', async () => {
    await game.open(12, 40);
    const bow = newCharacter[39];
    await game.play([stroke(bow.others.弔), ok]);
    expect(words('lbDesc')).toBe('弔也是字，再想想');
    expect(ink()).toBeGreaterThan(0);
    await game.play([answer(bow, '引'), ok]);
    expect(await outcome(game)).toBe('won');
    await game.open(13, 7);
    const king = manyCharacters[6];
    await game.play([stroke(king.others.丰)]);
    expect(words('lbDesc')).toBe('丰也是字！还有个wǔ');
    await game.play([answer(king, '五'), ok, { wait: 1.7 }, stroke(king.others.丰)]);
    expect(words('lbDesc')).toBe('丰也是字！还有个chǒu');
  });

  it('hears one finger only', async () => {
    await game.open(12, 1);
    const { 方: dot } = newCharacter[0].lines;
    const other = [
      { x: 0.3, y: -0.3 },
      { x: 0.28, y: -0.32 },
    ];
    await game.play([{ fingers: [onPad(dot), onPad(other)], in: 'ziCom', seconds: 0.3 }]);
    expect(words('lbDesc')).toBe('你写的是:方');
  });

  it('judges a stroke when "OK" is pressed, though its finger still rests on the paper', async () => {
    await game.open(12, 1);
    const { 方: dot } = newCharacter[0].lines;
    const report = async (phase: 'down' | 'move' | 'up', place: Point) => {
      reportPointers({ pointer: 5, phase, ...onScreen(game.find('ziCom').toWorld(place)) });
      await game.steps(2);
    };
    const [start, end] = onPad(dot);
    for (const middle of [{ x: 0, y: 0 }, end]) {
      await report('down', start);
      await report('move', middle);
      await game.play([ok]);
      await report('move', end);
      await report('up', end);
    }
    expect(game.faults).toEqual([]);
    expect(await outcome(game)).toBe('won');
  });

  it('takes no stroke after the win, and shows the character once more', async () => {
    await game.open(12, 1);
    await game.play([answer(newCharacter[0], '方'), ok, { wait: 0.4 }, wall]);
    expect([words('lbDesc'), words('lbAnswer')]).toEqual(['你写的是:方', '方']);
    const shown = game.find('lbAnswer').opacity;
    await game.play([ok]);
    expect(game.find('lbAnswer').opacity).toBeLessThan(shown);
    expect(await outcome(game)).toBe('won');
  });

  it('asks for other answers than those that are known', async () => {
    await game.open(13, 11);
    const hills = manyCharacters[10];
    const filled = () => game.find('ndAnswerList').children.filter((one) => one.active);
    const read = () => filled().map((one) => one.find('lbAnswer')?.need(Label).text);
    expect(read()).toEqual(['', '']);
    await game.play([answer(hills, '乒'), ok, { wait: 0.5 }, answer(hills, '乓'), { wait: 1.2 }]);
    // Who writes on while the first answer appears loses nothing.
    expect([read(), words('lbDesc')]).toEqual([['乒', ''], '你写的是:乓']);
    await game.play([answer(hills, '乒'), ok, { wait: 1.7 }]);
    expect(read()).toEqual(['乒', '']);
    const way = wayOn(game.level) ?? [];
    expect(way[0]).toMatchObject({ draw: onPad(hills.lines.乓) });
    await game.play(way);
    expect(await outcome(game)).toBe('won');
    expect(read()).toEqual(['乒', '乓']);
  });

  it('tells who writes on without a press that the last character is lost, unless it was known', async () => {
    const told = vi.spyOn(uiModule, 'showMessageBox');
    const warnings = () => told.mock.calls.filter(([words]) => words === '写好一个，先点OK').length;
    await game.open(13, 11);
    const hills = manyCharacters[10];
    await game.play([answer(hills, '乓'), answer(hills, '乒')]);
    expect(warnings()).toBe(1);
    await game.play([ok, { wait: 1.7 }, answer(hills, '乒'), ok, answer(hills, '乓'), ok]);
    expect(warnings()).toBe(1);
    expect(await outcome(game)).toBe('won');
  });
});
