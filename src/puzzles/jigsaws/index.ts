/*
 * Builds the node trees of the jigsaw levels from their data. For each jigsaw a frame, an empty
 * ghost, the pieces in the tray and two hidden handles go under one level node, and LevelPuzzle
 * receives them all, while each piece gets its own SubPuzzle. Sizes and places come from the
 * screen's scale at the moment a level is built.
 */
import { colours, roundButton } from '../../framework/parts';
import { fromEach } from '../../kit/fromEach';
import { snore } from '../../kit/nap';
import { click, drawing, Node, type Prefab, type Shape, stage } from '../../stage';
import { boatLevel } from './boat';
import { type Jigsaw, type JigsawPiece, jigsaws } from './jigsaws';
import { LevelPuzzle } from './LevelPuzzle';
import { places, RIM, waiting } from './places';
import { SubPuzzle } from './SubPuzzle';

const fold = (length: number): Shape => ({
  line: [-length / 2, length / 2].map((y) => ({ x: 0, y })),
  stroke: { color: 0xd9b98a, width: 6, dash: [16, 16] },
});

function frameOf(jigsaw: Jigsaw): Node {
  const { width, height, ground, folded } = jigsaw;
  // Boards are drawn from back to front, each smaller than the last. With y pointing up, lower
  // stretches only the bottom edge, so 10 of the darkest board stays visible below the rim.
  const board = (more: number, fill: number, lower = 0): Shape => ({
    box: {
      x: -width / 2 - more,
      y: -height / 2 - more - lower,
      width: width + 2 * more,
      height: height + 2 * more + lower,
    },
    corner: more + 6,
    fill,
  });
  return drawing(
    { name: 'Over', y: places(jigsaw).frame },
    board(RIM, 0x8d5238, 10),
    board(RIM, 0xd9985c),
    board(4, 0xb9743f),
    board(0, ground),
    ...(folded ? [fold(height - 40)] : []),
  );
}

function pieceOf(piece: JigsawPiece, jigsaw: Jigsaw): Node {
  const { shape, tray } = piece;
  const polygon = shape.outline;
  // The picture is made anew here because it is tinted, and the body needs an untinted one of its
  // own.
  const shade = Object.assign(piece.picture(), { color: colours.night, opacity: 40 });
  const shadow = new Node('shadow', { y: -5 }, new Node('shade', {}, shade));
  const line = { color: colours.white, width: 16 };
  const glow = drawing({ name: 'glow' }, { line: polygon, closed: true, stroke: line });
  const body = new Node('body', {}, glow, piece.picture());
  // Dividing by the scale cancels the level's enlargement: at 1.25, 0.62 becomes 0.496, which
  // shows as 0.62 again.
  const small = jigsaw.small / places(jigsaw).scale;
  const snores = piece.asleep ? [snore({ name: 'DHK', height: 54, x: 150, y: 64 })] : [];
  return new Node(piece.name, waiting(jigsaw, tray), shadow, body, ...snores).add(SubPuzzle, {
    piece,
    small,
    body,
    shadow,
    glow,
  });
}

function level(jigsaw: Jigsaw): Node {
  const frame = frameOf(jigsaw);
  const ghost = new Node('ghost', { order: 1 });
  const pieces = jigsaw.pieces.map((piece) => pieceOf(piece, jigsaw));
  const { scale } = places(jigsaw);
  // Divided by the scale, the node still covers exactly the stage once it is enlarged.
  const size = { width: stage.width / scale, height: stage.height / scale, scale };
  const levelNode = new Node('levelNode', size, frame, ghost, ...pieces);
  const handles = [
    roundButton({
      name: 'Rotate',
      colour: 'blue',
      sign: 'ui/sign-again',
      click: click(LevelPuzzle, 'OnRotBtn'),
    }),
    roundButton({
      name: 'Inv',
      colour: 'violet',
      sign: 'ui/sign-mirror',
      click: click(LevelPuzzle, 'OnInvBtn'),
    }),
  ];
  // Pieces turn the other way than the sign does elsewhere.
  const sign = handles[0].child('face')?.children[1];
  if (sign) sign.scaleX = -1;
  const handleRoot = new Node('HandleRoot', { active: false, order: 3000 }, ...handles);
  levelNode.append(handleRoot);
  return new Node('jigsaw', {}, levelNode).add(LevelPuzzle, {
    jigsaw,
    levelNode,
    frame,
    ghost,
    handleRoot,
    pieces,
  });
}

/**
 * Each entry is a function, so every opening builds fresh nodes that fit the screen as it is then.
 */
export const prefabs: Record<string, Prefab> = {
  ...fromEach(jigsaws, (jigsaw) => () => level(jigsaw)),
  Level_REM_Puzzle1: boatLevel,
};
