// Opens every level and page, and lists the pictures that blur on a phone 390 wide at scale 3:
//   npx vitest run --config tools/pack/sharpness.config.js
// The remedy: a larger size in art/pictures/lists, and the picture's name in atlases.js.
import { test } from 'vitest';
import { rows } from '../../src/bundles/rows';
import { pictures } from '../../src/generated/assets';
import { MainRoot, PAGE } from '../../src/shell/levels';
import { distance, Sprite, stage } from '../../src/stage';
import { startGame } from '../../src/testing/player';

const PIXELS_PER_UNIT = (390 * 3) / 750;
const UNSEEN = 1.2;

const worst = new Map();

/** How many pixels of the screen show one pixel of the picture. */
function stretch(node, { width, height, packed }) {
  const [corner, right, top] = [
    { x: 0, y: 0 },
    { x: node.width, y: 0 },
    { x: 0, y: node.height },
  ].map((place) => node.toWorld(place));
  const units = Math.max(distance(corner, right) / width, distance(corner, top) / height);
  return (units * PIXELS_PER_UNIT) / packed.scale;
}

function look(place) {
  for (const node of [...stage.canvas.below(), ...stage.overlay.below()]) {
    const name = node.get(Sprite)?.picture;
    const info = pictures[name];
    if (!info?.packed || info.slice) continue;
    const found = stretch(node, info);
    if (found > (worst.get(name)?.found ?? UNSEEN)) worst.set(name, { found, place });
  }
}

test('pictures are sharp', async () => {
  const game = await startGame();
  for (const row of rows) {
    await game.open(row.mode, row.place);
    await game.steps(60);
    look(`level ${row.mode}:${row.place}`);
  }
  for (const page of [PAGE.WINPAGE, PAGE.LOSEPAGE, PAGE.LEVELMENU]) {
    await MainRoot.UISystem.OpenPage(page, { mode: 0 });
    await game.steps(60);
    look(page);
  }
  const lines = [...worst].sort(([, a], [, b]) => b.found - a.found);
  for (const [name, { found, place }] of lines) console.log(found.toFixed(2), name, place);
});
