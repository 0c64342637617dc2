import { playTurns } from '../../kit/turns';
import type { Ideas, Solution } from '../../shell/solution';
import { type Dab, MapColouring } from './map';
import { dab } from './solutions';

const onMap = (...turns: Dab[]): Solution => playTurns(new MapColouring(), turns, dab);

const press = (...lines: number[]): Solution =>
  lines.flatMap((line) => [{ press: `brush${line}` }, { wait: 0.8 }]);

export const ideas: Ideas = {
  Level_REM_ColorComplex: {
    'the middle like a neighbour': onMap(['R', 0], ['Y', 1], ['R', 2], ['Y', 3], ['R', 4]),
    'red all around': onMap(['R', 0], ['R', 1]),
    'mixed before anything is painted': onMap(['R', 'paint']),
    'mixed half-way': onMap(['R', 4], ['Y', 0], ['Y', 2], ['Y', 'paint'], ['O', 1], ['O', 3]),
  },
  Level_KAV_ChangeColor3: {
    'all rows, then all columns': press(0, 1, 2, 3, 4, 5, 6, 7),
    'all columns, then all rows': press(4, 5, 6, 7, 0, 1, 2, 3),
    'from the last line back to the first': press(7, 1, 6, 3, 4, 0, 2, 5),
  },
  Level_KAV_ChangeColor2: {
    'a row that must stay white in part': press(0, 1),
    'rows that are painted twice': press(0, 6, 3, 5, 0, 5),
  },
};
