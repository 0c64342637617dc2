/*
 * A dialog with a treasure box whose bar fills a little with each tap and which opens when the bar
 * is full. One early tap plays a video instead of shaking the box, and the end of that video fills
 * the bar at once. `taps` picks the video and the size of the shake, `filled` decides the opening,
 * and `WasOpen` shuts off further taps while the page waits to close.
 */
import { watchVideo } from '../framework/boxes';
import { Dialog, dialog } from '../framework/boxes/dialog';
import { gameConfig } from '../framework/gameConfig';
import { miniGameService } from '../framework/miniGameService';
import { button, ProgressBar, panel, popIn, progressBar } from '../framework/parts';
import { click, type Node, Sprite, sprite, stage } from '../stage';

/** What a tap adds to the bar. */
const TAP = 0.1;
/** Degrees; the box shakes more from tap to tap, then begins again. */
const SHAKES = [5, 9, 14];

class CrazyClickPage extends Dialog<{ box: Node; bar: Node; onComplete?(): void }> {
  private taps = 0;
  private filled = 0;
  private WasOpen = false;
  /** The tap that plays a video: the third or the fourth. */
  private readonly ejectTimes = 3 + Math.floor(stage.random() * 2);

  OnBtnClick(): void {
    if (this.WasOpen) return;
    this.taps++;
    this.fill(this.filled + TAP);
    // An exact match, so later taps can't start a second video. `onRewarded` does nothing: the
    // opening hangs on `onClosed` alone.
    if (this.taps === this.ejectTimes)
      watchVideo({ label: '打开宝箱', onRewarded() {}, onClosed: () => this.fill(1) });
    else this.shake();
  }

  override onDestroy(): void {
    miniGameService.getAppApiInstance().hideBanner();
  }

  private fill(share: number): void {
    this.filled = Math.min(1, share);
    this.given.bar.need(ProgressBar).share = this.filled;
    // `Math.min` caps the share at exactly 1, so this comparison also holds when a tap would
    // overshoot.
    if (this.filled === 1) this.open();
  }

  private shake(): void {
    const { box } = this.given;
    // Taps 1 to 4 pick 5, 9, 14 and again 5 degrees.
    const angle = SHAKES[(this.taps - 1) % SHAKES.length];
    // A tap may come in mid-swing; the old swing has to end, and the box to stand straight, before
    // the next one starts.
    box.stopTweens();
    box.angle = 0;
    box.tween().to(0.06, { angle }).to(0.12, { angle: -angle }).to(0.08, { angle: 0 });
  }

  private open(): void {
    if (this.WasOpen) return;
    this.WasOpen = true;
    const { box, onComplete } = this.given;
    box.stopTweens();
    box.angle = 0;
    box.need(Sprite).picture = 'things/treasure-open';
    popIn(box);
    // Leaves the open box in sight for two seconds; `onComplete` runs before the page is hidden.
    this.after(2, () => {
      if (gameConfig.OVER_SWICH_BOX === 1) miniGameService.getAppApiInstance().showAppBoxAD();
      onComplete?.();
      this.hideAction();
    });
  }
}

/** A treasure box that opens after a few taps and a video. */
export function crazyClickPage(onComplete?: () => void): Node {
  const box = sprite('things/treasure', { name: 'CrazyClickSp', width: 172, y: 96 });
  const bar = progressBar({ name: 'CrazyProcess', width: 500, y: -82 });
  const sheet = panel(
    { name: 'CrazyClickPage', title: '开宝箱', height: 640 },
    sprite('ui/rays', { width: 460, height: 460, y: 96 }),
    box,
    bar,
    button({
      name: 'btClick',
      colour: 'orange',
      label: '快点我！',
      size: 54,
      width: 340,
      height: 132,
      y: -206,
      click: click(CrazyClickPage, 'OnBtnClick'),
    }),
  );
  return dialog('crazyClickPage', sheet).add(CrazyClickPage, {
    panel: sheet,
    box,
    bar,
    onComplete,
  });
}
