import { beforeAll, describe, expect, it } from 'vitest';
import { piecesIn } from '../../kit/cut';
import { Label } from '../../stage';
import { outcome, testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import { ideas } from './ideas';
import rows from './levels.json';
import { cut, solutions } from './solutions';

testLevels(rows, solutions, { forgiving: true });

describe('on the islands', () => {
  let game: Player;
  beforeAll(async () => {
    game = await startGame();
  });

  it('who still has company after the last cut is pounced on', async () => {
    await game.open(18, 49);
    await game.play(ideas.level_cutAni_5['one finger only']);
    expect(await outcome(game)).toBe('lost');
  });

  it('only a stroke from shore to shore, past all animals, costs a cut', async () => {
    await game.open(18, 48);
    const cuts = () => game.find('maxLabel').need(Label).text;
    const pieces = () => piecesIn(game.find('dituNode')).length;
    await game.play([cut(-260, 0, 260, 0), cut(-330, 300, -330, -300), cut(-260, 135, 0, 135)]);
    expect([cuts(), pieces()]).toEqual(['切割次数0/2', 1]);
    // The knife goes on a little by itself.
    await game.play([cut(-260, 135, 100, 135)]);
    expect([cuts(), pieces()]).toEqual(['切割次数1/2', 2]);
  });
});
