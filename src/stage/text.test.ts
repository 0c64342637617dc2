import { expect, it } from 'vitest';
import { Label, text } from '.';

it.each([
  [
    'after a clause',
    '一笔三条直线，连起所有的点，首尾相接',
    17,
    '一笔三条直线，连起所有的点，|首尾相接',
  ],
  ['before a bracket', '吃掉全部老鼠(滑动屏幕)', 10, '吃掉全部老鼠|(滑动屏幕)'],
  [
    'after a narrow comma, which looks like a wide one',
    '罐子有三个,用最少次数',
    9,
    '罐子有三个，|用最少次数',
  ],
  ['at a space', '吃掉所有的羊 绿羊为终点', 10, '吃掉所有的羊|绿羊为终点'],
  ['so that no character is left alone', '有没有酸甜爽口的水果', 9.5, '有没有酸甜|爽口的水果'],
  ['where there is no clause', '把所有的小羊都赶进羊圈里面去', 9, '把所有的小羊都赶进|羊圈里面去'],
  ['never before a closing sign', '大家都来吃。鱼子酱都要', 5, '大家都来吃。|鱼子酱都要'],
  ['never behind a 不', '羊都离开农夫不然吃白菜', 7, '羊都离开农夫|不然吃白菜'],
])('breaks lines %s', (_, words, limit, lines) => {
  expect(
    text(words, { size: 10, wrap: 10 * limit })
      .need(Label)
      .lines.join('|'),
  ).toBe(lines);
});

it('shows signs alike, however they were typed', () => {
  const shown = (words: string) => text(words).need(Label).lines.join();
  expect(shown('总价 :5,不贵（真的）！...')).toBe('总价：5，不贵(真的)!……');
  expect(shown('1:44, 2.5')).toBe('1:44, 2.5');
});
