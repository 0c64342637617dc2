import { colours } from '../../framework/parts';
import {
  apply,
  between,
  Component,
  Drawing,
  distance,
  drawing,
  Node,
  type Point,
  sprite,
} from '../../stage';
import { glossyLine, refusedInk, violetInk } from '../line';
import { playLineNote } from '../lineNote';
import { PLAY_MIDDLE } from '../room';
import { hearFinger } from './finger';
import {
  beginTrace,
  CARD_SCALE,
  type Graph,
  isBack,
  leadTrace,
  NEAR,
  otherEnd,
  type Trace,
} from './graph';

interface StrokeListener {
  /** The finger is lifted. */
  end(trace: Trace): void;
  /** The stroke has begun, or has met its next point. */
  grow?(trace: Trace): void;
  /** The finger is back at the point before, as if it could still go elsewhere from there. */
  back?(trace: Trace): void;
}

/** Shows a graph and the stroke along its edges. */
export class GraphBoard extends Component<{
  graph: Graph;
  stroke: Node;
  near?: number;
  /** The stroke meets no point twice. */
  once?: boolean;
  widths: readonly [edge: number, middle: number, streak: number];
}> {
  private trace: Trace | null = null;

  /** Tells of every stroke that begins on a point. */
  hearStrokes(owner: Component, { end, grow, back }: StrokeListener): void {
    const { graph, near = NEAR, once } = this.given;
    hearFinger(this.node, owner, 5, {
      start: (at) => {
        const first = graph.places.findIndex((place) => distance(place, at) < near);
        this.trace = first < 0 ? null : beginTrace(first);
        if (this.trace) {
          playLineNote(1);
          grow?.(this.trace);
        }
        this.draw();
      },
      follow: (at) => {
        if (!this.trace) return;
        const passed = this.trace.edges.length;
        leadTrace(graph, this.trace, at, { near, once });
        if (this.trace.edges.length > passed) {
          playLineNote(passed + 2);
          grow?.(this.trace);
        } else if (isBack(graph, this.trace, at, near / 2)) {
          back?.(this.trace);
        }
        this.draw();
      },
      lift: () => {
        const { trace } = this;
        this.trace = null;
        if (trace) end(trace);
      },
      lose: () => {
        this.trace = null;
        this.draw();
      },
    });
  }

  /**
   * The stroke turns grey and fades, while the edges that it missed light up. Answers their middles as
   * the level sees them.
   */
  refuse(trace: Trace): Point[] {
    const { graph, stroke, widths } = this.given;
    this.draw({ ...trace, next: -1 }, refusedInk);
    const missed = graph.edges.filter((_, edge) => !trace.edges.includes(edge));
    stroke.need(Drawing).draw(
      ...missed.map(([a, b]) => ({
        line: [graph.places[a], graph.places[b]],
        stroke: { color: 0xffb25a, width: 0.8 * widths[1] },
      })),
    );
    stroke
      .tween()
      .wait(0.5)
      .to(0.3, { opacity: 0 })
      .call(() => this.draw(null));
    return missed.map(([a, b]) =>
      apply(this.node.matrix, between(graph.places[a], graph.places[b], 0.5)),
    );
  }

  clear(): void {
    this.draw(null);
  }

  private draw(trace = this.trace, ink = violetInk): void {
    const { graph, stroke, widths } = this.given;
    stroke.stopTweens();
    stroke.opacity = 255;
    const drawn = stroke.need(Drawing).clear();
    if (!trace) return;
    const points = trace.points.map((point) => graph.places[point]);
    const end = points[points.length - 1];
    if (trace.next >= 0) {
      const at = trace.points[trace.points.length - 1];
      const goal = graph.places[otherEnd(graph, trace.next, at)];
      points.push(between(end, goal, trace.reach / distance(end, goal)));
    }
    drawn.draw(
      ...(points.length > 1 ? glossyLine(points, ink, widths) : []),
      ...trace.points.map((point) => ({
        circle: graph.places[point],
        radius: widths[1] * 0.86,
        fill: ink[0],
      })),
    );
  }
}

/** A graph on a white card, in the middle of the space for puzzles. */
export function graphBoard(graph: Graph): Node {
  const { scale = CARD_SCALE } = graph;
  // Lines and points look the same however much the graph is enlarged.
  const thin = CARD_SCALE / scale;
  const rim = { color: 0xdcc9ee, width: 3 * thin };
  const lines = graph.edges.map(([a, b]) => ({
    line: [graph.places[a], graph.places[b]],
    stroke: { color: rim.color, width: 9 * thin },
  }));
  const points = graph.places.flatMap((circle) => [
    { circle, radius: 14 * thin, fill: 0xffffff, stroke: rim },
    { circle, radius: 8.5 * thin, fill: colours.orange },
  ]);
  const stroke = drawing({ name: 'stroke' });
  const card = sprite('ui/card', { width: 702, height: 780, scale: 1 / scale });
  const widths = [15 * thin, 11 * thin, 3 * thin] as const;
  return new Node(
    'GameArea',
    { y: PLAY_MIDDLE, width: 702 / scale, height: 780 / scale, scale },
    card,
    drawing({}, ...lines),
    drawing({}, ...points),
    stroke,
  ).add(GraphBoard, { graph, stroke, widths });
}
