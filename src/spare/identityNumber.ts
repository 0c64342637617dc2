import regions from './regions.json';

/** Regions by the first four digits, with the last two of each. */
const known: Record<string, string | undefined> = regions;

const isRegion = (code: string): boolean =>
  known[code.slice(0, 4)]?.split(' ').includes(code.slice(4)) ?? false;

/** By the digits' weighted sum, modulo 11. */
const CHECKS = '10X98765432';

/** Whether it can be the number of a resident's identity card: a known region and a true check. */
export function signed(number: string): boolean {
  if (!/^\d{17}[\dX]$/.test(number) || !isRegion(number.slice(0, 6))) return false;
  // A digit weighs twice as much as the next one.
  let sum = 0;
  for (const digit of number.slice(0, 17)) sum = ((sum + Number(digit)) * 2) % 11;
  return number[17] === CHECKS[sum];
}
