import { colours, progressBar } from '../../framework/parts';
import { Customer, customer } from '../../kit/customer';
import { ladle } from '../../kit/ladle';
import { drawing, Node, type NodeProps, type Shape, sprite, stage, text } from '../../stage';
import { Anger } from './Anger';
import { type Dish, type Kind, Tray } from './helpings';
import { jot_daCai } from './jot_daCai';
import { jot_daCaiPF, rating } from './jot_daCaiPF';
import type { Menu } from './menus';
import { Slot } from './Slot';

const STEEL = { face: 0xe6e9f8, light: 0xffffff, well: 0xb4b8de, lip: 0xa09cce };
const WALL = { tile: 0xdff2ea, joint: 0xeefaf4 };

/** The height that the page leaves, and a place in it from its lower to its upper edge. */
const free = (): number => stage.height - 380;
const at = (share: number): number => 154 - stage.height / 2 + share * free();

/** A steel vessel seen from above and a little from the front. */
function vessel({ width = 0, height = 0, ...props }: NodeProps & { name: string }): Node {
  const box = { x: -width / 2, y: -height / 2, width, height };
  const well = { x: box.x + 12, y: box.y + 20, width: width - 24, height: height - 32 };
  return drawing(
    { ...props, width, height },
    { box: { ...box, y: box.y - 8 }, corner: 24, fill: STEEL.lip },
    { box, corner: 24, fill: STEEL.face },
    { box: { ...box, height: height - 4 }, corner: 24, stroke: { color: STEEL.light, width: 4 } },
    { box: well, corner: 18, fill: STEEL.well },
  );
}

/** Full to the brim. */
function tray(name: string, dish: Dish, place: NodeProps): Node {
  const kind = name.slice(-1) as Kind;
  const node = vessel({ name, ...place });
  const { width, height } = node;
  if (kind === 't')
    node.append(sprite('things/broth', { width: width - 30, height: height - 40, y: 4 }));
  const { pieces, size = 54 } = dish;
  const [columns, rows] = kind === 'y' ? [1, 2] : kind === 't' ? [4, 2] : [5, 3];
  for (let row = 0; row < rows; row++)
    for (let column = 0; column < columns; column++) {
      const i = row * columns + column;
      const large = kind === 'y' ? { width: 170 } : { height: kind === 't' ? 36 : size };
      const piece = sprite(pieces[i % pieces.length], {
        x: ((column + 0.5) / columns - 0.5) * (width - 52) + ((i * 7) % 5) * 3 - 6,
        y: 24 - row * ((height - 70) / Math.max(1, rows - 1)) * 0.8 + ((i * 5) % 4) * 3,
        angle: kind === 'y' ? 4 : ((i * 67) % 100) - 50,
        ...large,
      });
      node.append(piece);
    }
  const label = text(dish.label, { size: 26, color: colours.ink });
  const card = { x: -label.width / 2 - 14, y: -18, width: label.width + 28, height: 36 };
  const sign = drawing(
    { y: 16 - height / 2 },
    { box: card, corner: 14, fill: colours.lavender, shift: { x: 0, y: -4 } },
    { box: card, corner: 14, fill: 0xfffdf6 },
  ).append(label);
  const tick = sprite('ui/tick', { x: width / 2 - 26, y: height / 2 - 22, height: 56 });
  tick.active = false;
  return node.append(sign, tick).add(Tray, { dish, kind, tick });
}

/** What belongs on an empty place. */
const wanted = (words: string): Node =>
  text(words, { size: 44, color: colours.white, y: 8, opacity: 190 });

function slot(kind: 'cai' | 'tang', place: NodeProps & { width: number; height: number }): Node {
  const frame = drawing({ name: 'frame', order: 9, active: false });
  if (kind === 'cai') {
    const node = vessel({ name: 'cai', ...place });
    return node.append(wanted('菜'), frame).add(Slot, { isBowl: false, frame });
  }
  const broth = sprite('things/broth', { name: 'broth', y: 24, width: 134, active: false });
  const bowl = sprite('things/soup-bowl', { width: place.width, y: -6 });
  const node = new Node('tang', place, bowl, wanted('汤'), broth, frame);
  return node.add(Slot, { isBowl: true, frame, broth });
}

