import { background, colours } from '../../framework/parts';
import { block } from '../../kit/block';
import { face } from '../../kit/face';
import { Guide } from '../../kit/guide';
import { freeRoom } from '../../kit/room';
import { drawing, Node, plus } from '../../stage';
import { coat } from './coat';
import { Level_REM_ColorComplex } from './Level_REM_ColorComplex';
import { HALF, type Paint, regions } from './map';
import { paints } from './paints';

function drop(paint: Paint): Node {
  const { fill, light, sign } = paints[paint];
  return drawing(
    { name: `paint${paint}`, width: 120, height: 120 },
    { circle: { x: 0, y: -5 }, radius: 54, fill: colours.ink, alpha: 0.25 },
    { circle: { x: 0, y: 0 }, radius: 54, fill },
    { circle: { x: -22, y: 26 }, radius: 11, fill: light },
    { ...sign(18), alpha: 0.6 },
  );
}

const bowl = (x: number, y: number): Node =>
  drawing(
    { x, y },
    { circle: { x: 0, y: -10 }, radius: 78, fill: colours.lavender },
    { circle: { x: 0, y: 0 }, radius: 78, fill: 0xffffff },
    { circle: { x: 0, y: 0 }, radius: 62, fill: 0xeee4f8 },
  );

/** A map of five regions above two bowls of paint. */
export function colourMap(): Node {
  const { bottom, top, height } = freeRoom();
  const floor = bottom + 96;
  const bowls = [bowl(-130, floor), bowl(130, floor)];
  const drops = { R: drop('R'), Y: drop('Y'), O: drop('O') };
  Object.assign(drops.R, bowls[0].position);
  Object.assign(drops.Y, bowls[1].position);
  drops.O.active = false;
  const lands = regions.map(({ middle }, i) => {
    const land = face({ ...middle, size: 50, look: 'asleep' });
    land.name = `region${i}`;
    return land.append(drawing({}, ...coat(i, '.')));
  });
  const size = 2 * HALF + 36;
  const paper = drawing(
    {},
    block(0, -14, size, size, 0x7f68b5, 44),
    block(0, 0, size, size, 0xb7a0e2, 44),
  );
  const map = new Node('map', { y: (floor + 90 + top) / 2 }, paper, ...lands);
  const table = new Node(
    'table',
    { width: 750, height: height + 100 },
    map,
    ...bowls,
    ...Object.values(drops),
  );
  table.add(Guide, { way: [bowls[0].position, plus(map, lands[0])] });
  return new Node('colourMap', {}, background('wood'), table).add(Level_REM_ColorComplex, {
    table,
    map,
    regions: lands,
    drops,
    bowls,
  });
}
