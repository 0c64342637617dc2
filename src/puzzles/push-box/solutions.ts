import { bitByBit } from '../../kit/searching';
import { presses } from '../../shell/input';
import { type Solution, startAgain } from '../../shell/solution';
import type { Node } from '../../stage';
import { buttons } from './buttons';
import { PushBox } from './PushBox';
import { searchWay } from './yard';

const steps = (way: string): Solution => presses(way, buttons, 0.3);

export const solutions: Record<string, Solution> = {
  '9:1': steps('LUURDRRDDLLRULRRULLRRULL'),
  '9:2': steps('DLDDRUDRRULUDDLLUURURDDLDR'),
  '9:3': steps('RULUURDDLDLLURDRURUULLDRDDLLURDRU'),
  '9:4': steps('ULLDRURRDDDLLUULURDDDRRUULLUR'),
};

export async function wayOn(level: Node): Promise<Solution | undefined> {
  const game = level.getBelow(PushBox);
  if (!game) return undefined;
  const way = await bitByBit(searchWay(game.yard));
  return way?.map((direction) => ({ press: buttons[direction] })) ?? startAgain;
}
