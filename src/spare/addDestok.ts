import { uiModule } from '../framework/boxes';
import { Dialog, dialog } from '../framework/boxes/dialog';
import { getCurrDateDayString } from '../framework/data_control';
import { gameConfig } from '../framework/gameConfig';
import { miniGameService } from '../framework/miniGameService';
import { button, colours, panel } from '../framework/parts';
import { userService } from '../framework/userService';
import { Component, click, log, type Node, type NodeProps, sprite, stage, text } from '../stage';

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
  uiModule.showPower(gameConfig.ADD_ONCE_POWER);
  return true;
}

/** Whether the host has put the sign there; the first one is paid for. Statistics know the place. */
async function addSign(place: string): Promise<boolean> {
  const { desktop } = miniGameService.getAppApiInstance();
  if (!desktop) {
    payOnce(SHORTCUT_PAID, '1');
    return false;
  }
  try {
    await desktop.addShortcut();
  } catch (fault) {
    log.info('no sign on the desktop', fault);
    report(`${place}失败`);
    uiModule.showMessageBox('添加失败');
    return false;
  }
  if (payOnce(SHORTCUT_PAID, '1')) report(`${place}成功`);
  return true;
}

class AddDestok extends Component {
  async onBtnMe(): Promise<void> {
    const place = '主界面点击添加桌面';
    if (miniGameService.getAppApiInstance().desktop) report(place);
    if (await addSign(place)) this.node.active = false;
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

class AddDestokPage extends Dialog {
  /** The host asks the player itself. */
  OnAddBtn(): void {
    this.hideAction();
    addSign('添加桌面界面');
  }

  onClose(): void {
    report('添加桌面界面取消');
    this.hideAction();
  }
}

function addDestokPage(): Node {
  const reward = { color: colours.ink, y: 72 };
  const sheet = panel(
    {
      name: 'detail',
      title: '添加到桌面',
      height: 530,
      close: click(AddDestokPage, 'onClose'),
    },
    sprite('things/lightning', { height: 130, x: -60, y: 72 }),
    text(`×${gameConfig.ADD_ONCE_POWER}`, { name: 'rewardNum', size: 72, x: 66, ...reward }),
    text('从桌面打开更方便，还送体力！', { size: 38, color: colours.ink, y: -44 }),
    button({
      name: 'addBtn',
      colour: 'green',
      label: '添加',
      width: 330,
      y: -154,
      click: click(AddDestokPage, 'OnAddBtn'),
    }),
  );
  return dialog('addDestokPage', sheet).add(AddDestokPage, { panel: sheet });
}

/** Offers the sign on a page of its own, where the host has a place for it. */
export async function showAddDestokPage(): Promise<void> {
  const { desktop } = miniGameService.getAppApiInstance();
  if (desktop?.isShortcutOpen() !== false) await uiModule.open(async () => addDestokPage());
}

/** Pays power for the day's first start from the desktop. */
export function check(): void {
  if (!miniGameService.getAppApiInstance().desktop?.isStartedFromIt()) return;
  report('抖音桌面进入');
  payOnce(LAST_PAID_DAY, getCurrDateDayString());
}
