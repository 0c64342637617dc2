/*
 * Builds the box that shows a reward and gives it its own way of coming and going. rewardView
 * assembles light, ribbon, picture, count and button into one node and passes it to RewardView as
 * the panel. The button leads to hideAction, which ends by destroying the whole box.
 */
import { clickBack, Node, type PictureName, sprite, text } from '../../stage';
import { button, colours, popIn, ribbon } from '../parts';
import { soundManager } from '../soundManager';
import type { REWARD_TYPE } from '../userService';
import { Dialog, dialog, disarm } from './dialog';
import { rewardPictures } from './rewards';

class RewardView extends Dialog<{ light: Node }> {
  override start(): void {
    const { light, panel } = this.given;
    this.node.child('veil')?.tween().to(0.2, { opacity: 255 });
    light.tween().by(1, { angle: 120 }).forever();
    popIn(panel);
    soundManager.playSound('ding');
  }

  /**
   * Disarmed first, so that a second tap can't start another closing while the panel shrinks. The
   * node goes only after those 0.3 s, or the movement would not be seen.
   */
  override hideAction(): void {
    disarm(this.node);
    this.node.child('veil')?.tween().to(0.3, { opacity: 0 });
    this.given.panel
      .tween()
      .to(0.3, { scaleX: 0.1, scaleY: 0.1 }, 'backIn')
      .call(() => this.node.destroy());
  }
}

/** What the player has just got, before a turning light. */
export function rewardView(
  type: REWARD_TYPE,
  count: number,
  title = '恭喜',
  custom?: PictureName,
): Node {
  const light = sprite('ui/rays', { name: 'BgLight', width: 900, height: 900 });
  // Rounded down, so a count of 2.9 shows as ×2.
  const number = text(`×${Math.floor(count)}`, {
    name: 'lbCount',
    size: 72,
    color: colours.white,
    outline: { color: colours.violet, width: 16 },
    y: -140,
  });
  // The light comes first to lie behind the rest. A picture known for the type wins over the
  // custom one, and the gift is the last resort.
  const reward = new Node(
    'reward',
    { y: 60 },
    light,
    ribbon(title, { y: 250 }),
    sprite(rewardPictures[type] ?? custom ?? 'things/gift', {
      name: 'spRewardIcon',
      height: 200,
      y: 30,
    }),
    number,
    button({
      name: 'btKnow',
      colour: 'green',
      label: '知道了',
      size: 54,
      width: 330,
      height: 132,
      y: -290,
      click: clickBack(RewardView, 'hideAction'),
    }),
  );
  // It has no paper: the box that it comes from must not shine through.
  return dialog('RewardView', reward, 0.97).add(RewardView, { light, panel: reward });
}
