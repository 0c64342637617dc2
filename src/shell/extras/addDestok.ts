import { uiModule } from '../../framework/boxes';
import { miniGameService } from '../../framework/miniGameService';
import { button } from '../../framework/parts';
import { userService } from '../../framework/userService';
import { Component, click, log, type Node, type NodeProps, stage } from '../../stage';

/** 1 once the sign on the desktop has been paid for. */
const SHORTCUT_PAID = 'get-First-Add';
/** The last day on which a start from it was paid for. */
const LAST_PAID_DAY = 'get-End-timeDay';

const report = (step: string): void =>
  miniGameService.getAppApiInstance().reportAnalytics('addDestok', { addDestok: step });

/** Pays power when the stored text changes to this one. */
function payOnce(key: string, text: string): boolean {
  if (stage.storage.get(key) === text) return false;
  stage.storage.set(key, text);
  userService.addPowerOfVideo();
  return true;
}

class AddDestok extends Component {
  async onBtnMe(): Promise<void> {
    const { desktop } = miniGameService.getAppApiInstance();
    if (!desktop) {
      payOnce(SHORTCUT_PAID, '1');
      return;
    }
    report('主界面点击添加桌面');
    try {
      await desktop.addShortcut();
    } catch (fault) {
      log.info('no sign on the desktop', fault);
      report('主界面点击添加桌面失败');
      uiModule.showMessageBox('添加失败');
      return;
    }
    this.node.active = false;
    if (payOnce(SHORTCUT_PAID, '1')) report('主界面点击添加桌面成功');
  }
}

/** Pays power for the game's sign on the phone's desktop, once. */
export const shortcutButton = (place: NodeProps = {}): Node =>
  button({
    name: 'ShortcutBtn',
    colour: 'green',
    label: '添加到桌面',
    width: 330,
    ...place,
    click: click(AddDestok, 'onBtnMe'),
  }).add(AddDestok);

/** Pays power for the day's first start from the desktop. */
export function check(): void {
  if (!miniGameService.getAppApiInstance().desktop?.isStartedFromIt()) return;
  report('抖音桌面进入');
  payOnce(LAST_PAID_DAY, new Date(stage.now()).toDateString());
}
