import type { Direction, Node } from '../stage';

/** Names on the event bus of the running scene (`stage.bus`). */
export enum GAME_EVENT {
  /** The number of keys was set. */
  UPDATE_KEY = 'UPDATE_KEY',
  /** A tip was paid for: the level shows it. */
  ON_BTN_TIPS = 'onBtnTips',
  /** `MainRoot.GotTips` was written. */
  ON_TIPS_GOT = 'onTipsGot',
  GAME_RESUME = 'gameResume',
  GAME_PAUSE = 'gamePause',

  /** Drawn lines fall, and everything begins to move. */
  DRAWLINE_GAME_RUN = 'drawLine_Game_Run',
  DRAWLINE_GAME_OVER = 'drawLine_Game_Over',
  DRAWLINE_LOSE = 'drawLine_Lose',
  DRAWLINE_WIN = 'drawLine_Win',
  DRAWLINE_BTN = 'drawLine_Btn',
  STOP_ATT = 'STOP_ATT',
  DL_TanHuang = 'DL_TanHuang',

  DONOTMOVE_LOSE = 'donotMoveLose',
  START_DRAWLINE = 'START_DRAWLINE',
  SHOW_COUNT = 'SHOW_COUNT',
  ADD_YANG = 'ADD_YANG',
  ON_STEP_RUN = 'onStepRun',
  ON_TIPS_OPEN = 'onTipsOpen',

  // Nobody sends or hears these. They were asked for by name, so they stay.
  ON_GAME_END = 'onGameOver',
  SELECTED_PUZZLE = 'selected_puzzle',
  CHECK_PUZZLE = 'check_puzzle',
  DL_UPDATE_LABEL = 'DL_UPDATE_LABEL',
  FUll_Hide = 'FUll_Hide',
  FUll_Fly = 'FUll_Fly',
  ON_NODE_DEATH = 'onNodeDeath',
  ON_ALL_NODE_DEATH = 'onAllNodeDeath',
  ON_GROW_COUNT_ADD = 'onGrowCountAdd',
  ON_BODY_ENTER = 'onBodyEnter',
  ON_EXPLODE_END = 'onExplodeEnd',
  ON_HIDE_INGAME = 'onHideIngame',
}

/** What comes with them. Families add what they send of their own in the same way. */
declare module '../stage/bus' {
  interface Payloads {
    [GAME_EVENT.UPDATE_KEY]: [];
    [GAME_EVENT.ON_BTN_TIPS]: [];
    [GAME_EVENT.ON_TIPS_GOT]: [];
    [GAME_EVENT.GAME_RESUME]: [];
    [GAME_EVENT.GAME_PAUSE]: [];
    [GAME_EVENT.DRAWLINE_GAME_RUN]: [];
    /** Whoever is to blame, if anybody; the same below. */
    [GAME_EVENT.DRAWLINE_GAME_OVER]: Node[];
    [GAME_EVENT.DRAWLINE_LOSE]: Node[];
    [GAME_EVENT.DRAWLINE_WIN]: [];
    [GAME_EVENT.DRAWLINE_BTN]: [tag: number];
    [GAME_EVENT.STOP_ATT]: [];
    [GAME_EVENT.DL_TanHuang]: [];
    [GAME_EVENT.DONOTMOVE_LOSE]: [];
    [GAME_EVENT.START_DRAWLINE]: [];
    [GAME_EVENT.SHOW_COUNT]: [];
    [GAME_EVENT.ADD_YANG]: [sheep: Node];
    [GAME_EVENT.ON_STEP_RUN]: [direction: Direction];
    [GAME_EVENT.ON_TIPS_OPEN]: [];
  }
}
