import type { Move, Solution } from '../../shell/solution';
import type { Node } from '../../stage';
import { Crossing } from './Crossing';
import { JOT_ConenectLine } from './JOT_ConenectLine';
import { endOf, laneX, RIVER, START } from './places';

const trade = (...lanes: [from: number, to: number]): Move => ({
  draw: lanes.map(endOf),
  in: 'MoveLayer',
});

/** Whoever traded places needs a moment to get there. */
const rest = { wait: 0.4 };
const go = { press: 'okbtn' };

/** Not before all who are on their way have arrived. */
const calmly = (next: (level: Node) => Move | undefined, shows?: Move): Move => ({
  watch: (level) => (level.getBelow(JOT_ConenectLine)?.lanes.isCalm ? next(level) : undefined),
  shows,
});

/** Each host waits behind the only bridge before his guest is lifted onto it. */
function overBridge({ lanes, given }: JOT_ConenectLine): Solution {
  const hosts = [...lanes.hosts];
  const meet = (kind: number): Solution => {
    const from = hosts.indexOf(kind);
    if (from === RIVER.bridge) return [];
    [hosts[from], hosts[RIVER.bridge]] = [hosts[RIVER.bridge], kind];
    return [trade(from, RIVER.bridge), rest];
  };
  const carOf = (kind: number) =>
    lanes.movers.find((car) => car.kind === kind) ?? { lane: kind, gone: 0 };
  const isOnWay = (kind: number) => carOf(kind).lane === RIVER.bridge;
  const liftOver = (kind: number): Move => {
    const { lane, gone } = carOf(kind);
    const bridge = { x: laneX(RIVER.bridge), y: RIVER.y };
    return { draw: [{ x: laneX(lane), y: START + gone }, bridge], in: 'MoveLayer' };
  };
  const left = hosts.map((_, kind) => kind).filter((kind) => lanes.counts[kind] === 0);
  const now = left.filter(isOnWay).flatMap(meet);
  if (given.okBtn.active) now.push(go);
  const [next, ...others] = left
    .filter((kind) => !isOnWay(kind))
    .flatMap((kind) => [...meet(kind), liftOver(kind)]);
  if (next)
    now.push(now.length > 0 || lanes.isCalm ? next : calmly((level) => wayOn(level)?.[0], next));
  return [...now, ...others];
}

/** Each host belongs to the lane of his own kind. */
function sortHosts({ lanes, given }: JOT_ConenectLine): Solution {
  const hosts = [...lanes.hosts];
  const trades = hosts.flatMap((_, lane) => {
    const from = hosts.indexOf(lane);
    [hosts[lane], hosts[from]] = [hosts[from], hosts[lane]];
    return from === lane ? [] : [trade(lane, from), rest];
  });
  return given.okBtn.active ? [go, ...trades] : trades;
}

export function wayOn(level: Node): Solution | undefined {
  const game = level.getBelow(JOT_ConenectLine);
  return game && (game instanceof Crossing ? overBridge(game) : sortHosts(game));
}

/** Sheep show their true colour only behind the river. */
const afterBath: Move = {
  watch: (level) => {
    const movers = level.getBelow(JOT_ConenectLine)?.lanes.movers ?? [];
    return movers.some(({ gone }) => START + gone > RIVER.y) ? trade(0, 2) : undefined;
  },
  shows: trade(0, 2),
};

export const solutions: Record<string, Solution> = {
  // Three places are brought and two cars lifted, besides the start.
  Level_JOT_ConttLine1: Array.from({ length: 6 }, () => [
    calmly((level) => wayOn(level)?.[0]),
    rest,
  ]).flat(),
  Level_JOT_ConttLine2: [go, afterBath],
};
