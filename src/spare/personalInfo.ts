/*
 * Builds a consent panel and answers its buttons. The builder lays out the nodes and hands the
 * tick and the hint to the dialog's component, which reads them back through given at each press.
 * The tick node itself holds the state: its active flag is the consent. Agreeing closes the panel,
 * calls onComplete and, outside the main scene, tells the app; refusing only tells the app.
 */
import { Dialog, dialog } from '../framework/boxes/dialog';
import { gameManager, MAIN_SCENE } from '../framework/gameManager';
import { settings } from '../framework/hosts/settings';
import { miniGameService } from '../framework/miniGameService';
import { button, colours, panel, pressable } from '../framework/parts';
import { click, type Node, sprite, stage, text } from '../stage';

const words = `欢迎来到 Nogginvale！

进度和设置只保存在你的手机里。请先读一读隐私政策和用户协议，同意后就可以开始玩。`;

class PersonalInfo extends Dialog<{ tick: Node; hint: Node; onComplete?(): void }> {
  onBtnGou(): void {
    const { tick } = this.given;
    tick.active = !tick.active;
  }

  OnBtnCommit(): void {
    const { tick, onComplete } = this.given;
    // Without the tick nothing goes on: the panel stays, and neither onComplete nor the app hears
    // of the press.
    if (!tick.active) {
      this.flashHint();
      return;
    }
    this.hideAction();
    onComplete?.();
    // Who is in the hall already has told the app before.
    if (gameManager.sceneName !== MAIN_SCENE)
      miniGameService.getAppApiInstance().tellApp('AgreePrivacy');
  }

  /** What follows is up to the app. */
  OnBtnRefuse(): void {
    miniGameService.getAppApiInstance().tellApp('NotAgreePrivacy');
  }

  OnBtnLook(): void {
    stage.device.openLink(settings.privacyPolicy);
  }

  OnBtnServer(): void {
    stage.device.openLink(settings.userAgreement);
  }

  private flashHint(): void {
    const { hint } = this.given;
    // Ends a flash that still runs, so that a second press starts over and two tweens don't pull
    // at one opacity. A full flash lasts 0.3 + 1 + 0.3 = 1.6 and leaves the hint at 0, as it was
    // built.
    hint.stopTweens();
    hint.opacity = 0;
    hint.tween().to(0.3, { opacity: 255 }).wait(1).to(0.3, { opacity: 0 });
  }
}

/** Asks for the player's consent to the privacy policy and the user agreement. */
export function personalInfo(onComplete?: () => void): Node {
  const ink = { size: 36, color: colours.ink };
  // Starts inactive, so that consent takes a press of the player's own. It lies at the same x as
  // the white round sprite, which still marks the place while the tick is off.
  const tick = sprite('ui/tick', { name: 'GouNode', width: 64, x: -232, active: false });
  const hint = text('请先勾选同意', { name: 'TipsNode', ...ink, color: colours.harm, y: -178 });
  hint.opacity = 0;
  const link = (name: string, label: string, x: number, method: 'OnBtnLook' | 'OnBtnServer') =>
    button({
      name,
      label,
      x,
      y: -22,
      colour: 'white',
      size: 38,
      width: 264,
      height: 104,
      click: click(PersonalInfo, method),
    });
  const sheet = panel(
    { name: 'PersonalInfo', title: '个人信息保护', height: 800 },
    text(words, { ...ink, wrap: 540, leading: 1.4, y: 180 }),
    link('btLook', '隐私政策', -140, 'OnBtnLook'),
    link('btServer', '用户协议', 140, 'OnBtnServer'),
    pressable(
      { name: 'btGou', y: -122, width: 552, height: 88, click: click(PersonalInfo, 'onBtnGou') },
      sprite('ui/round-white', { width: 76, x: -232 }),
      tick,
      text('我已阅读并同意', { ...ink, anchorX: 0, x: -176 }),
    ),
    hint,
    button({
      name: 'btRefuse',
      colour: 'white',
      label: '不同意',
      width: 240,
      x: -152,
      y: -282,
      click: click(PersonalInfo, 'OnBtnRefuse'),
    }),
    button({
      name: 'comitBtn',
      colour: 'green',
      label: '同意',
      width: 288,
      x: 128,
      y: -282,
      click: click(PersonalInfo, 'OnBtnCommit'),
    }),
  );
  return dialog('personalInfo', sheet).add(PersonalInfo, { panel: sheet, tick, hint, onComplete });
}
