import { fromEach } from '../../kit/fromEach';
import type { Move, Solution } from '../../shell/solution';
import { type Node, type Point, plus, turned } from '../../stage';
import { boat, loose } from './boat';
import { type Jigsaw, type JigsawPiece, jigsaws } from './jigsaws';
import { LevelPuzzle } from './LevelPuzzle';
import { places, waiting } from './places';

/** From the tray to its place; where both are depends on the screen. */
const way = (jigsaw: Jigsaw, { tray, goal }: JigsawPiece): Move => ({
  draw: [waiting(jigsaw, tray), { x: goal.x, y: goal.y + places(jigsaw).frame }],
  in: 'levelNode',
  seconds: 0.5,
});

/** Each piece is turned, then carried to its place. */
export const lay =
  (jigsaw: Jigsaw) =>
  (piece: JigsawPiece): Solution => {
    const { tray, goal } = piece;
    const isMirrored = tray.mirrored !== goal.mirrored;
    const angle = isMirrored ? -tray.angle : tray.angle;
    const turns = ((((goal.angle - angle) / 90) % 4) + 4) % 4;
    return [
      { tap: piece.name },
      { wait: 0.4 },
      ...(isMirrored ? [{ press: 'Inv' }, { wait: 0.5 }] : []),
      ...Array.from({ length: turns }, () => [{ press: 'Rotate' }, { wait: 0.5 }]).flat(),
      { watch: () => way(jigsaw, piece) },
      { wait: 0.5 },
    ];
  };

/** A finger goes round a piece that lies there, and takes it along. */
function turnAround({ x, y }: Point, from: number, by: number): Solution {
  const draw = Array.from({ length: 19 }, (_, i) =>
    plus({ x, y }, turned({ x: 230, y: 0 }, from + (by * i) / 18)),
  );
  return [{ draw, in: 'bg', seconds: 0.6 }, { wait: 0.2 }];
}

const carry = (i: number): Solution => {
  const draw = [loose[i], boat[i]].map(({ x, y }) => ({ x, y }));
  return [{ draw, in: 'bg', seconds: 0.5 }, { wait: 0.3 }];
};

const buildBoat: Solution = [
  ...carry(1),
  ...carry(2),
  ...turnAround(boat[2], -90, 180),
  ...carry(0),
  ...turnAround(boat[0], -150, -90),
];

export const solutions = {
  ...fromEach(jigsaws, (jigsaw) => [{ wait: 2 }, ...jigsaw.pieces.flatMap(lay(jigsaw))]),
  Level_REM_Puzzle1: buildBoat,
};

/** The level itself shows how the pieces lie, so it is enough to say where each goes. */
export function wayOn(level: Node): Solution | undefined {
  const jigsaw = level.getBelow(LevelPuzzle)?.given.jigsaw;
  return jigsaw?.pieces.map((piece) => way(jigsaw, piece));
}
