import { uiModule } from '../../framework/boxes';
import { soundManager } from '../../framework/soundManager';
import { Actor, actor, type Who } from '../../kit/actors';
import { freeRoom } from '../../kit/room';
import type { Culprit } from '../../shell/levels';
import {
  Component,
  click,
  distance,
  Node,
  type Point,
  type Prefab,
  sprite,
  stage,
} from '../../stage';
import { cuttable, Piece } from './pieces';
import { ShareLevel } from './ShareLevel';
import { COW, type Deed, meat } from './share';
import { cutButton, doneButton, table } from './table';

/** How near to a plate a piece is dropped onto it, as the table is drawn larger than it counts. */
const NEAR = 50;
const ZOOM = 2.3;

/** Chews grass all the time, and wants nothing else. */
class Grazer extends Component<{ grass: Node }> {
  override start(): void {
    const { grass } = this.given;
    grass
      .tween()
      .to(0.18, { angle: 9, scaleY: 0.86 }, 'sineInOut')
      .to(0.18, { angle: -7, scaleY: 1 }, 'sineInOut')
      .repeat(4)
      .wait(0.5)
      .forever();
  }

  /** Looks away from what it is offered. */
  set isOffended(isOffended: boolean) {
    this.node.stopTweens('turn');
    const to = isOffended ? { scaleX: -1, angle: -9, x: 14 } : { scaleX: 1, angle: 0, x: 0 };
    this.node.tween().tagged('turn').to(0.2, to, 'quadOut');
  }
}

/** Two steaks for three animals. But one of them eats no meat. */
export class KAV_CutMeat extends ShareLevel<{ plates: Node[]; cow: Node }> {
  readonly rules = meat;
  private isOffending = false;

  OnBtnCutOne(steak: string): void {
    this.cut(steak);
  }

  protected eaterOf(piece: Node): number | undefined {
    const { plates, field } = this.given;
    const to = plates.findIndex(
      (plate) => distance(field.toLocal(plate.worldPosition), piece.position) < NEAR * ZOOM,
    );
    return to < 0 ? undefined : to;
  }

  protected override tableOf(eater: number): Node {
    return this.given.plates[eater];
  }

  protected override foretell(eater: number | undefined, piece?: Node): void {
    const { cow, eaters, plates, field } = this.given;
    const far = piece ? distance(field.toLocal(plates[COW].worldPosition), piece.position) : 999;
    const isNear = eater === COW || far < 190;
    if (isNear !== this.isOffending) {
      this.isOffending = isNear;
      cow.need(Grazer).isOffended = isNear;
      if (isNear) soundManager.playSound('moo');
    }
    for (const [i, who] of eaters.entries()) {
      const own = who.getBelow(Actor);
      if (own && i !== COW) own.mood = i === eater || this.now.eaten[i] > 0 ? 'happy' : 'calm';
    }
  }

  protected serve(piece: Node, to: number, before: number): void {
    const { plates, field, eaters } = this.given;
    const plate = field.toLocal(plates[to].worldPosition);
    soundManager.playSound('plate');
    const place = { x: plate.x + ((before % 3) - 1) * 34 * Math.min(1, before), y: plate.y + 12 };
    const scale = piece.need(Piece).given.cuts === 0 ? 0.8 : 0.75;
    piece.tween().to(0.2, { ...place, scaleX: scale, scaleY: scale }, 'quadOut');
    if (to !== COW) eaters[to].getBelow(Actor)?.hop(1);
    this.foretell(undefined);
  }

  protected override refuse(deed: Deed): void {
    if (deed === 'done') uiModule.showMessageBox('还有肉没分完');
  }

  protected async judge(): Promise<void> {
    const [dog, pig, cow] = this.now.eaten;
    const { eaters } = this.given;
    for (const [i, isPoor] of [dog < pig, pig < dog].entries()) {
      const own = eaters[i].getBelow(Actor);
      if (own) own.mood = isPoor ? 'sad' : 'happy';
      if (!isPoor && cow === 0) own?.hop();
    }
    if (cow > 0) {
      this.given.cow.need(Grazer).isOffended = true;
      soundManager.playSound('moo');
    }
    await this.wait(0.5);
  }

  protected override culprits(): Culprit[] {
    const [dog, pig, cow] = this.now.eaten;
    return [this.given.eaters[cow > 0 ? COW : dog < pig ? 0 : 1]];
  }
}

export const plates: Prefab = () => {
  const { top, bottom } = freeRoom();
  const extra = stage.extraHeight / 5;
  const y = top - 200 - extra;
  const middles: Point[] = [-165, 165].map((x) => ({ x, y }));
  const pieces = middles.flatMap((place, i) => cuttable('things/steak', 160, i, place));
  const guests: Who[] = ['dog', 'pig', 'cow'];
  const floor = bottom + 300 + extra * 2;
  const grass = sprite('things/grass', { width: 70, x: 24, y: 10, angle: -12 });
  const eaters = guests.map((who, i) => {
    const own = actor(who, { y: -112, height: 224 });
    const figure = new Node('figure', {}, own, ...(i === COW ? [grass] : []));
    return new Node(who, { x: (i - 1) * 235, y: floor, width: 190, height: 200 }, figure);
  });
  const cow = eaters[COW].children[0].add(Grazer, { grass });
  const dishes = eaters.map(({ x }, i) =>
    sprite('things/plate', {
      name: `plate${i}`,
      x,
      y: floor - 96,
      width: 170,
      height: 96,
      order: 1,
    }),
  );
  const cutButtons = middles.map(({ x }, i) =>
    cutButton(`BtnCut${i}`, click(KAV_CutMeat, 'OnBtnCutOne', String(i)), { x, y: y - 165 }),
  );
  const btComplete = doneButton(click(KAV_CutMeat, 'OnBtnComplete'), bottom + 60);
  const { node, given } = table({ pieces, eaters, cutButtons, btComplete }, ...dishes);
  return node.add(KAV_CutMeat, { ...given, plates: dishes, cow });
};
