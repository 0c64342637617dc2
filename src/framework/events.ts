/** Names on the event bus of the running scene (`stage.bus`). */
export enum GAME_EVENT {
  /** The number of keys was set. */
  UPDATE_KEY = 'UPDATE_KEY',
  /** A tip was paid for: the level shows it. */
  ON_BTN_TIPS = 'onBtnTips',
  /** `MainRoot.GotTips` was written. */
  ON_TIPS_GOT = 'onTipsGot',
  /** After a loss, with what the player had set up. */
  ON_TRY_AGAIN = 'onTryAgain',
  GAME_RESUME = 'gameResume',
  GAME_PAUSE = 'gamePause',
  /** With whether it was won. */
  ON_GAME_END = 'onGameOver',

  SELECTED_PUZZLE = 'selected_puzzle',
  CHECK_PUZZLE = 'check_puzzle',
  DONOTMOVE_LOSE = 'donotMoveLose',

  DRAWLINE_GAME_RUN = 'drawLine_Game_Run',
  DRAWLINE_GAME_OVER = 'drawLine_Game_Over',
  DRAWLINE_LOSE = 'drawLine_Lose',
  DRAWLINE_WIN = 'drawLine_Win',
  DRAWLINE_BTN = 'drawLine_Btn',
  STOP_ATT = 'STOP_ATT',
  DL_TanHuang = 'DL_TanHuang',
  DL_UPDATE_LABEL = 'DL_UPDATE_LABEL',
  FUll_Hide = 'FUll_Hide',
  FUll_Fly = 'FUll_Fly',
  START_DRAWLINE = 'START_DRAWLINE',
  SHOW_COUNT = 'SHOW_COUNT',
  ADD_YANG = 'ADD_YANG',

  ON_STEP_RUN = 'onStepRun',
  ON_NODE_DEATH = 'onNodeDeath',
  ON_ALL_NODE_DEATH = 'onAllNodeDeath',
  ON_GROW_COUNT_ADD = 'onGrowCountAdd',
  ON_BODY_ENTER = 'onBodyEnter',
  ON_TIPS_OPEN = 'onTipsOpen',
  ON_EXPLODE_END = 'onExplodeEnd',
  ON_HIDE_INGAME = 'onHideIngame',
}
