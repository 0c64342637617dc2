import { outlinesOverlap } from '../../stage';
import type { FishBase } from './FishBase';

const parts = ['head', 'tail'] as const;
type Part = (typeof parts)[number];

/** A meal counts as touched from so many of a fish's lengths away: a bite that looks right is right. */
const GRACE = 0.22;

/** Who eats the other when the two touch. The school eats whatever its largest fish can. */
export function eaterOf(one: FishBase, other: FishBase): FishBase | undefined {
  if (one.school ? other.school : !other.school && one.level === other.level) return;
  const grace = (fish: FishBase, meal: FishBase) =>
    fish.school && meal.level <= fish.school.level ? GRACE * fish.length : 0;
  for (const part of parts)
    for (const otherPart of parts) {
      if (
        !outlinesOverlap(
          one.outline(part, grace(one, other)),
          other.outline(otherPart, grace(other, one)),
        )
      )
        continue;
      if (eats(one, part, other, otherPart)) return one;
      if (eats(other, otherPart, one, part)) return other;
    }
}

/** A robot bites with its head. A small fish of the school keeps away from a larger head, too. */
const eats = (eater: FishBase, eaterPart: Part, eaten: FishBase, eatenPart: Part): boolean =>
  eater.school
    ? eaten.level <= eater.school.level && (eatenPart === 'tail' || eaten.level <= eater.level)
    : eaterPart === 'head' && eater.level > (eaten.school ?? eaten).level;
