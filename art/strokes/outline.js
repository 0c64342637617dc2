/** The points of a path of M, L, Q, C and Z, its curves cut into short pieces. */
export function* outlineOf(path) {
  let last;
  for (const [, numbers] of path.matchAll(/[MLQC]([^MLQCZ]*)/g)) {
    const values = numbers
      .trim()
      .split(/[\s,]+/)
      .map(Number);
    const points = [];
    for (let i = 0; i < values.length; i += 2) points.push({ x: values[i], y: values[i + 1] });
    const curve = last ? [last, ...points] : points;
    const pieces = points.length === 1 ? 1 : 16;
    for (let i = 1; i <= pieces; i++) yield onCurve(curve, i / pieces);
    last = points.at(-1);
  }
}

/** A place on a curve of any degree, its share of the way along. */
function onCurve(points, share) {
  if (points.length === 1) return points[0];
  const between = points.slice(1).map((point, i) => ({
    x: points[i].x + (point.x - points[i].x) * share,
    y: points[i].y + (point.y - points[i].y) * share,
  }));
  return onCurve(between, share);
}

/** A closed outline with as few of its points as stay within a leeway of all. */
export function simplified(points, leeway) {
  const start = points[0];
  const far = furthest(points, (point) => Math.hypot(point.x - start.x, point.y - start.y)).index;
  return [
    ...keep(points.slice(0, far + 1), leeway).slice(0, -1),
    ...keep([...points.slice(far), start], leeway).slice(0, -1),
  ];
}

function keep(line, leeway) {
  const [start, end] = [line[0], line.at(-1)];
  const { index, value } = furthest(line, (point) => distanceToSegment(point, start, end));
  if (value <= leeway) return [start, end];
  return [
    ...keep(line.slice(0, index + 1), leeway).slice(0, -1),
    ...keep(line.slice(index), leeway),
  ];
}

function furthest(points, measure) {
  let found = { index: 0, value: 0 };
  points.forEach((point, index) => {
    const value = measure(point);
    if (value > found.value) found = { index, value };
  });
  return found;
}

function distanceToSegment(point, a, b) {
  const way = { x: b.x - a.x, y: b.y - a.y };
  const square = way.x ** 2 + way.y ** 2 || 1;
  const along = ((point.x - a.x) * way.x + (point.y - a.y) * way.y) / square;
  const share = Math.min(1, Math.max(0, along));
  return Math.hypot(point.x - a.x - share * way.x, point.y - a.y - share * way.y);
}
