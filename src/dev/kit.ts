// Every part, box and page of the interface at once, for judging a change at a glance. Only the dev
// server opens it: /src/dev/kit.html, or with ?show=win one screen as the game shows it.
import { keyCounter, powerCounter, uiModule } from '../framework/boxes';
import { ChangeImgUtil } from '../framework/ChangeImgUtil';
import { gameConfig } from '../framework/gameConfig';
import { gameManager } from '../framework/gameManager';
import { settings } from '../framework/hosts/settings';
import { logScreen } from '../framework/logScreen';
import { GAME_MODE } from '../framework/modes';
import {
  type ButtonColour,
  background,
  button,
  colours,
  countdown,
  crossMark,
  ProgressBar,
  panel,
  progressBar,
  ribbon,
  roundButton,
  Toggle,
  thinBar,
  tickMark,
  toast,
  toggle,
} from '../framework/parts';
import { REWARD_TYPE, userService } from '../framework/userService';
import { MainRoot, PAGE } from '../shell/levels';
import { InGamePage } from '../shell/pages/InGamePage';
import { dragonCard, modeCard } from '../shell/pages/ModeBtn';
import { modeScene } from '../shell/scenes';
import { shortcutButton, showAddDestokPage } from '../spare/addDestok';
import { boxAdButton } from '../spare/boxAds';
import { crazyClickPage } from '../spare/crazyClickPage';
import { HeadChar } from '../spare/HeadChar';
import { showOssPathMiniGameJumpIcon } from '../spare/jumpIcon';
import { personalInfo } from '../spare/personalInfo';
import { onRealName } from '../spare/realNameATT';
import { TweenAnim } from '../spare/TweenAnim';
import { Ulme_SimpleAni_icon } from '../spare/Ulme_SimpleAni_icon';
import { Button, type Node, Sprite, sprite, stage, text } from '../stage';
import { openStage } from '../stage/browser';
import { memory } from '../stage/storage';
import { boot } from '../start';
import { desk } from './desk';

const mode = GAME_MODE.DRAW_LINE_PROTECTED;
/**
 * Looked up at each call, because this line runs before boot() further down has been called.
 */
const pages = () => MainRoot.UISystem;
const inGame = (title: string) => pages().OpenPage(PAGE.INGAMEPAGE, { mode, title });

/**
 * Maps the name given in ?show= to what brings that screen up. The entries are functions, so only
 * the chosen one builds or opens anything. Some return promises and some don't; the await at the
 * end of the file takes both.
 */
const screens: Record<string, () => unknown> = {
  parts: () => stage.canvas.append(...parts()),
  marks: () => stage.canvas.append(Object.assign(tickMark(), { y: 200 }), crossMark()),
  game: () => inGame('画一条线，别让石头砸到小人！'),
  game2: () => inGame('一笔走遍草地，送小羊回家，千万别踩到大灰狼！'),
  game3: () =>
    inGame('一笔走遍草地，送小羊回家，千万别踩到大灰狼，也别忘了把所有的苹果都带回家里去！'),
  win: () => pages().OpenPage(PAGE.WINPAGE, { mode, winText: '真厉害！' }),
  winLong: () =>
    pages().OpenPage(PAGE.WINPAGE, { mode, winText: '好危险啊！好危险啊！小羊安全到家了！' }),
  lose: () => pages().OpenPage(PAGE.LOSEPAGE, { mode, loseText: '请再尝试一次。' }),
  // The level's page has to be open before the tips come to lie over it, so the two calls are
  // awaited in turn.
  tips: async () => {
    await inGame('画一条线，别让石头砸到小人！');
    await pages().OpenPage(PAGE.TIPSPAGE, { mode, tips: '石头会从上面掉下来，给小人画一个屋顶。' });
  },
  pause: async () => {
    await inGame('画一条线，别让石头砸到小人！');
    // The page can be found only once inGame has finished, hence the await before it. If there is
    // no such page, nothing happens and nothing throws.
    await stage.overlay.getBelow(InGamePage)?.OnOpenPauseBtn();
  },
  levels: () => pages().OpenPage(PAGE.LEVELMENU, { mode }),
  levelsForVideos: () => pages().OpenPage(PAGE.LEVELSKINMENU, { mode }),
  modes: () => pages().OpenPage(PAGE.MODEMENU, { mode }),
  settings: () => uiModule.showFramePrefab('preload/control/gameSetting'),
  skip: async () => {
    await inGame('画一条线，别让石头砸到小人！');
    const message = '消耗2把钥匙跳过本关\n是否跳过';
    const answers = { ok: '领钥匙', cancel: '跳过', video: '看视频获得奖励' };
    uiModule.showBox({ title: '跳到下一关', message, ...answers });
  },
  dialog: () => uiModule.showDialogBox({ title: '分享', message: '确定分享视频？' }),
  power: () => uiModule.showUserPropGet(REWARD_TYPE.POWER, 5),
  key: () => uiModule.showUserPropGet(REWARD_TYPE.KEY, 1),
  reward: () => uiModule.showGetRewarded(REWARD_TYPE.KEY, 1),
  infinity: () => uiModule.showInfinityPower(1),
  loading: () => uiModule.showLoading(),
  consent: () => uiModule.open(async () => personalInfo()),
  identity: () => {
    onRealName();
  },
  treasure: () => uiModule.open(async () => crazyClickPage()),
  shortcut: () => showAddDestokPage(),
  desktop: () => stage.canvas.append(shortcutButton(), boxAdButton({ y: 160 })),
  toast: () => uiModule.showMessageBox('获得1把钥匙', 'things/key'),
  // Both values are set before the scene is built, because a counter's Refill looks at the state
  // just once, when it starts. gameConfig is shared, so the change lasts until the page is
  // reloaded.
  clock: async () => {
    gameConfig.CAN_REST_POWER = 1;
    userService.setPower(3);
    await gameManager.returnMainScene();
  },
  motion: () => stage.canvas.append(background('paper'), ...moving()),
  icon: () => {
    // Stands in for the server of the icons.
    settings.configuration = './assets/pictures/things/duck.png?#.json';
    const icon = sprite('things/gift', { width: 200, height: 200 });
    showOssPathMiniGameJumpIcon('duck', icon.need(Sprite));
    stage.canvas.append(icon);
  },
  log: () => stage.overlay.append(logScreen(['info 你好', 'warn 网络不太好'])),
  // The arrow function runs after the table is complete, so it can hand on the very table it
  // belongs to.
  desk: () => stage.canvas.append(desk(screens)),
};

