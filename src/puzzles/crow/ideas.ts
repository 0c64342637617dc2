import { stroke } from '../../kit/strokes';
import type { Ideas } from '../../shell/solution';

export const ideas: Ideas = {
  Level_PIM_Crow: {
    'all stones': [-80, 30, 140, 250].flatMap((x) => [{ tap: { x, y: -468 } }, { wait: 0.8 }]),
    'the crow to the bottle': stroke([168, -310], [0, -218]),
    'the crow': [{ tap: 'crow' }],
    'the big rock': [{ tap: 'rock' }],
    'the sun': [{ tap: 'sun' }],
    'from its head to the nearest water of the river': stroke([150, -265], [110, -30]),
    'from its tail to the river below the hill': stroke([210, -330], [190, 20]),
    'quickly to the river': stroke([168, -310], [60, 10]),
  },
};
