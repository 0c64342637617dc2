import { stroke } from '../../kit/strokes';
import type { Ideas } from '../../shell/solution';

export const ideas: Ideas = {
  Level_PIM_Crow: {
    'all stones': [-80, 30, 140, 250].flatMap((x) => [{ tap: { x, y: -446 } }, { wait: 0.8 }]),
    'the crow to the bottle': stroke([185, -262], [10, -240]),
    'the crow': [{ tap: 'crow' }],
    'the big rock': [{ tap: 'rock' }],
    'the sun': [{ tap: 'sun' }],
    'quickly to the river': stroke([185, -262], [60, 10]),
  },
};
