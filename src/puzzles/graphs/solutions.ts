import { edgesAt, type Graph, tours } from '../../kit/board';
import type { Solution } from '../../shell/solution';
import { cat, house } from './boards';

/** From a point with an odd number of lines. */
function trace(graph: Graph): Solution {
  const start = graph.places.findIndex((_, point) => edgesAt(graph, point).length % 2 === 1);
  const [tour = []] = tours(graph, Math.max(0, start));
  return [{ draw: tour.map((point) => graph.places[point]), in: 'GameArea' }];
}

export const solutions: Record<string, Solution> = {
  Level_KAV_ConectLine: trace(house),
  Level_KAV_ConectLine2: trace(cat),
};
