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

/**
 * A door on a spring, and the trace of where it will lie once it has swung. Signs tell how to get
 * through and make it swing: in against the door, or out over its trace.
 */
export class zzsMen extends Component<{ maze: Maze; cell: number; leaf: Node; trace: Node }> {
  private barred = this.given.maze.barred[this.given.cell];

  override onLoad(): void {
    const { leaf, trace } = this.given;
    const { angle, next } = this.pose;
    leaf.angle = angle;
    trace.angle = next;
    this.showSigns();
  }

  private get pose() {
    const { maze, cell } = this.given;
    const hinge = maze.hinges[cell];
    const [side, free] = sidesOf(hinge, this.barred);
    const [angle, next] = [angleOf(hinge, side), angleOf(hinge, free)];
    // Seen from its hinge a door opens to its left, 1, or to its right, -1.
    return { side, free, angle, next, turn: Math.sign(next - angle) };
  }

  private showSigns(): void {
    const { maze, cell, leaf, trace } = this.given;
    const { side, free, turn } = this.pose;
    const signs = [
      { sign: leaf.child('sign'), isShown: canComeFrom(maze, cell, side) },
      { sign: trace.child('sign'), isShown: cellBeside(maze, cell, free) >= 0 },
    ];
    for (const { sign, isShown } of signs) {
      sign?.stopTweens();
      if (sign) Object.assign(sign, { active: isShown, scaleX: 1, scaleY: turn });
    }
  }

  changeDoorType(barred: Direction): void {
    if (this.show(barred)) soundManager.playSound('normalMode/sound_open');
  }

  /** It slams behind whoever has just gone out. */
  fallShut(barred: Direction): void {
    if (!this.show(barred, GOING)) return;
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
  }

  /** Swings over, after so many seconds, if it does not lie there. */
  show(barred: Direction, delay = 0): boolean {
    if (barred === this.barred) return false;
    this.barred = barred;
    const { leaf, trace } = this.given;
    const { angle, next } = this.pose;
    leaf.stopTweens();
    leaf.tween().wait(delay).to(SWING, { angle }, 'backOut');
    trace.stopTweens();
    trace
      .tween()
      .set({ opacity: 0, angle: next })
      .wait(delay + SWING)
      .to(0.2, { opacity: 255 });
    this.showSigns();
    return true;
  }

  /** Somebody runs against it from the wrong side. */
  rattle(): void {
    const { leaf } = this.given;
    const { angle, turn } = this.pose;
    soundManager.playSound('knock');
    leaf.stopTweens();
    leaf
      .tween()
      .set({ angle: angle - 6 * turn })
      .to(0.25, { angle }, 'elasticOut');
    const sign = leaf.child('sign');
    sign?.stopTweens();
    sign
      ?.tween()
      .to(0.1, { scaleX: 1.6, scaleY: 1.6 * turn }, 'quadOut')
      .wait(0.15)
      .to(0.2, { scaleX: 1, scaleY: turn }, 'quadIn');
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

/** Points the way that the door turns. `y` keeps it inside the door's cell, off the next one's sign. */
const sign = (disc: number, arrow: number, y: number): Node =>
  drawing(
    { name: 'sign', x: LENGTH * 0.74 },
    { circle: { x: 0, y }, radius: 20, fill: arrow },
    { circle: { x: 0, y }, radius: 16, fill: disc },
    {
      polygon: [
        { x: -9, y: y - 5 },
        { x: 9, y: y - 5 },
        { x: 0, y: y + 9 },
      ],
      fill: arrow,
    },
  );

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
  const trace = drawing(
    { name: 'trace' },
    { box: leafBox, corner: 8, fill: 0xffffff, alpha: 0.5 },
    { box: leafBox, corner: 8, stroke: { color: colours.orange, width: 4, dash: [9, 8] } },
  ).append(sign(0xffffff, colours.green, -14));
  const leaf = drawing(
    { name: 'leaf' },
    { box: { ...leafBox, y: -13 }, corner: 8, fill: colours.night, alpha: 0.16 },
    { box: leafBox, corner: 8, fill: 0xd4560f },
    { box: { ...leafBox, y: -4, height: 12 }, corner: 6, fill: colours.orange },
    { box: { x: 22, y: 2, width: LENGTH - 34, height: 4 }, corner: 2, fill: 0xffd04a },
    { circle: { x: 0, y: 0 }, radius: 13, fill: 0x5536b8 },
    { circle: { x: 0, y: 2 }, radius: 9, fill: 0xc3a8ff },
  ).append(sign(colours.green, 0xffffff, 5));
  // One that nobody can move is just shut.
  const moves = hinge.some((way) => canComeFrom(maze, cell, way));
  trace.active = moves;
  return drawing({ name: 'men', order: 1, ...corner }, ...(moves ? [floor] : []))
    .append(trace, leaf)
    .add(zzsMen, { maze, cell, leaf, trace });
}
