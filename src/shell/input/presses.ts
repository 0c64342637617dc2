import type { Direction } from '../../stage';
import type { Solution } from '../solution';
import { readWay } from './readWay';

/** The names of the direction buttons on the greedy wolf's page. */
export const pageButtons: Readonly<Record<Direction, string>> = {
  up: 'UpBtn',
  right: 'RightBtn',
  down: 'DownBtn',
  left: 'LeftBtn',
};

/** A solution that presses direction buttons, with some seconds after each for the step. */
export const presses = (
  way: string,
  buttons: Readonly<Record<Direction, string>>,
  seconds: number,
): Solution =>
  readWay(way).flatMap((direction) => [{ press: buttons[direction] }, { wait: seconds }]);
