import { veil } from '../../framework/boxes/dialog';
import { switchRow } from '../../framework/boxes/switches';
import { GAME_EVENT } from '../../framework/events';
import { button, colours, panel } from '../../framework/parts';
import { click, clickBack, Node, stage } from '../../stage';
import { MainRoot, type PageData } from '../MainRoot';
import { PageBase } from './PageBase';

/** Levels that run against time wait as long as it is open. */
class PausePage extends PageBase {
  protected override readonly halts = true;

  override OnPageOpen(data: PageData): void {
    super.OnPageOpen(data);
    stage.bus.emit(GAME_EVENT.GAME_PAUSE);
  }

  override OnPageClose(): void {
    stage.bus.emit(GAME_EVENT.GAME_RESUME);
    super.OnPageClose();
  }

  /** Costs no power. The page goes as soon as the level stands again. */
  async OnRestartBtn(): Promise<void> {
    await MainRoot.LevelSystem.LoadLevel(this.m_mode);
  }
}

export function pausePage(): Node {
  const foot = { width: 270, y: -180 };
  const sheet = panel(
    { name: 'Content', title: '暂停', height: 600 },
    switchRow('sound', 138),
    switchRow('vibrate', -2),
    button({
      name: 'BtnRestart',
      colour: 'white',
      label: '重来',
      sign: 'ui/sign-again',
      signColour: colours.green,
      x: -145,
      ...foot,
      click: click(PausePage, 'OnRestartBtn'),
    }),
    button({
      name: 'BtnGoOn',
      colour: 'green',
      label: '继续',
      x: 143,
      ...foot,
      click: clickBack(PausePage, 'ClosePage'),
    }),
  );
  return new Node('PausePage', { order: 1 }, veil(), sheet).add(PausePage);
}
