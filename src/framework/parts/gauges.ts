import {
  Component,
  Drawing,
  drawing,
  Label,
  Node,
  type NodeProps,
  type Shape,
  sprite,
  text,
} from '../../stage';
import { colours } from './colours';
import { showNumber } from './words';

/** A bar that fills from the left. */
export class ProgressBar extends Component<{ fill: Node; room: number; least: number }> {
  /** 0 to 1. */
  set share(share: number) {
    const { fill, room, least } = this.given;
    const width = room * Math.min(1, share);
    fill.active = share > 0;
    fill.width = Math.max(least, width);
    // Its round ends need some room: what is shorter is squeezed.
    fill.scaleX = Math.min(1, width / least);
  }
}

type BarProps = NodeProps & { name?: string };

/** The big orange progress bar. */
export function progressBar({ name = 'progress', width = 620, ...props }: BarProps = {}): Node {
  const room = width - 16;
  const fill = sprite('ui/bar-orange', { x: -room / 2, y: 2, anchorX: 0, active: false });
  const track = sprite('ui/bar-track', { width, height: 52 });
  return new Node(name, { ...props, width, height: 52 }, track, fill).add(ProgressBar, {
    fill,
    room,
    least: 40,
  });
}

const stripe = (width: number, fill: number): Shape => ({
  box: { x: 0, y: -7, width, height: 14 },
  corner: 7,
  fill,
});

/** Shows the parts of what the big bar shows. */
class ThinBar extends ProgressBar {
  override set share(share: number) {
    const { fill, room, least } = this.given;
    fill.active = share > 0;
    const width = Math.max(least, room * Math.min(1, share));
    fill.need(Drawing).clear().draw(stripe(width, 0xfff27a));
  }
}

export function thinBar({ name = 'part', width = 560, ...props }: BarProps = {}): Node {
  const place = { x: -width / 2 };
  const fill = drawing({ ...place, active: false });
  const track = drawing(place, stripe(width, 0x2f8a45));
  return new Node(name, { ...props, width, height: 14 }, track, fill).add(ThinBar, {
    fill,
    room: width,
    least: 14,
  });
}

/** Seconds that run out: the number, and a ring that shrinks with it. */
export class Countdown extends Component<{ total: number; label: Node; ring: Node }> {
  /** Seconds left; may be a fraction. */
  set left(left: number) {
    const { total, label, ring } = this.given;
    showNumber(label.need(Label), Math.max(0, Math.ceil(left)));
    ring.need(Drawing).clear();
    const share = Math.min(1, left / total);
    if (share > 0) ring.need(Drawing).draw(remaining(share));
  }
}

const remaining = (share: number): Shape => ({
  arc: { x: 0, y: 0 },
  radius: 41,
  from: 90 - 360 * share,
  to: 90,
  stroke: { color: colours.orange, width: 11 },
});

/** The round countdown; levels place it at x 375, 298 below the screen's upper edge. */
export function countdown({
  name = 'countdown',
  seconds,
  ...props
}: BarProps & { seconds: number }): Node {
  const label = text(String(seconds), { name: 'seconds', size: 60, color: colours.ink });
  const ring = drawing({ name: 'ring' }, remaining(1));
  const face = sprite('ui/timer', { y: -4 });
  return new Node(name, { ...props, width: 112, height: 116 }, face, ring, label).add(Countdown, {
    total: seconds,
    label,
    ring,
  });
}
