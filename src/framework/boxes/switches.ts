import { Button, Component, click, Node, type PictureName, sprite, text } from '../../stage';
import { colours, Toggle, toggle } from '../parts';
import { soundManager } from '../soundManager';

type SwitchName = 'sound' | 'yxsound' | 'vibrate';

interface SwitchKind {
  isOn(): boolean;
  set(on: boolean): void;
  /** The tint deepens the field, so that the white sign stands out. */
  look: { words: string; sign: PictureName; field: PictureName; tint: number };
}

const switches: Record<SwitchName, SwitchKind> = {
  sound: {
    isOn: () => soundManager.isSoundEnabled(),
    set: (on: boolean) => soundManager.setSoundEnabled(on),
    look: { words: '音乐', sign: 'ui/sign-music', field: 'ui/field-pink', tint: 0xffb0c0 },
  },
  yxsound: {
    isOn: () => soundManager.isyxSoundEnabled(),
    set: (on: boolean) => soundManager.setyxSoundEnabled(on),
    look: { words: '音效', sign: 'ui/sign-sound', field: 'ui/field-blue', tint: 0xb0d8ff },
  },
  vibrate: {
    isOn: () => soundManager.isVibrateEnabled(),
    set: (on: boolean) => soundManager.setVibrateEnabled(on),
    look: { words: '震动', sign: 'ui/sign-vibration', field: 'ui/field-amber', tint: 0xffd49a },
  },
};

/** Follows the sound manager, whoever changes it. */
class Switch extends Component<{ name: SwitchName }> {
  override update(): void {
    this.node.getBelow(Toggle)?.show(switches[this.given.name].isOn());
  }

  flip(): void {
    const { isOn, set } = switches[this.given.name];
    set(!isOn());
    // Both follow the new state: what was just switched off stays silent.
    soundManager.playSound('anNiu');
    soundManager.playVibrate();
  }
}

/** A row with one of the player's switches; a tap anywhere on it flips the switch. */
export function switchRow(name: SwitchName, y: number): Node {
  const { words, sign, field, tint } = switches[name].look;
  const place = { x: -216 };
  return new Node(
    `${name}Item`,
    { y, width: 552, height: 120 },
    sprite('ui/well', { width: 552, height: 120 }),
    sprite(field, { width: 80, height: 80, color: tint, ...place }),
    sprite(sign, { width: 60, ...place }),
    text(words, { size: 44, color: colours.ink, anchorX: 0, x: -150 }),
    toggle({ x: 188 }),
  )
    .add(Switch, { name })
    .add(Button, { click: click(Switch, 'flip') });
}