/** What moves by itself. */
function moving(): Node[] {
  const waggling = sprite('things/gift', { width: 150, y: 300 }).add(Ulme_SimpleAni_icon);
  const breathing = sprite('things/gift', { width: 150, x: 200, y: 300 });
  breathing.add(Ulme_SimpleAni_icon, { aniType: 'scale' });
  const pictures = ['figures/pig', 'figures/sheep', 'figures/bear', 'figures/rabbit'] as const;
  const flipping = sprite('figures/pig', { height: 200 }).add(ChangeImgUtil, { pictures });
  // Each picture stays for 12 × 0.033 s, about 0.4 s, and the round begins anew after 60 s. add()
  // gives back the node, so the component has to be fetched with need().
  flipping.need(ChangeImgUtil).onPlay(12, 60);
  const upright = sprite('figures/man-happy', { height: 120, x: 90 }).add(HeadChar);
  // The figure is a child of the wheel, 90 units from its middle, so the turning wheel carries it
  // round.
  const wheel = sprite('ui/rays', { width: 300, height: 300, y: -350 }).append(upright);
  return [waggling, breathing, flipping, wheel.add(TweenAnim, { actionType: 'rotate' })];
}

function parts(): Node[] {
  const top = stage.height / 2;
  // Lets the list below count downwards from the upper edge, while y itself grows upwards from the
  // stage's middle. On a stage 1400 high, a fromTop of 36 gives y = 700 - 36 = 664. It changes the
  // node it gets and returns that same node.
  const place = <N extends Node>(node: N, x: number, fromTop: number): N =>
    Object.assign(node, { x, y: top - fromTop });
  // Used for two rows: the wide buttons stand at x = -284, -142, 0, 142 and 284, the round ones at
  // -300 to 100 in steps of 100. A sixth colour would need new offsets to keep the first row
  // centred.
  const wide: ButtonColour[] = ['green', 'blue', 'violet', 'red', 'white'];
  const bar = progressBar();
  bar.need(ProgressBar).share = 0.55;
  const thin = thinBar();
  thin.need(ProgressBar).share = 0.65;
  const on = toggle();
  on.need(Toggle).show(true);
  // Later nodes lie over earlier ones, so the background must stay first.
  return [
    background('paper'),
    place(text('Nogginvale', { size: 40, color: colours.violet }), 0, 36),
    ...[0, 1, 2].map((i) => {
      const tip = {
        colour: 'orange',
        label: '提示',
        sign: 'ui/sign-tip',
        disabled: i === 2,
      } as const;
      // The three stand at x = -238, 0 and 238: one as usual, one pressed, one disabled.
      const shown = place(button(tip), i * 238 - 238, 130);
      // The look is set 100 ms later, when parts() has returned and the button has been put on the
      // canvas.
      if (i === 1) setTimeout(() => shown.need(Button).onLook('pressed'), 100);
      return shown;
    }),
    ...wide.map((colour, i) =>
      place(
        button({ colour, label: '返回', size: 40, width: 134, height: 104 }),
        i * 142 - 284,
        250,
      ),
    ),
    ...wide.map((colour, i) =>
      place(roundButton({ colour, sign: 'ui/sign-settings' }), i * 100 - 300, 360),
    ),
    place(powerCounter({ width: 184 }), -260, 450),
    place(keyCounter({ width: 184 }), -40, 450),
    place(on, 150, 450),
    place(toggle(), 290, 450),
    place(bar, 0, 530),
    place(thin, 0, 580),
    place(countdown({ seconds: 5 }), -300, 670),
    place(toast('获得1把钥匙', { picture: 'things/key' }), 0, 670),
    place(ribbon('过关啦', { width: 300 }), 230, 1230),
    ...[mode, GAME_MODE.SWJZ, GAME_MODE.WONDERFUL].map((shown, i) =>
      place(modeCard(shown), i * 240 - 240, 860),
    ),
    place(dragonCard(), 0, 1070),
    place(panel({ width: 300, height: 160 }), -180, 1230),
  ];
}

// The order matters from here on: the stage must be open before its fetchJson and storage are
// replaced, both must be replaced before boot() runs, and the scene must stand before a screen
// opens over it.
await openStage();
stage.fetchJson = async () => ({});
stage.storage = memory({ 'user-key': '3' });
await boot(console.warn, () => location.reload());
await stage.showScene(modeScene('drawLineProtected'));
/**
 * Only a missing parameter falls back to parts. An unknown name finds no entry, and the bare scene
 * stays.
 */
const show = new URLSearchParams(location.search).get('show') ?? 'parts';
await screens[show]?.();
// Set only after the screen's promise has resolved, so the attribute tells that the screen has
// opened. If opening fails, it is not set.
document.documentElement.dataset.scene = show;
