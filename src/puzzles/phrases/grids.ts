import type { Rules } from './level70';

/** Boards from which phrases vanish. */
export const grids: Record<string, Rules> = {
  Level_70: { sounds: 'swjzMode/', lock: 2.5, drops: true },
  Level_71: { sounds: 'swjzMode/', lock: 2.5 },
  Level_75: { sounds: 'swjzMode/level75/', lock: 2.5 },
  Level_76: { sounds: 'swjzMode/level76/', lock: 2.5 },
  Level_77: { sounds: 'swjzMode/level77/' },
  Level_79: { sounds: 'swjzMode/level79/', lock: 2.5 },
  Level_81: { sounds: 'swjzMode/level81/' },
  Level_82: { sounds: 'swjzMode/level82/' },
  Level_83: { sounds: 'swjzMode/level83/', runsOn: true },
  Level_86: { sounds: 'swjzMode/level86/', runsOn: true },
  Level_87: { sounds: 'swjzMode/level87/', runsOn: true },
  Level_89: { sounds: 'swjzMode/level89/', runsOn: true, ding: 'swjzMode/kav1' },
};

/** First halves of sayings, and two riddles; the board has the answers. */
export const questions: readonly string[] = [
  '外甥打灯笼',
  '梁山军师',
  '竹篮打水',
  '芝麻开花',
  '邻居最怕你唱什么',
  '兔子尾巴',
  '猫哭耗子',
  '肉包子打狗',
  '夏天穿什么',
  '小葱拌豆腐',
  '只许州官放火',
];
