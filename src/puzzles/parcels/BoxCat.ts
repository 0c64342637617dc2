import { invite, popIn } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { block } from '../../kit/block';
import { remark } from '../../kit/remark';
import {
  Component,
  drawing,
  length,
  Node,
  type Point,
  plus,
  sprite,
  type Touch,
} from '../../stage';
import { CELL } from './cushion';
import { COLUMNS } from './packing';

/** Its blanket in the box, by columns and rows. */
const BED = { x: 1, y: 2, width: 3, height: 2 };
/** So far (px) the tape must be pulled for a cat to take notice. */
const ROUSING = 20;

/** A cat that has made itself at home in the box. Nothing but a game with the tape gets it out. */
export class BoxCat extends Component<{ roll: Node; asleep: Node; awake: Node }> {
  private isOut = false;
  private pulled = 0;

  /** The numbers of the cells on which it lies. */
  get cells(): number[] {
    if (this.isOut) return [];
    const { x, y, width, height } = BED;
    return Array.from(
      { length: width * height },
      (_, i) => x + (i % width) + COLUMNS * (y + Math.floor(i / width)),
    );
  }

  override onLoad(): void {
    const { roll } = this.given;
    this.node.onTouch({ start: () => this.refuse(), keep: true }, this);
    const move = (touch: Touch) => {
      this.pulled += length(touch.movedIn(roll));
      if (this.pulled > ROUSING) this.leave();
    };
    roll.onTouch({ move, watch: true }, this);
  }

  /** Says what it would get up for. */
  refuse(): void {
    if (this.isOut) return;
    soundManager.playSound('sulk');
    remark(this.node, '喵～箱子归我啦！\n除非有人陪我玩……', { x: 0, y: 150 }, 2.5);
    invite(this.given.roll);
  }

  private leave(): void {
    if (this.isOut) return;
    this.isOut = true;
    const { node, given } = this;
    const { asleep, awake, roll } = given;
    invite(roll, false);
    asleep.active = false;
    awake.active = true;
    popIn(awake, 0.2);
    node.order = 2500;
    remark(node, '喵！好玩的！', { x: 0, y: 150 }, 1);
    soundManager.playSound('squeak');
    node
      .tween()
      .wait(0.3)
      .to(0.45, plus(roll, { x: -40, y: -130 }), 'quadOut')
      .wait(0.5)
      .by(0.5, { x: 400 }, 'quadIn')
      .call(() => node.destroy());
  }

  /** Somebody has packed the box already, as if it had never lain there. */
  giveWay(): void {
    this.isOut = true;
    this.node.destroy();
  }
}

/** In a box whose middle is there. */
export function boxCat(box: Point, rows: number, roll: Node): Node {
  const { width, height, y } = BED;
  const size = { width: width * CELL, height: height * CELL };
  const asleep = new Node(
    'asleep',
    {},
    drawing(
      {},
      block(0, 0, size.width - 10, size.height - 10, 0xffd3dc, 36),
      block(0, 0, size.width - 26, size.height - 26, 0xff9fb0, 28),
    ),
    sprite('things/cat-asleep', { height: size.height - 34 }),
  );
  const awake = sprite('figures/cat-happy', { height: 170, active: false });
  const place = { x: box.x, y: box.y + (rows / 2 - y - height / 2) * CELL };
  return new Node('boxCat', { ...place, ...size }, asleep, awake).add(BoxCat, {
    roll,
    asleep,
    awake,
  });
}
