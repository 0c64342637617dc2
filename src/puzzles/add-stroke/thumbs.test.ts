import { describe, expect, it } from 'vitest';
import { between, distance, lengthOf, minus, type Point, plus, times, turned } from '../../stage';
import { seeded } from '../../testing/player';
import { placeOn } from './nearest';
import { PAD } from './nineSpace';
import { manyCharacters, newCharacter, type Problem } from './problems';
import { read, type Written } from './reading';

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

/** What share of the thumbs that write a line is read as one of these. */
function shareRead(
  problem: Problem,
  line: readonly Point[],
  thumb: Thumb,
  ...wanted: Written[]
): number {
  random = seeded(7); // so that no level depends on those before it
  const onPad = line.map((place) => times(place, PAD));
  const made = Array.from({ length: THUMBS }, () => read(problem, write(onPad, thumb), PAD));
  return made.filter((one) => wanted.includes(one)).length / THUMBS;
}

/** Of a stroke that ends in a short piece after several others. */
const withoutHook = (line: readonly Point[]): readonly Point[] =>
  line.length > 4 && lengthOf(line.slice(-2)) < lengthOf(line) / 4 ? line.slice(0, -1) : line;

const problems = [...newCharacter, ...manyCharacters];

describe('a stroke is understood', () => {
  it.each([
    ['hasty', hasty],
    ['calm', calm],
  ])('of 95 %s thumbs in 100, in as many answers as a level asks for', (_, thumb) => {
    const hard = problems.flatMap((problem) => {
      const { id, lines, successCount } = problem;
      const shares = Object.entries(lines).map(([made, line]) =>
        shareRead(problem, line, thumb, made),
      );
      const clear = shares.filter((share) => share >= 0.95);
      return clear.length < successCount ? `${id}: ${Object.keys(lines)} ${shares}` : [];
    });
    expect(hard).toEqual([]);
  });

  it.each([
    ['', (line: readonly Point[]) => line],
    [' that leave out hooks', withoutHook],
  ])('of 99 careless thumbs%s in 100, as one answer or another', (_, shape) => {
    const refused = problems.flatMap((problem) =>
      Object.entries(problem.lines)
        .map(
          ([made, line]) =>
            [made, shareRead(problem, shape(line), careless, 'have', null)] as const,
        )
        .filter(([, share]) => share > 0.01)
        .map(([made, share]) => `${problem.id}, ${made}: ${share}`),
    );
    expect(refused).toEqual([]);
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