/** Holds the customer's dishes together. */
function plateUnder([{ y, height }]: Node[]): Node {
  const box = { x: -371, y: y - height / 2 - 14, width: 742, height: height + 24 };
  return drawing(
    { name: 'plate' },
    { box: { ...box, y: box.y - 9 }, corner: 32, fill: 0xe07a1f },
    { box, corner: 32, fill: 0xffb24a },
  );
}

/** Tiles behind the customer, and the counter. */
function room(top: number): Node {
  const tiles: Shape[] = [];
  for (let x = -375; x <= 375; x += 125)
    tiles.push({
      line: [
        { x, y: top },
        { x, y: 1000 },
      ],
      stroke: { color: WALL.joint, width: 6 },
    });
  for (let y = top + 90; y < 1000; y += 125)
    tiles.push({
      line: [
        { x: -375, y },
        { x: 375, y },
      ],
      stroke: { color: WALL.joint, width: 6 },
    });
  return drawing(
    { name: 'room' },
    { box: { x: -375, y: -1050, width: 750, height: 2100 }, fill: WALL.tile },
    ...tiles,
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

const hint = (words: string, y: number): Node => {
  const outline = { color: colours.violet, width: 9 };
  const node = text(words, { size: 40, color: colours.white, outline, y, order: 8 });
  node.tween().to(1, { opacity: 70 }).to(1, { opacity: 255 }).forever();
  return node;
};

export function canteen({ who, lines, dishes, plate: places, hint: advice, rated }: Menu): Node {
  const top = at(0.7);
  const trays = Object.entries(dishes).map(([name, dish], i) =>
    tray(name, dish, {
      x: 242 * ((i % 3) - 1),
      y: at(i < 3 ? 0.265 : 0.085),
      width: 230,
      height: 0.16 * free(),
    }),
  );
  const slots = places.map((kind, i) =>
    slot(kind, { x: 182 * (i - 1.5), y: at(0.595), width: 172, height: 0.15 * free() }),
  );
  // From below the screen up to the plate; its own place is where a full ladle waits.
  const zone = { y: at(0.33), width: 1500, height: 0.8 * free(), anchorY: 0.63 / 0.8 };
  const scaleArea = new Node('zone', zone);

  const guest = customer(who, {
    ...{ x: -225, y: at(0.66), height: 0.31 * free() },
    wish: '来三菜一汤',
    bubble: { x: 135, y: at(0.92), width: 410, height: 104, tail: 'left' },
  });
  const bar = progressBar({ name: 'anger', x: 160, y: at(0.775), width: 330 });
  const face = sprite('things/face-smile', { x: -30, y: at(0.775), height: 76 });
  const end = sprite('things/anger', { x: 330, y: at(0.775), height: 54 });
  const mood = new Node('mood', {}, bar, face, end);
  // As far as a thrifty server goes.
  if (rated) mood.append(sprite('things/star', { x: 210, y: at(0.775) + 4, height: 40 }));
  const speaker = guest.need(Customer);
  mood.add(Anger, { bar, face, customer: speaker });

  const air = new Node('air', { order: 6 });
  const spoon = ladle({ x: 650, opacity: 0, order: 5 });
  const tipNode = hint('请点击菜品', at(0.44));
  const tipNode2 = hint(advice, at(0.484));
  const given = {
    trays: new Node('trays', {}, ...trays),
    plate: new Node('plate', {}, plateUnder(slots), ...slots),
    ...{ air, ladle: spoon, scaleArea, tipNode, tipNode2, lines, customer: speaker },
    anger: mood.need(Anger),
    hunCaiPassNum: 3,
    tangCaiPassNum: 1,
  };
  const level = new Node(
    'canteen',
    { width: 750, height: 2100 },
    ...[room(top), guest, mood, counter(top), given.plate, given.trays],
    ...[scaleArea, spoon, air, tipNode, tipNode2],
  );
  if (!rated) return level.add(jot_daCai, given);
  const panel = rating(at(0.5));
  level.append(panel);
  return level.add(jot_daCai, { ...given, pingfenScript: panel.need(jot_daCaiPF) });
}
