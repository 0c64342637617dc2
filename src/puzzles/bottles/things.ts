import { popIn } from '../../framework/parts';
import { Impact } from '../../kit/bodies';
import { Node, type PictureName, type Point, sprite } from '../../stage';
import { Body, Collider } from '../../stage/physics';

/** Something that falls into a container. */
export interface Thing {
  picture: PictureName;
  width: number;
  /** Round when left out; else as high as its picture, with soft corners. */
  height?: number;
  density?: number;
  /** Whoever is alive stays upright, and eats what he sits on. */
  eats?: PictureName;
}

/** A box whose corners are cut a little, so that it slides past others. */
function boxOutline(width: number, height: number): Point[] {
  const [x, y] = [width / 2, height / 2];
  const cut = Math.min(x, y) * 0.35;
  return [
    [cut - x, -y],
    [x - cut, -y],
    [x, cut - y],
    [x, y - cut],
    [x - cut, y],
    [cut - x, y],
    [-x, y - cut],
    [-x, cut - y],
  ].map(([px, py]) => ({ x: px, y: py }));
}

export function thing({ picture, width, height, density = 1, eats }: Thing, place: Point): Node {
  const shape = height ? { polygon: boxOutline(width, height) } : { circle: width / 2 };
  const look = sprite(picture, { width, ...(height && { height }) });
  const node = new Node('thing', { ...place, width, height: height ?? width }, look)
    .add(Body, {
      angularDamping: 0.6,
      fixedRotation: eats !== undefined,
      velocity: { x: 0, y: -260 },
    })
    .add(Collider, { shape, density, friction: 0.25, restitution: 0.12 })
    .add(Impact, { sound: 'luozi', from: 120 });
  popIn(look, 0.15);
  return node;
}
