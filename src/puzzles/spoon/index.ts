import { Actor, actor } from '../../kit/actors';
import { Customer } from '../../kit/customer';
import { ladle } from '../../kit/ladle';
import { Reading } from '../../kit/scale';
import { stall } from '../../kit/stall';
import { Node, type Prefab, sprite } from '../../stage';
import { Gauge, gauge } from './Gauge';
import { jot_shaoMeat1, type Lines } from './jot_shaoMeat1';

const lines: Lines = {
  win: ['来来来 大家一起吃', '再来一罐，一人一罐'],
  more: ['拿走，拿走，把秤拿走', '让隔壁老外看见还以为我们吃不起'],
  less: ['就这么一点点\n够谁吃啊', '气氛都到这了，那就勇敢点吧'],
};

const grain = (x: number, y: number): Node => sprite('things/caviar-grain', { x, y, height: 30 });

/** Row upon row, each one shorter. */
const pile = (...rows: number[]): Node[] =>
  rows.flatMap((count, row) =>
    Array.from({ length: count }, (_, i) => grain(27 * (i - (count - 1) / 2), 22 * row)),
  );

function party(): Node {
  const { area, guest, plate, display } = stall({
    who: 'pig',
    wish: '大家都来吃鱼子酱',
    unit: 'g',
  });
  const speaker = guest.need(Customer);
  const { x, y, height } = speaker.given.who;
  const beside = { y: y - height / 2 + 16, height: 0.72 * height };
  const friends = [
    actor('rabbit', { x: x - 95, ...beside }),
    actor('chick', { x: x + 95, ...beside }),
  ];

  const heap = new Node('heap', { x: plate.x, y: plate.y - 50 }, ...pile(9, 8, 7, 6, 4, 2));
  const scale = new Node('scale', {}, plate, heap, display);
  const tin = sprite('things/caviar-tin', { x: -150, y: area.y, width: 415 });
  // The spoon gets out of it fast.
  const caviar = new Node('caviar', { x: tin.x, y: tin.y + 70, width: 330, height: 150 });

  const spoonful = ladle();
  const load = spoonful.find('load') ?? spoonful;
  load.append(...pile(5, 4, 3, 2));
  const bowl = new Node('bowl', { y: -25, width: 110, height: 50 });
  const bar = gauge('150g', { y: 120 });
  const size = { width: 330, height: 290, anchorX: 0.3, anchorY: 0.72 };
  const place = { x: 150, y: area.y + 30, order: 5, ...size };
  const spoon = new Node('spoon', place, spoonful, bowl, bar);
  return new Node(
    'party',
    { width: 750, height: 2100 },
    ...friends,
    guest,
    scale,
    tin,
    caviar,
    spoon,
  ).add(jot_shaoMeat1, {
    spoon,
    ladle: spoonful,
    bowl,
    caviar,
    plate,
    scale,
    load,
    heap,
    speaker,
    lines,
    gauge: bar.need(Gauge),
    reading: display.need(Reading),
    guests: [speaker.given.who, ...friends].map((node) => node.need(Actor)),
  });
}

export const prefabs: Record<string, Prefab> = { level_shaoMeat_1: party };
