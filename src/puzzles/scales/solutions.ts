import type { Move, Solution } from '../../shell/solution';
import { Label, type Node, type Point } from '../../stage';
import { KAV_WeightSheep } from './KAV_WeightSheep';

// ---- The heavy sheep: three against three, then two of those that are left

type Loads = readonly [readonly number[], readonly number[]];

/** Two of the three, or of the two, among which the heavy one must be. */
const suspects = (angle: number): Loads => {
  const first = angle > 0 ? 0 : angle < 0 ? 3 : 6;
  return [[first], [first + 1]];
};

/** Carries one sheep from a pan or onto it, until the right ones are there. */
function load(game: KAV_WeightSheep, wanted: Loads): Point[] | undefined {
  const { sheep, field } = game.given;
  const way = (i: number, to: Point) => [sheep[i].worldPosition, to].map((at) => field.toLocal(at));
  for (const side of [0, 1] as const) {
    const home = { x: side === 0 ? -300 : 300, y: sheep[7].y + 60 };
    const stranger = game.pans[side].find((i) => !wanted[side].includes(i));
    if (stranger !== undefined) return way(stranger, field.toWorld(home));
  }
  for (const side of [0, 1] as const) {
    const missing = wanted[side].find((i) => !game.pans[side].includes(i));
    if (missing !== undefined) return way(missing, game.areaOf(side));
  }
}

const sheepMove = (next: (game: KAV_WeightSheep) => Move): Move => ({
  watch: (level: Node) => {
    const game = level.getBelow(KAV_WeightSheep);
    return game?.isFree ? next(game) : undefined;
  },
});

const loading = (wantedFor: (angle: number) => Loads, most: number): Solution =>
  Array.from({ length: most }, () => [
    sheepMove((game) => {
      const draw = load(game, wantedFor(game.balance.angle));
      return draw ? { draw } : { wait: 0 };
    }),
    { wait: 0.3 },
  ]).flat();

const heavySheep: Solution = [
  ...loading(
    () => [
      [0, 1, 2],
      [3, 4, 5],
    ],
    6,
  ),
  { press: 'btnWeigh' },
  ...loading(suspects, 8),
  { press: 'btnWeigh' },
  sheepMove(({ balance, pans, given: { sheep, field, confirm } }) => {
    const [[left], [right]] = pans;
    const heavy = balance.angle > 0 ? left : balance.angle < 0 ? right : right + 1;
    return { draw: [field.toLocal(sheep[heavy].worldPosition), confirm.position] };
  }),
  { wait: 0.4 },
  { press: 'btnConfirm' },
];

// ---- The elephant

/** Carries something to something else, as soon as it lies still. */
const carry = (name: string, to: string, shift = 0): Solution => [
  {
    watch: (level) => {
      const [thing, goal] = [level.find(name), level.find(to)];
      const from = thing && level.toLocal(thing.worldMiddle);
      const place = goal && level.toLocal(goal.worldPosition);
      return from && place && { draw: [from, { x: place.x + shift, y: place.y + 20 }] };
    },
  },
  { wait: 0.5 },
];

/** All stones but one of the fives weigh as much as he does. */
const weighElephant: Solution = [
  { tap: 'img' },
  { wait: 0.7 },
  ...carry('elephant', 'Boat'),
  { wait: 0.6 },
  ...carry('elephant', 'WeightObj', -405),
  ...[0, 1, 2, 3, 5].flatMap((i) => carry(`stone${i}`, 'WeightPoint')),
  { press: 'btnSubmit' },
];

// ---- The jars: so many candies of each that the missing grams tell its number

const sugar: Solution = [
  ...[1, 2, 3, 4].flatMap((jar) =>
    Array.from({ length: jar }, () => [{ tap: `jar${jar}` }, { wait: 0.15 }]).flat(),
  ),
  { press: 'btnWeigh' },
  // The last candies land, and then the display counts.
  { wait: 1.8 },
  {
    watch: (level) => {
      const shown = parseInt(level.find('weight')?.get(Label)?.text ?? '', 10);
      return shown > 90 ? { press: `btnSelect${100 - shown}` } : undefined;
    },
  },
];

export const solutions: Record<string, Solution> = {
  Level_KAV_WeightSheep1: heavySheep,
  Level_KAV_ElephantWeight: weighElephant,
  Level_DU_sugarWeight: sugar,
};
