/** From left to right, as their names are written. */
export const ANSWER = '鸡鸭羊牛狗';

/** None of these stand beside each other. */
const apart = ['鸡狗', '鸭狗', '鸭牛', '鸡牛', '鸡羊', '狗羊'];

export interface Objection {
  /** Who is to blame. */
  who: string;
  words: string;
}

/** What is wrong with a row; a blank is an empty place. */
export function objectionTo(row: string): Objection | undefined {
  if (row.includes(' ')) return { who: '', words: '还有空位子呢！' };
  const pair = apart.find((two) => Math.abs(row.indexOf(two[0]) - row.indexOf(two[1])) === 1);
  if (pair) return { who: pair, words: `我不要挨着${pair[1]}！` };
  if (row.indexOf('牛') < row.indexOf('羊')) return { who: '牛羊', words: '我要站在羊的右边！' };
}
