import { blink, colours, progressBar } from '../../framework/parts';
import { Customer, customer } from '../../kit/customer';
import { ladle } from '../../kit/ladle';
import { Opening } from '../../kit/remark';
import { drawing, Node, type Shape, sprite, stage, text } from '../../stage';
import { Anger } from './Anger';
import { jot_daCai } from './jot_daCai';
import { jot_daCaiPF, rating } from './jot_daCaiPF';
import { type Menu, WISH } from './menus';
import { plate, slot, tray } from './vessels';

/** The height that the page leaves, and a place in it from its lower to its upper edge. */
const free = (): number => stage.height - 380;
const at = (share: number): number => 154 - stage.height / 2 + share * free();

/** A tiled wall behind the customer. */
function wall(): Node {
  const joint = (x: number, y: number, width: number, height: number): Shape => ({
    box: { x, y, width, height },
    fill: 0xeefaf4,
  });
  const steps = [0, 1, 2, 3, 4, 5, 6, 7];
  return drawing(
    { name: 'wall' },
    { box: { x: -375, y: 0, width: 750, height: 1050 }, fill: 0xdff2ea },
    ...steps.map((i) => joint(125 * i - 378, 0, 6, 1050)),
    ...steps.map((i) => joint(-375, 125 * i + 80, 750, 6)),
  );
}

function counter(top: number): Node {
  const box = { x: -375, y: top - 1500, width: 750, height: 1500 };
  return drawing(
    { name: 'counter' },
    { box, fill: 0xfbe0b6 },
    { box: { ...box, y: top - 14, height: 14 }, fill: 0xfff3da },
    { box: { ...box, y: top - 22, height: 8 }, fill: 0xe9bd83 },
  );
}

function hint(words: string, y: number): Node {
  const outline = { color: colours.violet, width: 9 };
  const node = text(words, { size: 40, color: colours.white, outline, y, order: 4 });
  blink(node, 150);
  return node;
}

/** How angry the customer is; a star shows how far a thrifty server goes. */
function angerBar(customer: Customer, hasStar: boolean): Node {
  const bar = progressBar({ x: 160, width: 330 });
  const face = sprite('things/face-smile', { x: -30, height: 76 });
  const end = sprite('things/anger', { x: 330, height: 54 });
  const star = sprite('things/star', { x: 210, y: 4, height: 40, active: hasStar });
  star.add(Opening, { words: '怒气到这里，就是五星！', place: { tail: 'above' } });
  const node = new Node('anger', { y: at(0.775) }, bar, face, end, star);
  return node.add(Anger, { bar, face, customer });
}

export function canteen({ who, lines, dishes, plate: places, hint: advice, rated }: Menu): Node {
  const guest = customer(who, {
    x: -225,
    y: at(0.66),
    height: 0.3 * free(),
    wish: WISH,
    bubble: { x: 135, y: at(0.92), width: 410, height: 104, tail: 'left' },
  });
  const anger = angerBar(guest.need(Customer), rated === true);
  const slots = places.map((kind, i) =>
    slot(kind, { x: 182 * (i - 1.5), y: at(0.595), width: 172, height: 0.15 * free() }),
  );
  const trays = Object.entries(dishes).map(([name, dish], i) => {
    const place = { x: 242 * ((i % 3) - 1), y: at(i < 3 ? 0.265 : 0.085) };
    return tray(name, dish, { ...place, width: 230, height: 0.16 * free() });
  });
  // From below the screen up to the plate; its own place is where a full ladle waits.
  const zone = { y: at(0.33), width: 1500, height: 0.8 * free(), anchorY: 0.63 / 0.8 };
  const panel = rating(at(0.5));
  const given = {
    plate: plate(...slots),
    trays: new Node('trays', {}, ...trays),
    scaleArea: new Node('zone', zone),
    ladle: ladle({ x: 650, opacity: 0, order: 5 }),
    air: new Node('air', { order: 6 }),
    tipNode: hint('请点击菜品', at(0.44)),
    tipNode2: hint(advice, at(0.476)),
  };
  const scene = [wall(), guest, anger, counter(at(0.7)), ...Object.values(given), panel];
  return new Node('canteen', { width: 750, height: 2100 }, ...scene).add(jot_daCai, {
    ...given,
    lines,
    customer: guest.need(Customer),
    anger: anger.need(Anger),
    hunCaiPassNum: 3,
    tangCaiPassNum: 1,
    pingfenScript: rated ? panel.need(jot_daCaiPF) : undefined,
  });
}
