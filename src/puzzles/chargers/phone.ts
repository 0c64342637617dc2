/*
 * Shows a phone that sleeps until isCharging is set, then wakes and fills its battery bar by bar,
 * again and again. phone builds the nodes and hands them to Phone, whose show redraws screen and
 * battery after each change. Level_JOT_ChongDian sets isCharging as plugs go in and out, and reads
 * it to see whether all phones have power.
 */
import { colours } from '../../framework/parts';
import { Face, face } from '../../kit/face';
import { hop } from '../../kit/hop';
import { Component, Drawing, drawing, Node, type Shape, sprite } from '../../stage';

export const PHONE = { width: 136, height: 224 };
const CELLS = 4;

/** Tired until it gets power. */
export class Phone extends Component<{ face: Node; battery: Node; sleep: Node; screen: Node }> {
  private charging = false;
  private cells = 0;

  override onLoad(): void {
    this.show();
    // Keeps ticking without power too, but then changes nothing.
    this.every(0.5, () => {
      if (!this.charging) return;
      // Goes 1, 2, 3, 4 and then 4 % 4 + 1 = 1, so at least one bar stays lit while it charges.
      this.cells = (this.cells % CELLS) + 1;
      this.show();
    });
    const { sleep } = this.given;
    // Both ends are worked out from y as it is on loading, so the picture doesn't wander off over
    // time.
    sleep
      .tween()
      .to(1.2, { y: sleep.y + 14 }, 'sineInOut')
      .to(1.2, { y: sleep.y }, 'sineInOut')
      .forever();
  }

  get isCharging(): boolean {
    return this.charging;
  }
  set isCharging(charging: boolean) {
    // Setting the same state again must neither start the bars anew nor make the phone hop.
    if (charging === this.charging) return;
    this.charging = charging;
    // The first bar shows at once instead of at the next tick.
    this.cells = charging ? 1 : 0;
    this.given.face.need(Face).look = charging ? 'happy' : 'asleep';
    this.given.sleep.active = !charging;
    if (charging) hop(this.node, 2, 18);
    this.show();
  }

  private show(): void {
    const { battery, screen } = this.given;
    const [empty, full] = [0xd9cdea, colours.green];
    const bars = Array.from(
      { length: CELLS },
      (_, i): Shape => ({
        box: { x: -36 + i * 18, y: -10, width: 14, height: 20 },
        corner: 4,
        fill: i < this.cells ? full : empty,
      }),
    );
    battery
      .need(Drawing)
      .clear()
      .draw(...bars);
    const box = {
      x: -PHONE.width / 2 + 10,
      y: -PHONE.height / 2 + 10,
      width: PHONE.width - 20,
      height: PHONE.height - 20,
    };
    screen
      .need(Drawing)
      .clear()
      .draw({ box, corner: 18, fill: this.charging ? 0xe3f8ff : 0xb7a8d6 });
  }
}

/** In the colour of its plug. */
export function phone(color: number, place: { x: number; y: number }): Node {
  const { width, height } = PHONE;
  const box = { x: -width / 2, y: -height / 2, width, height };
  const shell = drawing(
    {},
    { box: { ...box, y: box.y - 8 }, corner: 28, fill: colours.lavender },
    { box, corner: 28, fill: color },
  );
  // Screen and battery start empty; show draws them on loading.
  const screen = drawing();
  const battery = drawing({ y: height / 2 - 40 });
  const eyes = face({ size: 42, look: 'asleep', y: -4 });
  const sleep = sprite('things/sleep', { height: 56, x: 62, y: 96 });
  return new Node('phone', { ...place, width, height }, shell, screen, battery, eyes, sleep).add(
    Phone,
    { face: eyes, battery, sleep, screen },
  );
}
