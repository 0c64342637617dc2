import { uiModule } from '../../framework/boxes';
import { colours, writeNumber } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { Actor, actor } from '../../kit/actors';
import { freeRoom } from '../../kit/room';
import type { Culprit } from '../../shell/levels';
import { type Box, click, drawing, Node, type Prefab, sprite, stage, text } from '../../stage';
import { cuttable } from './pieces';
import { ShareLevel } from './ShareLevel';
import { cabbages, cutsIn, type Deed, isFrugal, LAMB } from './share';
import { cutButton, doneButton, table } from './table';

/** How much of a piece lies over somebody. */
function shareOver(piece: Box, eater: Box): number {
  const width = Math.min(piece.x + piece.width, eater.x + eater.width) - Math.max(piece.x, eater.x);
  const height =
    Math.min(piece.y + piece.height, eater.y + eater.height) - Math.max(piece.y, eater.y);
  return width > 0 && height > 0 ? (width * height) / (piece.width * piece.height) : 0;
}

/** Three cabbages for four lambs, with as few cuts as possible. */
export class Level_DU_SanCaiSiYang extends ShareLevel<{ counter: Node }> {
  readonly rules = cabbages;
  protected override readonly goesHome = false;

  OnBtnSlicing(cabbage: string): void {
    this.cut(cabbage);
  }

  protected eaterOf(piece: Node): number | undefined {
    const { eaters } = this.given;
    const to = eaters.findIndex((eater) => shareOver(piece.worldBox, eater.worldBox) >= 0.5);
    return to < 0 ? undefined : to;
  }

  private lamb(i: number): Actor | undefined {
    return this.given.eaters[i].getBelow(Actor);
  }

  protected override foretell(eater: number | undefined): void {
    for (const i of this.given.eaters.keys()) {
      const lamb = this.lamb(i);
      if (lamb) lamb.mood = i === eater || this.isFed(i) ? 'happy' : 'calm';
    }
  }

  private isFed(i: number): boolean {
    return this.now.eaten[i] >= LAMB;
  }

  protected serve(piece: Node, to: number, before: number): void {
    const eater = this.given.eaters[to];
    soundManager.playSound('PlayerEat');
    const place = { x: eater.x - 48 + 34 * before, y: eater.y - eater.height / 2 + 14 };
    piece.tween().to(0.2, { ...place, scaleX: 0.5, scaleY: 0.5 }, 'quadOut');
    if (this.isFed(to)) this.lamb(to)?.hop(2);
    this.foretell(undefined);
  }

  protected override async show(deed: Deed): Promise<void> {
    await super.show(deed);
    writeNumber(this.given.counter, 'cuts', cutsIn(this.now));
  }

  protected async judge(): Promise<void> {
    for (const [i, amount] of this.now.eaten.entries()) {
      const lamb = this.lamb(i);
      if (amount >= LAMB) lamb?.hop();
      else if (lamb) lamb.mood = 'sad';
    }
    if (this.hungry.length > 0) uiModule.showMessageBox('有小羊没吃饱!');
    else if (!isFrugal(this.now)) uiModule.showMessageBox('不是最少的切菜次数。');
    await this.wait(0.4);
  }

  private get hungry(): Node[] {
    return this.given.eaters.filter((_, i) => !this.isFed(i));
  }

  protected override culprits(): Culprit[] {
    return this.hungry.length > 0 ? this.hungry : [this.given.counter];
  }
}

/** How often the knife has been used. */
function knifeCounter(x: number, y: number): Node {
  const box = { x: -78, y: -36, width: 156, height: 72 };
  return drawing(
    { name: 'counter', x, y, width: 156, height: 72 },
    { box, corner: 36, fill: 0xfffdf7, stroke: { color: colours.lavender, width: 4 } },
  ).append(
    sprite('things/knife', { height: 54, x: -34 }),
    text('0', { name: 'cuts', size: 40, color: colours.ink, x: 32 }),
  );
}

export const lambs: Prefab = () => {
  const { top, bottom } = freeRoom();
  // The title takes two lines.
  const y = top - 210 - stage.extraHeight * 0.15;
  const places = [-240, 0, 240].map((x) => ({ x, y }));
  const pieces = places.flatMap((place, i) => cuttable('things/cabbage', 158, i, place));
  const eaters = [0, 1, 2, 3].map((i) => {
    const lamb = actor('sheep', { y: -100, height: 200 });
    const place = { x: -270 + 180 * i, y: bottom + 270 + stage.extraHeight * 0.3 };
    return new Node(`sheep0${i + 1}`, { ...place, width: 172, height: 210 }, lamb);
  });
  const cutButtons = places.map(({ x }, i) =>
    cutButton(`btSlice${i}`, click(Level_DU_SanCaiSiYang, 'OnBtnSlicing', String(i)), {
      x,
      y: y - 160,
    }),
  );
  const btComplete = doneButton(click(Level_DU_SanCaiSiYang, 'OnBtnComplete'), bottom + 62);
  const counter = knifeCounter(262, bottom + 62);
  const { node, given } = table({ pieces, eaters, cutButtons, btComplete }, counter);
  return node.add(Level_DU_SanCaiSiYang, { ...given, counter });
};
