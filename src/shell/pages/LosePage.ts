import { watchVideo } from '../../framework/boxes';
import { GAME_EVENT } from '../../framework/events';
import { button, colours } from '../../framework/parts';
import { click, clickBack, Node, sprite, stage } from '../../stage';
import { MainRoot, type PageData } from '../MainRoot';
import { breathing, Rain } from './friends';
import { tellPower } from './powerLeft';
import { showCost } from './price';
import { ResultPage, resultPage } from './result';

class LosePage extends ResultPage {
  private isTipFree?: boolean;

  protected wordsOf({ loseText }: PageData): string | undefined {
    return loseText;
  }

  override update(): void {
    if (this.isTipFree === MainRoot.GotTips) return;
    this.isTipFree = MainRoot.GotTips;
    showCost(this.node, 'BtnTips', this.isTipFree ? undefined : 'video');
  }

  /** A tip for the lost level, free once it was paid for. The button is kept hidden. */
  OnTipsBtn(): void {
    const showTip = () => stage.bus.emit(GAME_EVENT.ON_BTN_TIPS);
    if (MainRoot.GotTips) showTip();
    else watchVideo({ label: '看视频获取提示', onRewarded: showTip });
  }
}

export function losePage(): Node {
  const page = resultPage({
    name: 'LosePage',
    background: 'lose',
    title: '差一点点',
    ribbon: 'blue',
    words: { size: 68, color: colours.white, outline: { color: 0x2f7fd8, width: 16 } },
    friends: [
      breathing('figures/dog-sad', { x: -179, y: 64, height: 280 }),
      breathing('figures/sheep-sad', { x: 209, y: 76, height: 265 }),
      breathing('figures/man-sad', { x: 13, y: 60, height: 375 }),
      new Node('rain', { y: 425 }).add(Rain, { width: 130, way: 90 }),
      sprite('things/cloud-shower', { y: 493, width: 190 }),
    ],
    buttons: [
      tellPower(
        button({
          name: 'BtnRestart',
          colour: 'orange',
          label: '再玩一次',
          sign: 'ui/sign-again',
          size: 64,
          width: 520,
          height: 138,
          y: -26,
          click: click(LosePage, 'OnRestartBtn'),
        }),
      ),
      button({
        name: 'BtnExit',
        colour: 'white',
        label: '返回',
        size: 40,
        width: 280,
        height: 116,
        y: -178,
        click: clickBack(LosePage, 'OnMainBtn'),
      }),
    ],
  });
  const tips = button({
    name: 'BtnTips',
    colour: 'violet',
    label: '提示',
    sign: 'ui/sign-tip',
    video: 'corner',
    y: -620,
    active: false,
    click: click(LosePage, 'OnTipsBtn'),
  });
  return page.append(tips).add(LosePage);
}
