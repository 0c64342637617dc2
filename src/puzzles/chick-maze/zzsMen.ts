import { soundManager } from '../../framework/soundManager';
import {
  Component,
  type Direction,
  directions,
  drawing,
  type Node,
  type Point,
  turned,
} from '../../stage';
import type { Hinge } from './maze';

/** The width of the cell for which the door is drawn. */
const CELL = 140;
/** Between a door and the edge of its cell, where the next cell's door may stand. */
const INSET = 13;
/** From a door's hinge to its tip. */
const LENGTH = CELL - 2 * INSET - 6;

/** The angle of a door that points right when it has none: it lies along the barred side. */
function angleOf([side, foot]: Hinge, barred: Direction): number {
  const hangsLeft = side === 'left';
  const upwards = foot === 'down' ? 1 : -1;
  if (barred === side) return 90 * upwards;
  return hangsLeft ? 0 : 180 * upwards;
}

/** 1 when a door opens to its left, seen from its hinge; -1 when to its right. */
const turnOf = (hinge: Hinge, barred: Direction): number => {
  const other = hinge[0] === barred ? hinge[1] : hinge[0];
  return Math.sign(angleOf(hinge, other) - angleOf(hinge, barred));
};

/** A door on a spring, as the player sees it. Its sign says which way it can be pushed. */
export class zzsMen extends Component<{ hinge: Hinge; barred: Direction; sign: Node }> {
  override onLoad(): void {
    const { hinge, barred, sign } = this.given;
    this.node.angle = angleOf(hinge, barred);
    sign.scaleY = turnOf(hinge, barred);
  }

  changeDoorType(barred: Direction): void {
    if (barred === this.given.barred) return;
    this.given.barred = barred;
    const { hinge, sign } = this.given;
    soundManager.playSound('sound_open');
    this.node.stopTweens();
    this.node.tween().to(0.28, { angle: angleOf(hinge, barred) }, 'backOut');
    sign.stopTweens();
    sign.scaleX = 1;
    sign.tween().to(0.28, { scaleY: turnOf(hinge, barred) });
  }

  /** Somebody runs against it from the wrong side. */
  rattle(): void {
    const { hinge, barred, sign } = this.given;
    const angle = angleOf(hinge, barred);
    const turn = turnOf(hinge, barred);
    soundManager.playSound('knock');
    this.node.stopTweens();
    this.node
      .tween()
      .set({ angle: angle - 6 * turn })
      .to(0.25, { angle }, 'elasticOut');
    sign.stopTweens();
    sign
      .tween()
      .to(0.1, { scaleX: 1.6, scaleY: 1.6 * turn }, 'quadOut')
      .wait(0.15)
      .to(0.2, { scaleX: 1, scaleY: turn }, 'quadIn');
  }
}

/** A door of a cell that is `pitch` wide, on the floor over which it swings. */
export function door(hinge: Hinge, barred: Direction, { x, y }: Point, pitch: number): Node[] {
  const scale = pitch / CELL;
  const reach = (CELL / 2 - INSET) * scale;
  const [side, foot] = hinge;
  const corner = { x: x + directions[side].x * reach, y: y - directions[foot].y * reach, scale };
  const from = Math.min(angleOf(hinge, side), angleOf(hinge, foot));
  const rim = Array.from({ length: 13 }, (_, i) => turned({ x: LENGTH, y: 0 }, from + i * 7.5));
  const floor = [{ x: 0, y: 0 }, ...rim];
  const mark = drawing(corner, { polygon: floor, fill: 0xffffff, alpha: 0.42 });
  const tip = { x: LENGTH * 0.74, y: 0 };
  const sign = drawing(
    { name: 'sign', ...tip },
    { circle: { x: 0, y: 5 }, radius: 20, fill: 0xffffff },
    { circle: { x: 0, y: 5 }, radius: 16, fill: 0x43bd4c },
    {
      polygon: [
        { x: -9, y: 0 },
        { x: 9, y: 0 },
        { x: 0, y: 14 },
      ],
      fill: 0xffffff,
    },
  );
  const leaf = { x: 0, y: -8, width: LENGTH, height: 16 };
  const men = drawing(
    { name: 'men', ...corner },
    { box: { ...leaf, y: -13 }, corner: 8, fill: 0x2f1d45, alpha: 0.16 },
    { box: leaf, corner: 8, fill: 0xd4560f },
    { box: { ...leaf, y: -4, height: 12 }, corner: 6, fill: 0xff9424 },
    { box: { x: 22, y: 2, width: LENGTH - 34, height: 4 }, corner: 2, fill: 0xffd04a },
    { circle: { x: 0, y: 0 }, radius: 13, fill: 0x5536b8 },
    { circle: { x: 0, y: 2 }, radius: 9, fill: 0xc3a8ff },
  )
    .append(sign)
    .add(zzsMen, { hinge, barred, sign });
  men.order = 1;
  return [mark, men];
}
