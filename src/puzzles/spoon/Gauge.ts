import { colours } from '../../framework/parts';
import {
  Component,
  Drawing,
  drawing,
  type Node,
  type NodeProps,
  type Shape,
  text,
} from '../../stage';

const WIDTH = 180;
const HEIGHT = 26;

const colourOf = (share: number): number =>
  share < 0.3 ? 0x4fc450 : share < 0.6 ? 0xffc531 : 0xf0446a;

/** Marks on the glass: one for each 50 g. */
const MARKS = 3;

/** How full the spoon is. */
class Gauge extends Component<{ fill: Node }> {
  set share(share: number) {
    const width = Math.max(HEIGHT, WIDTH * Math.min(1, share));
    const box = { x: -WIDTH / 2, y: -HEIGHT / 2, width, height: HEIGHT };
    const fill = this.given.fill.need(Drawing).clear();
    if (share > 0) fill.draw({ box, corner: HEIGHT / 2, fill: colourOf(share) });
  }
}

function gauge(full: string, place: NodeProps): Node {
  const box = { x: -WIDTH / 2 - 5, y: -HEIGHT / 2 - 5, width: WIDTH + 10, height: HEIGHT + 10 };
  const fill = drawing();
  const marks = Array.from({ length: MARKS - 1 }, (_, i): Shape => {
    const x = WIDTH * ((i + 1) / MARKS - 0.5);
    const line = [-1, 1].map((side) => ({ x, y: (side * HEIGHT) / 2 }));
    return { line, stroke: { color: colours.white, width: 5 } };
  });
  const look = { size: 30, color: colours.white, outline: { color: colours.violet, width: 8 } };
  return drawing(place, { box, corner: 18, fill: colours.deepViolet })
    .append(fill, drawing({}, ...marks), text(full, { ...look, x: WIDTH / 2 + 50 }))
    .add(Gauge, { fill });
}

export { Gauge, gauge };
