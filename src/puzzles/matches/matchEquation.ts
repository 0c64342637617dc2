/*
 * Builds and runs the scene in which one match is moved to make an equation true. The Cloth holds
 * the matches; a press on the box locks it, judges what is laid, strikes a light and lets the fire
 * run place by place. A true equation ends in a roast and a win, a false one in smoke, after which
 * the cloth is unlocked for another try. The verdict is reached before the show starts, so the
 * animation only plays out what faultOf found.
 */
import { prepare } from '../../framework/gameManager';
import { miniGameService } from '../../framework/miniGameService';
import { background, colours, invite } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { readNumber } from '../../framework/storage';
import { hop } from '../../kit/hop';
import { remark } from '../../kit/remark';
import { freeRoom } from '../../kit/room';
import { SceneLevel } from '../../kit/SceneLevel';
import { shareButton } from '../../kit/shareButton';
import type { LevelInfo } from '../../shell/levels';
import type { Move } from '../../shell/solution';
import { Button, click, Node, type Point, type Prefab, sprite, stage } from '../../stage';
import { Cloth, match } from './Cloth';
import { equalsSign, paintEquals } from './equals';
import { EQUALS, faultOf, nearlyDigits, questions, read, SIGN } from './equations';
import { Fire, smoke } from './Fire';
import { matchbox, ROUGH_SIDE } from './matchbox';
import { glass } from './miniature';
import { roast, treatOf } from './roast';
import { columns, headOf, LENGTH } from './slots';

/** Of the flame that goes from the box to the first match. */
const FLIGHT = 0.3;

/** The farthest equation that the scene's own button has led to, counted from 0. */
const FARTHEST = 'Equation-mode-level';

