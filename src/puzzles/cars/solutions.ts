import type { Move, Solution } from '../../shell/solution';

const buckle: Move = {
  watch: (level) => {
    const [from, to] = ['box', 'safetyBeltBuckle02'].map((name) => level.find(name)?.worldPosition);
    if (from && to) return { draw: [from, to] };
  },
};

export const solutions: Record<string, Solution> = {
  Level_DU_12: [buckle, { wait: 0.3 }, { press: 'brake' }],
};
