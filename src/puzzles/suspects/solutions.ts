import { fromEach } from '../../kit/fromEach';
import type { Move, Solution } from '../../shell/solution';
import type { Node } from '../../stage';
import { cases } from './cases';
import { Level_JOT_People } from './Level_JOT_People';
import { Strip } from './Strip';

/** Pushes a strip on until it shows the suspect, or somebody else. */
function push(level: Node, part: number, who?: number): Move | undefined {
  const { strips, case: riddle } = level.getBelow(Level_JOT_People)?.given ?? {};
  const strip = strips?.[part].need(Strip);
  if (!strip || strip.current === undefined) return undefined;
  const isRight = strip.given.slices[strip.current].name === String(who ?? riddle?.okNum);
  if (isRight) return { wait: 0 };
  const draw = [150, -100].map((x) => ({ x, y: 0 }));
  return { draw, in: strip.node.name, seconds: 0.25 };
}

/** Puts somebody together, strip by strip; three pushes are enough for four people. */
export const accuse = (who?: number): Solution =>
  [0, 1, 2].flatMap((part) =>
    [1, 2, 3].flatMap(
      (): Solution => [{ watch: (level) => push(level, part, who) }, { wait: 0.3 }],
    ),
  );

export const solutions = fromEach(cases, () => accuse());

export const wayOn = (level: Node): Solution =>
  [0, 1, 2].flatMap((part) => push(level, part) ?? []);
