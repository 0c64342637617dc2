import type { Move, Solution } from '../../shell/solution';
import { type Node, type Point, plus } from '../../stage';
import { jot_shaoMeat1 } from './jot_shaoMeat1';

const up = (y: number): Point => ({ x: 0, y });

/** Scoops up to so many hundredths of a spoon, pours that out, and adds what is missing. */
function scoop(level: Node, enough: number): Move {
  const table = level.need(jot_shaoMeat1);
  const { caviar, plate, spoon } = table.given;
  const at = spoon.worldPosition;
  const edge = plus(caviar.worldPosition, up(80));
  const missing = 100 - table.weight;
  if (missing <= 10) return { wait: 0.1 };
  if (at.y > edge.y + 20 || at.x > 0) return { draw: [at, edge], seconds: 0.3 };
  // The way out of the tin fills it a little more.
  if (table.filled < (missing < 100 ? missing / 1.5 - 8 : enough))
    return { draw: [at, plus(at, up(-4)), at], seconds: 0.1 };
  return { draw: [at, plus(at, up(60)), plate.worldPosition], seconds: 0.5 };
}

export const fill = (enough: number): Solution =>
  Array.from({ length: 60 }, () => ({ watch: (level) => scoop(level, enough) }));

export const solutions: Record<string, Solution> = { level_shaoMeat_1: fill(58) };
