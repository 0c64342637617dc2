import { Component, Drawing, drawing, insidePolygon, minus, Node } from '../../stage';
import type { Plot } from './lands';

const tones = {
  light: 0xc9ec97,
  dark: 0xb8e27f,
  /** Where somebody would live if he were let go. */
  wanted: 0xfff6c9,
  refused: 0xffb9c0,
} as const;
type Tone = keyof typeof tones;

/** A plot on which somebody can live; the node is its middle, wherever that is. */
export class NearObj extends Component<{ plot: Plot; tone: Tone; picture: Node }> {
  private readonly polygon = this.given.plot.outline.map((point) =>
    minus(point, this.given.plot.middle),
  );

  override onLoad(): void {
    this.show();
  }

  show(tone: Tone = this.given.tone): void {
    const { plot, picture } = this.given;
    const drawn = picture.need(Drawing).clear();
    if (plot.isSky && tone === this.given.tone) return;
    drawn.draw({ polygon: this.polygon, fill: tones[tone], stroke: { color: 0xffffff, width: 7 } });
  }

  /** Whether somebody's middle is over it, on the screen. */
  holds(one: Node): boolean {
    return insidePolygon(this.node.toLocal(one.worldMiddle), this.polygon);
  }
}

export function ground(name: string, plot: Plot, tone: Tone): Node {
  const picture = drawing({ name: 'picture', opacity: plot.isSky ? 110 : 255 });
  return new Node(name, plot.middle, picture).add(NearObj, { plot, tone, picture });
}
