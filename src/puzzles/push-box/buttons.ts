import type { Direction } from '../../stage';

export const buttons: Readonly<Record<Direction, string>> = {
  up: 'BtnUp',
  right: 'BtnRight',
  down: 'BtnDown',
  left: 'BtnLeft',
};
