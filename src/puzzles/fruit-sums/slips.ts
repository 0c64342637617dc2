import { fruits, type Sum } from './sums';

/** A picture, number or sign, and where it stands. */
export interface Token {
  row: number;
  column: number;
  text: string;
}

/** Something that is easily overlooked in the last row. */
interface Slip {
  /** What stands there, and what shows that it is otherwise: a picture above, or the sign that comes later. */
  seen: readonly [Token, Token];
  /** The picture is taken for its twin; none when the signs are taken in the wrong order. */
  twin?: string;
}

export const tokensOf = ({ rows }: Sum): Token[][] =>
  rows.map((text, row) => text.split(' ').map((word, column) => ({ row, column, text: word })));

const worthOf = (text: string, { worth }: Sum): number => {
  const fruit = fruits[text];
  return fruit ? fruit.count * worth[fruit.kind] : Number(text);
};

const multiplies = (sign: string): boolean => sign === '×' || sign === '÷';

/** Adds up what stands before the equals sign: × and ÷ first, or hastily just from left to right. */
export function reckon(words: readonly string[], sum: Sum, isHasty = false): number {
  let total = 0;
  let part = worthOf(words[0], sum);
  for (let i = 1; i < words.length && words[i] !== '='; i += 2) {
    const [sign, value] = [words[i], worthOf(words[i + 1], sum)];
    if (isHasty) [total, part] = [0, total + part];
    if (multiplies(sign)) part *= sign === '×' ? value : 1 / value;
    else [total, part] = [total + part, sign === '+' ? value : -value];
  }
  return total + part;
}

const lastRow = (sum: Sum): Token[] => tokensOf(sum)[sum.rows.length - 1];

export const answerOf = (sum: Sum): number =>
  reckon(
    lastRow(sum).map(({ text }) => text),
    sum,
  );

/** All that the last row invites. */
function slipsOf(sum: Sum): Slip[] {
  const above = tokensOf(sum).slice(0, -1).flat().reverse();
  const last = lastRow(sum);
  const twins = last.flatMap((token): Slip[] => {
    const fruit = fruits[token.text];
    const twin = above.find(
      ({ text }) => fruits[text]?.kind === fruit?.kind && fruit && text !== token.text,
    );
    return twin ? [{ seen: [token, twin], twin: twin.text }] : [];
  });
  const later = last.find(({ text }) => '+-'.includes(text));
  const first = last.find(({ text, column }) => multiplies(text) && later && column > later.column);
  return later && first ? [...twins, { seen: [first, later] }] : twins;
}

/** What somebody gets who makes these slips. */
function slippedAnswer(sum: Sum, slips: readonly Slip[]): number {
  const words = lastRow(sum).map(
    (token) =>
      slips.find(({ seen, twin }) => twin && seen[0].column === token.column)?.twin ?? token.text,
  );
  return reckon(
    words,
    sum,
    slips.some(({ twin }) => !twin),
  );
}

/** The fewest slips that lead to a wrong number; where several may, all of them, and where none does, too. */
export function slipsBehind(sum: Sum, answer: number): readonly Slip[] {
  const slips = slipsOf(sum);
  const sets = Array.from({ length: 2 ** slips.length }, (_, set) =>
    slips.filter((_slip, i) => set & (1 << i)),
  );
  const fitting = sets.filter((set) => slippedAnswer(sum, set) === answer);
  const fewest = Math.min(...fitting.map(({ length }) => length));
  const behind = fitting.filter(({ length }) => length === fewest).flat();
  return behind.length > 0 ? slips.filter((slip) => behind.includes(slip)) : slips;
}
