/*
 * Builds the home scene and answers its buttons. hallScene() lays everything out downwards from
 * the screen's upper edge and puts the Hall component on the root, whose methods the buttons name
 * in their clicks. What the start button shows is read from the level system while the scene is
 * built, so progress appears as it was at that moment. Hall also begins the hall's music when it
 * loads and hands over to the level's music when it is destroyed.
 */
import { keyCounter, powerCounter, uiModule } from '../../framework/boxes';
import { miniGameService } from '../../framework/miniGameService';
import { beckon, button, colours, roundButton } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import {
  Component,
  click,
  drawing,
  Newcomer,
  Node,
  type NodeProps,
  type PictureName,
  placeInRow,
  sprite,
  stage,
  text,
} from '../../stage';
import { showAgeNotice } from '../extras/showAgeNotice';
import { PAGE } from '../levels/enums';
import { tappingHand } from '../loading/tappingHand';
import { MainRoot } from '../MainRoot';
import { beginHallMusic, changeToLevelMusic } from '../music';
import { breathing } from '../pages/friends';
import { enterLevel, hasPower } from '../pages/play';
import { tellPower } from '../pages/powerLeft';
import { modeSheet } from './modeSheet';
import { mainMode, menuModes } from './playable';

/** The game's home. */
class Hall extends Component {
  override onLoad(): void {
    beginHallMusic();
    miniGameService.getAppApiInstance().gameRecordStop();
    // A native host silences the game while it shows something of its own.
    Object.assign(globalThis, {
      // They are global because the host calls them by name. They outlive the hall, and the next
      // hall overwrites them.
      StopVoice: () => soundManager.setSoundEnabled(false),
      OpenVoice: () => soundManager.setSoundEnabled(true),
    });
  }

  override onDestroy(): void {
    changeToLevelMusic();
  }

  async onBtnStart(): Promise<void> {
    const mode = mainMode();
    // Asked first, so that a player without power stays in the hall and is offered some instead.
    if (hasPower(mode)) await enterLevel(mode);
  }

  async OnBtnLevelMenu(): Promise<void> {
    await MainRoot.UISystem.OpenPage(PAGE.LEVELMENU, { mode: mainMode() });
  }

  async OnBtnModeMenu(): Promise<void> {
    await MainRoot.UISystem.OpenPage(PAGE.MODEMENU);
  }

  OnBtnSet(): void {
    uiModule.showFramePrefab('preload/control/gameSetting');
  }

  onClickOpenshilin(): void {
    showAgeNotice();
  }
}

/** A friend who stands on the upper edge of a button. */
function onTop(picture: PictureName, x: number, height: number): Node[] {
  // The circle is squashed by scaleY to a flat shadow: for a height of 158 it reaches 47 to each
  // side but less than 7 up and down.
  const shadow = { circle: { x: 0, y: 0 }, radius: height * 0.3, fill: colours.night, alpha: 0.2 };
  // The shadow comes first so that the figure stands over it.
  return [drawing({ x, y: 60, scaleY: 0.14 }, shadow), breathing(picture, { x, y: 54, height })];
}

function startButton(): Node {
  const mode = mainMode();
  const go = button({
    name: 'BtnStart',
    colour: 'orange',
    label: '开始',
    size: 72,
    sign: 'ui/sign-play',
    width: 410,
    height: 146,
    click: click(Hall, 'onBtnStart'),
  });
  const start = new Node(
    'start',
    {},
    tellPower(go, { x: -150, y: -66 }, mode),
    ...onTop('figures/bear', -145, 158),
    ...onTop('figures/sheep', -54, 184),
    ...onTop('figures/pig', 155, 162),
    ...onTop('figures/man-happy', 53, 236),
  );
  const { LevelSystem } = MainRoot;
  const [first] = LevelSystem.GetLevelNumbers(mode);
  // While the farthest level is still the first one, a hand shows where to tap; after that a chip
  // names the level to go on with.
  const isNew = LevelSystem.GetFarLevel(mode) === first;
  start.append(
    isNew
      ? tappingHand({ x: 164, y: -72, height: 96 })
      : levelChip(LevelSystem.realNum(LevelSystem.GetCurrLevel(mode), mode), { x: 122, y: -58 }),
  );
  return beckon(start);
}

/** Where the player goes on. */
function levelChip(level: number, place: NodeProps): Node {
  const words = text(`第${level}关`, { name: 'current', size: 30, color: colours.ink, y: 3 });
  // The pill grows with its words and leaves 22 free on each side: words 100 wide make it 144
  // wide.
  const width = words.width + 44;
  return new Node('chip', place, sprite('ui/pill', { width, height: 56 }), words);
}

const levelsButton = (): Node =>
  new Node(
    'levels',
    {},
    button({
      name: 'BtnLevelMenu',
      colour: 'violet',
      label: '选关',
      size: 52,
      width: 220,
      height: 146,
      click: click(Hall, 'OnBtnLevelMenu'),
    }),
    ...onTop('figures/rabbit', 69, 160),
    ...onTop('figures/wolf', -22, 196),
  );

/** What is asked for rarely ends the list. */
function foot(): Node {
  // Shared by both buttons, so they match in size and height; x is left to placeInRow.
  const look = { colour: 'white', size: 30, width: 190, height: 92, y: -70 } as const;
  const buttons = [
    button({ name: 'shilin', label: '适龄提示', click: click(Hall, 'onClickOpenshilin'), ...look }),
  ];
  // Without modes for the menu the button would open an empty page, so it is left out.
  if (menuModes().length > 0)
    buttons.push(
      button({ name: 'ModeMenu', label: '更多玩法', click: click(Hall, 'OnBtnModeMenu'), ...look }),
    );
  // Has to wait until the second button has joined or not, since it arranges just those that it is
  // given.
  placeInRow(buttons, 20);
  return new Node('foot', {}, ...buttons);
}

/** Above the picture, where a notch pushes it down. */
const skyAbove = (): Node =>
  drawing({}, { box: { x: -375, y: -2, width: 750, height: 200 }, fill: 0x48b7ff });

/**
 * Needs MainRoot.LevelSystem to be set. The start and level buttons are handed to the sheet at y =
 * -529; being 146 high they end at -602, just above the sheet's resting edge at -622.
 */
export function hallScene(): Node {
  const { top, bottom } = stage.insets;
  // The sheet loses the upper inset, and its foot grows by the lower one, which keeps the last
  // buttons clear of the screen's end. The foot is given as a function, so menuModes() is asked
  // only when it is built.
  const modes = modeSheet(
    { height: stage.height - top, foot: { height: 130 + bottom, build: foot } },
    sprite('ui/logo-wide', { y: -193 }),
    Object.assign(startButton(), { x: -118, y: -529 }),
    Object.assign(levelsButton(), { x: 213, y: -529 }),
  );
  // Its upper edge is at y = 0.
  const screen = new Node(
    'screen',
    { y: stage.height / 2 - top },
    skyAbove(),
    sprite('ui/bg-hall', { anchorY: 1 }),
    modes,
    powerCounter({ x: -241, y: -56, width: 188 }),
    keyCounter({ x: -25, y: -56, width: 176 }),
    roundButton({
      name: 'BtnSet',
      colour: 'white',
      sign: 'ui/sign-settings',
      width: 84,
      x: 309,
      y: -63,
      click: click(Hall, 'OnBtnSet'),
    }),
  );
  return new Node('Canvas', {}, screen).add(Newcomer).add(Hall);
}
