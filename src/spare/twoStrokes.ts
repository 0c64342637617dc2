import type { Placement } from '../kit/characters/ziManager';

/** Characters that two added strokes make, of others with two strokes less. No level asks for them yet. */
const characters = `
本5 与3 东5 字6 欠4 门3 云4 杏7 儿2 中4 火4 力2 六4 贝4 上3 体7 写5 冻7 学8 欢6 次6 们5 闪5 会6 丢6 香9 查9 元4 允4
匹4 凡4 虫6 仲6 冲6 灯6 夹6 伙6 灰6 历4 劝4 为4 办4 交6 兴6 亦6 穴6 负6 贞6 则6 页6 卡5 正5 丘5 让5 且5
`;

/** The strokes that make each, with the cells in which they may begin and end. */
const recipes = `
体: 本 丿 11 14 | 丨 17 14 47
写: 与 丶 11 14 | 𠃍 13 16
冻: 东 丶 11 14 | ㇀ 74 71 44
学: 字 丶 11 12 | 丿 32 33 22
欢: 欠 𠃍 14 15 17 | ㇏ 14 18 48
次: 欠 丶 11 14 | ㇀ 74 71 44
们: 门 丿 11 14 | 丨 17 14 47
闪: 门 丿 57 54 58 | ㇏ 59 56 58
会: 云 丿 27 24 | ㇏ 29 26
丢: 云 丨 25 | 丿 21 22 31 32
香: 杏 丿 21 22 31 32 | 一 55 58 85 88
查: 杏 一 78 79 89 | 一 88 85
元: 儿 一 12 22 23 13 | 一 43 46 13
允: 儿 𠃊 25 26 | 丶 26 36
匹: 儿 一 13 | 𠃊 17 19 49
凡: 儿 一 12 13 23 | 丶 55
虫: 中 一 79 89 78 | 丶 69 89 66
仲: 中 丿 11 14 | 丨 17 14 47
冲: 中 丶 11 14 | ㇀ 74 71 44
灯: 火 一 23 26 53 56 | 亅 28 29 58 59
夹: 火 一 12 13 23 | 一 43 46
伙: 火 丿 11 14 | 丨 17 14 47
灰: 火 一 12 13 23 | 丿 17 27
历: 力 一 12 13 | 丿 17 47
劝: 力 𠃍 14 15 17 | ㇏ 14 18 48
为: 力 丶 11 12 22 | 丶 55 56 58
办: 力 丶 44 47 | 丶 56 66 69
交: 六 丿 57 58 27 | ㇏ 58 59 49
兴: 六 丶 11 12 22 | 丿 32 33 22
亦: 六 丿 57 27 | 亅 58 28
穴: 六 丶 11 14 | 丿 33 36
负: 贝 丿 21 24 | 𠃍 22 23 25 26
贞: 贝 丨 25 22 | 一 22 23
则: 贝 丨 25 28 36 39 | 亅 39 38
页: 贝 一 12 13 23 | 丿 24 25
卡: 上 丨 58 55 | 丶 56 59 89
正: 上 一 12 13 23 | 丨 47 17 48
丘: 上 丿 21 31 32 | 丨 17 47
让: 上 丶 11 14 | 𠃊 17 47
且: 上 丨 17 | 𠃍 13 19
`;

interface Stroke {
  /** Its kind. */
  b: string;
  place: Placement;
}

interface Part {
  b: string;
  zbPoss: readonly Placement[];
}

const rowsOf = (text: string): string[] => text.trim().split('\n');

/** In the order of the table, which decides ties. */
const strokeCounts = new Map(
  rowsOf(characters)
    .flatMap((row) => row.split(' '))
    .map((entry) => [entry[0], Number(entry[1])]),
);

const makeList = rowsOf(recipes).map((row) => {
  const [, id, z, parts] = /^(.): (.) (.*)$/.exec(row) ?? [];
  return { id, z, parts: parts.split(' | ').map(readPart) };
});

function readPart(text: string): Part {
  const [b, ...places] = text.split(' ');
  return { b, zbPoss: places.map(([start, end]) => ({ start: +start, end: +end })) };
}

export const getBiCountOfWT = (id: string): number | undefined => strokeCounts.get(id);

/** All that two added strokes can make of a character. */
export const getCanMakeDoZiIdsEx = (z: string): string[] =>
  makeList.filter((recipe) => recipe.z === z).map(({ id }) => id);

const fits = (part: Part, stroke: Stroke): boolean =>
  part.b === stroke.b &&
  part.zbPoss.some(({ start, end }) => start === stroke.place.start && end === stroke.place.end);

/**
 * What two strokes make of a character, in whichever order they were written. "have" when others would
 * make something of it, null when none do.
 */
export function getMakeZiEx(z: string, first: Stroke, second: Stroke): string | null {
  const known = makeList.filter((recipe) => recipe.z === z);
  const made = known.find(
    ({ parts: [one, other] }) =>
      (fits(one, first) && fits(other, second)) || (fits(one, second) && fits(other, first)),
  );
  return made?.id ?? (known.length > 0 ? 'have' : null);
}
