import { beforeAll, describe, expect, it } from 'vitest';
import { cutPieces, piecesIn } from '../../kit/cut';
import { LevelBase } from '../../shell/levels';
import type { Solution } from '../../shell/solution';
import { Label, Node, type Point, stage } from '../../stage';
import { outcome, testLevels } from '../../testing/levels';
import { type Player, seeded, startGame } from '../../testing/player';
import { Counter } from './Counter';
import { type Good, good } from './goods';
import levels from './levels.json';
import { closedLoop, crossedLoop } from './loop';
import { PLATE } from './plate';
import { solutions } from './solutions';

testLevels(levels, solutions, { forgiving: true });

const line = (...numbers: number[]): Point[] =>
  Array.from({ length: numbers.length / 2 }, (_, i) => ({
    x: numbers[2 * i],
    y: numbers[2 * i + 1],
  }));
const draw = (...numbers: number[]): Solution => [{ draw: line(...numbers), in: 'goods' }];
const carry = (x: number, y: number): Solution => draw(x, y, PLATE.x, PLATE.y);

describe('at the counter', () => {
  let game: Player;
  beforeAll(async () => {
    game = await startGame();
  });

  const isSold = () => game.level.need(LevelBase).won;
  const pieces = () => piecesIn(game.find('goods')).length;
  /** What the scale shows after these moves, as soon as it has counted. */
  const weight = async (...moves: Solution[]): Promise<number> => {
    await game.play([...moves.flat(), { wait: 0.6 }]);
    return Number.parseInt(game.find('weight').need(Label).text, 10);
  };

  it('what weighs too little can be mended', async () => {
    await game.open(18, 1);
    const first = await weight(draw(70, 205, 70, -205), carry(130, 0));
    expect(first).toBeGreaterThan(100);
    expect(first).toBeLessThan(200);
    expect(isSold()).toBe(false);
    expect(await weight(draw(0, 205, 0, -205), carry(35, 0))).toBe(300);
    expect(isSold()).toBe(true);
  });

  it('strokes that end beside the board or meet somebody asleep cut nothing', async () => {
    await game.open(18, 27);
    await weight(draw(0, -205, 0, 400), draw(0, 205, 0, -205));
    expect(pieces()).toBe(1);
    await weight(draw(100, 205, 100, -205));
    expect(pieces()).toBe(2);
  });

  it('three short touches leave an old treasure dirty', async () => {
    await game.open(0, 932);
    const rub: Solution = [{ draw: line(-100, 0, 100, 0), in: 'foil' }];
    await game.play([...rub, ...rub, ...rub]);
    expect(await outcome(game)).toBe('lost');
  });

  const nearly: [what: string, place: number, ...Solution[]][] = [
    ['caviar: half of it', 6, draw(0, 195, 0, -195), carry(80, 50)],
    ['one grain: all of them', 10, carry(0, 0)],
    ['one grain: only toast', 10, draw(-100, 195, -195, 100), carry(-162, 162)],
    ['a blind box that is still shut', 38, carry(0, 0)],
    ['the largest doll', 39, carry(0, 0)],
    ['a single pearl', 44, draw(0, 195, 0, -195), carry(-172, 104)],
    ['half an apple without its worm', 46, draw(-130, 160, -130, -160), carry(-170, -70)],
    ['a heart that is too small', 35, draw(...circle(60)), carry(0, 0)],
    ['one claw of two', 32, draw(-215, 40, -85, 40), carry(-140, 90)],
    ['a fish with its tail', 17, carry(0, 0)],
    ['chocolate without a square', 34, ...corner(), carry(-100, 0)],
    ['less than all at a fifth off', 33, carry(-165, 75), carry(-70, -85), carry(50, 80)],
  ];
  it.each(nearly)('does not want %s', async (_what, place, ...moves) => {
    await game.open(18, place);
    await weight(...moves);
    expect(isSold()).toBe(false);
  });

  it.each<[what: string, place: number, ...Solution[]]>([
    ['cheese with holes', 11, draw(100, 205, 100, -205), carry(130, -40)],
    ['the half of a pear that has no leaf', 24, draw(-205, -23, 205, -23), carry(0, -90)],
  ])('sells whatever has the right weight: %s', async (_what, place, ...moves) => {
    await game.open(18, place);
    await weight(...moves);
    expect(isSold()).toBe(true);
  });

  it('two rows of chocolate cost 80', async () => {
    await game.open(18, 18);
    expect(await weight(draw(-95, 205, -65, -205), carry(-200, 0))).toBe(80);
  });

  it('chocolate breaks along a groove close by, and elsewhere where it is cut', async () => {
    const part = async (x: number) => {
      await game.open(18, 18);
      await weight(draw(x, 205, x + 20, -205));
      return Math.min(...piecesIn(game.find('goods')).map(({ area }) => area));
    };
    const [nearby, closer, between] = [await part(-90), await part(-80), await part(-50)];
    expect(nearby).toBe(closer);
    expect(between / closer).toBeGreaterThan(1.1);
  });

  it('the customer comments on every piece, even when the player has gone on', async () => {
    await game.open(18, 1);
    const wish = game.said;
    await game.play(draw(100, 205, 100, -205));
    await game.play([{ draw: line(-260, 0, -260, 10), in: 'goods' }, { wait: 0.5 }]);
    expect(game.said).not.toEqual(wish);
  });

  it('a stroke may begin on the edge of the goods', async () => {
    await game.open(18, 22);
    await weight(draw(-182, 40, 185, 40));
    expect(pieces()).toBeGreaterThan(1);
  });

  it('large goods are weighed where the finger leaves them, and lie on the scale', async () => {
    await game.open(18, 45);
    expect(await weight(draw(0, 160, PLATE.x, PLATE.y - 60))).toBe(360);
    const { worldBox } = piecesIn(game.find('goods'))[0];
    expect(worldBox.width).toBeLessThan(game.find('plate').width);
  });

  it('on the scale nothing hides what lies there already', async () => {
    await game.open(18, 7);
    expect(await weight(carry(-146, -70), carry(98, -70))).toBe(5000);
    const weighed = game.level.getBelow(Counter)?.weighed ?? [];
    const [one, other] = weighed.map(({ worldBox }) => worldBox);
    expect(Math.abs(one.y - other.y)).toBeGreaterThan(one.height / 2);
  });

  it('who bites chocolate leaves a gold tooth, and only with it there is gold enough', async () => {
    await game.open(18, 7);
    expect(await weight(carry(-50, 70), carry(98, -70))).toBe(6500);
    expect(isSold()).toBe(false);
    // Nobody takes his gold away before he has bitten, but while he chews everything can be moved.
    await game.play([...carry(195, 70), { wait: 0.8 }]);
    expect(await weight(carry(195, 70), [{ wait: 1.5 }])).toBe(4000);
    expect(await weight(carry(-50, 70))).toBe(5000);
    expect(isSold()).toBe(false);
    expect(await weight(carry(-146, -70))).toBe(7000);
    expect(isSold()).toBe(true);
  });

  it('nothing stays half off the screen', async () => {
    await game.open(18, 22);
    await weight(draw(0, 0, 260, 0));
    const { x, width } = piecesIn(game.find('goods'))[0].worldBox;
    expect(x + width).toBeLessThan(376);
  });

  // A large piece is shown smaller on the scale.
  it.each([70, 165])(
    'draws a new loop on whole goods after a wrong one of %i px',
    async (radius) => {
      await game.open(18, 36);
      const box = () => piecesIn(game.find('goods'))[0].worldBox;
      const whole = box();
      await weight(draw(...circle(radius)), carry(0, 0));
      expect(box()).not.toEqual(whole);
      await game.play([{ wait: 1.5 }]);
      expect(box()).toEqual(whole);
      await game.play([...solutions.level_DrawMeat_2, { wait: 0.1 }]);
      expect(isSold()).toBe(true);
    },
  );

  it('whatever is in the blind box, two pieces of fruit are worth 60', async () => {
    for (const chance of [0, 0.5, 0.9]) {
      await game.open(18, 38);
      stage.random = () => chance;
      await game.play([...solutions.level_cutMeat_33, { wait: 0.1 }]);
      expect(isSold(), `box ${chance}`).toBe(true);
    }
  });

  it('somebody who dodges keeps the knife off three times', async () => {
    await game.open(18, 43);
    const cut = draw(-165, 100, -165, -140);
    await weight(draw(-165, 160, 165, 160), cut, cut, cut);
    expect(pieces()).toBe(3);
    await weight(cut);
    expect(pieces()).toBe(5); // two halves, and what was in it
  });
});

