import { edgesAt, type Graph, tours } from '../../kit/board';
import { fromEach } from '../../kit/fromEach';
import type { Solution } from '../../shell/solution';
import { graphs, window } from './boards';

/** From a point with an odd number of lines. */
function trace(graph: Graph): Solution {
  const start = graph.places.findIndex((_, point) => edgesAt(graph, point).length % 2 === 1);
  const [tour] = tours(graph, Math.max(0, start));
  if (!tour) throw new Error('no stroke goes along every line');
  return [{ draw: tour.map((point) => graph.places[point]), in: 'GameArea' }];
}

/** Round the window, and to its middle. */
const spiral = [0, 1, 2, 5, 8, 7, 6, 3, 4].map((point) => window.places[point]);

export const solutions: Record<string, Solution> = {
  ...fromEach(graphs, trace),
  Level_JOT_FewLines: [{ draw: spiral, in: 'GameArea' }],
};
