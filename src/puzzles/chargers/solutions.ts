import type { Move, Solution } from '../../shell/solution';
import type { Node } from '../../stage';
import { Level_JOT_CDItemTou, REACH } from './Level_JOT_CDItemTou';
import { Level_JOT_ChongDian, SIDE } from './Level_JOT_ChongDian';
import { holeAt, strips } from './strip';

/** Carries a plug by its pins to a place on the strip. */
const plugTo =
  (name: string, x: number, y = 0) =>
  (level: Node): Move => {
    const plug = level.find(name)?.need(Level_JOT_CDItemTou);
    const strip = level.find('strip');
    if (!plug || !strip) throw new Error(`there is no ${name}`);
    const from = plug.node.position;
    return { draw: [from, { x: x - plug.aside, y: strip.y + y - REACH }], seconds: 0.5 };
  };

export const put = (name: string, x: number, y?: number): Solution => [
  { watch: plugTo(name, x, y) },
  { wait: 0.6 },
];

const { Level_JOT_ChongDian_1: three, Level_JOT_ChongDian_2: two } = strips;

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

/** From where the plugs are now. */
export function wayOn(level: Node): Solution | undefined {
  const strip = level.getBelow(Level_JOT_ChongDian)?.given.strip;
  const name = strip?.hasSideHole ? 'Level_JOT_ChongDian_2' : 'Level_JOT_ChongDian_1';
  return solutions[name].flatMap((move) => ('watch' in move ? (move.watch(level) ?? []) : move));
}
