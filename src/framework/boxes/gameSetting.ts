import { click, type Node } from '../../stage';
import { panel } from '../parts';
import { soundManager } from '../soundManager';
import { Dialog, dialog } from './dialog';
import { switchRow } from './switches';

class GameSetting extends Dialog {
  onBtnClose(): void {
    soundManager.playVibrate();
    this.hideAction();
  }
}

export function gameSetting(): Node {
  const center = panel(
    { name: 'center', title: '游戏设置', height: 560, close: click(GameSetting, 'onBtnClose') },
    switchRow('sound', 118),
    switchRow('yxsound', -22),
    switchRow('vibrate', -162),
  );
  return dialog('gameSetting', center).add(GameSetting, { panel: center });
}
