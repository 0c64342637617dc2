/*
 * Runs the level in which one stroke is dragged elsewhere and the result confirmed with a button.
 * The ziLevel on the layer's first child handles the strokes and reports through onMoveOk, which
 * keeps the result and wakes the button. Pressing it compares that result with the answer found,
 * and ends in Win or in Lose with a remark. The prefab at the end sets up the page and hands over
 * the layer and the button.
 */
import { background, button, invite, rouse } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { Guide } from '../../kit/guide';
import { remark } from '../../kit/remark';
import { SceneLevel } from '../../kit/SceneLevel';
import { shareButton } from '../../kit/shareButton';
import { writingPaper } from '../../kit/writingPaper';
import type { LevelInfo } from '../../shell/levels';
import type { Move } from '../../shell/solution';
import { Button, click, Node, type Prefab, plus } from '../../stage';
import { wayTo } from './hand';
import { Answer, BUTTON, places } from './level';
import { actOut } from './meanings';
import { ziLevel } from './ziLevel';
import { TURN } from './ziOne';

/** Above the middle of the button: farther down, the page's own buttons cover its foot. */
const TICK = { x: 0, y: 50 };

/** One stroke of a character is moved, and another character must come of it. */
export class changeOneMode extends SceneLevel<{ layer: Node; ok: Node }> {
  /** Of the last stroke that was carried. */
  private result = false;

  override Init(info: LevelInfo): Promise<void> {
    const page = super.Init(info);
    // Nothing has been moved yet; onMoveOk wakes the button later.
    rouse(this.given.ok, false);
    this.strokes.setLevelInfo((result) => this.onMoveOk(result));
    if (info.place === 1) this.teach();
    return page;
  }

  /** A hand shows newcomers what can be done. */
  private teach(): void {
    const { node } = this.strokes;
    node.add(Guide, { way: wayTo(node.getAllBelow(Answer)[0].node, node) });
  }

  private get strokes(): ziLevel {
    // The layer is built empty and must have a child before this is first read, hence super.Init
    // runs first in Init. The first reading adds the ziLevel, later ones find the same one.
    const [level] = this.given.layer.children;
    return level.get(ziLevel) ?? level.add(ziLevel).need(ziLevel);
  }

  override Rehearse(move?: Move, seconds?: number): void {
    // A move that is only a wait is passed over; no move at all still rehearses, with nothing
    // drawn.
    if (!move || 'draw' in move) this.strokes.rehearse(move?.draw, seconds);
  }

  onMoveOk(result: boolean): void {
    this.result = result;
    // Depends on whether a stroke is moved, not on the result, so a wrong character can be handed
    // in too.
    rouse(this.given.ok, !!this.strokes.moved);
  }

  async onBtnOk(): Promise<void> {
    const { strokes } = this;
    const { ok } = this.given;
    // Refuses while a stroke is still held, and once the level is decided.
    if (this.verdict || strokes.held) {
      ok.need(Button).refuse();
      return;
    }
    invite(ok, false);
    if (!this.result || !strokes.answer) {
      // With a culprit at x = 120 the remark goes to x = -185, on the other side. If nothing was
      // moved, it stays in the middle and the button takes the culprit's place.
      const culprit = strokes.moved?.node;
      // The cross comes beside the culprit.
      const x = culprit ? -185 * Math.sign(culprit.x) : 0;
      remark(strokes.node, this.excuse(), { x, y: 325 });
      this.Lose(culprit ?? ok.position);
      return;
    }
    // The outcome is concluded before the pause, while Win waits until the strokes have had their
    // TURN to settle.
    this.conclude('won');
    const { answer } = strokes;
    soundManager.playSound('merge');
    strokes.settle(answer);
    await this.wait(TURN);
    actOut(answer.character, strokes.node);
    this.Win(plus(ok, TICK));
  }

  /** What the strokes say that make no character. */
  private excuse(): string {
    const { moved, isNear } = this.strokes;
    // Has to be asked first: without a moved stroke the other two remarks would make no sense.
    if (!moved) return '还没移动笔画呢';
    return isNear ? '差一点点，再挪近些！' : '咦，我是什么字？';
  }

  async OnBtnBack(): Promise<void> {
    await this.onBtnReturn();
  }

  onBtnGet(): void {
    soundManager.playSound('anNiu');
  }

  onBtnSelectLevel(): void {
    soundManager.playSound('anNiu');
  }

  onBtnCloseLevel(): void {
    soundManager.playSound('anNiu');
  }
}

export const changeOneScene: Prefab = () => {
  // Asked on each call, so the layout is worked out when the scene is built, not when the module
  // loads.
  const { size, paperY, buttonY } = places();
  const paper = writingPaper(size);
  paper.y = paperY;
  const layer = new Node('GamePlayLayer');
  const ok = button({
    name: 'ok',
    colour: 'green',
    label: '确定',
    size: 60,
    width: 340,
    height: BUTTON,
    y: buttonY,
    click: click(changeOneMode, 'onBtnOk'),
  });
  const share = shareButton({ x: 309, y: buttonY });
  return new Node('Canvas', {}, background('paper'), paper, ok, share, layer).add(changeOneMode, {
    layer,
    ok,
  });
};
