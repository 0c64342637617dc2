// Small changes to SVG text. All drawings here are written by hand or by one program, so plain text search is enough.

/** The drawing's own field: { x, y, width, height }. */
export function fieldOf(svg) {
  const [x, y, width, height] = svg
    .match(/viewBox="([^"]+)"/)[1]
    .split(/[ ,]+/)
    .map(Number);
  return { x, y, width, height };
}

/** The same drawing with another field; the size in pixels follows from the field. */
export function withField(svg, { x, y, width, height }) {
  const root = svg.match(/<svg[^>]*>/)[0];
  const changed = root
    .replace(/ (width|height)="[^"]*"/g, '')
    .replace(
      /viewBox="[^"]*"/,
      `viewBox="${x} ${y} ${width} ${height}" width="${width}" height="${height}"`,
    );
  return svg.replace(root, changed);
}

export function withInside(svg, change) {
  const start = svg.indexOf('>', svg.indexOf('<svg')) + 1;
  const end = svg.lastIndexOf('</svg>');
  return svg.slice(0, start) + change(svg.slice(start, end)) + svg.slice(end);
}

export const mirrored = (svg) => {
  const { x, width } = fieldOf(svg);
  return withInside(
    svg,
    (inside) => `<g transform="translate(${2 * x + width} 0) scale(-1 1)">${inside}</g>`,
  );
};

export const recoloured = (svg, colour) => svg.replaceAll('currentColor', colour);
