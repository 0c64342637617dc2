import { settings } from '../../framework/hosts/settings';
import {
  background,
  beckon,
  button,
  colours,
  pressable,
  progressBar,
  thinBar,
} from '../../framework/parts';
import { click, drawing, Node, type Point, type Prefab, sprite, stage, text } from '../../stage';
import { breathing } from '../pages/friends';
import { Loading, type Start } from './Loading';
import { tappingHand } from './tappingHand';

/** The middle of each friend's feet, from the screen's lower edge, and the shadow's width. */
const friends = [
  { picture: 'figures/bear', x: -248, y: 446, height: 216, shadow: 118 },
  { picture: 'figures/wolf', x: 251, y: 447, height: 236, shadow: 126 },
  { picture: 'figures/sheep', x: -127, y: 415, height: 250, shadow: 134 },
  { picture: 'figures/pig', x: 145, y: 415, height: 224, shadow: 122 },
  { picture: 'figures/man-happy', x: 8, y: 382, height: 308, shadow: 166 },
] as const;

const advice = `《健康游戏忠告》
抵制不良游戏，拒绝盗版游戏。注意自我保护，谨防受骗上当。
适度游戏益脑，沉迷游戏伤身。合理安排时间，享受健康生活。
Nogginvale 制作组 版权所有`;

const adviceGreen = 0x17532b;

/** All of them, on a meadow whose lower edge is there. */
const friendsAbove = (bottom: number): Node[] =>
  friends.flatMap(({ picture, x, y, height, shadow }) => [
    drawing(
      { x, y: bottom + y + 2, scaleY: 0.17 },
      { circle: { x: 0, y: 0 }, radius: shadow / 2, fill: colours.night, alpha: 0.22 },
    ),
    breathing(picture, { x, y: bottom + y, height }),
  ]);

/** For whom the game is. */
const ageButton = (place: Point): Node =>
  pressable(
    {
      name: 'shilin',
      ...place,
      width: 96,
      height: 108,
      click: click(Loading, 'onClickOpenshilin'),
    },
    sprite('ui/round-blue'),
    text('适龄\n提示', {
      size: 28,
      leading: 1,
      color: colours.white,
      outline: { color: 0x1a54a8, width: 6 },
      y: 6,
    }),
  );

export const loadingScene =
  (start: Start): Prefab =>
  () => {
    const top = stage.height / 2 - stage.insets.top;
    const bottom = stage.insets.bottom - stage.height / 2;

    // The page shows the same until the scene appears: index.html knows the logo's place.
    const welcome = new Node(
      'welcome',
      {},
      background('loading'),
      // On a tall screen the logo floats in the middle of the sky.
      sprite('ui/logo', { y: top - 334 - stage.extraHeight * 0.4 }),
    );
    const bar = progressBar({ y: bottom + 306 });
    const partBar = thinBar({ y: bottom + 259 });
    const label = text('', {
      name: 'pmLoadLabel',
      size: 38,
      color: colours.white,
      outline: { color: adviceGreen, width: 8 },
      y: bottom + 214,
    });
    const progress = new Node('progress', {}, bar, partBar, label);
    const retry = button({
      name: 'retry',
      colour: 'orange',
      label: '重试',
      sign: 'ui/sign-again',
      width: 300,
      y: bottom + 306,
      active: false,
      click: click(Loading, 'onBtnRetry'),
    });
    const cover = new Node(
      'checkNode',
      { width: stage.width, height: stage.height, active: false },
      beckon(
        text('点击屏幕开始游戏', {
          font: 'title',
          size: 64,
          color: colours.white,
          outline: { color: colours.violet, width: 16 },
          y: bottom + 278,
        }),
      ),
      tappingHand({ x: 272, y: bottom + 204, height: 80 }),
    );
    const lines = settings.registration ? `${advice}\n${settings.registration}` : advice;
    return new Node(
      'Canvas',
      {},
      welcome,
      ...friendsAbove(bottom),
      progress,
      text(lines, { size: 22, color: adviceGreen, leading: 1.5, anchorY: 0, y: bottom + 8 }),
      retry,
      cover,
      ageButton({ x: 303, y: top - 76 }),
    ).add(Loading, { start, welcome, bar, partBar, progress, cover, retry });
  };
