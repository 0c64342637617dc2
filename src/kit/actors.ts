import { breathe } from '../framework/parts';
import { Component, Node, type NodeProps, type PictureName, Sprite, sprite } from '../stage';

export type Mood = 'calm' | 'happy' | 'scared' | 'sad' | 'angry' | 'asleep';

type Faces = { calm: PictureName } & Partial<Record<Mood, PictureName>>;

/** Everybody alive. Who lacks a mood stays calm. */
const cast = {
  man: {
    calm: 'figures/man-calm',
    happy: 'figures/man-happy',
    scared: 'figures/man-scared',
    sad: 'figures/man-sad',
  },
  sheep: {
    calm: 'figures/sheep',
    happy: 'figures/sheep-happy',
    scared: 'figures/sheep-scared',
    sad: 'figures/sheep-sad',
  },
  dog: {
    calm: 'figures/dog',
    happy: 'figures/dog-happy',
    scared: 'figures/dog-scared',
    sad: 'figures/dog-sad',
  },
  pig: {
    calm: 'figures/pig',
    happy: 'figures/pig-happy',
    scared: 'figures/pig-scared',
    sad: 'figures/pig-sad',
    angry: 'figures/pig-angry',
  },
  chick: {
    calm: 'figures/chick',
    happy: 'figures/chick-happy',
    scared: 'figures/chick-scared',
    sad: 'figures/chick-sad',
    asleep: 'figures/chick-asleep',
  },
  beekeeper: {
    calm: 'figures/beekeeper',
    happy: 'figures/beekeeper-happy',
    scared: 'figures/beekeeper-scared',
    sad: 'figures/beekeeper-sad',
  },
  flower: {
    calm: 'figures/flower',
    happy: 'figures/flower-happy',
    scared: 'figures/flower-scared',
    sad: 'figures/flower-sad',
  },
  rabbit: {
    calm: 'figures/rabbit',
    happy: 'figures/rabbit-happy',
    scared: 'figures/rabbit-scared',
  },
  mouse: {
    calm: 'figures/mouse',
    happy: 'figures/mouse-happy',
    scared: 'figures/mouse-scared',
    sad: 'figures/mouse-sad',
  },
  cat: { calm: 'figures/cat', happy: 'figures/cat-happy' },
  monkey: {
    calm: 'figures/monkey',
    happy: 'figures/monkey-happy',
    scared: 'figures/monkey-scared',
  },
  orangutan: {
    calm: 'figures/orangutan',
    happy: 'figures/orangutan-happy',
    angry: 'figures/orangutan-angry',
  },
  fox: { calm: 'figures/fox' },
  huntsman: { calm: 'figures/hunter' },
  oldMan: { calm: 'figures/old-man' },
  wolf: { calm: 'figures/wolf', happy: 'figures/wolf-happy', sad: 'figures/wolf-sad' },
  policeman: {
    calm: 'figures/policeman',
    happy: 'figures/policeman-happy',
    sad: 'figures/policeman-sad',
  },
  thief: { calm: 'figures/thief', happy: 'figures/thief-happy', scared: 'figures/thief-scared' },
  worker: {
    calm: 'figures/worker',
    happy: 'figures/worker-happy',
    sad: 'figures/worker-sad',
    angry: 'figures/worker-angry',
  },
  farmer: {
    calm: 'figures/farmer',
    happy: 'figures/farmer-happy',
    sad: 'figures/farmer-sad',
  },
  king: { calm: 'figures/king', happy: 'figures/king-happy', sad: 'figures/king-sad' },
  girl: { calm: 'figures/girl', happy: 'figures/girl-happy' },
  cow: { calm: 'figures/cow', happy: 'figures/cow-happy' },
  strongman: {
    calm: 'figures/strongman',
    happy: 'figures/strongman-happy',
    scared: 'figures/strongman-scared',
    sad: 'figures/strongman-sad',
    angry: 'figures/strongman-angry',
  },
  poo: { calm: 'things/poo' },
  // They hunt the others.
  hungryFox: { calm: 'figures/fox-red' },
  bully: { calm: 'figures/thief-red' },
  hunter: { calm: 'figures/hunter-red' },
  hungryWolf: {
    calm: 'figures/wolf-red',
    happy: 'figures/wolf-red-happy',
    sad: 'figures/wolf-red-sad',
  },
  woollyWolf: { calm: 'figures/wolf-in-wool' },
  hungryCat: {
    calm: 'figures/cat-red',
    happy: 'figures/cat-red-happy',
    sad: 'figures/cat-red-sad',
  },
} satisfies Record<string, Faces>;

export type Who = keyof typeof cast;

/** Breathing and hopping of somebody alive; the picture moves, the node stays where rules want it. */
export class Actor extends Component<{ who: Who; figure: Node }> {
  override onEnable(): void {
    this.breathe();
  }

  set mood(mood: Mood) {
    const { who, figure } = this.given;
    const faces: Faces = cast[who];
    figure.need(Sprite).picture = faces[mood] ?? faces.calm;
  }

  breathe(): void {
    const { figure } = this.given;
    this.rest();
    breathe(figure);
  }

  /** Jumps for joy, on the spot. */
  hop(times = 3): void {
    const { figure } = this.given;
    const floor = this.rest();
    figure
      .tween()
      .to(0.16, { y: floor + 26, scaleY: 1.06 }, 'quadOut')
      .to(0.16, { y: floor, scaleY: 0.94 }, 'quadIn')
      .to(0.08, { scaleY: 1 })
      .repeat(times)
      .call(() => this.breathe());
  }

  /** One foot forward: a little waddle. */
  step(left: boolean): void {
    const { figure } = this.given;
    const floor = -this.node.height / 2;
    figure.stopTweens('step');
    figure
      .tween()
      .to(0.12, { angle: left ? 5 : -5, y: floor + 5 }, 'quadOut')
      .to(0.1, { y: floor }, 'quadIn')
      .tagged('step');
  }

  /** Bends to an angle, a little more in each step. */
  lean(angle: number): void {
    const { figure } = this.given;
    figure.angle += (angle - figure.angle) * 0.15;
  }

  /** Stops all movement; answers where the feet stand. */
  rest(): number {
    const { figure } = this.given;
    const floor = -this.node.height / 2;
    figure.stopTweens();
    Object.assign(figure, { y: floor, scaleY: 1, angle: 0 });
    return floor;
  }
}

/** Gives a mood to whoever is there, if it is anybody alive. */
export function feel(who: Node, mood: Mood): void {
  const own = who.getBelow(Actor);
  if (own) own.mood = mood;
}

/** Somebody alive; x and y are the middle of his feet. Bodies and rules sit on the node itself. */
export function actor(
  who: Who,
  { x = 0, y = 0, height = 130, mood = 'calm', ...props }: NodeProps & { mood?: Mood } = {},
): Node {
  const faces: Faces = cast[who];
  const figure = sprite(faces[mood] ?? faces.calm, { name: 'figure', height, anchorY: 0 });
  figure.y = -height / 2;
  const look = { ...props, x, y: y + height / 2, width: figure.width * 0.7, height };
  return new Node(who, look, figure).add(Actor, { who, figure });
}
