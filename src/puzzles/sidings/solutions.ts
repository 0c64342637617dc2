import { fromEach } from '../../kit/fromEach';
import { lazily } from '../../kit/lazily';
import { playOn, playWin, type Touches } from '../../kit/turns';
import type { Node } from '../../stage';
import { Level_FruitPlace } from './Level_FruitPlace';
import { type Crowd, linksOf, rulesOf, type Walk, wayOf } from './shunting';
import { type Yard, yards } from './yards';

export function leading(yard: Yard): Touches<Crowd, Walk> {
  const links = linksOf(yard);
  return (walk, crowd) => {
    const draw = wayOf(links, crowd, walk).map((place) => yard.places[place]);
    return [{ draw, in: 'field' }, { wait: 1.2 }];
  };
}

export const solutions = lazily(
  fromEach(yards, (yard) => () => playWin(rulesOf(yard), leading(yard))),
);

export function wayOn(level: Node) {
  const yard = level.getBelow(Level_FruitPlace)?.given.yard;
  return yard && playOn(level, leading(yard));
}
