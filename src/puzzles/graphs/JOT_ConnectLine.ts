import { lineStarts, type Trace } from '../../kit/board';
import { KAV_ConnectLine } from './KAV_ConnectLine';

/**
 * One stroke along the lines that passes every point, but not every line, and turns so rarely that it
 * takes no more than so many straight lines.
 */
export class JOT_ConnectLine extends KAV_ConnectLine<{
  maxDrawLineNum?: number;
  /** The last points of the graph, which are only there to turn at. */
  hidePointNUm?: number;
  /** The stroke must end where it began. */
  isSnike?: boolean;
}> {
  protected override isRight({ points }: Trace): boolean {
    const { maxDrawLineNum = 5, hidePointNUm = 0, isSnike } = this.given;
    const { places } = this.board.given.graph;
    const needed = places.slice(0, places.length - hidePointNUm);
    return (
      points[0] < needed.length &&
      needed.every((_, point) => points.includes(point)) &&
      lineStarts(points.map((point) => places[point])).length <= maxDrawLineNum &&
      (!isSnike || points[0] === points[points.length - 1])
    );
  }
}
