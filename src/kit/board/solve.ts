/** One of the strokes that together must cover a board. */
export interface Stroke {
  start: number;
  /** Where it may stop; anywhere unless given. */
  mayEnd?(cell: number): boolean;
  /** What it may enter; everything unless given. */
  mayEnter?(cell: number): boolean;
}

/**
 * All ways to cover cells with strokes, each cell once; each answer holds one list of cells for each
 * stroke. `next` tells the neighbours of a cell. Boards get their solution from it, and tests count.
 */
export function* coverings(
  cells: Iterable<number>,
  next: (cell: number) => readonly number[],
  strokes: readonly Stroke[],
): Generator<number[][]> {
  const free = new Set(cells);
  const ways: number[][] = [];
  for (const { start } of strokes) free.delete(start);

  /** False when some cell can no longer be reached, or more cells are dead ends than strokes end. */
  const hopeful = (turn: number): boolean => {
    const heads = [
      ways[turn][ways[turn].length - 1],
      ...strokes.slice(turn + 1).map((s) => s.start),
    ];
    const seen = new Set(heads);
    const queue = [...heads];
    for (const cell of queue)
      for (const other of next(cell))
        if (free.has(other) && !seen.has(other)) {
          seen.add(other);
          queue.push(other);
        }
    if (queue.length < free.size + heads.length) return false;
    const open = (cell: number) => free.has(cell) || heads.includes(cell);
    const deadEnds = [...free].filter((cell) => next(cell).filter(open).length < 2);
    return deadEnds.length <= heads.length;
  };

  function* walk(turn: number): Generator<number[][]> {
    const { mayEnd, mayEnter } = strokes[turn];
    const way = ways[turn];
    const head = way[way.length - 1];
    if (mayEnd?.(head) ?? true) {
      if (turn + 1 < strokes.length) yield* begin(turn + 1);
      else if (free.size === 0) yield ways.map((cells) => [...cells]);
    }
    if (free.size === 0 || !hopeful(turn)) return;
    for (const cell of next(head)) {
      if (!free.has(cell) || mayEnter?.(cell) === false) continue;
      free.delete(cell);
      way.push(cell);
      yield* walk(turn);
      way.pop();
      free.add(cell);
    }
  }

  function* begin(turn: number): Generator<number[][]> {
    ways[turn] = [strokes[turn].start];
    yield* walk(turn);
    ways.length = turn;
  }

  yield* begin(0);
}
