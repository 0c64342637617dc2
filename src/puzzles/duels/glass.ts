import { Face, face } from '../../kit/face';
import { Component, Drawing, drawing, type Node, type Point, type Shape } from '../../stage';

/** From the water's edge at the rim, which is where the node is. */
const HALF = 118;
const DEEP = 250;
const FOOT = 88;
/** So high the surface stands above the rim before it breaks. */
const BULGE = 44;

/** Of a glass whose surface bulges by a share of what it bears. */
function water(share: number): Shape {
  const surface = Array.from({ length: 21 }, (_, i): Point => {
    const x = i / 10 - 1;
    return { x: x * HALF, y: 4 + BULGE * share * (1 - x * x) };
  });
  const foot = [
    { x: FOOT, y: -DEEP },
    { x: -FOOT, y: -DEEP },
  ];
  return { polygon: [...surface, ...foot], fill: 0x6cc4f7 };
}

/** A glass that is brim-full from the start. It minds each drop more than the one before. */
export class Glass extends Component<{ water: Node; face: Node }> {
  /** Where a drop lands. */
  surface: Point = { x: 0, y: 4 };

  /** 1 is as much as it bears. */
  fill(share: number): void {
    const { water: shown } = this.given;
    this.surface = { x: 0, y: 4 + BULGE * share };
    shown.need(Drawing).clear().draw(water(share));
    this.given.face.need(Face).look = share > 0.7 ? 'sad' : share > 0.35 ? 'wow' : 'calm';
    shown.tween().to(0.06, { scaleY: 1.02 }).to(0.12, { scaleY: 1 });
  }
}

export function glass(place: Point): Node {
  const shown = drawing({ name: 'water' }, water(0));
  const side = (x: number) => [
    { x: x * (HALF + 8), y: 0 },
    { x: x * (FOOT + 8), y: -DEEP - 10 },
  ];
  const line = [...side(-1), ...side(1).reverse()];
  const body = drawing(
    {},
    { line, stroke: { color: 0xffffff, width: 22 } },
    { line, stroke: { color: 0xb5dcf5, width: 12 } },
  );
  const own = face({ size: 62, y: -110 });
  return drawing({ name: 'CupNode', ...place })
    .append(shown, body, own)
    .add(Glass, { water: shown, face: own });
}
