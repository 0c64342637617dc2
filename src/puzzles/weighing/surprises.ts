import { popIn } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { cutItemAni, piecesUnder } from '../../kit/cut';
import { type Component, distanceToSegment, type Node, type Point, stage } from '../../stage';
import type { Joker } from './Joker';
import { WeighLevel } from './WeighLevel';

interface Hidden {
  /** What comes to light, in this order; it shares the space of the goods. */
  blindNode: Node;
}

const pick = <T>(list: readonly T[]): T => list[Math.floor(stage.random() * list.length)];

/** Puts something hidden on top of the goods. */
function bringOut(item: Node, goods: Node): void {
  item.moveTo(goods);
  popIn(item.need(cutItemAni).look);
  soundManager.playSound('kaigai');
}

function blink(level: Component, light: Node): void {
  light.active = true;
  level.after(0.6, () => {
    light.active = false;
  });
}

/** The first cut opens a blind box: one of several groups of things is in it. */
export class jot_cutPolygonMeat4 extends WeighLevel<Hidden> {
  private firstCut = false;

  protected override whenCut(): void {
    if (this.firstCut) return;
    this.firstCut = true;
    const group = pick(this.given.blindNode.children);
    for (const item of [...group.children]) bringOut(item, this.shop.goods);
  }
}

/** Each cut brings one hidden thing to light, or the first one all of them. */
export class jot_cutPolygonMeat5 extends WeighLevel<
  Hidden & { istulongMode?: boolean; blinkNode?: Node }
> {
  protected override whenCut(pieces: readonly cutItemAni[]): void {
    const { blindNode, blinkNode, istulongMode } = this.given;
    const { goods } = this.shop;
    const items = [...blindNode.children];
    if (istulongMode) {
      for (const item of items) bringOut(item, goods);
      return;
    }
    const [item] = items;
    if (!item) return;
    item.position = pieces[pieces.length - 1].node.position;
    bringOut(item, goods);
    if (blinkNode) blink(this, blinkNode);
  }
}

/** Somebody keeps the knife off the goods three times. Then things come out of them one by one. */
export class jot_cutPolygonMeat6 extends WeighLevel<Hidden & { joker: Joker; taunts: string[] }> {
  private dodges = 0;
  /** The number of the goods from which the next thing comes. */
  private CutName = 0;

  protected override dodge(from: Point, to: Point): boolean {
    if (this.dodges === 3 || piecesUnder(this.shop.goods, from, to).length === 0) return false;
    this.dodges++;
    this.given.joker.dodge(pick(this.given.taunts));
    return true;
  }

  protected override whenCut(pieces: readonly cutItemAni[]): void {
    const [item] = this.given.blindNode.children;
    if (!item || !pieces.some(({ node }) => node.name.includes(String(this.CutName)))) return;
    item.position = pieces[pieces.length - 1].node.position;
    bringOut(item, this.shop.goods);
    this.CutName++;
  }
}

/** Somebody begs for mercy, then vanishes in a flash and leaves what he has. */
export class jot_cutPolygonMeat7 extends WeighLevel<
  Hidden & { joker: Joker; taunts: string[]; blinkAniNode: Node }
> {
  private pleas = [...this.given.taunts];
  private hasFled = false;

  protected override dodge(from: Point, to: Point): boolean {
    const { blinkAniNode, blindNode, joker } = this.given;
    const { worldPosition, height } = joker.node;
    const meets =
      distanceToSegment(worldPosition, from, to) < 0.4 * height ||
      piecesUnder(this.shop.goods, from, to).length > 0;
    if (this.hasFled || !meets) return false;
    const plea = this.pleas.shift();
    if (plea) {
      joker.dodge(plea);
      return true;
    }
    this.hasFled = true;
    joker.flee();
    blink(this, blinkAniNode);
    [...blindNode.children].forEach((item, i) => {
      this.after(0.1 * i, () => bringOut(item, this.shop.goods));
    });
    return true;
  }
}

/** Every piece that a knife leaves brings along something of its kind. */
export class jot_cutPolygonMeat8 extends WeighLevel<{ eggNode: Node }> {
  protected override whenCut(pieces: readonly cutItemAni[]): void {
    const { goods } = this.shop;
    for (const { node, middle } of pieces) {
      // The goods' names begin with the number of their kind.
      const kind = this.given.eggNode.children[Number.parseInt(node.name, 10)];
      const item = kind?.children[0];
      if (!item) continue;
      bringOut(item, goods);
      item.worldPosition = middle;
    }
  }
}
