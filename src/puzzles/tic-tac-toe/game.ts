import type { Rules } from '../../kit/turns';

/**
 * What stands on a cell. Only a wolf who has driven off a sheep is an angry one, whom nobody drives
 * off; on an empty cell the biggest is as harmless as a small one.
 */
export type Piece = 'wolf' | 'angryWolf' | 'sheep' | 'bigSheep';

/** Of the sheep and of the wolves, the last two are big. */
export const PIECES = 5;
export const isBig = (piece: number): boolean => piece >= 3;

export interface Game {
  /** By cell, row by row. */
  cells: readonly (Piece | null)[];
  /** Who stands on each cell, by his number among the sheep or wolves. */
  who: readonly number[];
  /** Those who wait. Wolves come in this order. */
  sheep: readonly number[];
  wolves: readonly number[];
  /** Which of the corners that are as good the second wolf takes. */
  luck: number;
  end?: 'line' | 'beaten' | 'late';
}

/** A sheep, by its number, goes to a cell. */
export type Move = readonly [sheep: number, cell: number];

const cellsOf = (words: string): number[][] =>
  words.split(' ').map((word) => Array.from(word, (digit) => Number(digit) - 1));

const lines = cellsOf('123 456 789 147 159 258 357 369');
/** Two that are on a line, in the order in which wolves think of them. */
const pairs = cellsOf('12 23 45 56 78 89 14 47 25 58 36 69 15 35 57 59 19 13 17 28 46 37 39 79');
const CENTRE = 4;
const corners = [0, 2, 6, 8];
/** Each number of corners that can be as good divides it. */
export const CHANCES = 4;

const isSheep = (piece: Piece | null): boolean => piece === 'sheep' || piece === 'bigSheep';
const isWolf = (piece: Piece | null): boolean => piece === 'wolf' || piece === 'angryWolf';

const thirdOf = (pair: readonly number[]): number =>
  lines.find((line) => pair.every((cell) => line.includes(cell)))?.find((c) => !pair.includes(c)) ??
  -1;

export type Side = 'sheep' | 'wolves';
const holds = ({ cells }: Game, side: Side, cell: number): boolean =>
  (side === 'sheep' ? isSheep : isWolf)(cells[cell]);

/** The line that one side holds. */
export const lineOf = (game: Game, side: Side): number[] | undefined =>
  lines.find((line) => line.every((cell) => holds(game, side, cell)));

/** Where somebody stands; -1 for those who wait, and who are gone. */
export const cellOf = (game: Game, side: Side, one: number): number =>
  game.who.findIndex((other, cell) => other === one && holds(game, side, cell));

function put(game: Game, cell: number, piece: Piece, who: number): Game {
  const cells = game.cells.map((other, i) => (i === cell ? piece : other));
  return { ...game, cells, who: game.who.map((other, i) => (i === cell ? who : other)) };
}

/** A wolf leaves those who wait, and drives off whoever stands there. */
function pounce(game: Game, cell: number, wolf = game.wolves[0]): Game {
  const piece = game.cells[cell] ? 'angryWolf' : 'wolf';
  const wolves = game.wolves.filter((other) => other !== wolf);
  return put({ ...game, wolves }, cell, piece, wolf);
}

/** The second wolf takes a corner, but none opposite a sheep. */
function takeCorner(game: Game): Game {
  const open = corners.filter((cell) => !game.cells[cell] && !isSheep(game.cells[8 - cell]));
  return pounce(game, open[game.luck % open.length]);
}

/** They finish a line of their own if they can, else they spoil one of the sheep's. */
function answer(game: Game): Game {
  const { cells, wolves } = game;
  const big = wolves.find(isBig);
  const goal = pairs
    .filter((pair) => pair.every((cell) => isWolf(cells[cell])))
    .map(thirdOf)
    .pop();
  if (goal !== undefined && cells[goal] === null) return pounce(game, goal);
  if (goal !== undefined && cells[goal] === 'sheep' && big !== undefined)
    return pounce(game, goal, big);
  const firstEmpty = cells.indexOf(null);
  const threat = pairs.find((pair) => pair.every((cell) => isSheep(cells[cell])));
  if (!threat) return pounce(game, firstEmpty);
  const small = threat.find((cell) => cells[cell] === 'sheep');
  if (big !== undefined && small !== undefined) return pounce(game, small, big);
  // A big one who is of no use here lets the others go first.
  const queue = big === undefined ? wolves : [...wolves.filter((wolf) => wolf !== big), big];
  const third = thirdOf(threat);
  return pounce({ ...game, wolves: queue }, cells[third] ? firstEmpty : third);
}

const everyone = Array.from({ length: PIECES }, (_, i) => i);
const bare: Game = {
  cells: Array.from({ length: 9 }, () => null),
  who: Array.from({ length: 9 }, () => -1),
  sheep: everyone,
  wolves: everyone,
  luck: 0,
};

/** Sheep want to stand on a line, and so do wolves, who have begun in the middle. */
export const playing = (luck = 0): Rules<Game, Move> => ({
  start: pounce({ ...bare, luck }, CENTRE),
  *turns({ cells, sheep }) {
    for (const one of sheep)
      for (const [cell, piece] of cells.entries())
        if (!piece || (piece === 'wolf' && isBig(one))) yield [one, cell];
  },
  after(game, [one, cell]) {
    const sheep = game.sheep.filter((other) => other !== one);
    const next = put({ ...game, sheep }, cell, isBig(one) ? 'bigSheep' : 'sheep', one);
    if (lineOf(next, 'sheep')) return { ...next, end: 'line' };
    if (sheep.length === 0) return { ...next, end: 'late' };
    if (sheep.length === PIECES - 1) return takeCorner(next);
    const answered = answer(next);
    return lineOf(answered, 'wolves') ? { ...answered, end: 'beaten' } : answered;
  },
  verdict: ({ end }) => end && (end === 'line' ? 'won' : 'lost'),
  /** Sheep of a size can stand for each other. */
  key: ({ cells, sheep, wolves }) => [cells, sheep.filter(isBig).length, wolves].join(),
});
