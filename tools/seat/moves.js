/** Pixels and seconds by which a thumb on the bus misses. */
const BESIDE = 7;
const LATE = 0.07;
/** Pixels a second. */
const SPEED = 450;
/** Steps of a tap. */
const TAP = 4;

/**
 * Reads "tap 195,700; wait 0.5; draw 100,600 200,500 in 0.4". Answers what fingers do and, as plain
 * numbers, how many steps of 1/60 s pass between.
 */
export function readMoves(text, isExact) {
  const off = (most) => (isExact ? 0 : (Math.random() + Math.random() - 1) * most);
  const stepsIn = (seconds) => Math.max(0, Math.round((seconds + off(LATE)) * 60));
  const place = (word) => {
    const [x, y] = word.split(',').map(Number);
    return { x: x + off(BESIDE), y: y + off(BESIDE) };
  };
  return text
    .split(';')
    .map((move) => move.trim())
    .filter(Boolean)
    .flatMap((move) => {
      const [verb, ...words] = move.split(/\s+/);
      const points = words.filter((word) => /^[\d.]+,[\d.]+$/.test(word)).map(place);
      const seconds = words.includes('in') ? Number(words[words.indexOf('in') + 1]) : undefined;
      const [first, last] = [points[0], points.at(-1)];
      if (verb === 'wait') return [stepsIn(Number(words[0]))];
      if (!first) throw new Error(`"${move}" names no place such as 195,700`);
      if (verb === 'tap') return [['down', first], TAP, ['up', first], 1];
      if (verb === 'down' || verb === 'up') return [[verb, first], 1];
      if (verb === 'move') return along(points, seconds);
      if (verb === 'pair') return pair(points, seconds);
      if (verb === 'draw') return [['down', first], 1, ...along(points, seconds), ['up', last], 1];
      throw new Error(`"${move}" is no move`);
    });
}

/** Two fingers, each from one place to another: what the second one does names it. */
function pair([from, to, otherFrom, otherTo], seconds) {
  const byTheOther = (move) => (typeof move === 'number' ? move : [...move, 1]);
  const ways = along([from, to], seconds ?? 0.4);
  const others = along([otherFrom, otherTo], seconds ?? 0.4).map(byTheOther);
  return [
    ['down', from],
    ['down', otherFrom, 1],
    1,
    ...ways.flatMap((move, i) => (typeof move === 'number' ? [move] : [move, others[i]])),
    ['up', to],
    ['up', otherTo, 1],
    1,
  ];
}

const lengthOf = (from, to) => Math.hypot(to.x - from.x, to.y - from.y);

/** A finger's places in each step on its way through the points. */
function along(points, seconds) {
  const lengths = points.slice(1).map((point, i) => lengthOf(points[i], point));
  const whole = lengths.reduce((sum, length) => sum + length, 0);
  const count = Math.max(2, Math.round((seconds ?? whole / SPEED) * 60));
  return Array.from({ length: count }, (_, step) => {
    let rest = (whole * (step + 1)) / count;
    let i = 0;
    while (i < lengths.length - 1 && rest > lengths[i]) rest -= lengths[i++];
    const [from, to] = [points[i], points[i + 1] ?? points[i]];
    const share = lengths[i] ? Math.min(1, rest / lengths[i]) : 1;
    const at = { x: from.x + (to.x - from.x) * share, y: from.y + (to.y - from.y) * share };
    return [['move', at], 1];
  }).flat();
}
