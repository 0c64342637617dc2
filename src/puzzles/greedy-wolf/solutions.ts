import { type Direction, readWay } from '../../shell/input';
import type { Solution } from '../../shell/solution';
import guides from './guides.json';

const buttons: Record<Direction, string> = {
  up: 'UpBtn',
  right: 'RightBtn',
  down: 'DownBtn',
  left: 'LeftBtn',
};

const steps = (way: string): Solution =>
  readWay(way).flatMap((direction) => [{ press: buttons[direction] }, { wait: 0.7 }]);

/** The way that the guide shows, by level. */
export const solutions: Record<string, Solution> = Object.fromEntries(
  guides.map((way, i) => [`25:${i + 1}`, [{ wait: 0.6 }, ...steps(way)]]),
);
