import { colours } from '../../framework/parts';
import { TIP, tipLine } from '../../kit/turns';
import { between, Drawing, drawing, type Node, type Point } from '../../stage';

/** Shows whoever has bought a tip what comes next: a ring to tap, or a bow from one place to another. */
export function showAdvice(sign: Node, way: readonly Point[]): void {
  const shapes = sign.need(Drawing).clear();
  const [from, to] = way;
  if (!from) return;
  if (!to) {
    const ring = { circle: from, radius: 58 };
    shapes.draw(
      { ...ring, stroke: { color: colours.white, width: 18 }, alpha: 0.85 },
      { ...ring, stroke: { color: TIP, width: 9, dash: [18, 20] } },
    );
    return;
  }
  const line = Array.from({ length: 21 }, (_, i) => {
    const { x, y } = between(from, to, i / 20);
    return { x, y: y + 90 * Math.sin((i / 20) * Math.PI) };
  });
  const head = { circle: to, radius: 19, fill: TIP, stroke: { color: colours.white, width: 7 } };
  shapes.draw(...tipLine(line), head);
}

export const adviceSign = (): Node => drawing({ name: 'advice', order: 1500 });
