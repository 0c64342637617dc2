import { GAME_EVENT } from '../../framework/events';
import { soundManager } from '../../framework/soundManager';
import { Actor } from '../../kit/actors';
import { sparks } from '../../kit/bodies';
import { between, Component, minus, type Node, type Point, plus, sprite, stage } from '../../stage';
import { Body, Collider, type Contact, type ContactListener } from '../../stage/physics';
import { Guest, stander } from './guests';

export const WOLF = 'lang';
export const SHEEP = 'yang';

/** Springs back harder than it came. */
const BOUNCY = 1.3;
/** Seconds of a last leap, until he holds it. */
const LEAP = 0.35;

/** Px to a sheep beside him for which he takes a step, and px/s. */
const REACH = 130;
const STEP = 70;

/** Where he holds the first, the second and the third one, as shares of his size. */
const arms: readonly Point[] = [
  { x: 0.6, y: 0.08 },
  { x: -0.6, y: 0.08 },
  { x: 0, y: 0.6 },
];

/** Lies in the wolf's arms, wherever he goes, and is in nobody's way. */
class Caught extends Component<{ wolf: Node; turn: number }> {
  override start(): void {
    this.node.need(Collider).enabled = false;
    this.node.need(Body).type = 'static';
    // In a corner the wall would hide it.
    this.node.order = 1;
    this.given.wolf.order = 2;
  }

  override update(): void {
    const { wolf, turn } = this.given;
    const { x, y } = arms[turn % arms.length];
    const place = plus(wolf.position, { x: x * wolf.width, y: y * wolf.height });
    this.node.position = between(this.node.position, place, 0.2);
  }
}

function hearts({ parent, x, y, height }: Node, count: number): void {
  for (let i = 0; i < count; i++) {
    const heart = sprite('things/heart', { height: 46, order: 10, opacity: 0 });
    heart.position = { x: x + 50 * (1 - (i % 3)), y: y + 0.6 * height };
    parent?.append(heart);
    heart
      .tween()
      .wait(0.3 * i)
      .set({ opacity: 255 })
      .by(0.9, { y: 120 }, 'quadOut')
      .to(0.2, { opacity: 0 })
      .call(() => heart.destroy());
  }
}

/** He has got one. */
function snap(wolf: Node): void {
  soundManager.playSound('Attack');
  soundManager.playVibrate();
  if (wolf.parent) sparks(wolf.parent, { x: wolf.x, y: wolf.y + wolf.height / 2 });
}

/** Whom nothing separates from him any more, he walks up to. */
export class Prowl extends Component {
  override update(): void {
    const { node } = this;
    const beside = node.parent?.children.find((one) => {
      const { x, y } = minus(one.position, node.position);
      const isFree = one.name === SHEEP && !one.get(Caught);
      return isFree && Math.abs(y) < REACH / 3 && Math.abs(x) < REACH;
    });
    if (!beside) return;
    const body = node.need(Body);
    body.velocity = { x: Math.sign(beside.x - node.x) * STEP, y: body.velocity.y };
  }
}

/** Waits for a sheep that falls on him. */
export class BlockLang extends Component implements ContactListener {
  private readonly contactNode = new Set<Node>();

  onContactBegin({ other }: Contact): void {
    const { node } = other;
    if (node.name !== SHEEP || this.contactNode.has(node)) return;
    this.contactNode.add(node);
    snap(this.node);
    node.add(Caught, { wolf: this.node, turn: 0 });
    this.node.need(Body).velocity = { x: 0, y: 0 };
    hearts(this.node, 3);
    stage.bus.emit(GAME_EVENT.DRAWLINE_WIN);
  }
}

/** Catches each sheep once: it bounces off him, and then he holds it. */
export class BlockLang4 extends Component<{ needNum?: number }> implements ContactListener {
  private readonly contactNode = new Set<Node>();

  onContactBegin({ other }: Contact): void {
    const { node } = other;
    if (node.name !== SHEEP || this.contactNode.has(node)) return;
    other.restitution = BOUNCY;
    const turn = this.contactNode.size;
    this.after(LEAP, () => node.add(Caught, { wolf: this.node, turn }));
    node.need(Guest).enabled = false;
    stage.bus.emit(GAME_EVENT.ADD_YANG, node);
    this.contactNode.add(node);
    snap(this.node);
    const sheep = node.need(Actor);
    sheep.mood = 'happy';
    sheep.hop(1);
    if (this.contactNode.size >= (this.given.needNum ?? 1)) this.rejoice();
  }

  /** Every further one sends its own. */
  private rejoice(): void {
    const actor = this.node.need(Actor);
    actor.mood = 'happy';
    actor.hop(4);
    soundManager.playSound('guestYes');
    hearts(this.node, 9);
    stage.bus.emit(GAME_EVENT.SHOW_COUNT);
    this.after(2, () => stage.bus.emit(GAME_EVENT.DRAWLINE_WIN));
  }
}

export function wolf(place: Point, height?: number): Node {
  const node = stander('wolf', place, height);
  node.name = WOLF;
  return node;
}
