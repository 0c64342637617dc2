import { expect, it } from 'vitest';
import { LevelBase } from '../shell/levels';
import { strokesToShow } from '../shell/pages/TipsPage';
import { isName } from '../shell/pages/tipWay';
import { stage } from '../stage';
import { startGame } from '../testing/player';
import { rows } from './rows';

const cheers =
  /请保持耐心多尝试总会过的|请继续挑战吧|多试几次|多尝试(几次|总会过的)?|慢慢抽|手稳心不慌|画个好图形|用力拍下去|[，,。！\s]/g;

/** Whether the words say more than that one should go on trying. */
const advise = (tips: string): boolean => !isName(tips.replace(cheers, ''));

it('sells no tip without help', async () => {
  const game = await startGame();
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
