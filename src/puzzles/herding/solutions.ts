import { fromEach } from '../../kit/fromEach';
import { lazily } from '../../kit/lazily';
import { playLive, playOn, playWin, type Touches } from '../../kit/turns';
import type { Solution } from '../../shell/solution';
import type { Node } from '../../stage';
import { type Field, fields, rulesOf } from './fields';
import { HerdingLevel } from './HerdingLevel';
import type { Herd, Step } from './herd';
import { placesOf } from './layout';

/** A herder is chosen, and then where he is to go. */
export function leading(field: Field): Touches<Herd, Step> {
  const places = placesOf(field);
  return ([herder, goal], { herders }) => [
    { tap: places[herders[herder]], in: 'board' },
    { tap: places[goal], in: 'board' },
    { wait: 1.3 },
  ];
}

/** Where several animals could answer, chance decides. */
const solve = (field: Field): Solution =>
  field.land.animals.length > 1
    ? playLive(leading(field), { most: 30, each: 2 })
    : playWin(rulesOf(field), leading(field));

export const solutions = lazily(fromEach(fields, (field) => () => solve(field)));

export function wayOn(level: Node) {
  const field = level.getBelow(HerdingLevel)?.given.field;
  return field && playOn(level, leading(field));
}
