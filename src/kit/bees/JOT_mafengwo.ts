import { GAME_EVENT } from '../../framework/events';
import { colours, wag } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import {
  Component,
  Drawing,
  drawing,
  minus,
  Node,
  type NodeProps,
  type Point,
  type Prefab,
  sprite,
  stage,
  times,
  unit,
} from '../../stage';
import { Body, Collider } from '../../stage/physics';
import { drawnLine } from '../line';
import { JOT_mafeng, type JOT_mafeng2, type Radar } from './JOT_mafeng';

/** Seconds after the start at which a bee leaves the hive. */
const birthTime = [0.1, 0.3, 0.5, 0.6, 0.8, 1, 1.2];

/** Where bees come out, seen from the middle of the picture's width of 1. */
const DOOR: Point = { x: 0, y: -0.1 };

/** The bees are heard as long as one lives, also when their hive has gone. */
class Hum extends Component<{ bees: readonly Node[] }> {
  private readonly buzz = () => {
    if (this.given.bees.some((bee) => bee.isValid)) soundManager.playSound('buzz');
  };

  override onLoad(): void {
    // Two hives hum in turns.
    this.every(1, this.buzz, { first: 0.15 + 0.7 * stage.random(), times: 9 });
    stage.bus.on(GAME_EVENT.STOP_ATT, () => this.cancel(this.buzz), this);
  }
}

/** A hive. Its bees hunt `attNode`, and whoever else is named in turns with him. */
export class JOT_mafengwo extends Component<{
  mafengPrefab: Prefab;
  picture: Node;
  attNode?: Node;
  attTwoNode?: Node;
  /** Added to the way in which its bees shove lines. */
  attVelocity?: Point;
  /** What whoever is stung by one of its bees says. */
  excuse?: string;
}> {
  readonly bees: Node[] = [];
  private radar?: Radar;

  /** Its bees will find their way around corners. */
  setRadar(radar: Radar): void {
    this.radar = radar;
  }

  /** Releases seven bees, however often it is called. */
  startAtt(): void {
    for (const seconds of birthTime) this.after(seconds, () => this.release());
    wag(this.given.picture, 4, 7);
    this.node.parent?.append(new Node('hum').add(Hum, { bees: this.bees }));
  }

  private release(): void {
    const { mafengPrefab, attNode, attTwoNode: second, attVelocity: push } = this.given;
    const { node } = this;
    const bee = mafengPrefab();
    const right = minus(node.toWorld({ x: 1, y: 0 }), node.worldPosition);
    node.parent?.append(bee);
    bee.worldPosition = node.toWorld({ x: DOOR.x * node.width, y: DOOR.y * node.width });
    this.bees.push(bee);
    if (attNode) bee.need(JOT_mafeng).att(attNode, right, { push, second, radar: this.radar });
  }
}

type BeeProps = Omit<JOT_mafeng['given'], 'picture'>;

/** Bees tug a little at lines that aren't set down well. */
const TUG = { isAttLine: true, attLineV: 60 };

/** Px/s from which on a bee that shoves lines looks strong. */
const STRONG = 200;

/** A bee, which weighs next to nothing. */
export function bee(
  given: BeeProps = TUG,
  kind: typeof JOT_mafeng | typeof JOT_mafeng2 = JOT_mafeng,
): Node {
  const size = kind !== JOT_mafeng ? 70 : (given.attLineV ?? 0) < STRONG ? 52 : 61;
  const picture = sprite('things/bee-red', { width: size });
  return new Node('mf', { order: 5 }, picture)
    .add(Body, { gravityScale: 0, fixedRotation: true, linearDamping: 1.5 })
    .add(Collider, { shape: { circle: size * 0.3 }, density: 0.3, group: 'bee' })
    .add(kind, { ...given, picture });
}

/** Px from the screen's upper edge to somewhere behind the title. */
const TITLE = 190;

class Cord extends Component {
  override start(): void {
    const { node } = this;
    const top = { x: node.worldPosition.x, y: stage.height / 2 - TITLE };
    const line = [{ x: 0, y: 0 }, node.toLocal(top)];
    node.need(Drawing).draw({ line, stroke: { color: colours.woodEdge, width: 8 } });
  }
}

/** Something hangs on it; it goes up to the title, behind which its end is hidden. */
export const cord = (place: Partial<Point>): Node => drawing({ name: 'cord', ...place }).add(Cord);

/** Px that a line is carried for show, and its seconds. */
const SHOWN = 190;
const TRIP = 1.2;

/** Until play begins a bee carries a little line, again and again: so they will with the player's. */
class Porter extends Component<{ way: Point }> {
  override start(): void {
    const { x, y } = times(unit(this.given.way), SHOWN);
    this.node.opacity = 0;
    this.node
      .tween()
      .to(0.2, { opacity: 255 })
      .by(TRIP, { x, y }, 'quadIn')
      .to(0.2, { opacity: 0 })
      .by(0.4, { x: -x, y: -y })
      .forever();
    stage.bus.on(GAME_EVENT.DRAWLINE_GAME_RUN, () => this.node.destroy(), this);
  }
}

/** It flies above a hive, or beside the cord of one that hangs, where there is more room. */
function porter(way: Point, { x: hive = 0, stands }: NodeProps & { stands: boolean }): Node {
  const place = stands ? { x: 0, y: 190 } : { x: hive > 375 ? -145 : 145, y: 0 };
  const line = [
    { x: -58, y: 0 },
    { x: 58, y: 0 },
  ];
  const bees = [-34, 34].map((x) => sprite('things/bee-red', { x, y: 34, width: 64 }));
  const start = minus(place, times(unit(way), SHOWN / 2));
  return new Node('porter', start, drawing({}, ...drawnLine(line)), ...bees).add(Porter, { way });
}

/** A hive; x and y are its middle. It hangs on a cord unless it `stands` on something. */
export function hive({
  stands = false,
  bees = () => bee(),
  attTwoNode,
  attVelocity,
  excuse,
  picture = sprite('things/hive', { height: 120 }),
  ...props
}: NodeProps & {
  stands?: boolean;
  bees?: Prefab;
  attTwoNode?: Node;
  attVelocity?: Point;
  excuse?: string;
  picture?: Node;
}): Node {
  return new Node(
    'mfw',
    { ...props, width: 105, height: 120 },
    ...(stands ? [] : [cord({ y: 56 })]),
    picture,
    ...(attVelocity ? [porter(attVelocity, { ...props, stands })] : []),
  )
    .add(Body, { type: 'static' })
    .add(Collider, { shape: { circle: 46 }, group: 'bee' })
    .add(JOT_mafengwo, { mafengPrefab: bees, picture, attTwoNode, attVelocity, excuse });
}
