import type { Move, Solution } from '../../shell/solution';
import { stage } from '../../stage';

const turnGlobe: Move = {
  draw: [
    { x: -110, y: 0 },
    { x: 50, y: 0 },
  ],
  in: 'stand',
};

/** The number in the title comes off. */
export const pullNumber: Move = {
  watch() {
    const number = stage.overlay.find('shown');
    if (!number) return;
    const { x, y } = number.worldPosition;
    return {
      draw: [
        { x, y },
        { x: x + 90, y: y - 60 },
      ],
    };
  },
};

export const find = (count: number): Solution =>
  Array.from({ length: count }, (_, i): Solution => [{ press: `spot${i}` }, { wait: 0.9 }]).flat();

export const solutions: Record<string, Solution> = {
  Level_KAV_LinePoint: [{ press: 'answer2' }],
  KAV_WhoisThief: [{ press: 'suspect4' }],
  KAV_BuyEarth: [turnGlobe, turnGlobe, { press: 'answer3' }],
  Level_DU_ZhaoCha01: [...find(3), { wait: 0.5 }, pullNumber],
  Level_DU_ZhaoCha02: find(5),
  Level_DU_ZhaoCha03: [...find(6), { wait: 0.5 }, pullNumber],
  Level_DU_ZhaoCha04: find(10),
};
