import { describe, expect, it } from 'vitest';
import { between, distance, lengthOf, minus, type Point, plus, times, turned } from '../../stage';
import { seeded } from '../../testing/player';
import { placeOn } from './nearest';
import { PAD } from './paper';
import { manyCharacters, newCharacter, type Problem } from './problems';
import { isCharacter, read, readOther } from './reading';

let random = seeded(7);
/** Around 0, most often within 1 of it. */
const deviation = () => Math.sqrt(-2 * Math.log(random())) * Math.cos(2 * Math.PI * random());
const nearby = (place: Point, px: number): Point =>
  plus(place, { x: px * deviation(), y: px * deviation() });

interface Thumb {
  /** The most px in a second; it may be less than half as fast. */
  speed: number;
  /** So many px a stroke lies beside its place. */
  beside?: number;
  /** Means every stroke a little differently: both ends wander by so much of its length. */
  wander?: number;
}

const hasty: Thumb = { speed: 3000 };
const calm: Thumb = { speed: 800 };
/** One thumb of a hand that also holds the phone. */
const careless: Thumb = { speed: 3000, beside: 20, wander: 0.15 };

/**
 * Writes a line as people do on the bus: some 12 px beside, 5 degrees tilted, a tenth too long or too
 * short, and often resting at both ends. One touched place for each step of the game.
 */
function write(line: readonly Point[], { speed, beside = 12, wander = 0 }: Thumb): Point[] {
  const length = lengthOf(line);
  const middle = between(line[0], line[line.length - 1], 0.5);
  const [tilt, size] = [5 * deviation(), 1 + 0.1 * deviation()];
  const off = nearby({ x: 0, y: 0 }, beside);
  const [start, end] = [0, 1].map(() => nearby({ x: 0, y: 0 }, Math.min(26, wander * length)));
  let passed = 0;
  const meant = line.map((place, i) => {
    passed += i > 0 ? distance(line[i - 1], place) : 0;
    const other = plus(place, between(start, end, passed / length));
    return plus(plus(middle, off), times(turned(minus(other, middle), tilt), size));
  });
  const rest = (place: Point) =>
    random() < 0.35 ? Array.from({ length: 2 + 6 * random() }, () => nearby(place, 2)) : [];
  const seconds = 0.12 + length / (speed * (0.4 + 0.6 * random()));
  const steps = Math.ceil(60 * seconds);
  const way = Array.from({ length: steps + 1 }, (_, step) => {
    const share = step / steps;
    return nearby(placeOn(meant, share * share * (3 - 2 * share)), 0.7);
  });
  return [...rest(meant[0]), ...way, ...rest(meant[meant.length - 1])];
}

const THUMBS = 300;

/** What share of the thumbs that write a line is understood. */
function shareOf(
  line: readonly Point[],
  thumb: Thumb,
  isUnderstood: (stroke: Point[]) => boolean,
): number {
  random = seeded(7); // so that no level depends on those before it
  const onPad = line.map((place) => times(place, PAD));
  const strokes = Array.from({ length: THUMBS }, () => write(onPad, thumb));
  return strokes.filter(isUnderstood).length / THUMBS;
}

/** Of a stroke that ends in a short piece after several others. */
const withoutHook = (line: readonly Point[]): readonly Point[] =>
  line.length > 4 && lengthOf(line.slice(-2)) < lengthOf(line) / 4 ? line.slice(0, -1) : line;

const problems = [...newCharacter, ...manyCharacters];

/** Names the characters for which fewer thumbs are understood. */
function hard(
  kind: 'lines' | 'others',
  least: number,
  share: (problem: Problem, line: readonly Point[], made: string) => number,
): string[] {
  return problems.flatMap((problem) =>
    problem.strokes
      .filter(([made]) => problem[kind][made])
      .map(([made, line]) => [made, share(problem, line, made)] as const)
      .filter(([, understood]) => understood < least)
      .map(([made, understood]) => `${problem.id}, ${made}: ${understood}`),
  );
}

describe('a stroke is understood', () => {
  it.each([
    ['hasty', hasty],
    ['calm', calm],
  ])('as it was meant, of 95 %s thumbs in 100', (_, thumb) => {
    const answers = hard('lines', 0.95, (problem, line, made) =>
      shareOf(line, thumb, (stroke) => read(problem, stroke, PAD) === made),
    );
    expect(answers).toEqual([]);
  });

  it.each([
    ['', (line: readonly Point[]) => line],
    [' that leave out hooks', withoutHook],
  ])('as one answer or another, of 99 careless thumbs%s in 100', (_, shape) => {
    const answers = hard('lines', 0.99, (problem, line) =>
      shareOf(shape(line), careless, (stroke) => isCharacter(read(problem, stroke, PAD))),
    );
    expect(answers).toEqual([]);
  });

  it('when it makes a character that nobody asks for', () => {
    const others = hard('others', 0.95, (problem, line, made) =>
      shareOf(
        line,
        hasty,
        (stroke) =>
          !isCharacter(read(problem, stroke, PAD)) && readOther(problem, stroke, PAD) === made,
      ),
    );
    expect(others).toEqual([]);
  });
});

/** A straight line anywhere, or now and then a tap. */
function nonsense(): Point[] {
  const anywhere = () => times({ x: random() - 0.5, y: random() - 0.5 }, PAD);
  const [start, end] = [anywhere(), anywhere()];
  if (random() < 0.25) return [start];
  return Array.from({ length: 16 }, (_, i) => between(start, end, i / 15));
}

it('nonsense makes a character some 3 times of 60 at most', () => {
  // Dots and slanting strokes fit in many places there.
  const easy = ['治', '洗', '淮', '泌'];
  const lucky = newCharacter.flatMap((problem) => {
    const [answer] = Object.keys(problem.lines);
    const tries = Array.from({ length: 1200 }, () => read(problem, nonsense(), PAD));
    const wins = tries.filter((made) => made === answer).length / 20;
    return wins >= (easy.includes(answer) ? 7 : 4) ? `${answer} ${wins}` : [];
  });
  expect(lucky).toEqual([]);
});
