import { drawing, type Node, type Shape, stage } from '../stage';

/** Grass all over the screen, for whatever is seen from above. */
export function pasture(): Node {
  const { width, height } = stage;
  const tufts = Array.from({ length: 26 }, (_, i): Shape => {
    const x = (((i * 0.618) % 1) - 0.5) * width;
    const y = (i / 26 - 0.5) * height;
    const line = [
      { x: x - 14, y: y + 16 },
      { x, y },
      { x: x + 12, y: y + 20 },
    ];
    return { line, stroke: { color: 0x9bd264, width: 7 } };
  });
  const box = { x: -width / 2, y: -height / 2, width, height };
  return drawing({ name: 'bg' }, { box, fill: 0xaedd78 }, ...tufts);
}
