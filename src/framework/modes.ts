/** Every kind of puzzle. The numbers key prices, progress and level lists, also stored ones. */
export enum GAME_MODE {
  NORMAL = 0,
  MATCHEQUATION = 1,
  CHANGEONEMODE = 2,
  CHARPUZZLE = 3,
  DRAW_LINE_PROTECTED = 4,
  ONE_DRAW = 5,
  RED_BLOCK = 6,
  DRAG_BLOCK = 7,
  COREBALL = 8,
  PUSH_BOX = 9,
  GUESS_PLACE = 10,
  SURROUND = 11,
  PINZI = 12,
  FIGHTMODE = 13,
  FINDWORD = 14,
  CALLDRAGON = 15,
  FANTASTIC = 16,
  IQ_COMPUTE = 17,
  CONNECT = 18,
  BHMB = 19,
  CJTT = 20,
  NEW_CONENECT_LINE = 21,
  PUT_WOLF_SHEEP = 22,
  MAGICAL_CHARACTER = 23,
  CATCH_SHEEP = 24,
  APPLE_SNAKE = 25,
  LOOK_PLAYER = 26,
  JJDW = 27,
  FDDS = 28,
  SWJZ = 29,
  WONDERFUL = 100,
  WONDERFUL2 = 101,
}

/** How a mode opens. */
export enum SCENE_MODE {
  /** Its scene takes the place of the running one. */
  FIRE = 0,
  /** It lies over the running scene, as a prefab. */
  PREFAB = 1,
}

export interface ModeRow {
  type: GAME_MODE;
  /** The bundle that holds the mode's scene. */
  name: string;
  /** The scene, or the prefab in the bundle. */
  sceneName: string;
  /** `FIRE` unless told otherwise. */
  sceneMode?: SCENE_MODE;
  /** Caption on the in-game page. */
  explain: string;
  /** Videos to be seen before it opens, counted by `lookedVideos`. */
  lookVideCount?: number;
}

const row = (type: GAME_MODE, name: string, explain: string, sceneName = name): ModeRow => ({
  type,
  name,
  sceneName,
  explain,
});

/** Where each mode lives. */
export const gameModes: readonly ModeRow[] = [
  row(GAME_MODE.NORMAL, 'normalMode', '闯关模式'),
  row(GAME_MODE.MATCHEQUATION, 'matchEquation', '火柴等式'),
  row(GAME_MODE.CHANGEONEMODE, 'changeOneMode', '移笔换字'),
  row(GAME_MODE.CHARPUZZLE, 'pinziGaoshouMode', '拼字高手', 'pinziGaoshou'),
  row(GAME_MODE.DRAW_LINE_PROTECTED, 'drawLineProtected', '保护火柴人'),
  row(GAME_MODE.ONE_DRAW, 'oneDraw', '一笔连线'),
  row(GAME_MODE.SURROUND, 'normalMode', '你追我逃'),
  row(GAME_MODE.RED_BLOCK, 'redBlock', '把红木拿出来'),
  row(GAME_MODE.DRAG_BLOCK, 'dragBlock', '抽积木'),
  row(GAME_MODE.COREBALL, 'CoreBallMode', '见缝插针'),
  row(GAME_MODE.PUSH_BOX, 'pushBoxMode', '推箱子'),
  row(GAME_MODE.GUESS_PLACE, 'guessPlaceMode', '猜地名'),
  row(GAME_MODE.WONDERFUL, 'dragBlock', '精彩集锦'),
  row(GAME_MODE.WONDERFUL2, 'dragBlock', '智商100+'),
  row(GAME_MODE.PINZI, 'pinZiMode', '一笔新字'),
  row(GAME_MODE.FIGHTMODE, 'fightMode', '一笔多字'),
  row(GAME_MODE.FANTASTIC, 'fantasticMode', '奇思妙想'),
  row(GAME_MODE.FINDWORD, 'findWordMode', '百里挑一'),
  row(GAME_MODE.CALLDRAGON, 'fishMode', '抽出木块，不让头掉下来'),
  row(GAME_MODE.IQ_COMPUTE, 'iqCeilingComputeMode', '细节加减'),
  row(GAME_MODE.CONNECT, 'connectMode', '等你来切'),
  row(GAME_MODE.NEW_CONENECT_LINE, 'newConenectLine', '连线挑战'),
  row(GAME_MODE.BHMB, 'bhmbMode', '保护小羊'),
  row(GAME_MODE.CJTT, 'cjttMode', '刺激逃脱'),
  row(GAME_MODE.MAGICAL_CHARACTER, 'magciCharMode', '神奇字符'),
  row(GAME_MODE.CATCH_SHEEP, 'catchSheepMode', '抓住小羊'),
  row(GAME_MODE.APPLE_SNAKE, 'appleSnakeMode', '贪吃的狼'),
  row(GAME_MODE.LOOK_PLAYER, 'lookPlayerMode', '看住的羊'),
  row(GAME_MODE.PUT_WOLF_SHEEP, 'normalMode', '放置狼羊'),
  row(GAME_MODE.JJDW, 'jjdwMode', '救救动物'),
  row(GAME_MODE.FDDS, 'fddsMode', '飞刀大师'),
  row(GAME_MODE.SWJZ, 'swjzMode', '说文解字'),
];

