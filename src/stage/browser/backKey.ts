import { isReloading, reload } from './reload';

interface Way {
  readonly isOpen: boolean;
  take(): void;
}

/** Marks the step of the page's history on which the game has a way back itself. */
const AWAY = 'away';
const isAway = (): boolean => history.state === AWAY;

/**
 * Phones go back in the page's history, by a key or a swipe from the screen's edge. So the page
 * stands one step further there for as long as the game has a way back itself. That step is made
 * once, by a touch, for browsers skip all others; afterwards the page only moves between the two.
 */
export function followBackKey(way: Way): void {
  let hasStep = isAway(); // as after a reload
  let isMoving = false;

  const follow = () => {
    if (!hasStep || isMoving || isReloading() || way.isOpen === isAway()) return;
    isMoving = true;
    history.go(way.isOpen ? 1 : -1);
  };
  const makeStep = () => {
    if (hasStep) return;
    hasStep = true;
    history.pushState(AWAY, '');
  };

  for (const type of ['touchend', 'mouseup']) addEventListener(type, makeStep, { capture: true });
  addEventListener('popstate', () => {
    isMoving = false;
    if (isReloading()) {
      reload(); // this step has stopped it
      return;
    }
    if (way.isOpen && !isAway()) way.take();
    follow();
  });
  setInterval(follow, 100);
}
