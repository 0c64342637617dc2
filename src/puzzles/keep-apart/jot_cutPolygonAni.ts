import { ChangeImgUtil } from '../../framework/ChangeImgUtil';
import { popIn, showNumber } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { Actor } from '../../kit/actors';
import {
  CutLevel,
  cutMeat_yzj,
  cutPieces,
  partPieces,
  piecesIn,
  piecesUnder,
  stretched,
} from '../../kit/cut';
import { teachAgain } from '../../kit/guide';
import { hop } from '../../kit/hop';
import { remark } from '../../kit/remark';
import {
  between,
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

/** Strokes may begin and end so much too early. */
const SWING = 44;
/** Seconds that a leap at somebody takes. */
const LEAP = 1;
const BRAWL = 0.6;

/** Animals that bear no company: each must get a piece of the ground for itself. */
export class jot_cutPolygonAni extends CutLevel<Given> {
  private cuts = 0;

  override start(): void {
    this.showCuts();
    this.share();
  }

  protected override mayBegin(at: Point): boolean {
    return this.cuts < this.given.maxCutNum && super.mayBegin(at);
  }

  protected override mayCut(from: Point, to: Point): boolean {
    return (
      this.animalsUnder(from, to).length === 0 &&
      piecesUnder(this.given.dituNode, ...stretched(from, to, SWING)).length > 0
    );
  }

  protected override refuse(from: Point, to: Point): void {
    const touched = this.animalsUnder(from, to);
    if (this.cuts === 0) teachAgain(this);
    if (touched.length === 0) return;
    soundManager.playSound('error');
    for (const animal of touched) hop(animal, 2);
    const { x, y } = this.node.toLocal(touched[0].worldPosition);
    remark(this.node, '切远一点！', { x, y: y + touched[0].height / 2 + 60 });
  }

  private animalsUnder(from: Point, to: Point): Node[] {
    return this.given.OrangNode.children.filter(
      (animal) => distanceToSegment(animal.worldPosition, from, to) < animal.width / 2,
    );
  }

  protected cutNew(from: Point, to: Point): boolean {
    const pieces = cutPieces(this.given.dituNode, ...stretched(from, to, SWING));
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

  private gameEnd(groups: readonly Node[][]): void {
    const fights = groups.filter(({ length }) => length > 1);
    if (fights.length === 0) {
      for (const animal of groups.flat()) animal.need(Actor).hop();
      this.Win();
      return;
    }
    this.conclude('lost');
    for (const [first, ...others] of fights) for (const other of others) this.pounce(other, first);
    this.after(LEAP, () => this.Lose(...fights.flat()));
  }

  private pounce(animal: Node, first: Node): void {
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
      .to(0.15, { x: x + (animal.scaleX < 0 ? 55 : -55) }, 'quadOut');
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
