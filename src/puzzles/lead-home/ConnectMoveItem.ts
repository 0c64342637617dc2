import { colours } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { Actor, actor } from '../../kit/actors';
import { hop, tipOver } from '../../kit/hop';
import { remark } from '../../kit/remark';
import { Walker } from '../../kit/units';
import {
  direction,
  drawing,
  length,
  Node,
  type PictureName,
  type Point,
  sprite,
  text,
} from '../../stage';
import type { Look } from './trip';

/** How things move that have no feet. */
type Manner = 'walks' | 'drives' | 'rolls' | 'flies';

const mannerOf = (look: string): Manner => {
  if (look.startsWith('things/car-top')) return 'drives';
  if (look.startsWith('things/bee')) return 'flies';
  return look.includes('ball') ? 'rolls' : 'walks';
};

export const isPicture = (look: Look): look is PictureName => look.includes('/');

/** Follows the way that was drawn for him, and looks where he goes. */
export class ConnectMoveItem extends Walker<{ manner: Manner; picture: Node }> {
  go(place: Point, heading: Point): void {
    const { manner, picture } = this.given;
    const { x, y } = this.node;
    this.node.position = place;
    if (manner === 'drives') {
      const turn = direction({ x: 0, y: 0 }, heading) - 90 - picture.angle;
      picture.angle += 0.3 * (turn - 360 * Math.round(turn / 360));
    } else if (manner === 'rolls') picture.angle -= Math.sign(place.x - x || y - place.y) * 5;
    // Whoever goes almost straight up or down keeps his side.
    else if (Math.abs(heading.x) > 0.3 * length(heading)) picture.scaleX = Math.sign(heading.x);
  }

  get actor(): Actor | undefined {
    return this.node.getBelow(Actor);
  }

  /** He is heard when he sets off. */
  call(): void {
    if (this.given.manner === 'flies') soundManager.playSound('buzz');
    if (this.actor?.given.who === 'sheep') soundManager.playSound('bleat');
  }

  /** Above his head, which sticks out of his place. */
  say(words: string): void {
    remark(this.given.picture, words);
  }

  cheer(): void {
    if (this.actor) {
      this.actor.mood = 'happy';
      this.actor.hop();
    } else hop(this.given.picture, 3);
  }

  /** Stands straight, and large enough to fill his place. */
  park(): void {
    const { picture } = this.given;
    const angle = 360 * Math.round(picture.angle / 360);
    picture.tween().to(0.2, { angle, scaleX: 1.45, scaleY: 1.45 }, 'quadOut');
  }

  fright(): void {
    if (this.actor) this.actor.mood = 'scared';
  }

  fall(): void {
    this.fright();
    tipOver(this.given.picture);
  }
}

/** Flies: its wings never rest. */
export class MafengContMoveItem extends ConnectMoveItem {
  protected override stride(left: boolean): void {
    this.given.picture.angle = left ? 7 : -7;
  }
}

/** Px from the middle of somebody's place down to his feet. */
const FEET = 30;

/** Lines around the coloured ground, and a P. */
const parkingPlace = (): Node => {
  const box = { x: -66, y: -74, width: 132, height: 148 };
  return drawing({}, { box, corner: 16, stroke: { color: 0xffffff, width: 9 } }).append(
    text('P', { size: 62, color: 0xffffff, outline: { color: colours.violet, width: 12 } }),
  );
};

function looksOf(look: Look, height: number): Node {
  if (look === 'parking') return parkingPlace();
  if (!isPicture(look))
    return actor(look, { height: look === 'chick' ? height * 1.25 : height, y: -FEET });
  return look.startsWith('figures/')
    ? sprite(look, { height, y: height / 2 - FEET })
    : sprite(look, { height: height * (mannerOf(look) === 'drives' ? 0.92 : 0.78) });
}

/** Somebody or something at one end of a way; the node's place is where the line begins. */
export function figure(look: Look, height = 132): Node {
  // A hop moves the picture alone.
  const picture = new Node('picture', {}, looksOf(look, height));
  const manner = mannerOf(look);
  const Mover = manner === 'flies' ? MafengContMoveItem : ConnectMoveItem;
  return new Node('figure', { width: 100, height: 100 }, picture).add(Mover, { manner, picture });
}
