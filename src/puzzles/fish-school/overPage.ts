import { uiModule, watchVideo } from '../../framework/boxes';
import { disarm, showHideDialogAnimation, veil } from '../../framework/boxes/dialog';
import { miniGameService } from '../../framework/miniGameService';
import { button, colours, confetti, panel } from '../../framework/parts';
import { hopping } from '../../shell/pages/friends';
import { Component, click, clickBack, Newcomer, Node, sprite, stage, text } from '../../stage';
import { figure } from './Figure';
import { ladder } from './ladder';

interface Ended {
  /** Shown again when the player has seen enough of the result. */
  StartPage: Node;
  /** Of the fish that the school lost last, and of the one that ate it. */
  lastFishLevel: number;
  culprit: number;
  /** The largest fish of the run. */
  best: number;
}

/** How a run has ended, and ways to go on. */
class OverPage extends Component<Ended & { panel: Node }> {
  override start(): void {
    showHideDialogAnimation(this.given.panel, true);
  }

  private close(then: () => void): void {
    disarm(this.node);
    showHideDialogAnimation(this.given.panel, false, () => {
      this.node.destroy();
      then();
    });
  }

  OnBtnCloseSuanle(): void {
    this.close(() => {
      this.given.StartPage.active = true;
    });
  }

  OnBtnShare(): void {
    miniGameService.getAppApiInstance().shareGameRecordVideo(
      () => this.OnBtnCloseSuanle(),
      () => uiModule.showMessageBox('分享时间过短'),
    );
  }

  /** Goes on with one fish as large as the one that was lost last. */
  OnBtnReLiver(): void {
    watchVideo({
      label: '看视频复活',
      onRewarded: () => this.close(() => stage.bus.emit('game.test', this.given.lastFishLevel)),
    });
  }
}

export function overPage(won: boolean, ended: Ended): Node {
  const sheet = won ? winPanel() : losePanel(ended);
  const page = new Node('OverPage', {}, veil(), sheet).add(Newcomer);
  if (won) page.append(confetti());
  return page.add(OverPage, { ...ended, panel: sheet });
}

const decline = (label: string, y: number) =>
  button({
    name: 'BtnNot',
    colour: 'white',
    label,
    width: 300,
    y,
    click: clickBack(OverPage, 'OnBtnCloseSuanle'),
  });

function winPanel(): Node {
  const canShare = miniGameService.getAppApiInstance().isHaveShareVideo();
  const share = button({
    name: 'Share',
    colour: 'blue',
    label: '分享',
    sign: 'ui/sign-share',
    width: 300,
    y: -60,
    active: canShare,
    click: click(OverPage, 'OnBtnShare'),
  });
  const words = text('神龙来啦！', {
    font: 'title',
    size: 88,
    color: colours.white,
    outline: { color: 0xff7a1f, width: 18 },
    y: canShare ? 90 : 60,
  });
  const back = decline('返回', canShare ? -190 : -120);
  return new Node(
    'centerWin',
    { y: -120 },
    sprite('ui/rays', { y: 300, width: 1500, height: 1500, opacity: 150 }),
    hopping('goods/dragon', { y: 190, height: 420 }),
    panel(
      { title: '召唤成功', height: canShare ? 620 : 500 },
      words,
      new Node('Btnwin', {}, share, back),
    ),
  );
}

function losePanel({ culprit, best }: Ended): Node {
  return panel(
    { name: 'center', title: '鱼群没了', ribbon: 'blue', height: 900 },
    figure(culprit, 150, { x: -150, y: 300, angle: -90 }, 'hunter'),
    text('被它吃光了', { size: 40, color: colours.ink, x: 80, y: 300 }),
    ladder({ y: 112 }, best),
    button({
      name: 'Reliver',
      colour: 'orange',
      label: '复活',
      video: 'corner',
      size: 60,
      width: 420,
      height: 138,
      y: -170,
      click: click(OverPage, 'OnBtnReLiver'),
    }),
    decline('算了', -320),
  );
}
