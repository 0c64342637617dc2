import { colours } from '../../framework/parts';
import { Node, type Prefab, stage, text } from '../../stage';
import { cushion } from './Cushion';
import { Level } from './Level';

/** So large that the cushion and the waiting needle fill what the page leaves them. */
function placeOfHouse() {
  const scale = Math.min(1.09, (964 + stage.extraHeight) / 940);
  return { y: 142 * scale - 35, scale };
}

const Level_1: Prefab = () => {
  const outline = { color: colours.violet, width: 12 };
  const look = { size: 64, color: colours.white, outline };
  const parts = {
    cushion: cushion(),
    left: text('0', { ...look, x: 150, y: -530 }),
    icons: new Node('icons', { x: -210, y: -530 }),
  };
  const house = new Node('house', placeOfHouse(), ...Object.values(parts));
  const screen = { width: stage.width, height: stage.height };
  return new Node('Level_1', screen, house).add(Level, { ...parts, house });
};

export const prefabs: Record<string, Prefab> = { Level_1 };
