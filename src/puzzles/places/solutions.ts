import type { Solution } from '../../shell/solution';
import { letters, quizzes } from './quizzes';

export const solutions: Record<string, Solution> = Object.fromEntries(
  quizzes.map(({ right }, i) => [`10:${i + 1}`, [{ press: letters[right] }]]),
);
