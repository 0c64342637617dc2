import { ChangeImgUtil } from '../../framework/ChangeImgUtil';
import { popIn, showNumber } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { Actor } from '../../kit/actors';
import {
  CUT_THROUGH,
  CutLevel,
  cutMeat_yzj,
  cutPieces,
  partPieces,
  piecesIn,
  piecesUnder,
  SHORT,
  stretched,
} from '../../kit/cut';
import { teachAgain } from '../../kit/guide';
import { hop } from '../../kit/hop';
import { hush, remark } from '../../kit/remark';
import {
  between,
  distance,
  distanceToSegment,
  type Label,
  type Node,
  type PictureName,
  type Point,
  sprite,
} from '../../stage';

interface Given {
  dituNode: Node;
  OrangNode: Node;
  maxLabel: Label;
  maxCutNum: number;
  /** Nobody gets any before he has a piece for himself. */
  treat: PictureName;
  /** Hides whoever fights. */
  brawl: () => Node;
}

/** A knife goes on by itself until it reaches the shore, but no farther than this. */
const SWING = 120;
const STEP = 10;
/** Seconds that a leap at somebody takes. */
const LEAP = 1;
const BRAWL = 0.6;
const ASIDE = 55;

/** Animals that bear no company: each must get a piece of the ground for itself. */
export class jot_cutPolygonAni<More extends object = object> extends CutLevel<Given & More> {
  private cuts = 0;

  override start(): void {
    this.showCuts();
    this.share();
  }

  protected override mayBegin(at: Point): boolean {
    return this.cuts < this.given.maxCutNum && super.mayBegin(at);
  }

  protected override mayCut(from: Point, to: Point): boolean {
    const way = this.toShore(from, to);
    return (
      this.animalsUnder(...way).length === 0 && piecesUnder(this.given.dituNode, ...way).length > 0
    );
  }

  protected override refuse(from: Point, to: Point): void {
    const touched = this.animalsUnder(...this.toShore(from, to));
    if (this.cuts === 0) teachAgain(this);
    if (touched.length > 0) {
      soundManager.playSound('error');
      for (const animal of touched) hop(animal, 2);
      this.say(touched[0], '切远一点！');
    } else if (this.isLand(to) && distance(from, to) >= SHORT) {
      const away = (animal: Node) => distance(animal.worldPosition, to);
      const [nearest] = [...this.given.OrangNode.children].sort((a, b) => away(a) - away(b));
      this.say(nearest, CUT_THROUGH);
    }
  }

  protected say(animal: Node, words: string, seconds?: number): void {
    hush(this.node);
    remark(animal, words, {}, seconds);
  }

  private isLand(at: Point): boolean {
    return piecesIn(this.given.dituNode).some((piece) => piece.distanceTo(at) === 0);
  }

  private toShore(from: Point, to: Point): [from: Point, to: Point] {
    const end = (start: Point, last: Point): Point => {
      for (let by = 0; by <= SWING; by += STEP) {
        const [, beyond] = stretched(start, last, by);
        if (!this.isLand(beyond)) return beyond;
      }
      return last;
    };
    return [end(to, from), end(from, to)];
  }

  private animalsUnder(from: Point, to: Point): Node[] {
    return this.given.OrangNode.children.filter(
      (animal) => distanceToSegment(animal.worldPosition, from, to) < animal.width / 2,
    );
  }

  protected cutNew(from: Point, to: Point): boolean {
    const pieces = cutPieces(this.given.dituNode, ...this.toShore(from, to));
    const groups = this.share();
    partPieces(pieces, from, to);
    this.cuts++;
    this.showCuts();
    if (this.cuts === this.given.maxCutNum) this.gameEnd(groups);
    return true;
  }

  private showCuts(): void {
    const { maxLabel, maxCutNum } = this.given;
    showNumber(maxLabel, `切割次数${this.cuts}/${maxCutNum}`);
  }

  /** Whoever has a piece for himself is glad. Answers who stand together. */
  private share(): Node[][] {
    const { dituNode, OrangNode } = this.given;
    return piecesIn(dituNode).map((piece) => {
      const group = OrangNode.children.filter(
        ({ worldPosition }) => piece.distanceTo(worldPosition) === 0,
      );
      for (const animal of group) {
        animal.need(cutMeat_yzj).init(piece.look);
        animal.need(Actor).mood = group.length > 1 ? 'angry' : 'happy';
      }
      if (group.length === 1) this.reward(group[0]);
      return group;
    });
  }

  private reward(animal: Node): void {
    if (animal.child('treat')) return;
    const { height } = animal;
    const place = { x: 0.36 * height, y: -0.3 * height };
    const treat = sprite(this.given.treat, { name: 'treat', height: 0.42 * height, ...place });
    animal.append(treat);
    popIn(treat);
  }

  /** Somebody has a word at the fight or the feast. */
  protected whenOver(_fights: readonly Node[][]): void {}

  private gameEnd(groups: readonly Node[][]): void {
    const fights = groups.filter(({ length }) => length > 1);
    this.conclude(fights.length > 0 ? 'lost' : 'won');
    this.whenOver(fights);
    if (fights.length === 0) {
      for (const animal of this.given.OrangNode.children) animal.need(Actor).hop();
      this.Win();
      return;
    }
    for (const [first, ...others] of fights) {
      // Afterwards they stand to both sides of the first, so that nobody seems to have vanished.
      others.forEach((other, i) => {
        this.pounce(other, first, (i % 2 ? -1 : 1) * ASIDE * Math.ceil((i + 1) / 2));
      });
    }
    this.after(LEAP, () => this.Lose(...fights.flat()));
  }

  private pounce(animal: Node, first: Node, aside: number): void {
    const { x, y } = first;
    animal.need(cutMeat_yzj).enabled = false;
    if (x < animal.x) animal.scaleX = -1;
    const half = between(animal.position, first.position, 0.5);
    animal
      .tween()
      .to(LEAP / 2, { x: half.x, y: half.y + 60 }, 'quadOut')
      .to(LEAP / 2, { x, y }, 'quadIn')
      .call(() => this.fight(first))
      .wait(BRAWL)
      .to(0.15, { x: x + aside }, 'quadOut');
  }

  private fight(first: Node): void {
    const { brawl, OrangNode } = this.given;
    const cloud = brawl();
    cloud.position = first.position;
    OrangNode.append(cloud);
    soundManager.playSound('Attack');
    const frames = cloud.need(ChangeImgUtil);
    frames.every(0.1, () => frames.next());
    this.after(BRAWL, () => cloud.destroy());
  }
}
