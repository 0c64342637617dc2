import type { Move, Solution } from '../../shell/solution';
import type { Node } from '../../stage';
import { Label } from '../../stage';

const place = (name: string, x: number): Move => ({
  watch: (level) => {
    const [glass, area] = [level.find(name), level.find('timingArea')];
    return glass && area && { draw: [glass.position, { x, y: area.y }] };
  },
});

/** Turns a glass when so many minutes have gone by. */
const turnAt = (minutes: number, press: string): Move => ({
  watch: (level: Node) =>
    level.find('time')?.get(Label)?.text === `计时：${minutes}分钟` ? { press } : undefined,
});

export const begin: Solution = [
  place('7', -150),
  { wait: 0.5 },
  place('4', 150),
  { wait: 0.5 },
  { press: 'btnStart' },
];

export const solutions: Record<string, Solution> = {
  Level_KAV_Hourglass: [
    ...begin,
    turnAt(4, 'BtnRotate1'),
    turnAt(7, 'BtnRotate0'),
    turnAt(8, 'BtnRotate0'),
  ],
};
