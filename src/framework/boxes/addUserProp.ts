/*
 * Offers the player a reward for watching a video. addUserProp builds the box from the entry for
 * the reward's type in offers, and its green button runs the video through watchVideo. Once that
 * reports a reward, the entry's grant pays it, the caller is told, and the closing button gets a
 * friendlier label.
 */
import { click, clickBack, log, type Node, type PictureName, sprite, text } from '../../stage';
import { gameConfig } from '../gameConfig';
import { button, colours, invite, panel, write } from '../parts';
import { REWARD_TYPE, userService } from '../userService';
import { Dialog, dialog } from './dialog';
import { owned } from './purse';
import { rewardPictures } from './rewards';
import { watchVideo } from './video';

interface Offer {
  title: string;
  /** What it is good for, told to whoever lacks it. */
  uses?(): string;
  /**
   * Gets the count that the box shows, but the entries for power and keys ignore it and leave the
   * amount to userService.
   */
  grant(count: number): void;
}

/**
 * Partial, because not every reward can be offered; both readers of the table have to cope with a
 * missing entry.
 */
const offers: Partial<Record<REWARD_TYPE, Offer>> = {
  [REWARD_TYPE.COIN]: { title: '获取金币', grant: (count) => userService.setCoins(count, true) },
  [REWARD_TYPE.POWER]: {
    title: '获取体力',
    uses: () => '每玩一次用1点体力',
    grant: () => userService.addPowerOfVideo(),
  },
  [REWARD_TYPE.DIAMOND]: { title: '获取钻石', grant: () => log.warn('diamonds are not in use') },
  [REWARD_TYPE.KEY]: {
    title: '',
    // A function, so that the prices are read from gameConfig when a box is built and not when
    // this module loads.
    uses: () =>
      `看提示用${gameConfig.CONSUME_TIP_KEY}把，跳关、解锁用${gameConfig.CONSUME_PASS_KEY}把`,
    grant: () => userService.addKeyOfVideo(),
  },
};

/** Stays open after a reward: each press runs another video and pays again. */
class AddUserProp extends Dialog<{
  type: REWARD_TYPE;
  count: number;
  onGranted(): void;
}> {
  private isContent = false;

  onBtnGet(): void {
    const { type, count, onGranted } = this.given;
    const offer = offers[type];
    // Checked before the video starts, so nobody watches one for a reward that can't be paid.
    if (!offer) {
      log.error(this.label, 'offers an unknown reward', type);
      return;
    }
    // Paid before the caller hears of it, so that onGranted already finds the new amount.
    const onRewarded = () => {
      offer.grant(count);
      onGranted();
      this.showWayOut();
    };
    watchVideo({ label: offer.title, onRewarded });
  }

  /** Whoever has got something needn't think that he must ask for more. */
  private showWayOut(): void {
    // Found by its name, which must match the one given in addUserProp. Later rewards stop here,
    // so the label and the invitation are set only once.
    const close = this.node.find('btClose');
    if (!close || this.isContent) return;
    this.isContent = true;
    write(close, 'label', '继续玩');
    invite(close);
  }
}

export function addUserProp(type: REWARD_TYPE, count: number, onGranted: () => void): Node {
  const picture: PictureName = rewardPictures[type] ?? 'things/gift';
  // A type without an offer still gets a box, with no title and an empty line for its uses.
  const { title, uses } = offers[type] ?? {};
  const detail = panel(
    { name: 'detail', title, height: 560 },
    sprite(picture, { name: 'spIcon', height: 130, x: -60, y: 126 }),
    text(`:${count}`, { name: 'showNum', size: 72, color: colours.ink, x: 66, y: 126 }),
    text('欣赏小视频可获得', { size: 40, color: colours.ink, y: 16 }),
    text(uses?.() ?? '', { name: 'uses', size: 30, color: colours.locked, y: -50 }),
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
  if (type === REWARD_TYPE.KEY || type === REWARD_TYPE.POWER) detail.append(owned(type, detail));
  return dialog('addUserProp', detail).add(AddUserProp, {
    panel: detail,
    type,
    count,
    onGranted,
  });
}
