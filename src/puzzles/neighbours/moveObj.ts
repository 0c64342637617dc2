import { fitted } from '../../kit/fitted';
import { shake } from '../../kit/shake';
import { Component, Node, type PictureName, Sprite, sprite } from '../../stage';

interface Look {
  calm: PictureName;
  cross?: PictureName;
}

const looks: Readonly<Record<string, Look>> = {
  w: { calm: 'figures/head-wolf', cross: 'figures/head-wolf-red' },
  s: { calm: 'figures/head-sheep' },
  h: { calm: 'figures/head-hunter' },
  p: { calm: 'figures/head-pig' },
  b: { calm: 'things/bee', cross: 'things/bee-red' },
};

/** What shows beside somebody's head. */
const signs = { cross: 'things/anger', hurt: 'things/sweat' } as const;

export type Temper = 'calm' | keyof typeof signs;

/** Somebody who looks for a place to live, and minds some neighbours. */
export class moveObj extends Component<{ kind: string; picture: Node; sign: Node }> {
  private temper: Temper = 'calm';

  /** Bristles as soon as somebody comes whom he would mind. */
  feel(temper: Temper): void {
    if (temper === this.temper) return;
    this.temper = temper;
    const { kind, picture, sign } = this.given;
    const { calm, cross = calm } = looks[kind];
    picture.need(Sprite).picture = temper === 'cross' ? cross : calm;
    sign.active = temper !== 'calm';
    if (temper === 'calm') return;
    sign.need(Sprite).picture = signs[temper];
    shake(picture, 0.015);
  }

  /** Bees look to the left by themselves. */
  face(other: Node): void {
    this.given.picture.scaleX = other.x > this.node.x ? -1 : 1;
  }
}

/** Others know pigs and bees by these names. */
const names: Readonly<Record<string, string>> = { p: 'zhu', b: 'mifen' };

export function villager(kind: string, size: number): Node {
  const picture = fitted(looks[kind].calm, kind === 'b' ? size * 0.9 : size, 'picture');
  const place = { x: size * 0.38, y: size * 0.36 };
  const sign = sprite(signs.cross, { name: 'sign', ...place, height: size * 0.42, active: false });
  return new Node(names[kind] ?? kind, { width: picture.width, height: size }, picture, sign).add(
    moveObj,
    {
      kind,
      picture,
      sign,
    },
  );
}
