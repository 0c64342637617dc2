import { direction, distance, type Point } from '../../stage';
import { placeOf, readGrid } from './grid';

/** Points joined by straight edges. */
export interface Graph {
  readonly places: readonly Point[];
  readonly edges: readonly (readonly [number, number])[];
  /** So much enlarged a card shows it: the rules' distances then leave more room for a thumb. */
  readonly scale?: number;
}

/** What a graph may fill on its card. */
const ROOM = { width: 590, height: 640 };
export const CARD_SCALE = 2;

/** What words along lines join: 'ABC' joins A to B and B to C. */
export const joinsIn = (
  lines: string,
  point: (letter: string) => number,
): (readonly [number, number])[] =>
  lines
    .trim()
    .split(/\s+/)
    .flatMap((word) =>
      [...word].slice(1).map((letter, i) => [point(word[i]), point(letter)] as const),
    );

/** Reads a graph: its points as letters in a drawing, its edges as words along the lines. */
export function readGraph(drawing: string, lines: string, scale = CARD_SCALE): Graph {
  const grid = readGrid(drawing);
  const pitch = Math.min(ROOM.width / (grid.columns - 1), ROOM.height / (grid.rows - 1)) / scale;
  const letters = [...grid.signs].filter((sign) => sign !== '.');
  const point = (letter: string): number => {
    if (!letters.includes(letter)) throw new Error(`The drawing has no ${letter}`);
    return letters.indexOf(letter);
  };
  return {
    places: letters.map((letter) => placeOf(grid, grid.signs.indexOf(letter), pitch)),
    edges: joinsIn(lines, point),
    scale,
  };
}

export const edgesAt = (graph: Graph, point: number): number[] =>
  graph.edges.flatMap((ends, edge) => (ends.includes(point) ? [edge] : []));

export const otherEnd = (graph: Graph, edge: number, point: number): number => {
  const [a, b] = graph.edges[edge];
  return a === point ? b : a;
};

/** A stroke along the edges. */
export interface Trace {
  /** The points that it has reached, from its start on. */
  points: number[];
  /** The edges between them, in the same order. */
  edges: number[];
  /** The edge that the finger is on now, -1 for none, and how far along it. */
  next: number;
  reach: number;
}

export const beginTrace = (point: number): Trace => ({
  points: [point],
  edges: [],
  next: -1,
  reach: 0,
});

/** The finger may stray this many degrees from an edge. */
const STRAY = 45;
/** How near to a point a finger means it. */
export const NEAR = 20;

/** Between two directions, 0 to 180. */
export const turnBetween = (a: number, b: number): number => Math.abs(((a - b + 540) % 360) - 180);

/** Lines whose directions differ by no more degrees are one. */
const STRAIGHT = 10;

/** Where the straight lines of a way begin. Going back along a line begins another one. */
export function lineStarts(way: readonly Point[]): Point[] {
  const starts: Point[] = [];
  let current: number | undefined;
  way.slice(1).forEach((to, i) => {
    const heading = direction(way[i], to);
    if (current !== undefined && turnBetween(heading, current) <= STRAIGHT) return;
    current = heading;
    starts.push(way[i]);
  });
  return starts;
}

/**
 * Leads the stroke towards the finger, along the free edge that fits best. Where each point may be met
 * `once` only, the stroke stops before those that it has met.
 */
export function leadTrace(
  graph: Graph,
  trace: Trace,
  finger: Point,
  { near = NEAR, once = false } = {},
): void {
  const at = trace.points[trace.points.length - 1];
  const from = graph.places[at];
  const heading = direction(from, finger);
  trace.next = -1;
  let least = STRAY;
  for (const edge of edgesAt(graph, at)) {
    const turn = turnBetween(heading, direction(from, graph.places[otherEnd(graph, edge, at)]));
    if (trace.edges.includes(edge) || turn >= least) continue;
    least = turn;
    trace.next = edge;
  }
  if (trace.next < 0) return;
  const end = otherEnd(graph, trace.next, at);
  const length = distance(from, graph.places[end]);
  trace.reach = Math.min(length, distance(from, finger));
  if (length - trace.reach >= near || (once && trace.points.includes(end))) return;
  trace.points.push(end);
  trace.edges.push(trace.next);
  trace.next = -1;
}

/** Whether a finger is back at the point before, from where the stroke could have met somebody else. */
export function isBack(graph: Graph, { points }: Trace, finger: Point, near: number): boolean {
  const before = points[points.length - 2];
  return (
    before !== undefined &&
    distance(graph.places[before], finger) < near &&
    edgesAt(graph, before).some((edge) => !points.includes(otherEnd(graph, edge, before)))
  );
}

/** All ways to trace every edge in one stroke, as lists of points. */
export function* tours(graph: Graph, start: number): Generator<number[]> {
  const trace = beginTrace(start);
  function* walk(at: number): Generator<number[]> {
    if (trace.edges.length === graph.edges.length) yield [...trace.points];
    for (const edge of edgesAt(graph, at)) {
      if (trace.edges.includes(edge)) continue;
      const end = otherEnd(graph, edge, at);
      trace.edges.push(edge);
      trace.points.push(end);
      yield* walk(end);
      trace.edges.pop();
      trace.points.pop();
    }
  }
  yield* walk(start);
}
