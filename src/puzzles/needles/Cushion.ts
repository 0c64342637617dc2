import { colours, popIn, showNumber } from '../../framework/parts';
import { hop } from '../../kit/hop';
import { remark } from '../../kit/remark';
import {
  Component,
  drawing,
  Label,
  Node,
  type PictureName,
  Sprite,
  sprite,
  text,
} from '../../stage';
import type { Kind } from './tasks';

const RADIUS = 185;

interface Dress {
  face: PictureName;
  color: number;
  /** Below the face, and of what falls out. */
  edge: number;
  /** Behind the cushion. */
  cloth: number;
}

/** Each kind of needle has its own cushion. */
export const dresses: Readonly<Record<Kind, Dress>> = {
  pin: { face: 'things/cushion', color: 0x9a7bf2, edge: 0x5536b8, cloth: 0xffd3e2 },
  spear: { face: 'things/straw-target', color: colours.white, edge: 0xb87a2e, cloth: 0xb4effb },
  javelin: { face: 'things/dartboard', color: colours.white, edge: 0x5536b8, cloth: 0xd6f8d0 },
  // Nurses learn on oranges.
  syringe: { face: 'things/half-orange', color: colours.white, edge: 0xd0680f, cloth: 0xdccbff },
};

/** They take turns in the cushions. */
const guests: readonly PictureName[] = [
  'things/hedgehog',
  'things/hatching-chick',
  'things/owl',
  'things/blowfish',
  'things/raccoon',
  'things/t-rex',
  'things/squirrel',
];

/** Turns with the needles that stick in it. Somebody is inside. */
export class Cushion extends Component<{
  wheel: Node;
  face: Node;
  edge: Node;
  gloss: Node;
  badge: Node;
  number: Node;
  guest: Node;
  rays: Node;
}> {
  /** Where it is hit, in its own degrees; more and more while it turns. */
  get below(): number {
    return -this.given.wheel.angle;
  }

  /** Where they stick, in its own degrees. */
  get needles(): number[] {
    const { children } = this.given.wheel;
    return children.filter(({ name }) => name === 'needle').map(({ angle }) => angle);
  }

  /** Somebody is at home in every cushion. */
  house(number: number): void {
    const { guest } = this.given;
    guest.append(sprite(guests[(number - 1) % guests.length], { name: 'picture', height: 210 }));
    guest.onTouch({ start: () => this.answer(), watch: true }, this);
    this.peek();
  }

  private answer(): void {
    const { guest, rays } = this.given;
    hop(guest, 2, 30);
    // Between him and the number, where no needle is.
    const place = { x: 0, y: 122, tail: 'above' } as const;
    if (!rays.active) remark(this.node, '别戳我，戳空隙！', place);
  }

  /** The guest looks over the edge, now and then deeper. */
  peek(): void {
    const { guest } = this.given;
    guest.active = true;
    guest
      .tween()
      .wait(0.3)
      .to(0.25, { y: RADIUS + 35 }, 'backOut')
      .wait(1.5)
      .to(0.2, { y: RADIUS - 10 })
      .wait(0.4)
      .forever();
  }

  /** The guest comes out for a moment, glad that there are so many already. */
  cheer(): void {
    const { guest } = this.given;
    guest.active = true;
    guest
      .tween()
      .to(0.2, { y: RADIUS + 55 }, 'backOut')
      .wait(0.5)
      .call(() => this.duck());
  }

  /** Needles come: the guest hides in the cushion. */
  duck(): void {
    const { guest } = this.given;
    guest.stopTweens();
    guest
      .tween()
      .to(0.12, { y: 0 }, 'quadIn')
      .call(() => {
        guest.active = false;
      });
  }

  dress(kind: Kind): void {
    const { face, color, edge } = dresses[kind];
    this.given.face.need(Sprite).picture = face;
    this.given.face.color = color;
    this.given.edge.color = edge;
  }

  turn(degrees: number): void {
    this.given.wheel.angle -= degrees;
  }

  take(needle: Node, angle: number): void {
    Object.assign(needle, { y: 0, angle });
    this.given.wheel.append(needle);
  }

  set number(number: number) {
    showNumber(this.given.number.need(Label), number);
  }

  /** How far it went. Who was nearly free looks out. */
  tell(placed: number, needles: number): void {
    const { badge, number } = this.given;
    number.stopTweens();
    number.scale = 0.55;
    number.need(Label).text = `${placed}/${needles}`;
    const scale = 1.2 + (0.6 * placed) / needles;
    badge.tween().to(0.3, { scaleX: scale, scaleY: scale }, 'backOut');
    if (placed > 0.8 * needles) this.peek();
  }

  /** It was hit: it jumps, and loses bits of its stuffing, golden ones where there was hardly room. */
  jump(isTight: boolean): void {
    this.node.tween().to(0.05, { y: 5 }).to(0.05, { y: 0 });
    const color = isTight ? 0xffc21f : this.given.edge.color;
    for (const x of [-70, -25, 30, 75]) {
      const bit = drawing(
        { y: -RADIUS, color, scale: isTight ? 2.4 : 1 },
        { circle: { x: 0, y: 0 }, radius: 7, fill: colours.white },
      );
      this.node.append(bit);
      bit
        .tween()
        .by(isTight ? 0.5 : 0.35, { x, y: Math.abs(x) / 2 - 60, opacity: -255 }, 'quadOut')
        .call(() => bit.destroy());
    }
  }

  /** Out comes who was in it all the time. */
  burst(): void {
    const { face, edge, gloss, badge, guest, rays } = this.given;
    for (const part of [edge, gloss, badge]) part.active = false;
    face.tween().to(0.08, { scaleX: 1.15, scaleY: 1.15 }).to(0.15, { scaleX: 0, scaleY: 0 });
    rays.active = true;
    rays.scale = 0.1;
    rays.tween().to(1, { scaleX: 1, scaleY: 1 }, 'quadOut');
    rays.tween().by(4, { angle: 360 }).forever();
    guest.stopTweens();
    Object.assign(guest, { active: true, order: 2, y: 0 });
    popIn(guest);
    hop(guest, 5, 30);
  }
}

export function cushion(): Node {
  const middle = { x: 0, y: 0 };
  const disc = { circle: middle, radius: RADIUS, fill: colours.white };
  const light = { arc: middle, radius: RADIUS - 26, from: 112, to: 158, alpha: 0.5 };
  const number = text('0', { size: 76, color: colours.ink });
  const parts = {
    rays: sprite('ui/rays', { active: false }),
    edge: drawing({ y: -9 }, disc),
    wheel: new Node('wheel'),
    gloss: drawing({}, { ...light, stroke: { color: colours.white, width: 16 } }),
    badge: drawing(
      {},
      { circle: middle, radius: 70, shift: { x: 0, y: -5 }, fill: colours.deepViolet, alpha: 0.5 },
      { circle: middle, radius: 70, fill: 0xfffdf6 },
    ).append(number),
    // As large as what looks out of him.
    guest: new Node('guest', { y: 60, order: -1, width: 190, height: 130, anchorY: 0.25 }),
  };
  // Over the points of the needles.
  const face = sprite('things/cushion', { order: 1 });
  parts.wheel.append(face);
  return new Node('cushion', {}, ...Object.values(parts)).add(Cushion, { ...parts, face, number });
}
