import { beforeAll, describe, expect, it } from 'vitest';
import { piecesIn } from '../../kit/cut';
import { boxesOverlap, Label } from '../../stage';
import { outcome, testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import { Castaways } from './Castaways';
import { ideas } from './ideas';
import rows from './levels.json';
import { cut, solutions, toRaft } from './solutions';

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

  it('the raft carries one of them, until he is taken back', async () => {
    await game.open(18, 49);
    const { raft } = game.level.need(Castaways).given;
    const sailors = () =>
      game
        .find('OrangNode')
        .children.filter((animal) => boxesOverlap(animal.worldBox, raft.worldBox));
    await game.play([toRaft(60, -290), { wait: 1 }, toRaft(-150, -210), { wait: 1 }]);
    expect(sailors()).toHaveLength(1);
    await game.play([cut(220, 330, 60, -290), { wait: 1 }]);
    expect(sailors()).toHaveLength(0);
    // The raft itself stays where it is, and nobody takes that pull for a cut.
    await game.play([cut(220, 300, 110, -150)]);
    expect(game.find('maxLabel').need(Label).text).toBe('切割次数0/1');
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
