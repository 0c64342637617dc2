import type { Direction } from '../../shell/input';

export const buttons: Readonly<Record<Direction, string>> = {
  up: 'BtnUp',
  right: 'BtnRight',
  down: 'BtnDown',
  left: 'BtnLeft',
};
