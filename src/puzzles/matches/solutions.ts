import type { Solution } from '../../shell/solution';
import type { Node } from '../../stage';
import { Cloth } from './Cloth';
import { barsOf, faultOf, type Laid, questions } from './equations';
import { laidIn, type Slot, slots } from './slots';

interface Step {
  from: Slot;
  to: Slot;
  /** What it makes. */
  laid: Laid;
}

/** Every way to make a question true by one match. */
export function stepsFor(question: string): Step[] {
  const bars = Array.from(question, barsOf);
  const isTaken = ({ place, bar }: Slot) => bars[place].includes(bar);
  const taken = slots.filter(isTaken);
  const free = slots.filter((slot) => !isTaken(slot));
  const all = taken.flatMap((from) =>
    free.map((to) => ({
      from,
      to,
      laid: laidIn(taken.map((slot) => (slot === from ? to : slot))),
    })),
  );
  return all.filter(({ laid }) => faultOf(laid) === undefined);
}

const light = { press: 'matchbox' };

const carry = (...way: Slot[]): Solution => [
  { draw: way.map(({ x, y }) => ({ x, y })), in: 'cloth' },
  light,
];

export const solutions: Record<string, Solution> = Object.fromEntries(
  questions.map((question, i) => {
    const [{ from, to }] = stepsFor(question);
    return [`1:${i + 1}`, carry(from, to)];
  }),
);

/** The match that has to be moved may lie elsewhere by now. */
export function wayOn(level: Node): Solution | undefined {
  const cloth = level.getBelow(Cloth);
  if (!cloth) return undefined;
  if (faultOf(cloth.laid) === undefined) return [light];
  const [{ from, to }] = stepsFor(cloth.question);
  const match = cloth.matches.find(({ home }) => home === from);
  return match && carry(match.slot, to);
}
