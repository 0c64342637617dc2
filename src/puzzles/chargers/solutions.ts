/*
 * Plays the charger levels by taps and drags. The solutions use put for a fixed course, while
 * wayOn looks at where the plugs are now and moves only those that differ from the goals. Both
 * rely on plugTo to turn a place on the strip into a drag. The goals repeat the finished layouts,
 * so they must change along with strips.
 */
import type { Move, Solution } from '../../shell/solution';
import type { Node, Point } from '../../stage';
import { Level_JOT_CDItemTou, REACH } from './Level_JOT_CDItemTou';
import { Level_JOT_ChongDian, SIDE } from './Level_JOT_ChongDian';
import { holeAt, type Side, type Strip, strips } from './strip';

/** Carries a plug by its pins to a place on the strip. */
const plugTo =
  (name: string, x: number, y = 0) =>
  (level: Node): Move => {
    const plug = level.find(name)?.need(Level_JOT_CDItemTou);
    const strip = level.find('strip');
    if (!plug || !strip) throw new Error(`there is no ${name}`);
    // Place and side are read when this inner function is called, not when put is, so earlier
    // moves can count.
    const from = plug.node.position;
    // The drag leads the plug's middle, so what the pins are aside and above is taken off. With
    // pins at the right and hole 0, x is -176 - 54 = -230.
    return { draw: [from, { x: x - plug.aside, y: strip.y + y - REACH }], seconds: 0.5 };
  };

export const put = (name: string, x: number, y?: number): Solution => [
  { watch: plugTo(name, x, y) },
  { wait: 0.6 },
];

const { Level_JOT_ChongDian_1: three, Level_JOT_ChongDian_2: two } = strips;

/**
 * The taps come first because a plug in a hole can't turn. The side hole takes three puts: two
 * only loosen the cover, the third goes in.
 */
export const solutions: Record<string, Solution> = {
  Level_JOT_ChongDian_1: [
    { tap: 'bluetou' },
    { wait: 0.5 },
    { tap: 'redtou' },
    { wait: 0.5 },
    ...put('bluetou', holeAt(three, 0)),
    ...put('redtou', holeAt(three, 2)),
    ...put('greentou', holeAt(three, 1)),
  ],
  Level_JOT_ChongDian_2: [
    ...put('bluetou', holeAt(two, 0)),
    ...[1, 2, 3].flatMap(() => put('redtou', SIDE.x, SIDE.y)),
  ],
};

interface Goal extends Point {
  name: string;
  hole: number | 'side';
  pins: Side;
}

const inHole = (strip: Strip, name: string, hole: number, pins: Side): Goal => ({
  name,
  hole,
  pins,
  x: holeAt(strip, hole),
  y: 0,
});

/**
 * A narrow plug never turns, so its pins must be given here as in strips, or wayOn would count it
 * as wrong even in its hole.
 */
const goals = {
  three: [
    inHole(three, 'bluetou', 0, 'right'),
    inHole(three, 'redtou', 2, 'left'),
    inHole(three, 'greentou', 1, 'left'),
  ],
  two: [
    inHole(two, 'bluetou', 0, 'left'),
    { name: 'redtou', hole: 'side', pins: 'left', ...SIDE },
  ] satisfies Goal[],
};

/** From where the plugs are now: those that sit wrong come out first. */
export function wayOn(level: Node): Solution | undefined {
  const strip = level.getBelow(Level_JOT_ChongDian)?.given.strip;
  if (!strip) return undefined;
  // What is left to do: plugs in another hole than their goal, in none, or with their pins at the
  // other side.
  const left = (strip.hasSideHole ? goals.two : goals.three)
    .map((goal) => ({ ...goal, plug: level.find(goal.name)?.need(Level_JOT_CDItemTou) }))
    .filter(({ plug, hole, pins }) => plug?.hole !== hole || plug.side !== pins);
  const out = left.filter(({ plug }) => plug?.hole !== undefined);
  const turned = left.filter(({ plug, pins }) => plug?.side !== pins);
  // The order matters: a plug must be out before a tap turns it, and turned before it goes in.
  // Pins held 300 below the row are farther than NEAR from any hole, so the plug is just laid
  // down.
  return [
    ...out.map(({ name }) => plugTo(name, 0, -300)(level)),
    ...turned.map(({ name }) => ({ tap: name })),
    ...left.map(({ name, x, y }) => plugTo(name, x, y)(level)),
  ];
}
