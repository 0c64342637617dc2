import { button, colours, confetti, write } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { Component, click, clickBack, type Node, sprite } from '../../stage';
import { MainRoot, type PageData } from '../MainRoot';
import { hopping } from './friends';
import { enterLevel, hasPower } from './play';
import { tellPower } from './powerLeft';
import { ResultPage, resultPage } from './result';

class WinPage extends ResultPage {
  protected wordsOf({ winText }: PageData): string | undefined {
    return winText;
  }

  override OnPageOpen(data: PageData): void {
    super.OnPageOpen(data);
    soundManager.playSound('guzhang');
    const last = MainRoot.LevelSystem.GetLevelNumbers(this.m_mode).at(-1);
    if (last !== undefined && data.level === last) this.tellEnd();
  }

  /** Behind the last level of a mode comes its first one. */
  private tellEnd(): void {
    write(this.node, 'title', '全部通关啦');
    const next = this.node.find('BtnNext');
    if (next) write(next, 'label', '第一关');
  }

  async OnNextBtn(): Promise<void> {
    if (hasPower(this.m_mode)) await enterLevel(this.m_mode);
  }
}

/** Turns slowly for ever. */
class Turn extends Component {
  override start(): void {
    this.node.tween().by(1, { angle: -12 }).forever();
  }
}

export const winPage = (): Node => winSheet().add(WinPage);

/** What a winner sees. */
export function winSheet(): Node {
  const small = { colour: 'white', size: 40, width: 252, height: 116, y: -178 } as const;
  return resultPage({
    name: 'WinPage',
    background: 'win',
    title: '过关啦',
    ribbon: 'violet',
    words: { size: 88, color: colours.white, outline: { color: 0xff7a1f, width: 18 } },
    air: [sprite('ui/rays', { y: 190, width: 2000, height: 2000 }).add(Turn), confetti()],
    friends: [
      hopping('figures/sheep-happy', { x: -207, y: 96, height: 255 }, 0.2),
      hopping('figures/pig-happy', { x: 213, y: 70, height: 269 }, 0.4),
      hopping('figures/man-happy', { y: 66, height: 410 }),
    ],
    buttons: [
      tellPower(
        button({
          name: 'BtnNext',
          colour: 'green',
          label: '下一关',
          sign: 'ui/sign-skip',
          size: 64,
          width: 520,
          height: 138,
          y: -26,
          click: click(WinPage, 'OnNextBtn'),
        }),
      ),
      tellPower(
        button({
          name: 'BtnRestart',
          label: '再玩一次',
          x: -134,
          click: click(WinPage, 'OnRestartBtn'),
          ...small,
        }),
      ),
      button({
        name: 'BtnExit',
        label: '返回',
        x: 134,
        click: clickBack(WinPage, 'OnMainBtn'),
        ...small,
      }),
    ],
  });
}
