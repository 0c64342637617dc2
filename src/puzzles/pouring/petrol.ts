import type { Rules } from '../../kit/turns';
import { type Glass, type Pour, poured, pours, startOf, type Waters } from './pour';

/** Two kinds of petrol, or both mixed. */
export type Grade = 92 | 95 | 'mixed';

interface Tank extends Glass {
  /** What is in it, or what a car needs; the last car takes anything. */
  grade?: Grade;
}

const DRUMS = 2;
export const CARS = 4;

/** Two drums, two cans and three cars: there is just enough for all of them. */
export const tanks: readonly Tank[] = [
  { capacity: 40, start: 40, grade: 92 },
  { capacity: 40, start: 40, grade: 95 },
  { capacity: 12 },
  { capacity: 6 },
  { capacity: 30, goal: 30, isFixed: true, grade: 92 },
  { capacity: 22, goal: 22, isFixed: true, grade: 95 },
  { capacity: 28, goal: 28, isFixed: true },
];

export interface Petrol extends Waters {
  grades: readonly (Grade | null)[];
  /** The car that got the wrong petrol. */
  wrong?: number;
}

const isDrum = (i: number): boolean => i < DRUMS;

/** Nobody pours one drum into the other. */
const mayPour = ({ from, to }: Pour): boolean => !(isDrum(from) && isDrum(to));

function after(petrol: Petrol, pour: Pour): Petrol {
  const { from, to } = pour;
  const next = poured(tanks, petrol, pour);
  const { grade: needed, isFixed } = tanks[to];
  const got = petrol.grades[from];
  // Some cars take one kind only.
  if (isFixed && needed)
    return { ...next, grades: petrol.grades, wrong: got === needed ? undefined : to };
  const isPure = petrol.water[to] === 0 || petrol.grades[to] === got;
  const grades = petrol.grades.map((now, i) => (i === to ? (isPure ? got : 'mixed') : now));
  return { ...next, grades };
}

/** How much there is that is nothing but that. */
const pureOf = ({ water, grades }: Petrol, grade: Grade): number =>
  water.reduce((sum, now, i) => sum + (i < CARS && grades[i] === grade ? now : 0), 0);

export const fuelling: Rules<Petrol, Pour> = {
  start: { ...startOf(tanks), grades: tanks.map(({ grade = null }) => grade) },
  *turns(petrol) {
    for (const pour of pours(tanks, petrol)) if (mayPour(pour)) yield pour;
  },
  after,
  verdict({ water, spilled, wrong }) {
    if (spilled !== undefined || wrong !== undefined) return 'lost';
    return tanks.every(({ goal }, i) => goal === undefined || water[i] === goal)
      ? 'won'
      : undefined;
  },
  isHopeless: (petrol) =>
    tanks.some(
      ({ grade, goal }, i) => goal && grade && pureOf(petrol, grade) < goal - petrol.water[i],
    ),
  /** What was in an empty can makes no difference. */
  key: ({ water, grades }) =>
    water.map((now, i) => (now > 0 && i < CARS ? `${now}/${grades[i]}` : now)).join(),
};
