import { GAME_EVENT } from '../../framework/events';
import { soundManager } from '../../framework/soundManager';
import { cord } from '../../kit/bees';
import { DEADLY, falling, POTK_MoveTrap, sparks, wooden } from '../../kit/bodies';
import { passable } from '../../kit/hazards';
import { ropeShapes } from '../../kit/line';
import { Component, drawing, Node, type NodeProps, type Point, sprite, stage } from '../../stage';
import { Body, Collider, Hinge } from '../../stage/physics';
import { CUTTER } from './JOT_gaizi';

/** A heavy box that stays where it is; x and y are the middle of its foot. */
export const crate = ({ size = 110, y = 0, ...props }: NodeProps & { size?: number }): Node =>
  sprite('things/crate', { name: 'crate', ...props, y: y + size / 2, width: size, height: size })
    .add(Body, { type: 'static' })
    .add(Collider, { friction: 0.6 });

/** A giant mushroom; x and y are the middle of its foot. */
export function mushroom({ height = 260, ...props }: NodeProps & { height?: number }): Node {
  const cap = Array.from({ length: 13 }, (_, i) => {
    const turn = (i / 12) * Math.PI;
    return { x: 0.49 * height * Math.cos(turn), y: height * (0.42 + 0.57 * Math.sin(turn)) };
  });
  const stalk = [
    { x: -0.14 * height, y: 0 },
    { x: 0.14 * height, y: 0 },
    { x: 0.12 * height, y: 0.45 * height },
    { x: -0.12 * height, y: 0.45 * height },
  ];
  return new Node('mushroom', props, sprite('things/mushroom', { height, anchorY: 0 }))
    .add(Body, { type: 'static' })
    .add(Collider, { shape: { polygon: cap }, friction: 0.6 })
    .add(Collider, { shape: { polygon: stalk } });
}

/** A seat that hangs on two ropes from a place far above; x and y are its middle. */
export function seat({ width = 260, ...props }: NodeProps & { width?: number }): Node {
  const box = { x: -width / 2, y: -13, width, height: 26 };
  const ropes = [24 - width / 2, width / 2 - 24].map((x) => cord({ x, y: 13 }));
  return drawing({ name: 'seat', ...props }, ...wooden(box))
    .append(...ropes)
    .add(Body, { angularDamping: 1.5 })
    .add(Collider, { shape: { box: { width, height: 26 } }, density: 3, friction: 1 })
    .add(Hinge, { at: { x: 0, y: 900 } });
}

/** A tunnel in which bees fly one way only, to the right unless it is turned; pens pass through it. */
export function tunnel({
  way,
  width,
  height,
  ...props
}: NodeProps & { way: 'right' | 'left' | 'up' | 'down'; width: number; height: number }): Node {
  const name = { right: '1_0', left: '-1_0', up: '0_1', down: '0_-1' }[way];
  const arrow = sprite('things/arrow', { height: 0.4 * Math.min(width, height), opacity: 150 });
  arrow.angle = { right: 0, up: 90, left: 180, down: -90 }[way];
  const box = { x: -width / 2, y: -height / 2, width, height };
  const air = drawing({}, { box, corner: 24, fill: 0xffffff, alpha: 0.35 });
  return passable(
    new Node(`${name}_dirPath`, { ...props, width, height }, air, arrow)
      .add(Body, { type: 'static' })
      .add(Collider, { sensor: true }),
  );
}

/** A tree stump; x and y are the middle of its foot. */
export const stump = ({ height = 110, ...props }: NodeProps & { height?: number }): Node =>
  new Node('stump', props, sprite('things/tree-stump', { height, anchorY: 0, y: -6 }))
    .add(Body, { type: 'static' })
    .add(Collider, {
      shape: { box: { width: 0.5 * height, height }, at: { x: 0, y: height / 2 - 6 } },
      friction: 0.6,
    });

/** Still water, on which lines swim. Nobody else can. */
export function water({
  left = -60,
  right = 810,
  top,
}: {
  left?: number;
  right?: number;
  top: number;
}): Node {
  const [width, height] = [right - left, top + 260];
  const box = { x: -width / 2, y: -height / 2, width, height };
  const y = height / 2 - 4;
  const line = [
    { x: -width / 2, y },
    { x: width / 2, y },
  ];
  return drawing(
    { name: 'water', x: (left + right) / 2, y: (top - 260) / 2, width, height },
    { box, fill: 0x3f9fe0, alpha: 0.85 },
    { line, stroke: { color: 0xd4f3ff, width: 8 } },
  )
    .add(Body, { type: 'static' })
    .add(Collider, { friction: 0.05, tag: DEADLY });
}

/** A raft that drifts to the right, `reach` px and back; x and y are the middle of its deck. */
export function raft({
  width = 300,
  reach,
  speed = 45,
  y = 0,
  ...props
}: NodeProps & { width?: number; reach: number; speed?: number }): Node {
  const box = { x: -width / 2, y: -16, width, height: 32 };
  return drawing({ name: 'raft', ...props, y: y - 16, width, height: 32 }, ...wooden(box))
    .add(Body, { type: 'kinematic' })
    .add(Collider, { friction: 1 })
    .add(POTK_MoveTrap, { MoveType: 'RIGHT', canMoveRadio: reach, MoveSpeed: speed });
}

/**
 * A post that comes out of the ground behind which it hides when play begins, and lifts what is in
 * its way. One sees already where; x and y are the middle of its foot.
 */
export function riser({ x, y, height }: Point & { height: number }): Node {
  const box = { x: -20, y: 0, width: 40, height };
  const post = drawing({ name: 'post', y: -height }, ...wooden(box))
    .add(Body, { type: 'kinematic' })
    .add(Collider, { shape: { box: { width: 40, height }, at: { x: 0, y: height / 2 } } })
    .add(POTK_MoveTrap, { MoveType: 'UP', canMoveRadio: height, MoveSpeed: 450, StopTime: 60 });
  return new Node('riser', { x, y }, drawing({ opacity: 90 }, ...wooden(box)), post);
}

/** Bursts when play begins. */
class Frail extends Component {
  override onLoad(): void {
    stage.bus.on(GAME_EVENT.DRAWLINE_GAME_RUN, this.burst, this);
  }
  private burst(): void {
    soundManager.playSound('kaigai');
    const { parent, x, y } = this.node;
    if (parent) sparks(parent, { x, y: y + 80 });
    this.node.tween().to(0.06, { scale: 1.25 }).to(0.05, { opacity: 0 });
  }
}

/** A balloon; x and y are the lower end of its string. It is in nobody's way. */
export const balloon = (props: NodeProps): Node =>
  new Node('balloon', props, sprite('things/balloon', { height: 170, anchorY: 0, y: -30 })).add(
    Frail,
  );

/** A stake behind somebody, and the rope that ties him to it; x and y are the middle of his feet. */
export function tether({ x, y }: Point): Node {
  const line = [
    { x: -105, y: 62 },
    { x: -50, y: 46 },
    { x: 0, y: 70 },
  ];
  return drawing(
    { name: 'rope', x, y },
    ...ropeShapes(line),
    ...wooden({ x: -122, y: 0, width: 26, height: 90 }),
  );
}

/** Scissors that fall when play begins, and cut what ties the bully. */
export function scissors(place: Point): Node {
  const size = 110;
  const node = new Node(CUTTER, { ...place, width: size, height: size })
    .add(Body)
    .add(Collider, { shape: { circle: 0.42 * size }, density: 25 });
  return falling(node, sprite('things/scissors', { width: size }));
}
