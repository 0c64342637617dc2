import { modePower } from '../../framework/gameConfig';
import type { GAME_MODE } from '../../framework/modes';
import { counter, write } from '../../framework/parts';
import { userService } from '../../framework/userService';
import { Component, type Node, type NodeProps } from '../../stage';
import { PageBase } from './PageBase';

/** Nobody counts his levels before. */
const LITTLE = 5;

class PowerLeft extends Component<{ badge: Node; mode?: GAME_MODE }> {
  override update(): void {
    const { badge, mode = this.node.getAbove<PageBase>(PageBase)?.m_mode ?? 0 } = this.given;
    const left = userService.getPower();
    badge.active = left <= LITTLE && modePower(mode) > 0;
    write(badge, 'count', `剩${left}`);
  }
}

/**
 * Lets a button that costs power tell how much is left, as soon as that is little. On a page it is
 * the page's mode that is paid for.
 */
export function tellPower(button: Node, place: NodeProps = {}, mode?: GAME_MODE): Node {
  const corner = { x: button.width / 2 - 48, y: button.height / 2, scale: 0.76 };
  const badge = counter({ name: 'powerLeft', picture: 'things/lightning', width: 138, ...corner });
  Object.assign(badge, { active: false, ...place });
  return button.append(badge).add(PowerLeft, { badge, mode });
}
