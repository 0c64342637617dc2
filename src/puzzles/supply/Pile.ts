import { colours, popIn, write } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import {
  Component,
  drawing,
  Node,
  type NodeProps,
  type PictureName,
  type Point,
  sprite,
  text,
} from '../../stage';

/** Shows how many things lie somewhere: as many as there is room for, and their number beyond that. */
export class Pile extends Component<{ things: Node[]; badge: Node }> {
  private shown = 0;

  get count(): number {
    return this.shown;
  }
  set count(count: number) {
    const { things, badge } = this.given;
    things.forEach((thing, i) => {
      if (thing.active === i < count) return;
      thing.active = i < count;
      if (thing.active) popIn(thing, 0.2);
    });
    badge.active = count > things.length;
    write(badge, 'count', count);
    this.shown = count;
  }

  /** Takes one away or puts one down; one copy flies between the pile and somebody. */
  fly(change: 1 | -1, somebody: Point): void {
    const { things } = this.given;
    const { node } = this;
    const place = things[Math.min(this.shown, things.length) - (change < 0 ? 1 : 0)] ?? things[0];
    const copy = Object.assign(place.clone(), { active: true, scale: 1 });
    const [from, to] =
      change > 0 ? [somebody, node.toWorld(place)] : [node.toWorld(place), somebody];
    soundManager.playSound('luozi');
    node.append(copy);
    copy.worldPosition = from;
    const goal = node.toLocal(to);
    if (change < 0) this.count--;
    copy
      .tween()
      .to(0.3, { ...goal }, 'quadOut')
      .call(() => {
        copy.destroy();
        if (change > 0) this.count++;
      });
  }
}

const faint = (picture: PictureName, { x, y, width }: Node): Node =>
  sprite(picture, { x, y, width, opacity: 80 });

/** In rows of so many. Faint copies show how many there is room for when it `isBag`. */
export function pile(
  picture: PictureName,
  {
    most,
    row,
    size,
    isBag = false,
    ...place
  }: NodeProps & { name: string; most: number; row: number; size: number; isBag?: boolean },
): Node {
  const { name, ...props } = place;
  const things = Array.from({ length: most }, (_, i) => {
    const inRow = Math.min(row, most - Math.floor(i / row) * row);
    const x = ((i % row) - (inRow - 1) / 2) * size * 0.8;
    return sprite(picture, { x, y: Math.floor(i / row) * size * 0.62, width: size, active: false });
  });
  const box = { x: -24, y: -17, width: 48, height: 34 };
  const plate = { box, corner: 17, fill: colours.violet, stroke: { color: 0xffffff, width: 4 } };
  const badge = drawing({ name: 'badge', x: size, y: size * 0.5, active: false }, plate);
  badge.append(text('', { name: 'count', size: 27, color: colours.white, y: 2 }));
  const room = isBag ? things.map((thing) => faint(picture, thing)) : [];
  return new Node(name, props, ...room, ...things, badge).add(Pile, { things, badge });
}
