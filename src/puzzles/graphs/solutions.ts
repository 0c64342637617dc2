import { edgesAt, fromEach, type Graph, tours } from '../../kit/board';
import type { Solution } from '../../shell/solution';
import { graphs } from './boards';

/** From a point with an odd number of lines. */
function trace(graph: Graph): Solution {
  const start = graph.places.findIndex((_, point) => edgesAt(graph, point).length % 2 === 1);
  const [tour] = tours(graph, Math.max(0, start));
  if (!tour) throw new Error('no stroke goes along every line');
  return [{ draw: tour.map((point) => graph.places[point]), in: 'GameArea' }];
}

export const solutions = fromEach(graphs, trace);
