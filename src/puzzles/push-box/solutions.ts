import { readWay } from '../../shell/input';
import type { Solution } from '../../shell/solution';

const buttons = { up: 'BtnUp', right: 'BtnRight', down: 'BtnDown', left: 'BtnLeft' };

const steps = (way: string): Solution =>
  readWay(way).flatMap((direction) => [{ press: buttons[direction] }, { wait: 0.3 }]);

const ways = [
  'LUURDRRDDLLRULRRULLRRULL',
  'DLDDRUDRRULUDDLLUURURDDLDR',
  'RULUURDDLDLLURDRURUULLDRDDLLURDRU',
  'ULLDRURRDDDLLUULURDDDRRUULLUR',
].map(steps);

export const solutions: Record<string, Solution> = {
  '9:1': ways[0],
  '9:2': ways[1],
  '9:3': ways[2],
  '9:4': ways[3],
};