/** Breaks a square off a bar. */
function corner(): Solution[] {
  return [draw(165, 205, 165, -205), draw(285, 85, 130, 85)];
}

/** As numbers, closed, around (0, 0). */
function circle(radius: number): number[] {
  return Array.from({ length: 31 }, (_, i) => (i / 15) * Math.PI).flatMap((angle) => [
    radius * Math.cos(angle),
    radius * Math.sin(angle),
  ]);
}

describe('a drawn line', () => {
  const ring = line(...circle(100));
  it.each([
    ['closes when the finger leaves it', closedLoop(ring.slice(0, 26)), 26],
    ['is no loop when it is short', closedLoop(ring.slice(0, 12)), undefined],
    ['is no loop when it encloses nothing', closedLoop(line(...circle(10))), undefined],
    [
      'closes when it crosses itself',
      crossedLoop([...ring.slice(0, 29), ...line(70, 30, 130, 30)]),
      29,
    ],
    ['is open until then', crossedLoop(ring.slice(0, 29)), undefined],
  ])('%s', (_what, loop, corners) => {
    expect(loop?.length).toBe(corners);
  });
});

it('ten cuts lose nothing of the most ragged goods', () => {
  const ragged: Good[] = ['lobster', 'dragon', 'croissant', 'sausage'];
  for (const what of ragged) {
    const random = seeded(what.length * 7919);
    const holder = new Node('goods', {}, good(what));
    const area = () => piecesIn(holder).reduce((sum, piece) => sum + piece.area, 0);
    const whole = area();
    for (let cut = 0; cut < 10; cut++) {
      const angle = Math.PI * random();
      const [x, y] = [280 * Math.cos(angle), 280 * Math.sin(angle)];
      const [dx, dy] = [200 * random() - 100, 200 * random() - 100];
      cutPieces(holder, { x: dx - x, y: dy - y }, { x: dx + x, y: dy + y });
    }
    expect(piecesIn(holder).length, what).toBeGreaterThan(20);
    expect(Math.abs(area() / whole - 1), what).toBeLessThan(0.01);
  }
});
