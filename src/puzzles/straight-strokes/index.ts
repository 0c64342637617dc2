import { fromEach } from '../../kit/fromEach';
import { Node, type Prefab } from '../../stage';
import { cakes } from './cakes';
import { type Puzzle, puzzles } from './figures';
import { JOT_ConnectLineNew, tally } from './JOT_ConnectLineNew';
import { cutPuzzle } from './level_cutDrawline';
import { pointBoard } from './PointBoard';

function strokePuzzle({ figure, lines, closed }: Puzzle): Node {
  const marks = tally(lines);
  const board = pointBoard(figure, marks);
  return new Node('strokes', {}, board).add(JOT_ConnectLineNew, {
    board,
    tally: marks,
    maxDrawLineNum: lines,
    isSnike: closed,
  });
}

export const prefabs: Record<string, Prefab> = {
  ...fromEach(puzzles, (puzzle) => () => strokePuzzle(puzzle)),
  ...fromEach(cakes, (cake) => () => cutPuzzle(cake)),
};
