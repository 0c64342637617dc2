import type { Solution } from '../../shell/solution';
import type { Node } from '../../stage';
import { endOf, JOT_ConenectLine } from './JOT_ConenectLine';

const trade = (...lanes: [from: number, to: number]): Solution[number] => ({
  draw: lanes.map(endOf),
  in: 'MoveLayer',
});

/** Whoever traded places needs a moment to get there. */
const rest = { wait: 0.4 };

export const solutions: Record<string, Solution> = {
  Level_JOT_ConttLine1: [trade(0, 2), rest, trade(1, 2), rest, { press: 'okbtn' }],
  Level_JOT_ConttLine2: [{ press: 'okbtn' }, { wait: 1 }, trade(0, 1), rest, trade(1, 2)],
};

/** Each host belongs to the lane of his own kind. */
export function wayOn(level: Node): Solution | undefined {
  const game = level.getBelow(JOT_ConenectLine);
  if (!game) return undefined;
  const hosts = [...game.lanes.hosts];
  const trades = hosts.flatMap((_, lane) => {
    const from = hosts.indexOf(lane);
    [hosts[lane], hosts[from]] = [hosts[from], hosts[lane]];
    return from === lane ? [] : [trade(lane, from), rest];
  });
  const go = game.given.okBtn.active ? [{ press: 'okbtn' }] : [];
  // Behind doors nobody knows who will come.
  return game.given.doors?.length ? [...go, ...trades] : [...trades, ...go];
}
