import { watchVideo } from '../../framework/boxes';
import { gameConfig, modePower } from '../../framework/gameConfig';
import { gameManager } from '../../framework/gameManager';
import { GAME_MODE, MODE_NAME_MAP, modes } from '../../framework/modes';
import { colours, pressable, write } from '../../framework/parts';
import { userService } from '../../framework/userService';
import {
  Component,
  click,
  Drawing,
  drawing,
  Node,
  type NodeProps,
  type Shape,
  sprite,
  text,
} from '../../stage';
import { PAGE } from '../levels/enums';
import { MainRoot } from '../MainRoot';
import { kindOf } from './modeKinds';
import { enterLevel, hasPower } from './play';

/** A way into a mode. Some modes open only after videos; the button shows how many were seen. */
abstract class ModeEntrance extends Component<{ mode: GAME_MODE }> {
  override onLoad(): void {
    this.RefreshInfo();
  }

  RefreshInfo(): void {
    const { mode } = this.given;
    const isOpen = userService.getModeUnlocked(mode);
    const locked = this.node.find('locked');
    if (locked) locked.active = !isOpen;
    const progress = this.node.find('progress');
    if (progress) progress.active = isOpen;
    const seen = userService.getModeAdCount(mode);
    write(this.node, 'AdProgress', `${seen}:${gameConfig.MODE_VIDEO_COUNT[mode]}`);
  }

  /** Shows a video that counts towards opening the mode; after the last one it is entered. */
  protected unlock(enter: () => unknown): void {
    const { mode } = this.given;
    watchVideo({
      label: `看广告解锁${MODE_NAME_MAP[mode]}`,
      onRewarded: () => userService.addModeAdCount(mode),
      onClosed: () => {
        if (userService.getModeAdCount(mode) >= gameConfig.MODE_VIDEO_COUNT[mode]) {
          userService.UnlockMode(mode);
          enter();
        }
        this.RefreshInfo();
      },
    });
  }
}

export class ModeBtn extends ModeEntrance {
  override RefreshInfo(): void {
    super.RefreshInfo();
    const { mode } = this.given;
    const { LevelSystem } = MainRoot;
    const levels = LevelSystem.GetLevelNumbers(mode);
    const reached = levels.filter((level) => level <= LevelSystem.GetFarLevel(mode));
    write(this.node, 'levelProgress', `${reached.length}:${levels.length}`);
    const { pale, shade } = kindOf(mode);
    const share = (reached.length - 1) / Math.max(1, levels.length - 1);
    this.node.find('bar')?.need(Drawing).clear().draw(bar(pale), bar(shade, share));
  }

  /** "1" starts the mode's current level, "0" opens its level menu, which costs power, too. */
  async OnEnterBtn(action: string): Promise<void> {
    const { mode } = this.given;
    const openMenu = () => MainRoot.UISystem.OpenPage(PAGE.LEVELMENU, { mode });
    const isMenu = action === '0';
    if (!userService.getModeUnlocked(mode)) this.unlock(isMenu ? openMenu : () => this.startFree());
    else if (!hasPower(mode)) return;
    else if (isMenu) {
      if (await openMenu()) userService.setPower(-modePower(mode), true, true);
    } else await enterLevel(mode);
  }

  /** After the last video nobody pays. */
  private async startFree(): Promise<void> {
    MainRoot.GotTips = false;
    await MainRoot.LevelSystem.LoadLevel(this.given.mode);
  }
}

/** Opens a mode that has no list of levels. */
export class DragonBtn extends ModeEntrance {
  OnEnterBtn(): void {
    const { mode } = this.given;
    if (!hasPower(mode)) return;
    const enter = () => gameManager.selectMode(mode);
    if (userService.getModeUnlocked(mode)) enter();
    else this.unlock(enter);
  }
}

/** Shown while videos are missing: a lock over the picture, and how many were seen. */
function lock({ width = 0, height = 0, y = 0 }: NodeProps, shut: NodeProps, seen: NodeProps): Node {
  const box = { x: -width / 2, y: -height / 2, width, height };
  return new Node(
    'locked',
    { active: false },
    drawing({ y }, { box, corner: 26, fill: colours.night, alpha: 0.5 }),
    sprite('things/lock', { height: 78, ...shut }),
    new Node(
      'seen',
      seen,
      drawing(
        {},
        { box: { x: -58, y: -21, width: 112, height: 42 }, corner: 21, fill: colours.white },
      ),
      sprite('ui/video', { name: 'AdIcon', width: 42, x: -28 }),
      text('0:1', { name: 'AdProgress', size: 25, color: 0xb3325f, x: 22 }),
    ),
  );
}

/** As long as the share of the levels that are behind the player; it always shows a beginning. */
const bar = (fill: number, share = 1): Shape => {
  const width = Math.max(36, 140 * share);
  return { box: { x: -70, y: -18, width, height: 36 }, corner: 18, fill };
};

/** A mode's card in the hall and in the mode menu, 222 x 232. */
export function modeCard(mode: GAME_MODE, place: NodeProps = {}): Node {
  const { name, picture } = modes[mode];
  const { field } = kindOf(mode);
  const view = { width: 206, height: 128, y: 44 };
  return pressable(
    {
      name: `Mode${mode}`,
      width: 222,
      height: 232,
      ...place,
      click: click(ModeBtn, 'OnEnterBtn', '1'),
    },
    sprite('ui/card', { width: 222, height: 232 }),
    sprite(field, view),
    sprite(picture, { width: 206, y: 44 }),
    text(name, { size: [...name].length > 5 ? 30 : 33, color: colours.ink, y: -44 }),
    new Node(
      'progress',
      { y: -84 },
      drawing({ name: 'bar' }),
      text('', { name: 'levelProgress', size: 25, color: colours.ink }),
    ),
    lock(view, { y: 46 }, { y: -84 }),
  ).add(ModeBtn, { mode });
}

/** The wide card of the dragon, 702 x 144. */
export const dragonCard = (place: NodeProps = {}): Node =>
  pressable(
    {
      name: 'DragonModeBtn',
      width: 702,
      height: 144,
      ...place,
      click: click(DragonBtn, 'OnEnterBtn'),
    },
    sprite('ui/card', { width: 702, height: 144 }),
    // The tint turns the blue field into the green of deep water.
    sprite('ui/field-blue', { width: 686, height: 128, y: 3, color: 0xccffdb }),
    sprite('modes/call-the-dragon-wide', { width: 686, y: 5 }),
    text(modes[GAME_MODE.CALLDRAGON].name, {
      font: 'title',
      size: 54,
      color: colours.white,
      outline: { color: 0x14677c, width: 11 },
      y: 3,
    }),
    lock({ width: 686, height: 128, y: 3 }, { x: 158, y: 4 }, { x: 262, y: 2 }),
  ).add(DragonBtn, { mode: GAME_MODE.CALLDRAGON });
