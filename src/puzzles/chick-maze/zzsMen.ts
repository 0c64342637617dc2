import { colours } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { placeOf } from '../../kit/board';
import {
  Component,
  type Direction,
  directions,
  drawing,
  type Node,
  type Shape,
  sprite,
  turned,
} from '../../stage';
import { cellBeside, type Hinge, type Maze, sidesOf } from './maze';

/** The width of the cell for which the door is drawn. */
const CELL = 140;
/** Between a door and the edge of its cell, where the next cell's door may stand. */
const INSET = 13;
/** From a door's hinge to its tip. */
const LENGTH = CELL - 2 * INSET - 6;
const SWING = 0.28;
/** Seconds until nobody stands in the door any more. */
const GOING = 0.14;

/** The angle of a door that points right when it has none: it lies along the barred side. */
function angleOf([side, foot]: Hinge, barred: Direction): number {
  const hangsLeft = side === 'left';
  const upwards = foot === 'down' ? 1 : -1;
  if (barred === side) return 90 * upwards;
  return hangsLeft ? 0 : 180 * upwards;
}

/** Nobody comes back from the goal. */
function canComeFrom(maze: Maze, cell: number, side: Direction): boolean {
  const beside = cellBeside(maze, cell, side);
  return beside >= 0 && beside !== maze.goal;
}

/** A door on a spring, and an arrow along the way that it will swing. */
export class zzsMen extends Component<{ maze: Maze; cell: number; leaf: Node; arrow: Node }> {
  private barred = this.given.maze.barred[this.given.cell];

  override onLoad(): void {
    const { leaf, arrow } = this.given;
    const { angle, turn } = this.pose;
    leaf.angle = angle;
    Object.assign(arrow, { angle, scaleY: turn });
  }

  private get pose() {
    const { maze, cell } = this.given;
    const hinge = maze.hinges[cell];
    const [side, free] = sidesOf(hinge, this.barred);
    const angle = angleOf(hinge, side);
    // Seen from its hinge a door opens to its left, 1, or to its right, -1.
    return { angle, turn: Math.sign(angleOf(hinge, free) - angle) };
  }

  changeDoorType(barred: Direction): void {
    if (this.show(barred)) soundManager.playSound('normalMode/sound_open');
  }

  /** Nobody gets to the side from which it opens. */
  get isLocked(): boolean {
    return !this.given.arrow.active;
  }

  /** It slams behind whoever has just gone out. Answers whether it did. */
  fallShut(barred: Direction): boolean {
    if (!this.show(barred, GOING)) return false;
    this.after(GOING + SWING * 0.6, () => {
      soundManager.playSound('knock');
      const dust = slam();
      dust.angle = this.pose.angle;
      this.node.append(dust);
      dust
        .tween()
        .to(0.35, { scaleY: 2.4, opacity: 0 }, 'quadOut')
        .call(() => dust.destroy());
    });
    return true;
  }

  /** Swings over, after so many seconds, if it does not lie there. */
  show(barred: Direction, delay = 0): boolean {
    if (barred === this.barred) return false;
    this.barred = barred;
    const { leaf, arrow } = this.given;
    const { angle, turn } = this.pose;
    leaf.stopTweens();
    leaf.tween().wait(delay).to(SWING, { angle }, 'backOut');
    arrow.stopTweens();
    arrow
      .tween()
      .set({ opacity: 0, angle, scaleY: turn })
      .wait(delay + SWING)
      .to(0.2, { opacity: 255 });
    return true;
  }

  /** Somebody runs against it from the wrong side. */
  rattle(): void {
    const { leaf, arrow } = this.given;
    const { angle, turn } = this.pose;
    soundManager.playSound('knock');
    leaf.stopTweens();
    leaf
      .tween()
      .set({ angle: angle - 6 * turn })
      .to(0.25, { angle }, 'elasticOut');
    arrow.stopTweens();
    arrow.tween().to(0.12, { opacity: 60 }).to(0.12, { opacity: 255 }).repeat(2);
  }
}

const leafBox = { x: 0, y: -8, width: LENGTH, height: 16 };

/** What flies up on both sides of a door that slams. */
const slam = (): Node =>
  drawing(
    { name: 'slam' },
    ...[0.25, 0.5, 0.75, 1].flatMap((share) =>
      [-1, 1].map((side): Shape => {
        const x = LENGTH * share;
        const line = [
          { x, y: side * 13 },
          { x: x + 5, y: side * 27 },
        ];
        return { line, stroke: { color: 0xff5d7d, width: 7 } };
      }),
    ),
  );

/** Along the quarter over which a door swings that now lies to the right of its hinge. */
function swingArrow(): Node {
  const radius = LENGTH * 0.78;
  const [from, to] = [14, 58];
  const at = (angle: number, away = 0) => turned({ x: radius + away, y: 0 }, angle);
  const shapes = (color: number, width: number): Shape[] => [
    { arc: { x: 0, y: 0 }, radius, from, to, stroke: { color, width } },
    {
      polygon: [at(to, -11), at(to, 11), at(to + 15)],
      fill: color,
      stroke: { color, width: width - 7 },
    },
  ];
  return drawing({ name: 'arrow' }, ...shapes(0xffffff, 15), ...shapes(colours.orange, 8));
}

/** The door of a cell that is `pitch` wide, on the floor over which it swings. */
export function door(maze: Maze, cell: number, pitch: number): Node {
  const hinge = maze.hinges[cell];
  const [side, foot] = hinge;
  const { x, y } = placeOf(maze.grid, cell, pitch);
  const scale = pitch / CELL;
  const reach = (CELL / 2 - INSET) * scale;
  const corner = { x: x + directions[side].x * reach, y: y - directions[foot].y * reach, scale };
  const from = Math.min(angleOf(hinge, side), angleOf(hinge, foot));
  const rim = Array.from({ length: 13 }, (_, i) => turned({ x: LENGTH, y: 0 }, from + i * 7.5));
  const floor: Shape = { polygon: [{ x: 0, y: 0 }, ...rim], fill: 0xffffff, alpha: 0.42 };
  const leaf = drawing(
    { name: 'leaf' },
    { box: { ...leafBox, y: -13 }, corner: 8, fill: colours.night, alpha: 0.16 },
    { box: leafBox, corner: 8, fill: 0xd4560f },
    { box: { ...leafBox, y: -4, height: 12 }, corner: 6, fill: colours.orange },
    { box: { x: 22, y: 2, width: LENGTH - 34, height: 4 }, corner: 2, fill: 0xffd04a },
    { circle: { x: 0, y: 0 }, radius: 13, fill: 0x5536b8 },
    { circle: { x: 0, y: 2 }, radius: 9, fill: 0xc3a8ff },
  );
  const arrow = swingArrow();
  // One that nobody can move is locked, if it leads anywhere.
  const moves = hinge.some((way) => canComeFrom(maze, cell, way));
  arrow.active = moves;
  if (!moves && cellBeside(maze, cell, maze.barred[cell]) >= 0) {
    const angle = -angleOf(hinge, maze.barred[cell]);
    leaf.append(sprite('things/lock', { x: LENGTH * 0.84, height: 46, angle }));
  }
  return drawing({ name: 'men', order: 1, ...corner }, ...(moves ? [floor] : []))
    .append(arrow, leaf)
    .add(zzsMen, { maze, cell, leaf, arrow });
}
