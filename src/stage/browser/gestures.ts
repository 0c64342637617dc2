import { screen } from '../screen';
import { turnWheel } from '../scroll';
import type { Pointers } from './frame';
import type { Page } from './page';

/** With this key held, the mouse leaves its finger where it lets go; the next press is a second one. */
const PIN = 'Shift';

const phases = {
  pointerdown: 'down',
  pointermove: 'move',
  pointerup: 'up',
  pointercancel: 'lost',
} as const;

/** Tells what fingers and the mouse do on the canvas, and leaves no gesture to the browser. */
export function listenToPointers(page: Page, pointers: Pointers): void {
  const { canvas } = page;
  const listen = (type: keyof typeof phases) => {
    canvas.addEventListener(type, (event) => {
      const phase = phases[type];
      if (phase === 'down') canvas.setPointerCapture(event.pointerId);
      // A fast finger is reported several times between two frames.
      const events = phase === 'move' ? (event.getCoalescedEvents?.() ?? []) : [];
      for (const each of events.length > 0 ? events : [event]) {
        const place = page.toScreen(each);
        if (event.pointerType === 'mouse')
          pointers.reportMouse(each.timeStamp, phase, place, event.getModifierState(PIN));
        else pointers.report(each.timeStamp, event.pointerId, phase, place);
      }
    });
  };
  for (const type of ['pointerdown', 'pointermove', 'pointerup', 'pointercancel'] as const)
    listen(type);
  addEventListener('keyup', ({ key, timeStamp }) => {
    if (key === PIN) pointers.unpin(timeStamp);
  });
  canvas.addEventListener('wheel', (event) => {
    // Some browsers count lines.
    const way = event.deltaMode === WheelEvent.DOM_DELTA_LINE ? event.deltaY * 33 : event.deltaY;
    turnWheel(page.toScreen(event), (way * screen.width) / canvas.clientWidth);
  });
  refuseGestures();
}

/** No scrolling, refreshing, zooming, selecting and no menu under a long press. */
function refuseGestures(): void {
  const refused = [
    'contextmenu',
    'selectstart',
    'dragstart',
    'touchstart',
    'touchmove',
    'gesturestart',
    'dblclick',
  ];
  for (const type of refused)
    document.addEventListener(type, (event) => event.preventDefault(), { passive: false });
  const refuseZoom = (event: WheelEvent) => {
    if (event.ctrlKey) event.preventDefault();
  };
  document.addEventListener('wheel', refuseZoom, { passive: false });
}
