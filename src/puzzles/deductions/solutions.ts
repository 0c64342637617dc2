/*
 * Holds the winning moves for both deduction levels, made from helpers that the tests use too.
 * Moves that depend on where things stand are worked out in `watch`, from the level as it is then.
 */
import type { Move, Solution } from '../../shell/solution';
import type { Node } from '../../stage';
import { Box } from './Box';
import { Level_REM_GuessCandy } from './Level_REM_GuessCandy';
import { ANSWER } from './neighbours';

const carry = (from?: Node, to?: Node): Move | undefined =>
  from && to && { draw: [from.worldPosition, to.worldPosition] };

/** Animals from left to right, each to its place. */
export const lineUp = (row: string): Solution => [
  ...[...row].flatMap(
    (name, i): Solution => [
      { watch: (level) => carry(level.find(name), level.find(String(i + 1))) },
      { wait: 0.5 },
    ],
  ),
  { press: 'confirm' },
];

/** Takes a wrong label to the box that it belongs to. */
export const relabel: Solution = [
  {
    // Box i holds kind i, so its label is right when it equals i. From 1, 2, 0 the first run swaps
    // boxes 0 and 1 and gives 2, 1, 0; the second gives 0, 1, 2. With nothing wrong it does
    // nothing.
    watch(level) {
      const { boxes = [], tags = [] } = level.getBelow(Level_REM_GuessCandy)?.given ?? {};
      const labels = boxes.map((box) => box.need(Box).says);
      const wrong = labels.findIndex((label, i) => label !== i);
      return wrong < 0 ? { wait: 0 } : carry(tags[wrong], tags[labels[wrong]]);
    },
  },
  { wait: 0.6 },
];

export const solutions: Record<string, Solution> = {
  Level_KAV_AnimalSort: lineUp(ANSWER),
  Level_REM_GuessCandy: [
    { press: 'look2' },
    { wait: 2.2 },
    ...relabel,
    ...relabel,
    { press: 'done' },
  ],
};
