import { Blocker, Button, type Node, stage } from '../stage';
import { topTarget } from '../stage/touch';

const covers = (page: Node): boolean => page.getBelow(Blocker) !== undefined;

const canBeTapped = ({ node }: Button): boolean => topTarget(node.worldMiddle) === node;

/** What the phone's back key does. */
export const wayBack = {
  /** Before the first tap, and in the hall with nothing over it, the key leaves the game. */
  get isOpen(): boolean {
    return !stage.isIdle || stage.overlay.children.some(covers);
  },

  /** Taps the topmost page's own button for it; pages without one stay. */
  take(): void {
    if (stage.paused) return;
    const buttons = [stage.overlay, stage.canvas].flatMap((root) => root.getAllBelow(Button));
    buttons.find((button) => button.click?.isBack && canBeTapped(button))?.tap();
  },
};
