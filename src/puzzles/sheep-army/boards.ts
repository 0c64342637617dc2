import { type Field, readField } from '../../kit/meadow';

/** Where somebody stands, and how strong he is. */
export interface Unit {
  cell: number;
  force: number;
  /** He sleeps in a bush until somebody finds him; only his number is seen. */
  hides?: boolean;
}

export interface Board {
  field: Field;
  sheep: readonly Unit[];
  /** Pairs of sheep that a road joins. */
  roads: readonly (readonly [number, number])[];
  wolves: readonly Unit[];
}

/** The land in cells: wolves to the left of the river, sheep to its right, and one ford. */
const COLUMNS = 16;
const ROWS = 14;
const RIVER = [5, 6, 7];
const FORD = 7;
const RIGHT_BANK = 8;

/**
 * Reads who stands on the two banks. Each sign of the drawing takes two cells each way: `A5` is a sheep
 * with the strength 5, `a5` a wolf or a sheep that hides, `Y` a tree. Roads are words along the letters
 * of the sheep.
 */
function readBoard(banks: string, roads: string): Board {
  const land = Array.from({ length: ROWS }, (_, y) =>
    Array.from({ length: COLUMNS }, (_, x): string => {
      if (!RIVER.includes(x)) return '.';
      return y === FORD ? '=' : '~';
    }),
  );
  const sheep = new Map<string, Unit>();
  const wolves: Unit[] = [];
  const rows = banks.trim().split('\n');
  rows.forEach((row, i) => {
    const y = 2 * i + 1;
    row.split('|').forEach((bank, isRight) => {
      const signs = bank.trim().split(/\s+/);
      signs.forEach((sign, k) => {
        const x = isRight ? RIGHT_BANK + 2 * k : 2 * k + 1;
        const [, letter, force] = /^(\w)(\d+)$/.exec(sign) ?? [];
        const unit = { cell: y * COLUMNS + x, force: Number(force) };
        if (!letter) land[y][x] = sign;
        else if (isRight) sheep.set(letter, { ...unit, hides: letter > 'Z' });
        else wolves.push(unit);
      });
    });
  });
  const letters = [...sheep.keys()];
  const join = (word: string) =>
    [...word]
      .slice(1)
      .map((letter, i): [number, number] => [letters.indexOf(word[i]), letters.indexOf(letter)]);
  return {
    field: readField(land.map((row) => row.join(' ')).join('\n')),
    sheep: [...sheep.values()],
    wolves,
    roads: roads.trim().split(/\s+/).flatMap(join),
  };
}

/** By the names of their levels. */
export const boards: Record<string, Board> = {
  // A ring of sheep that are just not strong enough, and prints that lead to a bush.
  Level_NE_NewConenectLine1: readBoard(
    `
    Y .   | .  .  .  Y
    . .   | A3 .  B2 .
    . .   | .  .  .  .
    . a14 | C4 .  D5 .
    . .   | .  .  .  .
    . .   | .  e6 .  .
    . Y   | .  .  .  Y`,
    'ABDCA De',
  ),

  // Whoever begins in a corner may meet nearly everybody.
  Level_NE_NewConenectLine2: readBoard(
    `
    Y .   | A1 B2 C3 D1
    . a35 | .  .  .  .
    . .   | E4 F1 G2 H5
    a12 . | .  .  .  .
    . .   | I2 J6 K1 L3
    . a20 | .  .  .  .
    Y .   | M7 N1 O2 P4`,
    'ABCD EFGH IJK MNOP AEIM BF CG DHLP JN KO',
  ),

  // Everybody knows the one in the middle, who can be met only once.
  Level_NE_NewConenectLine3: readBoard(
    `
    . .   | Y  .  .  .
    . .   | A6 .  .  B5
    Y .   | .  .  .  .
    . a16 | .  C2 .  .
    . .   | .  .  .  .
    . .   | D3 .  .  E4
    . Y   | .  .  .  Y`,
    'ACE BCD BE',
  ),

  // Two flocks and one road between them.
  Level_NE_NewConenectLine4: readBoard(
    `
    Y .   | A2 .  B3 .
    . a8  | .  .  .  .
    . .   | C5 .  D1 .
    . .   | .  .  .  Y
    . .   | .  E1 .  F6
    . a23 | .  .  .  .
    Y .   | .  G4 .  H3`,
    'ABDCA DE EFHGE',
  ),

  // The strongest stand at dead ends.
  Level_NE_NewConenectLine5: readBoard(
    `
    . .   | A9 .  .  B8
    a14 . | .  .  .  .
    . .   | C2 .  D1 .
    . a21 | .  .  .  .
    . .   | E7 .  F3 .
    a9 .  | .  .  .  .
    . Y   | .  Y  .  G6`,
    'AC BD CD CE DF FG CF',
  ),
};
