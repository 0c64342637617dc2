import { colours } from '../../framework/parts';
import {
  Component,
  Drawing,
  drawing,
  type Node,
  type PictureName,
  type Shape,
  sprite,
} from '../../stage';
import { NOBODY } from './shunting';

const RADIUS = 58;
const SIGN = 84;

/** Rim and ground, of a place where somebody is right, and of others. */
const tones = { right: [0x5cc25f, 0xd6f5b8], other: [0xe6c79a, 0xfff3d9] } as const;

function shapesOf(tone: keyof typeof tones): Shape[] {
  const [rim, ground] = tones[tone];
  const middle = { x: 0, y: 0 };
  return [
    { circle: middle, radius: RADIUS, fill: rim, stroke: { color: 0xffffff, width: 6 } },
    { circle: { x: 0, y: -4 }, radius: RADIUS - 8, fill: ground },
  ];
}

/** Where whom a place waits for is shown: on it, or beside somebody who stands in his place. */
const signs = {
  free: { x: 0, y: 0, scaleX: 1, scaleY: 1, opacity: 110 },
  taken: { x: 44, y: 46, scaleX: 0.76, scaleY: 0.76, opacity: 255 },
};

/** A place on the tracks that shows whom it waits for. */
export class FruitPlace_BottomItem extends Component<{ TargetType: string; sign?: Node }> {
  private nowType = NOBODY;

  get isRight(): boolean {
    return this.nowType !== NOBODY && this.nowType === this.given.TargetType;
  }

  set NowType(who: string) {
    this.nowType = who;
    const { node, isRight } = this;
    node
      .need(Drawing)
      .clear()
      .draw(...shapesOf(isRight ? 'right' : 'other'));
    const { sign } = this.given;
    if (!sign) return;
    sign.active = !isRight;
    sign.stopTweens();
    const { x, y, ...look } = signs[who === NOBODY ? 'free' : 'taken'];
    sign.tween().to(0.15, { x: node.x + x, y: node.y + y, ...look }, 'quadOut');
  }
}

/** What a place waits for; it lies over whoever stands there. */
export function signOf(wanted: PictureName, place: { x: number; y: number }): Node {
  const disc: Shape = {
    circle: { x: 0, y: 0 },
    radius: SIGN * 0.5,
    fill: 0xfffdf7,
    stroke: { color: colours.lavender, width: 5 },
  };
  const picture = sprite(wanted, { height: SIGN * 0.74 });
  return drawing({ name: 'sign', ...place }, disc).append(picture);
}

export const slot = (name: string, TargetType: string, sign?: Node): Node =>
  drawing({ name }, ...shapesOf('other')).add(FruitPlace_BottomItem, { TargetType, sign });
