import { presses } from '../../shell/input';
import type { Solution } from '../../shell/solution';
import { buttons } from './buttons';

export const steps = (way: string): Solution => presses(way, buttons, 0.3);

export const solutions: Record<string, Solution> = {
  '9:1': steps('LUURDRRDDLLRULRRULLRRULL'),
  '9:2': steps('DLDDRUDRRULUDDLLUURURDDLDR'),
  '9:3': steps('RULUURDDLDLLURDRURUULLDRDDLLURDRU'),
  '9:4': steps('ULLDRURRDDDLLUULURDDDRRUULLUR'),
};
