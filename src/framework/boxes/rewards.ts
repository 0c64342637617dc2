import type { PictureName } from '../../stage';
import { REWARD_TYPE } from '../userService';

export const rewardPictures: Partial<Record<REWARD_TYPE, PictureName>> = {
  [REWARD_TYPE.COIN]: 'things/coin',
  [REWARD_TYPE.POWER]: 'things/lightning',
  [REWARD_TYPE.DIAMOND]: 'things/gem',
  [REWARD_TYPE.KEY]: 'things/key',
};
