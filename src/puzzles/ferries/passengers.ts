import { Actor, actor, feel, type Mood, type Who } from '../../kit/actors';
import { hop } from '../../kit/hop';
import {
  Component,
  drawing,
  Node,
  type NodeProps,
  type PictureName,
  type Point,
  sprite,
} from '../../stage';

interface Look {
  who?: Who;
  thing?: PictureName;
  /** What somebody dreams of who would like to eat him. */
  head: PictureName;
  size?: number;
  color?: number;
}

const sheep: Look = { who: 'sheep', head: 'figures/head-sheep' };
const dark = 0x9b8cc4;

/** How everybody looks, by his sign. */
const looks: Record<string, Look> = {
  人: { who: 'farmer', head: 'figures/head-farmer' },
  猎: { who: 'hunter', head: 'figures/head-hunter' },
  羊: sheep,
  白: { ...sheep, size: 1.15 },
  雪: { ...sheep, size: 0.75 },
  黑: { ...sheep, size: 1.15, color: dark },
  墨: { ...sheep, size: 0.75, color: dark },
  狼: { who: 'hungryWolf', head: 'figures/head-wolf' },
  狐: { who: 'hungryFox', head: 'figures/head-fox' },
  牛: { who: 'cow', head: 'figures/head-cow' },
  菜: { thing: 'things/cabbage', head: 'things/cabbage', size: 0.6 },
  大: { who: 'farmer', head: 'figures/head-farmer', size: 1.2 },
  小: { who: 'girl', head: 'figures/girl', size: 0.72 },
};

export const headOf = (kind: string): PictureName => looks[kind].head;

export const isLamb = (kind: string): boolean =>
  looks[kind].who === 'sheep' && (looks[kind].size ?? 1) < 1;

/** His head on a sign; lambs have smaller ones. */
export function miniature(kind: string, height: number): Node {
  const { head, color } = looks[kind];
  return sprite(head, { height: isLamb(kind) ? height * 0.72 : height, color });
}

/** A place on each bank. */
export type Banks = Readonly<Record<'near' | 'far', Point>>;

/** Somebody who wants to get across; the node stands where his feet are. */
export class Passenger extends Component<{ kind: string; places: Banks }> {
  get kind(): string {
    return this.given.kind;
  }

  /** Goes to a place in the boat or on the land. */
  settle(parent: Node, place: Point, order: number): void {
    const { node } = this;
    node.moveTo(parent, { keepPlace: true });
    node.order = order;
    node.stopTweens('settle');
    node
      .tween()
      .tagged('settle')
      .to(0.16, { ...place }, 'quadOut');
  }

  /** Wants to go ashore. */
  hop(): void {
    const own = this.node.getBelow(Actor);
    if (own) own.hop(2);
    else hop(this.node.children[0], 2, 26);
  }

  /** Stands where he would like to be. */
  ghostAt(bank: keyof Banks): Node {
    const { width, height, anchorY, children } = this.node;
    const place = { ...this.given.places[bank], width, height, anchorY };
    const ghost = new Node('ghost', { ...place, opacity: 80 }, children[0].clone());
    ghost.tween().to(0.75, { opacity: 170 }).to(0.75, { opacity: 80 }).forever();
    return ghost;
  }

  set mood(mood: Mood) {
    feel(this.node, mood);
  }
}

/** Held by whoever can row. */
function paddle(height: number): Node {
  const line = [
    { x: 0, y: 0 },
    { x: 0, y: height * 0.66 },
  ];
  const blade = { x: -9, y: height * 0.5, width: 18, height: height * 0.28 };
  return drawing(
    { x: height * 0.33, y: 2, angle: -8 },
    { line, stroke: { color: 0xffffff, width: 15 } },
    {
      box: { ...blade, x: -13, y: blade.y - 4, width: 26, height: blade.height + 8 },
      corner: 12,
      fill: 0xffffff,
    },
    { line, stroke: { color: 0xb8733c, width: 7 } },
    { box: blade, corner: 9, fill: 0xb8733c },
  );
}

export function passenger(
  kind: string,
  places: Banks,
  { height = 110, rows = false, ...props }: NodeProps & { name: string; rows?: boolean },
): Node {
  const { who, thing, size = 1, color } = looks[kind];
  const look = { height: height * size, color };
  const figure = who
    ? actor(who, look)
    : sprite(thing ?? 'things/cabbage', { ...look, anchorY: 0 });
  const { name, ...place } = props;
  // The touched area reaches from the feet up, as large as a thumb wants it.
  const area = {
    width: Math.max(92, figure.width),
    height: Math.max(100, height * size),
    anchorY: 0.04,
  };
  const oar = rows ? [paddle(height * size)] : [];
  return new Node(name, { ...place, ...places.near, ...area }, figure, ...oar).add(Passenger, {
    kind,
    places,
  });
}
