import { findWin } from '../../kit/turns';
import { type Field, rulesOf } from './fields';

/** By the colours of their signs. */
const names = ['橙色', '蓝色', '绿色'];

const between = (from: number, to: number, [less, more]: string): string =>
  to < from ? less : to > from ? more : '';

/** A way to win in words: who goes where, a line for each herder's turn. */
export function sentences(field: Field): string {
  const { land } = field;
  // The task calls farmers so, too.
  const called = field.herder === 'farmer' ? '农夫' : field.called;
  const rules = rulesOf(field);
  const lines: { herder: number; ways: string[] }[] = [];
  let herd = rules.start;
  for (const step of findWin(rules) ?? []) {
    const [herder, goal] = step;
    const [from, to] = [herd.herders[herder], goal].map((point) => land.spots[point]);
    const way = between(from.x, to.x, '左右') + between(from.y, to.y, '上下');
    const last = lines[lines.length - 1];
    if (last?.herder === herder) last.ways.push(way);
    else lines.push({ herder, ways: [way] });
    herd = rules.after(herd, step);
  }
  return lines
    .map(({ herder, ways }, i) => `${i + 1}.${names[herder]}${called}往${ways.join('、往')}`)
    .join('\n');
}
