import type { PictureName } from '../stage';
import type { Background } from './parts';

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
  /** It lies over the running scene, as a prefab. No mode does today. */
  PREFAB = 1,
}

/** The hall shows each kind of puzzle under a tab of its own. */
export type ModeKind = 'lines' | 'animals' | 'characters' | 'contraptions' | 'ideas';

interface Mode {
  /** The bundle that holds its scene. */
  bundle: string;
  /** The scene's name, unless it is called like the bundle. */
  scene?: string;
  /** What players call it. */
  name: string;
  /** What else statistics, and hosts in its row, call it. The fonts may lack these characters. */
  statistics?: string;
  explain?: string;
  /** On its card. */
  picture: PictureName;
  kind: ModeKind;
  /** Behind its levels, else a meadow. Families that bring the scene themselves choose another. */
  background?: Background;
}

type ModeName = keyof typeof GAME_MODE;

/** Everything about every mode, in the order of the hall's cards. */
const table: Record<ModeName, Mode> = {
  NORMAL: {
    bundle: 'normalMode',
    name: '闯关模式',
    statistics: '普通模式',
    picture: 'modes/adventure',
    kind: 'lines',
  },
  DRAW_LINE_PROTECTED: {
    bundle: 'drawLineProtected',
    name: '保护火柴人',
    picture: 'modes/protect-the-man',
    kind: 'lines',
  },
  JJDW: {
    bundle: 'jjdwMode',
    name: '救救动物',
    picture: 'modes/save-the-animals',
    kind: 'lines',
  },
  ONE_DRAW: {
    bundle: 'oneDraw',
    name: '一笔连线',
    statistics: '一笔画完',
    picture: 'modes/one-stroke',
    kind: 'lines',
  },
  NEW_CONENECT_LINE: {
    bundle: 'newConenectLine',
    name: '连线挑战',
    statistics: '新连线关卡',
    picture: 'modes/join-the-dots',
    kind: 'lines',
  },
  CONNECT: {
    bundle: 'connectMode',
    name: '等你来切',
    statistics: '连线挑战',
    picture: 'modes/cut',
    kind: 'lines',
    background: 'wood',
  },
  CJTT: {
    bundle: 'cjttMode',
    name: '刺激逃脱',
    picture: 'modes/escape',
    kind: 'lines',
  },
  BHMB: {
    bundle: 'bhmbMode',
    name: '保护小羊',
    statistics: '保护目标',
    picture: 'modes/protect-the-sheep',
    kind: 'animals',
  },
  APPLE_SNAKE: {
    bundle: 'appleSnakeMode',
    name: '贪吃的狼',
    statistics: '苹果蛇',
    picture: 'modes/greedy-wolf',
    kind: 'animals',
  },
  CATCH_SHEEP: {
    bundle: 'catchSheepMode',
    name: '抓住小羊',
    picture: 'modes/catch-the-sheep',
    kind: 'animals',
  },
  LOOK_PLAYER: {
    bundle: 'lookPlayerMode',
    name: '看住的羊',
    picture: 'modes/watch-the-sheep',
    kind: 'animals',
    background: 'night',
  },
  PUT_WOLF_SHEEP: {
    bundle: 'normalMode',
    name: '放置狼羊',
    statistics: '狼羊放置',
    picture: 'modes/place-wolf-and-sheep',
    kind: 'animals',
  },
  SURROUND: {
    bundle: 'normalMode',
    name: '你追我逃',
    picture: 'modes/chase',
    kind: 'animals',
  },
  SWJZ: {
    bundle: 'swjzMode',
    name: '说文解字',
    picture: 'modes/explain-characters',
    kind: 'characters',
    background: 'paper',
  },
  CHANGEONEMODE: {
    bundle: 'changeOneMode',
    name: '移笔换字',
    statistics: '移笔换字模式',
    picture: 'modes/move-a-stroke',
    kind: 'characters',
  },
  CHARPUZZLE: {
    bundle: 'pinziGaoshouMode',
    scene: 'pinziGaoshou',
    name: '拼字高手',
    picture: 'modes/spell-characters',
    kind: 'characters',
  },
  PINZI: {
    bundle: 'pinZiMode',
    name: '一笔新字',
    statistics: '拼字高手',
    picture: 'modes/new-character',
    kind: 'characters',
  },
  FIGHTMODE: {
    bundle: 'fightMode',
    name: '一笔多字',
    picture: 'modes/many-characters',
    kind: 'characters',
  },
  FINDWORD: {
    bundle: 'findWordMode',
    name: '百里挑一',
    picture: 'modes/find-the-odd-one',
    kind: 'characters',
  },
  PUSH_BOX: {
    bundle: 'pushBoxMode',
    name: '推箱子',
    picture: 'modes/push-boxes',
    kind: 'contraptions',
  },
  DRAG_BLOCK: {
    bundle: 'dragBlock',
    name: '抽积木',
    picture: 'modes/pull-blocks',
    kind: 'contraptions',
    background: 'sky',
  },
  RED_BLOCK: {
    bundle: 'redBlock',
    name: '把红木拿出来',
    statistics: '解锁红木',
    picture: 'modes/free-the-red-block',
    kind: 'contraptions',
    background: 'wood',
  },
  COREBALL: {
    bundle: 'CoreBallMode',
    name: '见缝插针',
    picture: 'modes/pins',
    kind: 'contraptions',
    background: 'paper',
  },
  FDDS: {
    bundle: 'fddsMode',
    name: '飞刀大师',
    picture: 'modes/flying-knife',
    kind: 'contraptions',
    background: 'wood',
  },
  MAGICAL_CHARACTER: {
    bundle: 'magciCharMode',
    name: '神奇字符',
    picture: 'modes/magic-letters',
    kind: 'contraptions',
  },
  CALLDRAGON: {
    bundle: 'fishMode',
    name: '召唤神龙',
    explain: '抽出木块，不让头掉下来',
    picture: 'modes/call-the-dragon',
    kind: 'contraptions',
  },
  MATCHEQUATION: {
    bundle: 'matchEquation',
    name: '火柴等式',
    statistics: '移火柴模式',
    picture: 'modes/matchstick-sums',
    kind: 'ideas',
  },
  IQ_COMPUTE: {
    bundle: 'iqCeilingComputeMode',
    name: '细节加减',
    statistics: '细节计算',
    picture: 'modes/count-the-details',
    kind: 'ideas',
  },
  GUESS_PLACE: {
    bundle: 'guessPlaceMode',
    name: '猜地名',
    picture: 'modes/guess-the-place',
    kind: 'ideas',
  },
  FANTASTIC: {
    bundle: 'fantasticMode',
    name: '奇思妙想',
    picture: 'modes/bright-ideas',
    kind: 'ideas',
  },
  WONDERFUL: {
    bundle: 'dragBlock',
    name: '精彩集锦',
    picture: 'modes/best-of',
    kind: 'ideas',
    background: 'sky',
  },
  WONDERFUL2: {
    bundle: 'dragBlock',
    name: '智商100+',
    statistics: '精彩集锦',
    picture: 'modes/brain-test',
    kind: 'ideas',
    background: 'sky',
  },
};

const names = Object.keys(table) as ModeName[];

/** The modes in the order of the hall's cards. */
export const allModes: readonly GAME_MODE[] = names.map((name) => GAME_MODE[name]);

/** Something about each mode, by its number. */
const byMode = <T>(tell: (mode: Mode, type: GAME_MODE) => T) =>
  Object.fromEntries(
    names.map((name) => [GAME_MODE[name], tell(table[name], GAME_MODE[name])]),
  ) as Record<GAME_MODE, T>;

export const modes: Readonly<Record<GAME_MODE, Mode>> = byMode((mode) => mode);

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

/** Where each mode lives. */
export const gameMode_json: Readonly<Partial<Record<number, ModeRow>>> = byMode(
  ({ bundle, scene = bundle, name, explain = name }, type) => ({
    type,
    name: bundle,
    sceneName: scene,
    explain,
  }),
);

/** What a mode is called in analytics and where an advert says what it pays for. */
export const MODE_NAME_MAP: Readonly<Record<GAME_MODE, string>> = byMode(
  ({ name, statistics = name }) => statistics,
);
