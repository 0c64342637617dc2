import { background } from '../../framework/parts';
import { drawing, Node, type Shape, sprite } from '../../stage';
import type { ShelfOffer } from './goods';
import { jot_maiCai } from './jot_maiCai';
import { till, ware } from './shop';
import { TAG } from './Ware';

const WOOD = { back: 0xfff3dc, plank: 0xe0a35c, light: 0xffdfa6, lip: 0xb9743c };
const COLUMNS = 3;

/** Two planks that carry three goods each, and a back wall. */
function planks({ y, height }: { y: number; height: number }): Node {
  const box = { x: -345, y: -height / 2, width: 690, height };
  const boards = [0, height / 2].flatMap((up): Shape[] => {
    const board = { x: -345, y: up - height / 2, width: 690, height: TAG + 16 };
    return [
      { box: { ...board, y: board.y - 8 }, corner: 16, fill: WOOD.lip },
      { box: board, corner: 16, fill: WOOD.plank },
      { box: { ...board, y: board.y + TAG + 8, height: 8 }, corner: 4, fill: WOOD.light },
    ];
  });
  return drawing({ name: 'planks', y }, { box, corner: 40, fill: WOOD.back }, ...boards);
}

export function shelf(offer: ShelfOffer): Node {
  const { area, given, level } = till(offer);
  const { goods, nibbler, reduced } = offer;
  const size = { width: 190, height: area.height / 2 - TAG - 44 };
  const wares = goods.map((good, i) => {
    const row = Math.floor(i / COLUMNS);
    const floor = area.y + (row === 0 ? 0 : -area.height / 2) + TAG + 12;
    const x = 225 * ((i % COLUMNS) - 1);
    return Object.assign(ware(`${i}_${good[1]}`, good, size), { x, y: floor + size.height / 2 });
  });
  const nibbled = goods.map(([picture], i) => {
    const node = ware(`${i}_${reduced[i]}`, [picture, reduced[i]], size, 'reduced');
    node.append(sprite(nibbler, { x: 50, y: 34, height: 84 }));
    return new Node(String(i), {}, node);
  });
  const shown = new Node('shelf', {}, ...wares);
  const eggNode = new Node('nibbled', { active: false }, ...nibbled);
  return level(background('wood'), planks(area), shown, eggNode).add(jot_maiCai, {
    ...given,
    shelf: shown,
    eggNode,
  });
}
