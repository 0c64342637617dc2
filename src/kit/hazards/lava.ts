import { colours } from '../../framework/parts';
import { Component, drawing, Node, type Point, type Shape } from '../../stage';
import { Body, Collider } from '../../stage/physics';
import { LAVA } from '../bees';
import { POTK_MoveTrap } from '../bodies';

/** Px/s. */
const RISE = 20;

/** Waves wander to and fro. */
class Simmer extends Component<{ waves: Node }> {
  override start(): void {
    this.given.waves
      .tween()
      .to(1.1, { x: 14, y: 3 }, 'sineInOut')
      .to(1.1, { x: -14, y: -3 }, 'sineInOut')
      .forever();
  }
}

/** A pool of lava between two sides. Lines swim on it; whoever is to be protected burns. */
export function lava({
  left = -60,
  right = 810,
  top,
  bottom = top - 90,
  rises = 0,
}: {
  left?: number;
  right?: number;
  top: number;
  bottom?: number;
  /** How far it comes up in the end. */
  rises?: number;
}): Node {
  const [width, height] = [right - left, top - bottom];
  const count = Math.round(width / 12);
  const crest: Point[] = Array.from({ length: count + 1 }, (_, i) => ({
    x: -width / 2 + (i / count) * width,
    y: height / 2 + 5 * Math.sin((i / count) * Math.round(width / 75) * 2 * Math.PI),
  }));
  const outline: Point[] = [
    ...crest,
    { x: width / 2, y: -height / 2 },
    { x: -width / 2, y: -height / 2 },
  ];
  const bubbles: Shape[] = Array.from({ length: Math.round(width / 60) }, (_, i) => ({
    circle: { x: -width / 2 + 34 + 60 * i, y: height / 2 - 30 - 17 * (i % 3) },
    radius: 6 + 3 * (i % 2),
    fill: 0xffe07a,
  }));
  const waves = drawing({ name: 'waves' }, ...bubbles);
  const pool = drawing(
    { name: LAVA, x: (left + right) / 2, y: (top + bottom) / 2, width, height },
    { polygon: outline, fill: 0xff7a2f },
    { line: crest, stroke: { color: colours.harm, width: 12 }, shift: { x: 0, y: 2 } },
    { line: crest, stroke: { color: 0xffc94a, width: 9 }, shift: { x: 0, y: -9 } },
  )
    .append(waves)
    .add(Body, { type: rises ? 'kinematic' : 'static' })
    .add(Collider, { friction: 0.2 })
    .add(Simmer, { waves });
  if (rises === 0) return pool;
  pool.add(POTK_MoveTrap, {
    MoveType: 'UP',
    canMoveRadio: rises,
    MoveSpeed: RISE,
    StopTime: 60,
  });
  return new Node('flood', {}, mark(left, right, top + rises), pool);
}

/** Dots where the lava will be. */
const mark = (left: number, right: number, y: number): Node => {
  const line = [
    { x: left, y },
    { x: right, y },
  ];
  return drawing({ name: 'mark' }, { line, stroke: { color: 0xff7a2f, width: 9, dash: [1, 22] } });
};
