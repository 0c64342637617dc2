import { soundManager } from '../../framework/soundManager';
import { Component, type Direction, directions, drawing, type Node, type Point } from '../../stage';
import type { Hinge } from './maze';

/** Between a door and the edge of its cell, where the next cell's door may stand. */
const INSET = 9;

/** The angle of a door that points right when it has none: it lies along the barred side. */
function angleOf([side, foot]: Hinge, barred: Direction): number {
  const hangsLeft = side === 'left';
  const upwards = foot === 'down' ? 1 : -1;
  if (barred === side) return 90 * upwards;
  return hangsLeft ? 0 : 180 * upwards;
}

/** A door on a spring, as the player sees it. */
export class zzsMen extends Component<{ hinge: Hinge; barred: Direction }> {
  override onLoad(): void {
    this.node.angle = angleOf(this.given.hinge, this.given.barred);
  }

  changeDoorType(barred: Direction): void {
    if (barred === this.given.barred) return;
    this.given.barred = barred;
    soundManager.playSound('sound_open');
    this.node.stopTweens();
    this.node.tween().to(0.28, { angle: angleOf(this.given.hinge, barred) }, 'backOut');
  }

  /** Somebody runs against it from the wrong side. */
  rattle(): void {
    const angle = angleOf(this.given.hinge, this.given.barred);
    soundManager.playSound('knock');
    this.node.stopTweens();
    this.node
      .tween()
      .set({ angle: angle + 5 })
      .to(0.25, { angle }, 'elasticOut');
  }
}

/** A door of a cell that is `pitch` wide, with the mark of where it swings. */
export function door(hinge: Hinge, barred: Direction, { x, y }: Point, pitch: number): Node[] {
  const reach = pitch / 2 - INSET;
  const [side, foot] = hinge;
  const corner = { x: x + directions[side].x * reach, y: y - directions[foot].y * reach };
  const leaf = { x: 0, y: -8, width: 2 * reach - 4, height: 16 };
  const angles = [angleOf(hinge, side), angleOf(hinge, foot)].sort((a, b) => a - b);
  const [from, to] = angles;
  const mark = drawing(corner, {
    ...{ arc: { x: 0, y: 0 }, radius: leaf.width - 6, from, to, alpha: 0.75 },
    stroke: { color: 0xffffff, width: 6 },
  });
  const men = drawing(
    { name: 'men', ...corner },
    { box: { ...leaf, y: -12 }, corner: 8, fill: 0x2f1d45, alpha: 0.16 },
    { box: leaf, corner: 8, fill: 0xd4560f },
    { box: { ...leaf, y: -4, height: 12 }, corner: 6, fill: 0xff9424 },
    { box: { x: 22, y: 2, width: leaf.width - 34, height: 4 }, corner: 2, fill: 0xffd04a },
    { circle: { x: 0, y: 0 }, radius: 13, fill: 0x5536b8 },
    { circle: { x: 0, y: 2 }, radius: 9, fill: 0xc3a8ff },
  ).add(zzsMen, { hinge, barred });
  return [mark, men];
}
