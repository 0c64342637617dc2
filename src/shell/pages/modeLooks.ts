import { GAME_MODE } from '../../framework/modes';
import type { PictureName } from '../../stage';

interface Kind {
  name: string;
  /** On its tab. */
  short: string;
  sign: PictureName;
  field: PictureName;
  /** The kind's colour for texts, and pale below them; a shade between them for what is done. */
  dark: number;
  pale: number;
  shade: number;
  modes: readonly GAME_MODE[];
}

/** The kinds of puzzle in the order of the hall. */
export const kinds: readonly Kind[] = [
  {
    name: '画线救援',
    short: '画线',
    sign: 'things/pencil',
    field: 'ui/field-blue',
    dark: 0x1f6fc4,
    pale: 0xcdeefd,
    shade: 0x8fd0f7,
    modes: [
      GAME_MODE.DRAW_LINE_PROTECTED,
      GAME_MODE.JJDW,
      GAME_MODE.ONE_DRAW,
      GAME_MODE.NEW_CONENECT_LINE,
      GAME_MODE.CONNECT,
      GAME_MODE.CJTT,
    ],
  },
  {
    name: '羊和狼',
    short: '羊狼',
    sign: 'figures/head-wolf',
    field: 'ui/field-green',
    dark: 0x23873f,
    pale: 0xd6f3bf,
    shade: 0xa3dd83,
    modes: [
      GAME_MODE.BHMB,
      GAME_MODE.APPLE_SNAKE,
      GAME_MODE.CATCH_SHEEP,
      GAME_MODE.LOOK_PLAYER,
      GAME_MODE.PUT_WOLF_SHEEP,
      GAME_MODE.SURROUND,
    ],
  },
  {
    name: '汉字乐园',
    short: '汉字',
    sign: 'things/scroll',
    field: 'ui/field-pink',
    dark: 0xb3325f,
    pale: 0xffdde6,
    shade: 0xffb0c5,
    modes: [
      GAME_MODE.SWJZ,
      GAME_MODE.CHANGEONEMODE,
      GAME_MODE.CHARPUZZLE,
      GAME_MODE.PINZI,
      GAME_MODE.FIGHTMODE,
      GAME_MODE.FINDWORD,
    ],
  },
  {
    name: '巧手机关',
    short: '机关',
    sign: 'things/toolbox',
    field: 'ui/field-amber',
    dark: 0xc25a10,
    pale: 0xffedb5,
    shade: 0xffcf5e,
    modes: [
      GAME_MODE.PUSH_BOX,
      GAME_MODE.DRAG_BLOCK,
      GAME_MODE.RED_BLOCK,
      GAME_MODE.COREBALL,
      GAME_MODE.FDDS,
      GAME_MODE.MAGICAL_CHARACTER,
      GAME_MODE.CALLDRAGON,
    ],
  },
  {
    name: '脑力冲刺',
    short: '脑力',
    sign: 'things/bulb',
    field: 'ui/field-violet',
    dark: 0x5536b8,
    pale: 0xe9ddfb,
    shade: 0xc9b2f5,
    modes: [
      GAME_MODE.MATCHEQUATION,
      GAME_MODE.IQ_COMPUTE,
      GAME_MODE.GUESS_PLACE,
      GAME_MODE.FANTASTIC,
      GAME_MODE.WONDERFUL,
      GAME_MODE.WONDERFUL2,
    ],
  },
];

/** What players see of each mode in the menus. */
export const modeLooks: Readonly<Record<GAME_MODE, { name: string; picture: PictureName }>> = {
  [GAME_MODE.NORMAL]: { name: '闯关模式', picture: 'modes/adventure' },
  [GAME_MODE.MATCHEQUATION]: { name: '火柴等式', picture: 'modes/matchstick-sums' },
  [GAME_MODE.CHANGEONEMODE]: { name: '移笔换字', picture: 'modes/move-a-stroke' },
  [GAME_MODE.CHARPUZZLE]: { name: '拼字高手', picture: 'modes/spell-characters' },
  [GAME_MODE.DRAW_LINE_PROTECTED]: { name: '保护火柴人', picture: 'modes/protect-the-man' },
  [GAME_MODE.ONE_DRAW]: { name: '一笔连线', picture: 'modes/one-stroke' },
  [GAME_MODE.RED_BLOCK]: { name: '把红木拿出来', picture: 'modes/free-the-red-block' },
  [GAME_MODE.DRAG_BLOCK]: { name: '抽积木', picture: 'modes/pull-blocks' },
  [GAME_MODE.COREBALL]: { name: '见缝插针', picture: 'modes/pins' },
  [GAME_MODE.PUSH_BOX]: { name: '推箱子', picture: 'modes/push-boxes' },
  [GAME_MODE.GUESS_PLACE]: { name: '猜地名', picture: 'modes/guess-the-place' },
  [GAME_MODE.SURROUND]: { name: '你追我逃', picture: 'modes/chase' },
  [GAME_MODE.PINZI]: { name: '一笔新字', picture: 'modes/new-character' },
  [GAME_MODE.FIGHTMODE]: { name: '一笔多字', picture: 'modes/many-characters' },
  [GAME_MODE.FINDWORD]: { name: '百里挑一', picture: 'modes/find-the-odd-one' },
  [GAME_MODE.CALLDRAGON]: { name: '召唤神龙', picture: 'modes/call-the-dragon' },
  [GAME_MODE.FANTASTIC]: { name: '奇思妙想', picture: 'modes/bright-ideas' },
  [GAME_MODE.IQ_COMPUTE]: { name: '细节加减', picture: 'modes/count-the-details' },
  [GAME_MODE.CONNECT]: { name: '等你来切', picture: 'modes/cut' },
  [GAME_MODE.BHMB]: { name: '保护小羊', picture: 'modes/protect-the-sheep' },
  [GAME_MODE.CJTT]: { name: '刺激逃脱', picture: 'modes/escape' },
  [GAME_MODE.NEW_CONENECT_LINE]: { name: '连线挑战', picture: 'modes/join-the-dots' },
  [GAME_MODE.PUT_WOLF_SHEEP]: { name: '放置狼羊', picture: 'modes/place-wolf-and-sheep' },
  [GAME_MODE.MAGICAL_CHARACTER]: { name: '神奇字符', picture: 'modes/magic-letters' },
  [GAME_MODE.CATCH_SHEEP]: { name: '抓住小羊', picture: 'modes/catch-the-sheep' },
  [GAME_MODE.APPLE_SNAKE]: { name: '贪吃的狼', picture: 'modes/greedy-wolf' },
  [GAME_MODE.LOOK_PLAYER]: { name: '看住的羊', picture: 'modes/watch-the-sheep' },
  [GAME_MODE.JJDW]: { name: '救救动物', picture: 'modes/save-the-animals' },
  [GAME_MODE.FDDS]: { name: '飞刀大师', picture: 'modes/flying-knife' },
  [GAME_MODE.SWJZ]: { name: '说文解字', picture: 'modes/explain-characters' },
  [GAME_MODE.WONDERFUL]: { name: '精彩集锦', picture: 'modes/best-of' },
  [GAME_MODE.WONDERFUL2]: { name: '智商100+', picture: 'modes/brain-test' },
};

/** The kind that a mode belongs to; the main mode goes with the first. */
export const kindOf = (mode: GAME_MODE): Kind =>
  kinds.find(({ modes }) => modes.includes(mode)) ?? kinds[0];
