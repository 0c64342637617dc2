import { beckon, colours } from '../../framework/parts';
import { actor, type Who } from '../../kit/actors';
import { Impact } from '../../kit/bodies';
import {
  Component,
  drawing,
  Node,
  Overlap,
  type PictureName,
  type Point,
  plus,
  sprite,
  times,
} from '../../stage';
import { Body, Collider, type Contact, type ContactListener, physics } from '../../stage/physics';
import { WEIGHT } from './carNode';
import { pin } from './fishChaTouch';
import { TAG } from './tags';

const SIZE = 80;

/** What the hero wants. It lies on something and falls when that is pulled away. */
export const cheese = ({ x, y }: Point, picture: PictureName = 'things/cheese'): Node =>
  new Node(
    'cheese',
    { x, y: y + SIZE / 2, width: SIZE, height: SIZE },
    beckon(sprite(picture, { width: SIZE })),
  )
    .add(Body, { gravityScale: WEIGHT, fixedRotation: true })
    .add(Collider, { tag: TAG.goal, group: 'rider' })
    .add(Overlap, { tag: TAG.goal })
    .add(Impact, { sound: 'luozi', from: 100 });

/** Leaps up when play has begun: he has seen the mouse. */
class Leap extends Component {
  override start(): void {
    this.after(2, () => {
      const { node } = this;
      const shape = { circle: 30, at: { x: 0, y: 30 - node.height / 2 } };
      // Cheese that lies before him doesn't push him away.
      node.add(Collider, { shape, friction: 0, group: 'cart' });
      const body = node.need(Body);
      body.gravityScale = 1;
      body.applyForce({ x: 1000, y: 50000 });
    });
  }
}

/** A cat that leaps up after a while. */
export const leapingCat = (place: Parameters<typeof cat>[0]): Node =>
  cat(place).add(Body, { gravityScale: 0, fixedRotation: true, linearDamping: 0.5 }).add(Leap);

/** A cat that lies in wait. */
export const cat = (place: Parameters<typeof catcher>[1]): Node => catcher('hungryCat', place);

/** Whoever comes within his reach is caught. */
export function catcher(
  who: Who,
  { x, y, height = 130, reach = 0.4 * height }: Point & { height?: number; reach?: number },
): Node {
  const shape = { box: { width: 2 * reach, height: 0.85 * height } };
  return actor(who, { x, y, height })
    .add(Overlap, { shape, tag: TAG.deadly })
    .add(Overlap, { shape, tag: TAG.target });
}

/** A box that falls upright. */
export function crate({ x, y, size }: Point & { size: number }): Node {
  return new Node(
    'crate',
    { x, y: y + size / 2, width: size, height: size },
    sprite('things/crate', { width: size, height: size }),
  )
    .add(Body, { gravityScale: WEIGHT, fixedRotation: true })
    .add(Collider, { friction: 0 })
    .add(Impact, { sound: 'rockDrop', from: 100, sparks: true });
}

/** A mousetrap. */
export const trap = ({ x, y }: Point): Node =>
  new Node('trap', { x, y }, sprite('things/trap-red', { width: 90, anchorY: 0 }))
    .add(Body, { gravityScale: WEIGHT, fixedRotation: true })
    .add(Collider, { shape: { box: { width: 84, height: 12 }, at: { x: 0, y: 6 } }, friction: 0 })
    .add(Overlap, {
      shape: { box: { width: 70, height: 40 }, at: { x: 0, y: 20 } },
      tag: TAG.deadly,
    });

/** A spring that shows when it throws something. */
class Springy extends Component<{ picture: Node }> implements ContactListener {
  onContactBegin({ other }: Contact): void {
    if (other.node.get(Body)?.type === 'dynamic')
      this.given.picture
        .tween()
        .to(0.06, { scaleY: 1.7 })
        .wait(0.15)
        .to(0.3, { scaleY: 1 }, 'backOut');
  }
}

/** Pushes a cart that rolls over it; x and y are the middle of its foot. */
export function booster({ x, y, angle }: Point & { angle: number }): Node {
  const picture = sprite('things/spring-pressed', { width: 84, anchorY: 0 });
  const shape = { box: { width: 40, height: 30 }, at: { x: 0, y: 15 } };
  return new Node('jiasu', { x, y, angle }, picture)
    .add(Body, { type: 'static' })
    .add(Collider, { shape, sensor: true })
    .add(Springy, { picture });
}

/** Throws bombs and riders; it stands on something. */
export function springboard({ x, y }: Point): Node {
  const [width, height] = [110, 70];
  const zone = { box: { width, height: height + 40 }, at: { x: 0, y: 20 } };
  const picture = sprite('things/spring-pressed', { width, anchorY: 0, y: -height / 2 });
  return new Node('dang', { x, y: y + height / 2, width, height }, picture)
    .add(Body, { gravityScale: WEIGHT, fixedRotation: true })
    .add(Collider, { density: 5 })
    .add(Overlap, { shape: zone, tag: TAG.jump })
    .add(Springy, { picture });
}

/** A pin that stops a cart, whose rider flies on over it; its tip is at (x, y). */
export function buffer(tip: Point): Node {
  const node = pin({ ...tip, name: 'dang', angle: 90, length: 120 });
  node.need(Collider).group = 'cart';
  const shape = { box: { width: 120, height: 40 }, at: { x: -60, y: 0 } };
  return node.add(Overlap, { shape, tag: TAG.jump });
}

/** Here it is decided how hard somebody will be thrown. */
export const aim = (place: Point, tag: number = TAG.force1): Node =>
  new Node('aim', { ...place, width: 60, height: 60 }).add(Overlap, { tag });

const STEP = 1 / 60;
/** Of a mouse that has left its cart. */
const RIDER_MASS = 2.76;

/** Shows how a mouse will fly that such a force throws from there. */
export function flight(from: Point, force: Point, seconds: number): Node {
  const line = [from];
  let velocity = times(force, STEP / RIDER_MASS);
  for (let time = 0; time < seconds; time += STEP) {
    velocity = plus(velocity, times(physics.gravity, (time < 0.1 ? 1 : 5) * STEP));
    line.push(plus(line[line.length - 1], times(velocity, STEP)));
  }
  return drawing(
    { name: 'flight' },
    { line, stroke: { color: colours.lavender, width: 9, dash: [2, 22] } },
  );
}
