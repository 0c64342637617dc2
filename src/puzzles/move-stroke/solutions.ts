import type { Solution } from '../../shell/solution';
import type { Node } from '../../stage';
import { puzzles } from './characters';
import { wayTo } from './hand';
import { Answer, level } from './level';
import { ziLevel } from './ziLevel';

const ok = { press: 'ok' };

/** All that win, each with the character that it makes. */
export const waysToWin = puzzles.map((puzzle) => {
  const root = level(puzzle)();
  return root.getAllBelow(Answer).map((answer) => ({
    makes: answer.character,
    moves: [{ draw: wayTo(answer.node, root) }, ok],
  }));
});

export const solutions: Record<string, Solution> = Object.fromEntries(
  waysToWin.map(([{ moves }], i) => [`${i + 1}`, moves]),
);

/** The stroke that has to be moved may lie elsewhere by now, or where it belongs. */
export function wayOn(root: Node): Solution | undefined {
  const strokes = root.get(ziLevel);
  const [answer] = root.getAllBelow(Answer);
  if (!strokes) return undefined;
  return strokes.answer ? [ok] : [{ draw: wayTo(answer.node, root) }, ok];
}
