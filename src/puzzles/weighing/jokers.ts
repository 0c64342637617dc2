import { actor, type Who } from '../../kit/actors';
import { bubble } from '../../kit/bubble';
import { type cutItemAni, piecesUnder } from '../../kit/cut';
import { pick } from '../../kit/pick';
import { distanceToSegment, Label, type Node, type Point, type Prefab, sprite } from '../../stage';
import type { Counter } from './Counter';
import { good } from './goods';
import { bringOut, flash, type Hidden, lightUp } from './hidden';
import { Joker } from './Joker';
import { sale } from './sale';
import { WeighLevel } from './WeighLevel';

/** So often somebody keeps the knife off the goods. */
const DODGES = 3;

/** When he is tired, things come out of the goods one by one. */
export class jot_cutPolygonMeat6 extends WeighLevel<Hidden & { joker: Joker; taunts: string[] }> {
  private dodges = 0;
  /** The number of the goods from which the next thing comes. */
  private CutName = 0;

  protected override dodge(from: Point, to: Point): boolean {
    const [meant] = piecesUnder(this.shop.goods, from, to);
    if (this.dodges === DODGES || !meant) return false;
    const { joker, taunts } = this.given;
    // He jumps in its way, so that nobody blames the knife.
    joker.dodge(pick(taunts), this.node.toLocal(meant.middle).x);
    joker.sweat();
    if (++this.dodges === DODGES) joker.doze();
    return true;
  }

  protected override whenCut(pieces: readonly cutItemAni[]): void {
    const [item] = this.given.blindNode.children;
    if (!item || !pieces.some(({ node }) => node.name.includes(String(this.CutName)))) return;
    item.position = pieces[pieces.length - 1].node.position;
    bringOut(this.shop.goods, item);
    this.CutName++;
  }
}

/** Somebody begs for mercy, then vanishes in a flash and leaves what he has. */
export class jot_cutPolygonMeat7 extends WeighLevel<
  Hidden & { joker: Joker; taunts: string[]; blinkAniNode: Node }
> {
  private pleas = [...this.given.taunts];
  private hasFled = false;

  /** Who wants to drag away what it holds learns what helps. */
  protected override refuse(from: Point, to: Point): void {
    const { joker } = this.given;
    if (!this.hasFled && joker.node.holds(from)) joker.dodge('抢不走的，我只怕刀！');
    else super.refuse(from, to);
  }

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
      // The last one is a foretaste of how he will vanish.
      if (this.pleas.length === 0) lightUp(this, blinkAniNode);
      return true;
    }
    this.hasFled = true;
    joker.flee();
    lightUp(this, blinkAniNode);
    [...blindNode.children].forEach((item, i) => {
      this.after(0.1 * i, () => bringOut(this.shop.goods, item));
    });
    return true;
  }
}

/** Somebody who stands on the board and talks. */
function joker(who: Who, height: number, { given: { board } }: Counter, place: Point): Joker {
  const talk = Object.assign(bubble('', { width: 270, height: 90, size: 28 }), {
    y: height / 2 + 70,
    active: false,
  });
  const node = actor(who, { x: place.x, y: board.y + place.y, height, order: 3 });
  node.append(talk);
  board.parent?.append(node);
  node.add(Joker, { bubble: talk, words: talk.children[0].need(Label), board });
  return node.need(Joker);
}

export const prefabs: Record<string, Prefab> = {
  level_cutMeat_37: () => {
    const { level, tools, hide } = sale({
      goods: [
        ['coconut', { x: -165, y: -20, size: 0.8, name: '0_bg' }],
        ['coconut', { x: 0, y: -20, size: 0.8, name: '1_bg' }],
        ['coconut', { x: 165, y: -20, size: 0.8, name: '2_bg' }],
      ],
      total: 300,
      wanted: 150,
      tolerance: 20,
      who: 'pig',
      wish: '来150元椰子，一个半。',
      win: '总算切到了！好喝！',
      more: '一个半就好，多了我抱不动。',
      less: '说好一个半的，还差一点呢。',
    });
    const items = [
      good('kiwi', { size: 0.4 }),
      good('strawberry', { size: 0.5 }),
      good('lemon', { size: 0.4 }),
    ];
    const blindNode = hide(...items);
    const monkey = joker('monkey', 230, tools.counter, { x: 0, y: -110 });
    const taunts = ['你切不到', '你又切不到', '嘿嘿，差一点点'];
    return level.add(jot_cutPolygonMeat6, { ...tools, blindNode, joker: monkey, taunts });
  },

  level_cutMeat_40: () => {
    const { level, tools, hide } = sale({
      goods: [],
      total: 400,
      wanted: 250,
      tolerance: 14,
      who: 'cat',
      wish: '来250元月饼。咦，月饼呢？',
      win: '月饼真圆，兔子真好！',
      more: '两块半就够，多了我会胖。',
      less: '要两块半哦，再数一数。',
    });
    const cakes = [-180, -60, 60, 180].map((x, i) =>
      good('mooncake', { x, y: i % 2 ? -65 : 65, size: 0.45 }),
    );
    const blindNode = hide(...cakes);
    const rabbit = joker('rabbit', 330, tools.counter, { x: 0, y: -170 });
    // It holds what is missing.
    rabbit.node.append(sprite('goods/mooncake', { x: 62, y: -70, width: 104, height: 104 }));
    const taunts = ['呜~~~，别切我', '我给你月饼，别切我呀'];
    const given = { joker: rabbit, taunts, blinkAniNode: flash(tools.counter) };
    return level.add(jot_cutPolygonMeat7, { ...tools, blindNode, ...given });
  },
};
