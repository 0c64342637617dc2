import { type Point, stage } from '../stage';
import { middle, Player } from './player';

declare global {
  interface Window {
    /** Where the middle of the topmost visible node of that name shows, in the page's pixels. */
    placeOf: (name: string) => Point;
  }
}

const player = new Player();

/** Only the page that the browser tests open has this. */
window.placeOf = (name) => {
  const canvas = document.querySelector('canvas');
  if (!canvas) throw new Error('the stage has no canvas yet');
  const { left, bottom, width } = canvas.getBoundingClientRect();
  const { x, y } = middle(player.find(name));
  const scale = width / stage.width;
  return { x: left + x * scale, y: bottom - y * scale };
};
