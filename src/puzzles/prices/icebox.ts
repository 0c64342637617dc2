import { button, colours, pressable } from '../../framework/parts';
import { click, drawing, Node, text } from '../../stage';
import type { Good } from './goods';
import { fridge } from './goods';
import { arrange, FOOT, jot_icecream } from './jot_icecream';
import { till, ware } from './shop';
import { TAG, Ware } from './Ware';

const ICE = { body: 0x5aa8f5, lip: 0x1f62bf, light: 0xa9d8ff, inside: 0xe4f4ff, lid: 0xbfe2fb };

export function icebox(): Node {
  const { area, given, level } = till(fridge);
  const box = { x: -345, y: -area.height / 2, width: 690, height: area.height };
  const inside = { x: -325, y: box.y + FOOT, width: 650, height: area.height - FOOT - 20 };
  const body = drawing(
    { name: 'fridge', y: area.y },
    { box: { ...box, y: box.y - 10 }, corner: 44, fill: ICE.lip },
    { box, corner: 44, fill: ICE.body },
    { box: { ...inside, x: inside.x - 6, width: inside.width + 12 }, corner: 32, fill: ICE.light },
    { box: inside, corner: 28, fill: ICE.inside },
  );
  const place = { y: area.y + inside.y + inside.height / 2, width: 650, height: inside.height };
  const size = { width: 130, height: inside.height / 2 - TAG - 12 };
  const layer = (goods: Good[], active: boolean): Node => {
    const wares = goods.map((good) => ware(String(good[1]), good, size));
    for (const node of wares) node.need(Ware).tagged = false;
    const node = new Node('layer', { ...place, active }, ...wares);
    arrange(node);
    return node;
  };
  const [top, bottom] = fridge.layers;
  const layers: [Node, Node] = [layer(top, true), layer(bottom, false)];
  const lid = drawing(
    { name: 'lid', x: -325, y: place.y, scaleX: 0 },
    {
      box: { x: 0, y: -place.height / 2, width: 650, height: place.height },
      corner: 28,
      fill: ICE.lid,
    },
  );
  const foot = area.y + box.y + 52;
  const btnSP = pressable(
    {
      name: 'hint',
      x: -150,
      y: foot,
      width: 340,
      height: 90,
      click: click(jot_icecream, 'onChangeBtn'),
    },
    text('点击此区域换层', {
      size: 34,
      color: colours.white,
      outline: { color: ICE.lip, width: 8 },
    }),
  );
  const change = button({
    name: 'change',
    label: '换层',
    colour: 'violet',
    x: 190,
    y: foot,
    width: 240,
    click: click(jot_icecream, 'onChangeBtn'),
  });
  return level(body, ...layers, lid, btnSP, change).add(jot_icecream, {
    ...given,
    layers,
    lid,
    btnSP,
  });
}
