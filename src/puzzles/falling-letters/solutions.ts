import { fromEach } from '../../kit/fromEach';
import type { Solution } from '../../shell/solution';
import { stage } from '../../stage';
import { charactersMode } from './charactersMode';
import { BLANK, SPACE } from './keys';

/** Types letters, "." for a blank, and lets them fall. */
export const typed = (entry: string): Solution => [
  ...[...entry].map((char) => ({ press: char === BLANK ? SPACE : char })),
  { press: 'startBtn' },
];

const entries: Record<string, string> = {
  level_character_1: 'q..l',
  'level_character_1:2': 'l...l',
  level_character_2: 'k..k',
};

export const solutions: Record<string, Solution> = fromEach(entries, typed);

/** Letters that are in the way are deleted first. */
export function wayOn(): Solution | undefined {
  const game = stage.canvas.getBelow(charactersMode);
  const entry = entries[game?.levelInfo.solution ?? ''];
  if (!game || !entry) return undefined;
  // They fall already.
  if (!game.given.startBtn.active) return [];
  const there = game.entry.typed;
  const wrong = [...there].findIndex((char, i) => char !== entry[i]);
  const right = wrong < 0 ? there.length : wrong;
  return [
    ...Array.from({ length: there.length - right }, () => ({ press: 'delete' })),
    ...typed(entry.slice(right)),
  ];
}
