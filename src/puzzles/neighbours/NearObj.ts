import { Component, Drawing, drawing, insidePolygon, minus, Node, type Shape } from '../../stage';
import type { Plot } from './lands';

const tones = {
  light: [0xc9ec97, 0xffffff],
  dark: [0xb8e27f, 0xffffff],
  /** Where somebody would live if he were let go. */
  wanted: [0xfff6c9, 0xffffff],
  refused: [0xffb9c0, 0xffffff],
} as const;
type Tone = keyof typeof tones;

/** A plot on which somebody can live; the node is its middle, wherever that is. */
export class NearObj extends Component<{ plot: Plot; tone: Tone; picture: Node }> {
  private readonly polygon = this.given.plot.outline.map((point) =>
    minus(point, this.given.plot.middle),
  );

  private shapes(tone: Tone): Shape[] {
    const [fill, color] = tones[tone];
    return [{ polygon: this.polygon, fill, stroke: { color, width: 7 } }];
  }

  override onLoad(): void {
    this.show();
  }

  show(tone: Tone = this.given.tone): void {
    this.given.picture
      .need(Drawing)
      .clear()
      .draw(...this.shapes(tone));
  }

  /** Whether somebody's middle is over it, on the screen. */
  holds(one: Node): boolean {
    return insidePolygon(this.node.toLocal(one.worldMiddle), this.polygon);
  }
}

export function ground(name: string, plot: Plot, tone: Tone): Node {
  const picture = drawing({ name: 'picture' });
  return new Node(name, plot.middle, picture).add(NearObj, { plot, tone, picture });
}
