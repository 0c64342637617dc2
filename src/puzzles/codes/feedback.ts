/** How the two locks differ whose code has to be guessed. */
export interface Guessing {
  digits: number;
  /** Of each wheel. */
  last: number;
  /** Whoever needs so many questions hears how few would have been enough. */
  enough: number;
  /** The answers when no digit is right. */
  nothing: string;
}

export const guessings = {
  KAV_RandomPassWord: { digits: 3, last: 9, enough: 5, nothing: '没有一个号码正确。' },
  KAV_RandomPassWord2: {
    digits: 2,
    last: 6,
    enough: 4,
    nothing: '没有一个号码正确，位置都不正确',
  },
} satisfies Record<string, Guessing>;

/** What a wrong guess tells about the code. */
export function feedback(guess: string, code: string, { nothing }: Guessing): string {
  const right = [...guess].filter((digit) => code.includes(digit)).length;
  const placed = [...guess].filter((digit, i) => code[i] === digit).length;
  if (right === 0) return nothing;
  const first = `有${right}个号码正确，`;
  if (placed === 0) return `${first}位置都不正确`;
  if (placed < right) return `${first}有${placed}个号码位置正确，`;
  return first + (placed === 1 ? '并且位置正确' : '位置全部正确');
}
