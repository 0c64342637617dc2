import { uiModule } from '../../framework/boxes';
import { gameConfig } from '../../framework/gameConfig';
import type { GAME_MODE } from '../../framework/modes';
import { colours, pressable } from '../../framework/parts';
import { REWARD_TYPE, userService } from '../../framework/userService';
import {
  Component,
  click,
  Label,
  type Node,
  type NodeProps,
  Sprite,
  sprite,
  text,
} from '../../stage';
import { MainRoot } from '../MainRoot';
import { enterLevel, hasPower } from './play';

type State = 'open' | 'far' | 'locked';

const looks = {
  open: { picture: 'ui/level-open', color: colours.violet, outline: undefined },
  far: {
    picture: 'ui/level-far',
    color: colours.white,
    outline: { color: 0xb8430a, width: 11 },
  },
  locked: { picture: 'ui/level-locked', color: colours.locked, outline: undefined },
} as const;

/** One level in a level menu: starts it, or opens a locked one for keys or a video. */
export class LevelBtn extends Component<{
  mode: GAME_MODE;
  level: number;
  /** All buttons of the menu are below it. */
  list: Node;
  plate: Node;
  number: Node;
  lock: Node;
}> {
  private shown?: State;

  override onLoad(): void {
    this.Refresh();
  }

  get locked(): boolean {
    return this.standing === 'locked';
  }

  private get standing(): State {
    const { mode, level } = this.given;
    const { LevelSystem } = MainRoot;
    const unlocked = LevelSystem.GetUnlockLevel(mode);
    if (!unlocked.includes(level)) return 'locked';
    const isFarthest = level === LevelSystem.GetFarLevel(mode);
    const next = LevelSystem.GetNextLevel(mode, level);
    return isFarthest || !unlocked.includes(next) ? 'far' : 'open';
  }

  /** Shows the level's state; the little man stands on the farthest one. */
  Refresh(): void {
    const { node, standing: state } = this;
    const { mode, level } = this.given;
    const man = node.find('man');
    if (man) man.active = level === MainRoot.LevelSystem.GetFarLevel(mode);
    if (state === this.shown) return;
    this.shown = state;
    const { picture, color, outline } = looks[state];
    const { plate, number, lock } = this.given;
    plate.need(Sprite).picture = picture;
    lock.active = this.locked;
    number.need(Label).restyle({ color, outline, size: this.locked ? 48 : 56 });
    number.y = this.locked ? 24 : 8;
  }

  async ClickUpNew(): Promise<void> {
    if (this.locked) this.offerUnlock();
    else await this.enter();
  }

  /** Where videos open levels, all of them ask for power first. */
  async ClickUp(): Promise<void> {
    if (!hasPower(this.given.mode)) return;
    if (this.locked) this.offerVideo();
    else await this.enter();
  }

  private async enter(): Promise<void> {
    const { mode, level } = this.given;
    await enterLevel(mode, level);
  }

  private offerVideo(): void {
    uiModule.showDialogBox({
      title: '解锁关卡',
      message: '欣赏小视频解锁这一关',
      ok: '欣赏',
      cancel: '不了',
      picture: 'things/lock-open',
      video: '看视频提前解锁关卡',
      onResult: (ok) => {
        if (ok) this.unlock(0);
      },
    });
  }

  private offerUnlock(): void {
    const { CONSUME_PASS_KEY: price, ADD_ONCE_KEY } = gameConfig;
    if (userService.getKey() < price) {
      uiModule.showUserPropGet(REWARD_TYPE.KEY, ADD_ONCE_KEY);
      return;
    }
    uiModule.showDialogBox({
      title: '解锁关卡',
      message: `消耗${price}把钥匙解锁这一关`,
      ok: '解锁',
      cancel: '不了',
      picture: 'things/lock-open',
      onResult: (ok) => {
        if (ok) this.unlock(price);
      },
    });
  }

  private unlock(price: number): void {
    // Two fingers ask for two levels, and the keys are enough for one.
    if (userService.getKey() < price) {
      this.offerUnlock();
      return;
    }
    const { mode, level } = this.given;
    userService.setKey(-price);
    MainRoot.LevelSystem.ChangeLevel(level, mode);
    for (const button of this.given.list.getAllBelow(LevelBtn)) button.Refresh();
    uiModule.showMessageBox(`第${level}关已解锁`);
  }
}

/** What a tap on a level's button calls. */
export type LevelTap = 'ClickUpNew' | 'ClickUp';

export function levelButton(
  mode: GAME_MODE,
  level: number,
  list: Node,
  { tap, ...place }: NodeProps & { tap: LevelTap },
): Node {
  const plate = sprite('ui/level-open', { name: 'plate' });
  const number = text(String(level), { name: 'LevelNum', size: 56 });
  const lock = sprite('ui/sign-lock', { width: 44, y: -24, color: colours.locked });
  const man = sprite('figures/man-happy', { name: 'man', height: 114, x: 52, y: 109 });
  return pressable(
    {
      name: `Level${level}`,
      width: 140,
      height: 148,
      ...place,
      click: click(LevelBtn, tap),
    },
    plate,
    number,
    lock,
    man,
  ).add(LevelBtn, { mode, level, list, plate, number, lock });
}
