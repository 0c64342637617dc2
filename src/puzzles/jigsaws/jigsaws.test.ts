/*
 * Checks the jigsaws both as plain geometry and in the running game. The geometric tests try
 * positions on a grid and let isWhole judge them, which shows which arrangements fit at all. The
 * played tests open a prefab, make moves and then read where a piece ended up. The boat has no
 * frame, so its parts are compared with one another through makesFigure.
 */
import { describe, expect, it } from 'vitest';
import { type Point, plus, turned } from '../../stage';
import { testLevels } from '../../testing/levels';
import { startGame } from '../../testing/player';
import { boat, loose } from './boat';
import { makesFigure } from './figure';
import { type Jigsaw, type JigsawPiece, jigsaws } from './jigsaws';
import levels from './levels.json';
import { places, waiting } from './places';
import { SubPuzzle } from './SubPuzzle';
import { isInside, isWhole, type Laid, type Piece } from './shape';
import { lay, solutions } from './solutions';

testLevels(levels, solutions);

/**
 * Centred on zero, because goals are measured from the frame's middle.
 */
const frameOf = ({ width, height }: Jigsaw) => ({ x: -width / 2, y: -height / 2, width, height });
/**
 * The end is included when the step meets it: 0 to 270 by 90 gives 0, 90, 180 and 270.
 */
const range = (from: number, to: number, step: number) =>
  Array.from({ length: Math.floor((to - from) / step) + 1 }, (_, i) => from + i * step);

describe('the horses', () => {
  const { Level_PIM_Puzzle3: jigsaw } = jigsaws;
  const [one, , riders] = jigsaw.pieces;
  const frame = frameOf(jigsaw);
  const horse = (x: number, angle: number): Piece => ({
    shape: one.shape,
    laid: { x, y: 0, angle, mirrored: false },
  });

  /** Whether the riders find a place on two horses that stand side by side. */
  const canRide = (left: number, right: number, mirrored = false): boolean =>
    range(0, 270, 90).some((angle) =>
      range(-90, 90, 15).some((x) =>
        range(-120, 120, 15).some((y) => {
          // The horses stay fixed at 97.5 either side, half of one's height of 195, so that they
          // fill the width of 390; only the riders are moved about.
          const laid: Laid = { x, y, angle, mirrored };
          const pieces = [horse(-97.5, left), horse(97.5, right), { shape: riders.shape, laid }];
          return isWhole(frame, pieces);
        }),
      ),
    );

  it('carry the riders only back to back, one head up and one down', () => {
    // These are the angles of the goals: -90 on the left and 90 on the right.
    expect(canRide(-90, 90)).toBe(true);
    expect([canRide(90, -90), canRide(90, 90), canRide(-90, -90)]).toEqual([false, false, false]);
    // And nobody who looks back.
    for (const left of [90, -90])
      for (const right of [90, -90]) expect(canRide(left, right, true)).toBe(false);
  });

  it('keep their half of the frame when they are turned on', async () => {
    // Two presses make half a turn, after which a horse covers the same upright half. Its x must
    // therefore be what it was after being laid, though the angle has changed.
    const game = await startGame();
    await game.openPrefab('Level_PIM_Puzzle3');
    await game.play([{ wait: 2 }, ...lay(jigsaw)(one)]);
    const { x } = game.find(one.name);
    const turn = [{ press: 'Rotate' }, { wait: 0.5 }];
    await game.play([...turn, ...turn]);
    expect(game.find(one.name).x).toBeCloseTo(x);
  });
});

describe('the chocolate', () => {
  const { Level_PIM_Puzzle1: jigsaw } = jigsaws;
  const frame = frameOf(jigsaw);

  /** All ways in which a piece lies in the frame, by its corners. */
  const waysOf = ({ shape }: JigsawPiece, isMirrored: boolean): Piece[] =>
    range(0, 270, 90).flatMap((angle) =>
      range(-275, 275, 55).flatMap((x) =>
        range(-220, 220, 55).flatMap((y) => {
          // Steps of 55 are half of a square, as five columns share 550 and four rows 440.
          // Positions on the frame's edge are tried too, and isWhole drops whatever sticks out.
          const piece = { shape, laid: { x, y, angle, mirrored: isMirrored } };
          return isWhole(frame, [piece]) ? [piece] : [];
        }),
      ),
    );

  // Lays the pieces in turn and goes back to the next way of an earlier one when a later one finds
  // no room. When no piece is left to lay, the frame is filled. Without the isWhole test at each
  // step, pieces could lie across one another.
  const canFill = (ways: Piece[][], laid: Piece[] = []): boolean =>
    ways.length === 0 ||
    ways[0].some(
      (piece) => isWhole(frame, [...laid, piece]) && canFill(ways.slice(1), [...laid, piece]),
    );

  it('needs one piece the other way round', () => {
    // Every piece keeps the side it shows in the tray, except the one named. Y waits mirrored, so
    // naming it gives true !== true, and it is tried unmirrored.
    const fill = (turnOver: string) =>
      canFill(
        jigsaw.pieces.map((piece) =>
          waysOf(piece, piece.tray.mirrored !== (piece.name === turnOver)),
        ),
      );
    expect(fill('')).toBe(false);
    expect(fill('Y')).toBe(true);
  });

  it('slips wholly into the frame, wherever over it a piece is dropped', async () => {
    const game = await startGame();
    await game.openPrefab('Level_PIM_Puzzle1');
    const [piece] = jigsaw.pieces;
    // The frame's upper left corner, so a piece let go with its middle here would hang out on two
    // sides unless it were moved in.
    const place = { x: -frame.width / 2, y: places(jigsaw).frame + frame.height / 2 };
    const draw = [waiting(jigsaw, piece.tray), place];
    await game.play([{ wait: 2 }, { draw, in: 'levelNode', seconds: 0.5 }, { wait: 0.5 }]);
    // Laid pieces are measured in the level node here, so the frame's box is raised to where the
    // frame stands.
    const box = { ...frame, y: frame.y + places(jigsaw).frame };
    expect(isInside(box, game.find(piece.name).need(SubPuzzle).piece)).toBe(true);
  });
});

describe('the boat', () => {
  /** As a whole, elsewhere and turned. */
  const moved = (way: Point, angle: number) =>
    boat.map((part) => ({ ...part, ...plus(turned(part, angle), way), angle: part.angle + angle }));

  it.each([
    ['elsewhere', moved({ x: -80, y: -300 }, 0), true],
    ['on its side', moved({ x: 50, y: 0 }, 90), true],
    ['leaning a little', moved({ x: 0, y: 0 }, 20), true],
    [
      'with a sail upside down',
      boat.map((one, i) => (i === 1 ? { ...one, angle: 180 } : one)),
      false,
    ],
    [
      'with a sail too far away',
      boat.map((one, i) => (i === 1 ? { ...one, x: one.x + 101 } : one)),
      false,
    ],
    ['with a piece too many', [...boat, { ...loose[3], x: 0, y: 200 }], false],
  ])('%s', (_, pieces, isBoat) => {
    // The wanted figure comes first, then what was laid. Shifting or turning the whole by 20 or 90
    // degrees still counts, but one sail turned by 180 or moved by 101 does not.
    expect(makesFigure(boat, pieces)).toBe(isBoat);
  });
});
