import { background, colours } from '../../framework/parts';
import { drawing, Node, type Prefab, stage, text } from '../../stage';
import { cushion } from './Cushion';
import { Level } from './Level';
import { DEPTH, READY } from './needle';

/** So large that the cushion and the waiting needle fill what the page leaves them. */
function placeOfHouse() {
  const scale = Math.min(1.09, (964 + stage.extraHeight) / 940);
  return { y: 142 * scale - 35, scale };
}

/** A lace mat, as wide as the needles reach. */
function mat(): Node {
  const scallops = Array.from({ length: 24 }, (_, i) => {
    const angle = (i * Math.PI) / 12;
    return { circle: { x: 312 * Math.cos(angle), y: 312 * Math.sin(angle) }, radius: 42 };
  });
  const shapes = [{ circle: { x: 0, y: 0 }, radius: 315 }, ...scallops];
  return drawing({ opacity: 130 }, ...shapes.map((shape) => ({ ...shape, fill: colours.white })));
}

const Level_1: Prefab = () => {
  const outline = { color: colours.violet, width: 12 };
  const look = { size: 64, color: colours.white, outline };
  const parts = {
    cushion: cushion(),
    // Where the next needle waits.
    ready: new Node('ready', { y: READY - DEPTH }),
    left: text('0', { ...look, x: 150, y: -530 }),
    icons: new Node('icons', { x: -210, y: -530 }),
  };
  const house = new Node('house', placeOfHouse(), mat(), ...Object.values(parts));
  const cloth = background('paper');
  const screen = { width: stage.width, height: stage.height };
  return new Node('Level_1', screen, cloth, house).add(Level, { ...parts, house, cloth });
};

export const prefabs: Record<string, Prefab> = { Level_1 };
