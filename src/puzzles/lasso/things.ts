import { GAME_EVENT } from '../../framework/events';
import { colours, popIn } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { actor, type Who } from '../../kit/actors';
import { blast, goOff } from '../../kit/blast';
import { Impact } from '../../kit/bodies';
import { hop } from '../../kit/hop';
import {
  Component,
  distance,
  drawing,
  Node,
  type NodeProps,
  type PictureName,
  type Point,
  sprite,
  stage,
} from '../../stage';
import { Body, Collider, type Contact, type ContactListener, Rope } from '../../stage/physics';
import { elastic } from './Lasso';

type Sized = NodeProps & { size?: number };

export const roper = (who: Who, props: NodeProps): Node =>
  actor(who, { height: 170, ...props })
    .add(Body, { type: 'static' })
    .add(Collider, { shape: { circle: 50 }, group: 'roper' })
    .add(Rope, { ...elastic });

/** Lies on the ground, seen from above, and slides when it is pulled. */
export const thing = (picture: PictureName, { size = 120, ...props }: Sized): Node =>
  new Node('thing', { ...props, width: size, height: size }, sprite(picture, { width: size }))
    .add(Body, { linearDamping: 2, angularDamping: 4 })
    .add(Collider, { shape: { circle: size * 0.42 }, friction: 0.1, density: 0.5 })
    .add(Impact, { sound: 'knock', from: 60 });

/** Somebody who is dragged along on his feet; x and y are his middle. */
export function beast(who: Who, { size = 140, y = 0, ...props }: Sized): Node {
  return actor(who, { ...props, y: y - size / 2, height: size })
    .add(Body, { linearDamping: 2, fixedRotation: true })
    .add(Collider, {
      shape: { circle: size * 0.36 },
      friction: 0.1,
      density: 0.5,
      restitution: 0.9,
    });
}

/** Stays where it is: a rope hangs on it. */
export const fixed = (picture: PictureName, { size = 120, ...props }: Sized): Node =>
  new Node('post', { ...props, width: size, height: size }, sprite(picture, { width: size }))
    .add(Body, { type: 'static' })
    .add(Collider, { shape: { circle: size * 0.4 }, friction: 0.1 });

const walls = {
  stone: [0x8d7bb0, 0xc3b5dc],
  hedge: [0x3f9a45, 0x6fca50],
  wood: [colours.woodEdge, colours.wood],
} as const;

/** Neither pens nor ropes get through. */
export function wall(kind: keyof typeof walls, ...corners: [x: number, y: number][]): Node {
  const line = corners.map(([x, y]) => ({ x, y }));
  const [edge, top] = walls[kind];
  return drawing(
    { name: 'wall' },
    { line, stroke: { color: edge, width: 38 } },
    { line, stroke: { color: top, width: 26 }, shift: { x: 0, y: 4 } },
  )
    .add(Body, { type: 'static' })
    .add(Collider, { shape: { line, width: 36 }, friction: 0.1 });
}

/** Goes from place to place, and rests at each, until the rope is thrown. */
export class Stroll extends Component<{ stops: readonly Stop[]; speed: number }> {
  /** From where he rests he doesn't go on for now. */
  stays = false;

  override async start(): Promise<void> {
    const { node, given } = this;
    const end = () => {
      node.stopTweens('stroll');
      node.removeComponent(this);
    };
    stage.bus.on(GAME_EVENT.DRAWLINE_GAME_RUN, end, this);
    for (let i = 0; ; i = (i + 1) % given.stops.length) {
      const { seconds, ...place } = given.stops[i];
      node.children[0].scaleX = place.x < node.x ? 1 : -1;
      const tween = node.tween().tagged('stroll');
      await tween.to(distance(node, place) / given.speed, { ...place }, 'sineInOut').end();
      if (seconds > 0) await this.wait(seconds);
      while (seconds > 0 && this.stays) await this.wait(0.1);
    }
  }
}

type Stop = Point & { seconds: number };

/** Somebody goes to these places, one after the other, and stays there for so many seconds. */
export const strolling = (
  who: Node,
  speed: number,
  ...stops: [x: number, y: number, seconds: number][]
): Node => who.add(Stroll, { speed, stops: stops.map(([x, y, seconds]) => ({ x, y, seconds })) });

/** From the throw on one sees what was hidden, and its cover flies off. */
export class Reveal extends Component<{ hidden?: Node; cover?: Node }> {
  override start(): void {
    stage.bus.on(GAME_EVENT.DRAWLINE_GAME_RUN, this.show, this);
  }

  private show(): void {
    const { hidden, cover } = this.given;
    cover?.tween().by(0.5, { y: 130, angle: -50, opacity: -255 }, 'quadOut');
    if (!hidden) return;
    hidden.active = true;
    popIn(hidden);
    hop(hidden, 3);
  }
}

/** Somebody throws his costume off when the rope comes. It is left lying on the ground. */
export class Disguise extends Component<{ costume: Node }> {
  override start(): void {
    stage.bus.on(GAME_EVENT.DRAWLINE_GAME_RUN, this.throwOff, this);
  }

  private throwOff(): void {
    const { costume } = this.given;
    const ground = this.node.parent?.parent;
    if (ground) costume.moveTo(ground, { keepPlace: true });
    costume
      .tween()
      .by(0.4, { x: 50, y: 100, angle: -20 }, 'quadOut')
      .by(0.4, { x: 70, y: -120, angle: -70 }, 'quadIn');
  }
}

/** What somebody says to whoever has left him out, or taken him along, by mistake. */
export class Retort extends Component<{ words: string }> {}

/**
 * A companion of those who are to be caught. Nobody has to catch him, so he stands where no rope is
 * likely to go, and none hangs on him.
 */
export function companion(picture: PictureName, place: Point): Node {
  const dog = sprite('figures/dog', { height: 56, y: -16, active: false });
  return new Node('GaZi', place, sprite(picture, { height: 96 }), dog).add(Reveal, { hidden: dog });
}

/** Goes off when it has been caught. */
export class Explosive extends Component {
  goOff(): void {
    const flash = blast({ width: this.node.width * 2.4 });
    this.node.append(flash);
    goOff(flash);
    soundManager.playVibrate();
  }
}

/** Swims on the spot; whoever touches a mine is lost. */
export class Swimmer extends Component implements ContactListener {
  override start(): void {
    this.sway(6, 0.55);
  }

  /** Caught. */
  wriggle(): void {
    this.sway(16, 0.09);
  }

  private sway(angle: number, seconds: number): void {
    const [shown] = this.node.children;
    shown.stopTweens('sway');
    shown
      .tween()
      .tagged('sway')
      .to(seconds, { angle }, 'sineInOut')
      .to(seconds, { angle: -angle }, 'sineInOut')
      .forever();
  }

  onContactBegin({ other }: Contact): void {
    if (other.node.name !== 'lei') return;
    this.node.need(Body).contacts = false;
    this.node
      .tween()
      .to(0.2, { opacity: 50 })
      .to(0.2, { opacity: 255 })
      .to(0.2, { opacity: 0 })
      .call(() => this.node.destroy());
    other.node.get(Explosive)?.goOff();
    stage.bus.emit(GAME_EVENT.DRAWLINE_LOSE, other.node);
  }
}

export const fish = (props: Sized, picture: PictureName = 'things/fish'): Node =>
  thing(picture, props).add(Swimmer);

export function mine(props: Sized): Node {
  const node = fixed('things/mine-red', { size: 110, ...props }).add(Explosive);
  node.name = 'lei';
  return node;
}
