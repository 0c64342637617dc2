import type { Ideas } from '../../shell/solution';
import { typed } from './solutions';

const ideas1 = {
  'the same on both sides': 'l..l',
  'round ones on both sides': 'q..q',
  'a heavy one on the left': 's..l',
  'as many as fit': 'llllll',
  'one after the other': 'qlits',
};
const ideas2 = {
  'the widest ones': 'mm',
  'the tallest thin ones': 'f....f',
  'dots on top': 'i....i',
  'open arms': 'y..y',
  'two tall ones at once': 'kk',
  'three tall ones': 'kkk',
  'as many as fit': 'iiiiii',
};

const play = (entries: Record<string, string>) =>
  Object.fromEntries(Object.entries(entries).map(([name, entry]) => [name, typed(entry)]));

export const ideas: Ideas = {
  level_character_1: play(ideas1),
  'level_character_1:2': play({
    'what won before': 'q..l',
    'one on each side': 't...i',
    ...ideas1,
  }),
  level_character_2: play(ideas2),
};
