import { click, clickBack, type Node, sprite, stage, text } from '../../stage';
import { gameConfig } from '../gameConfig';
import { button, colours, panel, write } from '../parts';
import { userService } from '../userService';
import { Dialog, dialog } from './dialog';
import { INFINITY_KEY, INFINITY_TIME_KEY, minutesText } from './unlimited';
import { watchVideo } from './video';

/** As good as unlimited for as long as it lasts. */
export const HEAP = 999;
/** What the player had before he got it. */
export const BEFORE_KEY = 'user-power-before';

/** Videos seen for the next time, in whichever dialog. */
let lookedTimes = 0;

class InfinityPower extends Dialog {
  override onLoad(): void {
    super.onLoad();
    this.UpdateLookLabel();
  }

  private UpdateLookLabel(): void {
    write(this.node, 'videoCount', `(${lookedTimes}/${gameConfig.INFINTY_VIDEO_TIME})`);
  }

  OnLookBtn(): void {
    if (lookedTimes >= gameConfig.INFINTY_VIDEO_TIME) return;
    watchVideo({ label: '解锁无限体力', onRewarded: () => this.countVideo() });
  }

  private countVideo(): void {
    lookedTimes++;
    this.UpdateLookLabel();
    if (lookedTimes !== gameConfig.INFINTY_VIDEO_TIME) return;
    lookedTimes = 0;
    stage.storage.set(BEFORE_KEY, String(userService.getPower()));
    userService.setPower(HEAP, true, true);
    stage.storage.set(INFINITY_KEY, '1');
    stage.storage.set(INFINITY_TIME_KEY, String(stage.now()));
    this.hideAction();
  }
}

/** Much power at once, for several videos. */
export function infinitypower(): Node {
  const { INFINTY_VIDEO_TIME: videos, INFINITY_POWER_VIDEO_HAND_TIME: minutes } = gameConfig;
  const words = `欣赏${videos}次视频获取\n${minutesText(minutes)}无限体力`;
  const detail = panel(
    { name: 'detail', title: '无限体力', height: 570 },
    sprite('things/lightning', { height: 150, y: 110 }),
    text(words, { name: 'showInfoLabel', size: 40, color: colours.ink, leading: 1.35, y: -30 }),
    button({
      name: 'btNoLook',
      colour: 'white',
      label: '不了',
      width: 210,
      x: -175,
      y: -176,
      click: clickBack(InfinityPower, 'hideAction'),
    }),
    button({
      name: 'btLook',
      colour: 'green',
      label: '欣赏',
      video: 'front',
      width: 334,
      x: 113,
      y: -176,
      click: click(InfinityPower, 'OnLookBtn'),
    }),
  );
  return dialog('infinitypower', detail).add(InfinityPower, { panel: detail });
}
