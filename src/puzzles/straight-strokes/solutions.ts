import { fromEach } from '../../kit/fromEach';
import type { Solution } from '../../shell/solution';
import { type Cake, cakes } from './cakes';
import { type Puzzle, puzzles } from './figures';
import { strokeOf } from './solve';

function stroke({ figure, lines, closed }: Puzzle): Solution {
  const way = strokeOf(figure, lines, closed);
  if (!way) throw new Error('so few straight lines do not do');
  return [{ draw: way.map((place) => figure.places[place]), in: 'GameArea' }];
}

const cuts = ({ figure: { places }, key, ways: [{ nodes }] }: Cake): Solution =>
  nodes
    .filter((node) => node !== key)
    .map((node) => ({ draw: [places[key], places[node]], in: 'GameArea' }));

export const solutions: Record<string, Solution> = {
  ...fromEach(puzzles, stroke),
  ...fromEach(cakes, cuts),
};