/** One match is moved, then fire tells whether the equation is true. */
export class matchEquation extends SceneLevel<{
  cloth: Node;
  box: Node;
  equals: Node;
  /**
   * Lies in the cloth at its middle, so flames, smoke and treats use the cloth's own coordinates.
   */
  fire: Node;
}> {
  override Init(info: LevelInfo): Promise<void> {
    const page = super.Init(info);
    const matches = this.given.cloth.need(Cloth);
    matches.lay(questions[info.place - 1]);
    void prepare(() => sprite(treatOf(info.place)));
    matches.onLaid = () => this.beckon(!!matches.moved);
    return page;
  }

  override Rehearse(move?: Move, seconds?: number): void {
    if (!move || 'draw' in move) this.given.cloth.need(Cloth).rehearse(move?.draw, seconds);
  }

  override async onBtnNextLevel(): Promise<void> {
    const next = Math.min(this.levelInfo.place + 1, questions.length);
    // Levels count from 1 and this from 0: on leaving level 4, next is 5 and 4 is stored, unless a
    // farther one is there already.
    stage.storage.set(FARTHEST, String(Math.max(next - 1, readNumber(FARTHEST, 0))));
    await super.onBtnNextLevel(next);
  }

  /** The fire runs from head to head, until it comes to what is wrong. */
  async onBtnOk(): Promise<void> {
    const { cloth, box, equals, fire } = this.given;
    const matches = cloth.need(Cloth);
    if (matches.isLocked || matches.held) {
      box.need(Button).refuse();
      return;
    }
    // Set before the first await, so that a second press is refused and nobody changes the
    // equation while it burns.
    matches.isLocked = true;
    const fault = faultOf(matches.laid);
    if (fault === undefined) this.conclude('won');
    this.beckon(false);
    await this.strike();
    for (const place of columns.keys()) {
      // With 3+5=4, fault is 3: places 0 to 2 burn, and neither the equals sign nor the result
      // catches fire. When all is true, fault is undefined and stops nothing.
      if (place === fault) break;
      if (place === EQUALS) paintEquals(equals, colours.orange);
      await fire.need(Fire).spread(this.headsIn(place));
    }
    if (fault === undefined) {
      const result = Number(read(matches.laid)[columns.length - 1]);
      roast(fire, treatOf(this.levelInfo.place), result, { x: columns[columns.length - 1], y: 60 });
      this.Win(box.position);
      return;
    }
    await this.fizzle(fault);
    matches.isLocked = false;
    await this.wait(0.8);
    // The cloth is open again during the pause. Another press in that time locks it, and then the
    // equals sign belongs to that later round.
    if (!matches.isLocked) paintEquals(equals, colours.white);
  }

  /** Once a match is moved, the box asks for a light. */
  private beckon(on: boolean): void {
    const words = this.given.box.find('words');
    if (words) invite(words, on);
  }

  /** From left to right. */
  private headsIn(place: number): Point[] {
    const { matches } = this.given.cloth.need(Cloth);
    const here = matches.filter(({ slot }) => slot.place === place);
    // Heads at the same x go from the lower to the upper one, so that the two matches of a 1 burn
    // in a fixed order.
    return here.map(({ slot }) => headOf(slot)).sort((a, b) => a.x - b.x || a.y - b.y);
  }

  /** A match is drawn along the box, and its flame jumps over to the first one of the equation. */
  private async strike(): Promise<void> {
    const { cloth, box } = this.given;
    const { from, to, y } = ROUGH_SIDE;
    const light = match();
    Object.assign(light, { x: box.x + from, y: box.y + y, angle: -60, order: 5 });
    this.node.append(light);
    soundManager.playSound('matchEquation/strike');
    await light
      .tween()
      .to(0.22, { x: box.x + to }, 'quadIn')
      .end();
    // There is one at least: each digit has two matches or more, and only one match may be away
    // from home.
    const [first] = this.headsIn(0);
    light.append(
      sprite('things/fire', { height: 70, anchorY: 0.2, y: LENGTH / 2 - 14, angle: 60 }),
    );
    // Heads are measured on the cloth, but this match hangs in the scene, hence the cloth's
    // position is added. Half a length less brings its upper end, not its middle, to the head.
    const goal = { x: cloth.x + first.x, y: cloth.y + first.y - LENGTH / 2 };
    await light
      .tween()
      .to(FLIGHT, { ...goal, angle: 0 }, 'sineInOut')
      .end();
    light.destroy();
  }

  /** Tells at which character the equation is wrong, and which digits look nearly like it. */
  private async fizzle(place: number): Promise<void> {
    const { cloth, box, equals, fire } = this.given;
    const { matches, laid } = cloth.need(Cloth);
    soundManager.playSound('matchEquation/fizzle');
    fire.need(Fire).goOut();
    smoke(fire, { x: columns[place], y: 20 });
    paintEquals(equals, colours.white, place === EQUALS);
    for (const { node, slot } of matches) if (slot.place === place) shiver(node);
    if (place !== EQUALS) {
      remark(
        cloth,
        place === SIGN ? '这是什么号？' : '这是几？',
        { x: columns[place], y: 215 },
        1.4,
      );
      // Bars 0, 1, 2 and 5, for example, are one match away from 7, so the 7 on the box's label
      // hops.
      for (const digit of nearlyDigits(laid[place])) hop(box.find(digit) ?? null, 4);
    }
    miniGameService.getAppApiInstance().reportAnalytics('LevelThrough', {
      model: '火柴等式',
      levelnum: `第${this.levelInfo.place}关`,
      state: '通关失败',
    });
    await this.wait(0.4);
  }
}

function shiver(node: Node): void {
  const { angle } = node;
  node
    .tween()
    .to(0.05, { angle: angle + 6 })
    .to(0.1, { angle: angle - 6 })
    .to(0.05, { angle })
    .repeat(3);
}

const CLOTH = 400;

export const matchEquationScene: Prefab = () => {
  const { top, bottom } = freeRoom();
  const box = matchbox(click(matchEquation, 'onBtnOk'));
  box.y = bottom + box.height / 2 + 10;
  const middle = (box.y + box.height / 2 + top) / 2;
  const pale = match();
  Object.assign(pale, { opacity: 120, active: false });
  const parts = { equals: equalsSign(), fire: new Node('fire', { order: 4 }).add(Fire) };
  const above = glass();
  const felt = sprite('ui/board', { width: stage.width + 60, height: CLOTH });
  const size = { y: middle, width: stage.width, height: CLOTH };
  const cloth = new Node('cloth', size, felt, ...Object.values(parts), pale, above);
  // Both are children of the cloth too, for it places them by the coordinates of its slots.
  cloth.add(Cloth, { pale, glass: above });
  const share = shareButton({ x: 309, y: top - 40 });
  return new Node('Canvas', {}, background('wood'), box, cloth, share).add(matchEquation, {
    cloth,
    box,
    ...parts,
  });
};
