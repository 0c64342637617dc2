import type { Move, Solution } from '../../shell/solution';
import { stage } from '../../stage';

/** The handset to the girl. */
const giveHandset: Move = {
  watch: (level) => {
    const [from, to] = ['PhoneRates', 'MenNode'].map((name) => level.find(name)?.worldPosition);
    if (from && to) return { draw: [from, to] };
  },
};

export const solutions: Record<string, Solution> = {
  Level_REM_10: [giveHandset, { wait: 3.5 }, { tap: 'PhoneNode' }],
  Level_REM_Phone: [{ draw: [160, 90].map((x) => ({ x, y: 0 })), in: 'Player' }],
  Level_PIM_PhonePower: [
    { wait: 0.6 },
    {
      watch: () => {
        const from = stage.overlay.find('powerIcon')?.worldPosition;
        return from && { draw: [from, { x: 0, y: 0 }] };
      },
    },
  ],
  Level_PIM_Serect1: ['key3', 'key1', 'key4', 'OnConfirmBtn'].map((press) => ({ press })),
};
