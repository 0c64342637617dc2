/*
 * Checks the phrase levels in two ways: the layouts as plain data, and the levels as played by a
 * simulated player with strokes, presses and waits. Expected results are mostly numbers of cards
 * left, worked out from the same layouts that the boards are built from. One game is started for
 * all the played tests, so each opens its level anew, and the sound setting is put back before
 * each.
 */
import { beforeAll, beforeEach, describe, expect, it } from 'vitest';
import { soundManager } from '../../framework/soundManager';
import { GAME_EVENT, LevelBase } from '../../shell/levels';
import type { Solution } from '../../shell/solution';
import { Label, stage } from '../../stage';
import { outcome, testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import { grids, questions } from './grids';
import { ASKS } from './level81';
import rows from './levels.json';
import { layoutOf } from './phraseBoard';
import { phrases } from './phrases';
import { dropped, over, readable, solutions } from './solutions';
import { ambiguous, cellsOf } from './spelling';
import { WordItemNew } from './WordItemNew';

testLevels(rows, solutions);

describe('boards', () => {
  it('have a cell for each character, and one way to read it', () => {
    for (const [name, all] of Object.entries(phrases)) {
      const layout = layoutOf(name);
      const lengths = layout.map((cells) => cells.length);
      expect(lengths, name).toEqual(all.map((phrase) => cellsOf(phrase).length));
      // No cell is left out: 36 different numbers with 35 as the highest must be 0 to 35.
      expect(new Set(layout.flat()).size, name).toBe(Math.max(...layout.flat()) + 1);
      expect(ambiguous(all, layout), name).toEqual([]);
      // Where cards drop, a phrase may be torn at first and come together only when others have
      // gone, so such boards are left to the next test.
      if (!grids[name]?.drops)
        expect(readable(name, layout, new Set()), name).toHaveLength(all.length);
    }
  });

  // Each state is a set of phrases that have gone, one bit for each: 5 means that phrases 0 and 2
  // are gone. From a state, every phrase whose cells hang together may go next, and this leads to
  // further states. A state with phrases left but none open fails the test.
  it('whose cards drop are never stuck, in whatever order phrases go', () => {
    const whole = layoutOf('Level_70');
    const everyone = whole.map((_, phrase) => phrase);
    const isGroup = (cells: readonly number[]) => {
      // A Set that grows while it is iterated also visits what was added, so this spreads from the
      // first cell until no neighbour is left to reach.
      const reached = new Set([cells[0]]);
      for (const from of reached)
        for (const to of cells) {
          // Column and row are compared apart, as the numbers alone mislead: 8 and 9 follow each
          // other but lie at opposite ends of two rows, which gives 8 + 1 steps.
          const [x, y] = [(to % 9) - (from % 9), Math.floor(to / 9) - Math.floor(from / 9)];
          if (Math.abs(x) + Math.abs(y) === 1) reached.add(to);
        }
      return reached.size === cells.length;
    };
    const states = new Set([0]);
    // Goes on through states added on the way; the Set keeps each one once, so different orders
    // that remove the same phrases are examined together.
    for (const state of states) {
      const gone = new Set(everyone.filter((phrase) => state & (1 << phrase)));
      const layout = dropped(whole, gone);
      const open = everyone.filter((phrase) => !gone.has(phrase) && isGroup(layout[phrase]));
      if (gone.size < whole.length && open.length === 0) expect.fail(`stuck without ${[...gone]}`);
      for (const phrase of open) states.add(state | (1 << phrase));
    }
    // All bits set is the empty board, for three phrases 2 ** 3 - 1 = 7.
    expect(states.has(2 ** whole.length - 1)).toBe(true);
  });
});

describe('in the running game', () => {
  let game: Player;
  beforeAll(async () => {
    game = await startGame();
  });
  // The test of spoken questions switches the sound off, which would otherwise last into whatever
  // runs after it.
  beforeEach(() => soundManager.setyxSoundEnabled(true));

  const cards = () => game.level.getAllBelow(WordItemNew).length;
  // Takes the cells of the untouched layout, so it doesn't follow cards that have dropped.
  const strokes = (name: string, ...which: number[]): Solution =>
    which.map((phrase) => over(name, layoutOf(name)[phrase]));

  it('a thumb may cut the corners of a phrase', async () => {
    const name = 'Level_HotWord22';
    const cut = layoutOf(name).map((cells) => {
      const way = [cells[0]];
      for (let i = 1; i < cells.length; i++) {
        // A corner is where the step changes: in 0, 1, 7 on six columns the steps are 1 and 6, so
        // cell 1 is left out and the finger goes from 0 straight to 7. The last cell has no next
        // one and is kept by the second condition, which also forbids leaving out two cells in a
        // row.
        const isCorner = cells[i + 1] - cells[i] !== cells[i] - cells[i - 1];
        const mayCut = way[way.length - 1] === cells[i - 1] && i + 1 < cells.length;
        if (!isCorner || !mayCut) way.push(cells[i]);
      }
      return way;
    });
    // Without a corner in the layout the test would prove nothing.
    expect(cut).not.toEqual(layoutOf(name));
    await game.openPrefab(name);
    await game.play(cut.map((cells) => over(name, cells)));
    expect(await outcome(game)).toBe('won');
  });

  it('no cell is lost to wrong strokes, to strokes that come too early, or to a second finger', async () => {
    const name = 'Level_HotWord4';
    const [first, second] = layoutOf(name).map((cells) => {
      const move = over(name, cells);
      return 'draw' in move ? move.draw : [];
    });
    await game.openPrefab(name);
    // First a stroke that lacks its first cell, then at once the right one, then two fingers
    // together. The full solution still has to win after all this.
    await game.play([
      { draw: first.slice(1), in: 'moveRoot' },
      { draw: first, in: 'moveRoot' },
      { wait: 0.6 },
      { fingers: [second.slice(0, 4), first], in: 'moveRoot' },
      { wait: 0.6 },
      ...solutions[name],
    ]);
    expect(await outcome(game)).toBe('won');
  });

  it.each(['Level_70', 'Level_71'])(
    'strokes that come while somebody speaks count in turn when he has ended, also where cards drop (%s)',
    async (name) => {
      const layout = layoutOf(name);
      const [first, second, third] = readable(name, layout, new Set()).map((i) => layout[i]);
      await game.openPrefab(name);
      // The first of these lacks a cell and must not count, nor hold up the two whole phrases
      // behind it. All three are drawn while the first phrase is still being dealt with.
      const strokes = [second.slice(1), second, third].map((cells) => over(name, cells));
      await game.play([over(name, first), { wait: 0.6 }, ...strokes, { wait: 9 }]);
      expect(cards()).toBe(layout.flat().length - [first, second, third].flat().length);
    },
  );

  it.each([
    ['while the one before is judged', 0],
    ['while somebody speaks', 0.7],
  ])('a stroke that the phone takes away %s takes no other with it', async (_, wait) => {
    const name = 'Level_75';
    await game.openPrefab(name);
    const all = cards();
    await game.play([...strokes(name, 0), { wait }]);
    await game.play(strokes(name, 1), { accident: 'stroke is lost' });
    await game.play([{ wait: 9 }, ...strokes(name, 2), { wait: 3 }]);
    // Phrases 0, 1 and 2 are all expected to be gone, so the interrupted stroke counts as well as
    // those around it.
    expect(cards()).toBe(all - layoutOf(name).slice(0, 3).flat().length);
  });

  it('who has drawn all phrases has won, while most are still to be said', async () => {
    const name = 'Level_75';
    await game.openPrefab(name);
    // The first phrase is kept for the end. No waits lie between the strokes, so cards are still
    // on the board when the level is already won.
    const [last, ...others] = phrases[name].map((_, phrase) => phrase);
    await game.play(strokes(name, ...others));
    expect(game.level.need(LevelBase).won).toBe(false);
    await game.play(strokes(name, last));
    expect(game.level.need(LevelBase).won).toBe(true);
    expect(cards()).toBeGreaterThan(0);
  });

  it('the search is lost after a minute, but not while a tip is read', async () => {
    await game.openPrefab('Level_HotWord4');
    await game.play([{ wait: 50 }]);
    stage.bus.emit(GAME_EVENT.GAME_PAUSE);
    await game.play([{ wait: 20 }]);
    // 50 of the 60 seconds have passed and the 20 in the pause don't count, so about 10 are left.
    expect(game.level.find('time')?.need(Label).text).toMatch(/^倒计时：(9|10)$/);
    stage.bus.emit(GAME_EVENT.GAME_RESUME);
    expect(await outcome(game)).toBe('lost');
  });

  it('a grid begins anew with all of its cards, whatever was under way', async () => {
    const name = 'Level_77';
    await game.openPrefab(name);
    // Leaves one phrase on its way out and another just drawn when the restart is pressed. All 64
    // cards of the 8 by 8 board must be back, and the whole solution must work again.
    await game.play([...strokes(name, 0), { wait: 0.7 }, ...strokes(name, 1), { wait: 0.1 }]);
    await game.play([{ press: 'chongwan' }, { wait: 3 }]);
    expect(cards()).toBe(64);
    await game.play(solutions[name]);
    expect(await outcome(game)).toBe('won');
  });

  it.each([
    ['may', 'Level_82'],
    ['must not', 'Level_83'],
  ])('a finger %s run on past the end of its phrase (%s)', async (may, name) => {
    await game.openPrefab(name);
    const all = cards();
    const side = Math.sqrt(all);
    const past = (cells: readonly number[]) => cells[cells.length - 1] + 1;
    // Looks for a phrase with a free cell to the right of its end. A remainder of 0 means that the
    // next number already lies in the row below, as 6 does after 5 on six columns.
    const cells = layoutOf(name).find((own) => past(own) % side > 0 && !own.includes(past(own)));
    if (!cells) throw new Error('all phrases end at the edge');
    await game.play([over(name, [...cells, past(cells)]), { wait: 3 }]);
    expect(all - cards()).toBe(may === 'may' ? cells.length : 0);
  });

  it('only phrases that are not found yet are marked by tips, and each once', async () => {
    const name = 'Level_HotWord4';
    await game.openPrefab(name);
    const dots = () => game.level.getAllBelow(WordItemNew).filter(({ node }) => node.child('dot'));
    const buyTip = async () => {
      stage.bus.emit(GAME_EVENT.ON_BTN_TIPS);
      await game.steps(60);
      await game.press('Close');
      await game.steps(30);
    };
    await game.play([...strokes(name, 0), { wait: 3 }]);
    await buyTip();
    // One dot for each phrase that is still to be found. The second tip must add none, or the
    // count after the next find would be too high.
    expect(dots()).toHaveLength(phrases[name].length - 1);
    await buyTip();
    await game.play([...strokes(name, 1), { wait: 3 }]);
    expect(dots()).toHaveLength(phrases[name].length - 2);
  });

  it('only the answer to the spoken question counts, and without sound it can be read', async () => {
    const name = 'Level_81';
    const asked = () => game.level.find('question')?.need(Label).text;
    await game.openPrefab(name);
    // Phrase 1 answers the second question, so all 36 cards stay. The first click on the speaker
    // only plays; the second also writes the question out.
    await game.play([...strokes(name, 1), { wait: 2 }]);
    expect([cards(), asked()]).toEqual([36, ASKS]);
    await game.play([{ press: 'sound' }, { wait: 2 }]);
    expect(asked()).toBe(ASKS);
    await game.play([{ press: 'sound' }, { wait: 2 }]);
    expect(asked()).toBe(questions[0]);
    await game.play([...strokes(name, 0), { wait: 3 }]);
    // With no clip playing, a single click is enough to show the words.
    soundManager.setyxSoundEnabled(false);
    await game.play([{ press: 'sound' }]);
    expect([cards(), asked()]).toEqual([34, questions[1]]);
    // Nobody has to wait until the last answer has gone.
    await game.play([...strokes(name, 1, 2), { wait: 3 }, { press: 'sound' }]);
    expect([cards(), asked()]).toEqual([
      36 - layoutOf(name).slice(0, 3).flat().length,
      questions[3],
    ]);
  });
});