/** The same by mode number. */
export const gameMode_json: Readonly<Partial<Record<number, ModeRow>>> = Object.fromEntries(
  gameModes.map((mode) => [mode.type, mode]),
);

/** What a mode is called in analytics and where an advert says what it pays for. */
export const MODE_NAME_MAP: Readonly<Record<GAME_MODE, string>> = {
  [GAME_MODE.NORMAL]: '普通模式',
  [GAME_MODE.MATCHEQUATION]: '移火柴模式',
  [GAME_MODE.CHANGEONEMODE]: '移笔换字模式',
  [GAME_MODE.CHARPUZZLE]: '拼字高手',
  [GAME_MODE.DRAW_LINE_PROTECTED]: '保护火柴人',
  [GAME_MODE.ONE_DRAW]: '一笔画完',
  [GAME_MODE.RED_BLOCK]: '解锁红木',
  [GAME_MODE.DRAG_BLOCK]: '抽积木',
  [GAME_MODE.COREBALL]: '见缝插针',
  [GAME_MODE.PUSH_BOX]: '推箱子',
  [GAME_MODE.GUESS_PLACE]: '猜地名',
  [GAME_MODE.SURROUND]: '你追我逃',
  [GAME_MODE.PINZI]: '拼字高手',
  [GAME_MODE.FIGHTMODE]: '一笔多字',
  [GAME_MODE.FINDWORD]: '百里挑一',
  [GAME_MODE.CALLDRAGON]: '召唤神龙',
  [GAME_MODE.FANTASTIC]: '奇思妙想',
  [GAME_MODE.IQ_COMPUTE]: '细节计算',
  [GAME_MODE.CONNECT]: '连线挑战',
  [GAME_MODE.BHMB]: '保护目标',
  [GAME_MODE.CJTT]: '刺激逃脱',
  [GAME_MODE.NEW_CONENECT_LINE]: '新连线关卡',
  [GAME_MODE.PUT_WOLF_SHEEP]: '狼羊放置',
  [GAME_MODE.MAGICAL_CHARACTER]: '神奇字符',
  [GAME_MODE.CATCH_SHEEP]: '抓住小羊',
  [GAME_MODE.APPLE_SNAKE]: '苹果蛇',
  [GAME_MODE.LOOK_PLAYER]: '看住的羊',
  [GAME_MODE.JJDW]: '救救动物',
  [GAME_MODE.FDDS]: '飞刀大师',
  [GAME_MODE.SWJZ]: '说文解字',
  [GAME_MODE.WONDERFUL]: '精彩集锦',
  [GAME_MODE.WONDERFUL2]: '精彩集锦',
};
