import { Button, click, Node, type PictureName, sprite, text } from '../../stage';
import { colours, panel, Toggle, toggle } from '../parts';
import { soundManager } from '../soundManager';
import { Dialog, dialog } from './dialog';

const switches = {
  sound: {
    isOn: () => soundManager.isSoundEnabled(),
    set: (on: boolean) => soundManager.setSoundEnabled(on),
  },
  yxsound: {
    isOn: () => soundManager.isyxSoundEnabled(),
    set: (on: boolean) => soundManager.setyxSoundEnabled(on),
  },
  vibrate: {
    isOn: () => soundManager.isVibrateEnabled(),
    set: (on: boolean) => soundManager.setVibrateEnabled(on),
  },
};
type Switch = keyof typeof switches;

/** The switches follow the sound manager, whoever changes it. */
class GameSetting extends Dialog {
  override update(): void {
    for (const name of ['sound', 'yxsound', 'vibrate'] as const)
      this.node.find(`${name}Item`)?.getBelow(Toggle)?.show(switches[name].isOn());
  }

  onBtnSwitchSet(name: Switch): void {
    const { isOn, set } = switches[name];
    set(!isOn());
    // Both follow the new state: what was just switched off stays silent.
    soundManager.playSound('anNiu');
    soundManager.playVibrate();
  }

  onBtnClose(): void {
    soundManager.playSound('anNiu');
    soundManager.playVibrate();
    this.hideAction();
  }
}

interface Row {
  words: string;
  sign: PictureName;
  field: PictureName;
  /** Deepens the field, so that the white sign stands out. */
  tint: number;
}

function row(name: Switch, y: number, { words, sign, field, tint }: Row): Node {
  const label = text(words, { size: 44, color: colours.ink, anchorX: 0, x: -150 });
  return new Node(
    `${name}Item`,
    { y, width: 552, height: 120 },
    sprite('ui/well', { width: 552, height: 120 }),
    sprite(field, { width: 80, height: 80, x: -216, color: tint }),
    sprite(sign, { width: 60, height: 60, x: -216 }),
    label,
    toggle({ x: 188 }),
  ).add(Button, { click: click(GameSetting, 'onBtnSwitchSet', name) });
}

const rows: Record<Switch, Row> = {
  sound: { words: '音乐', sign: 'ui/sign-music', field: 'ui/field-pink', tint: 0xffb0c0 },
  yxsound: { words: '音效', sign: 'ui/sign-sound', field: 'ui/field-blue', tint: 0xb0d8ff },
  vibrate: { words: '震动', sign: 'ui/sign-vibration', field: 'ui/field-amber', tint: 0xffd49a },
};

export function gameSetting(): Node {
  const center = panel(
    { name: 'center', title: '游戏设置', height: 560, close: click(GameSetting, 'onBtnClose') },
    row('sound', 118, rows.sound),
    row('yxsound', -22, rows.yxsound),
    row('vibrate', -162, rows.vibrate),
  );
  return dialog('gameSetting', center).add(GameSetting, { panel: center });
}
