import { colours } from '../framework/parts';
import {
  Component,
  Drawing,
  drawing,
  Node,
  type NodeProps,
  type PictureName,
  type Point,
  type Shape,
  sprite,
  stage,
  times,
  unit,
} from '../stage';
import { wriggle } from './hop';
import { remark } from './remark';

/** Where the right eye sits and how large it is, in widths of the head from its middle; and a voice. */
const heads = {
  mouse: { picture: 'figures/head-mouse', x: 0.165, y: -0.1, eye: 0.165, voice: '吱!' },
  thief: { picture: 'figures/head-thief', x: 0.15, y: -0.13, eye: 0.145, voice: '嘿嘿!' },
  sheep: { picture: 'figures/head-sheep', x: 0.17, y: 0.02, eye: 0.175, voice: '咩!' },
  cow: { picture: 'figures/head-cow', x: 0.155, y: 0.09, eye: 0.15, voice: '哞!' },
} satisfies Record<
  string,
  { picture: PictureName; x: number; y: number; eye: number; voice: string }
>;

export type Gazer = keyof typeof heads;
type Feeling = 'calm' | 'scared' | 'glad' | 'cross';

/** Both whites, with a soft edge; pupils lie over them. */
export const eyeballs = (places: readonly Point[], radius: number): Shape[] =>
  places.flatMap((circle) => [
    { circle, radius: radius * 1.1, fill: colours.ink, alpha: 0.35 },
    { circle, radius, fill: colours.white },
  ]);

/** Looks where he wants to go, with his eyes and with his whole head. */
export class Gaze extends Component<{
  head: Node;
  eyes: Node;
  pupils: Node;
  size: number;
  voice: string;
}> {
  /** A way from where he is; straight ahead without one. */
  look(way: Point = { x: 0, y: 0 }): void {
    const { head, pupils, size } = this.given;
    const { x, y } = unit(way);
    for (const part of [pupils, head]) part.stopTweens('look');
    pupils
      .tween()
      .tagged('look')
      .to(0.15, times({ x, y }, size * 0.45), 'quadOut');
    head
      .tween()
      .tagged('look')
      .to(0.2, { x: x * size * 0.6, y: y * size * 0.6, angle: -9 * x }, 'backOut');
  }

  /** Answers whoever pokes him. */
  answer(): void {
    const { node } = this;
    wriggle(node);
    remark(node, this.given.voice, {}, 0.9);
  }

  /** Pupils shrink with fear; who is glad or cross shuts his eyes. */
  set feeling(feeling: Feeling) {
    const { eyes, pupils, size } = this.given;
    const open = feeling === 'calm' || feeling === 'scared';
    pupils.active = open;
    for (const pupil of pupils.children) pupil.scale = feeling === 'scared' ? 0.6 : 1;
    const stroke = { color: colours.ink, width: size * 0.28 };
    const shapes = this.places.flatMap((at): Shape[] => {
      if (feeling === 'glad') return [{ arc: at, radius: size * 0.55, from: 15, to: 165, stroke }];
      if (feeling !== 'cross') return [];
      // Squeezed shut, towards the nose.
      const side = Math.sign(at.x) * size;
      const line = [0.5, 0, -0.5].map((y) => ({
        x: at.x + side * (y === 0 ? -0.45 : 0.4),
        y: y * size,
      }));
      return [{ line, stroke }];
    });
    eyes
      .need(Drawing)
      .clear()
      .draw(...eyeballs(this.places, size), ...shapes);
  }

  private get places(): Point[] {
    return this.given.pupils.children.map(({ position }) => position);
  }

  override onLoad(): void {
    this.feeling = 'calm';
    this.blink();
  }

  private blink(): void {
    this.after(2 + 3 * stage.random(), () => {
      const { eyes, pupils } = this.given;
      for (const one of [eyes, pupils])
        one.tween().to(0.05, { opacity: 60 }).to(0.07, { opacity: 255 });
      this.blink();
    });
  }
}

/** A head with big eyes, for whoever is to be foretold; x and y are its middle. */
export function gazer(who: Gazer, { height = 90, ...place }: NodeProps = {}): Node {
  const { picture, voice, ...eye } = heads[who];
  const face = sprite(picture, { height });
  const size = face.width * eye.eye;
  const middle = { y: face.width * eye.y };
  const pupil = (side: number) =>
    drawing(
      { x: side * eye.x * face.width },
      { circle: { x: 0, y: 0 }, radius: size * 0.56, fill: colours.ink },
      { circle: { x: -size * 0.16, y: size * 0.2 }, radius: size * 0.17, fill: colours.white },
    );
  const eyes = drawing({ name: 'eyes', ...middle });
  const pupils = new Node('pupils', {}, pupil(-1), pupil(1));
  const head = new Node('picture', {}, face, eyes, new Node('sight', middle, pupils));
  return new Node(who, { ...place, width: face.width, height }, head).add(Gaze, {
    head,
    eyes,
    pupils,
    size,
    voice,
  });
}
