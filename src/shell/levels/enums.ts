/** The pages by name. */
export enum PAGE {
  INGAMEPAGE = 'InGamePage',
  WINPAGE = 'WinPage',
  LOSEPAGE = 'LosePage',
  LEVELMENU = 'LevelMenu',
  LEVELSKINMENU = 'LevelSkinMenu',
  PAUSEPAGE = 'PausePage',
  TIPSPAGE = 'TipsShowPage',
  MODEMENU = 'ModeMenu',
  APPLESNAKE = 'AppleSnakePage',
}

/** What the fingers on a node do together. */
export enum TOUCH_TYPE {
  SINGLE = 0,
  /** Two fingers moving the same way. */
  DOUBLE_SLIDER = 1,
  /** A pinch. */
  DOUBLE_ZOOM = 2,
}
