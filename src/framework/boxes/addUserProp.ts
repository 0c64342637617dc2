import { click, clickBack, log, type Node, type PictureName, sprite, text } from '../../stage';
import { button, colours, panel } from '../parts';
import { REWARD_TYPE, userService } from '../userService';
import { Dialog, dialog } from './dialog';
import { purse } from './purse';
import { rewardPictures } from './rewards';
import { watchVideo } from './video';

interface Offer {
  title: string;
  grant(count: number): void;
}

const offers: Partial<Record<REWARD_TYPE, Offer>> = {
  [REWARD_TYPE.COIN]: { title: '获取金币', grant: (count) => userService.setCoins(count, true) },
  [REWARD_TYPE.POWER]: { title: '获取体力', grant: () => userService.addPowerOfVideo() },
  [REWARD_TYPE.DIAMOND]: { title: '获取钻石', grant: () => log.warn('diamonds are not in use') },
  [REWARD_TYPE.KEY]: { title: '', grant: () => userService.addKeyOfVideo() },
};

/** Stays open after a reward: each press runs another video and pays again. */
class AddUserProp extends Dialog<{
  type: REWARD_TYPE;
  count: number;
  onGranted(): void;
}> {
  onBtnGet(): void {
    const { type, count, onGranted } = this.given;
    const offer = offers[type];
    if (!offer) {
      log.error(this.label, 'offers an unknown reward', type);
      return;
    }
    const onRewarded = () => {
      offer.grant(count);
      onGranted();
    };
    watchVideo({ label: offer.title, onRewarded });
  }
}

export function addUserProp(type: REWARD_TYPE, count: number, onGranted: () => void): Node {
  const picture: PictureName = rewardPictures[type] ?? 'things/gift';
  const detail = panel(
    { name: 'detail', title: offers[type]?.title, height: 560 },
    sprite(picture, { name: 'spIcon', height: 130, x: -60, y: 100 }),
    text(`:${count}`, { name: 'showNum', size: 72, color: colours.ink, x: 66, y: 100 }),
    text('欣赏小视频可获得', { size: 40, color: colours.ink, y: -14 }),
    button({
      name: 'btClose',
      colour: 'white',
      label: '下次欣赏',
      width: 270,
      x: -145,
      y: -166,
      click: clickBack(AddUserProp, 'hideAction'),
    }),
    button({
      name: 'btGet',
      colour: 'green',
      label: '领取',
      sign: 'ui/video',
      width: 274,
      x: 143,
      y: -166,
      click: click(AddUserProp, 'onBtnGet'),
    }),
  );
  // Seen to grow with each reward.
  if (type === REWARD_TYPE.KEY || type === REWARD_TYPE.POWER)
    detail.append(purse(type, { y: 410, scale: 1.3 }));
  return dialog('addUserProp', detail).add(AddUserProp, {
    ...{ panel: detail, type, count, onGranted },
  });
}
