import { beforeAll, expect, it } from 'vitest';
import { LevelBase, MainRoot } from '../shell/levels';
import { strokesToShow } from '../shell/pages/TipsPage';
import { isName } from '../shell/pages/tipWay';
import type { Move } from '../shell/solution';
import { stage } from '../stage';
import { type Player, startGame } from '../testing/player';
import { rows } from './rows';

let game: Player;
beforeAll(async () => {
  game = await startGame();
});

const cheers =
  /请保持耐心多尝试总会过的|请继续挑战吧|多试几次|多尝试(几次|总会过的)?|慢慢抽|手稳心不慌|画个好图形|用力拍下去|[，,。！\s]/g;

/** Whether the words say more than that one should go on trying. */
const advise = (tips: string): boolean => !isName(tips.replace(cheers, ''));

it('sells no tip without help', async () => {
  const useless: string[] = [];
  for (const row of rows.filter(({ sample }) => !sample)) {
    await game.open(row.mode, row.place);
    const level = stage.canvas.getBelow(LevelBase);
    const isOwn = level?.OnTips !== LevelBase.prototype.OnTips;
    const helps = isOwn || advise(row.tips) || (await strokesToShow(row)).length > 0;
    if (!helps) useless.push(`${row.mode}:${row.place} ${row.name}: ${row.tips}`);
  }
  expect(useless).toEqual([]);
  // It opens every level of the game.
}, 240_000);

const line = (...points: [x: number, y: number][]) => points.map(([x, y]) => ({ x, y }));

it.each<[string, number, number, Move[]]>([
  ['a stray ramp', 16, 26, [{ draw: line([-319, 150], [0, -120]) }]],
  ['a stray drum', 16, 27, [{ draw: line([319, -40], [-165, 0]) }]],
  ['a worker on his way', 9, 1, [{ press: 'BtnLeft' }, { wait: 0.4 }, { press: 'BtnUp' }]],
  ['a wrong letter', 0, 52, [{ press: 'q' }, { press: 'i' }]],
  ['a wrong picture', 29, 7, [{ press: 'emoji2' }, { press: 'emoji1' }]],
  ['a coin elsewhere', 100, 78, [{ draw: line([0, 0], [90, 60]), in: 'GameArea' }]],
  ['hosts who traded places', 0, 58, [{ draw: line([-224, 300], [0, 300]), in: 'MoveLayer' }]],
])('leads on to a win from %s', async (_, mode, place, moves) => {
  await game.open(mode, place);
  const level = stage.canvas.getBelow(LevelBase);
  if (!level) throw new Error('no level');
  const before = JSON.stringify(await MainRoot.WayToWin(level.levelInfo));
  await game.play([...moves, { wait: 1 }]);
  // Else nothing has been spoilt.
  expect(JSON.stringify(await MainRoot.WayToWin(level.levelInfo))).not.toBe(before);
  for (let i = 0; i < 40 && !level.verdict; i++) {
    const way = await MainRoot.WayToWin(level.levelInfo);
    await game.play([...(way?.moves.slice(0, 1) ?? []), { wait: 1 }]);
  }
  await game.until(() => level.verdict, 10);
  expect(level.verdict).toBe('won');
});
