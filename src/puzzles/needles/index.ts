import { colours } from '../../framework/parts';
import { Node, type Prefab, stage, text } from '../../stage';
import { Level } from './Level';
import { cushion, fitted } from './looks';

const Level_1: Prefab = () => {
  const parts = cushion();
  const { badge, lip, wheel, gloss, rays, guest } = parts;
  const outline = { color: colours.violet, width: 12 };
  const left = text('0', {
    name: 'left',
    size: 64,
    color: colours.white,
    outline,
    x: 150,
    y: -530,
  });
  const icons = new Node('icons', { x: -210, y: -530 });
  const house = new Node('house', fitted(), rays, lip, wheel, gloss, badge, guest, left, icons);
  const screen = { width: stage.width, height: stage.height };
  return new Node('Level_1', screen, house).add(Level, { ...parts, house, left, icons });
};

export const prefabs: Record<string, Prefab> = { Level_1 };
