import { button, colours, pressable } from '../../framework/parts';
import { fitted } from '../../kit/fitted';
import { fromEach } from '../../kit/fromEach';
import { click, drawing, Node, type Prefab, type Shape, sprite, text } from '../../stage';
import { type Bottle, bottles, jar } from './bottles';
import { container } from './FillLevel';
import { level_fullBottle } from './level_fullBottle';
import { level_fullBottle2 } from './level_fullBottle2';
import type { Thing } from './things';

const BUTTONS = -400;
const APART = 172;
/** Px that the largest thing takes on its card, and the smallest one at least. */
const LARGEST = 112;
const SMALLEST = 34;
/** How much larger a container is than its plan, and where it stands. */
const TABLE = { scale: 1.25, y: 10 };

const sizeOf = ({ width, height = width }: Thing): number => Math.max(width, height);

/** A card that drops what it shows: what is larger looks larger on its card, too. */
function dropper(things: Bottle['things'], i: number): Node {
  const { count, picture } = things[i];
  const size = (LARGEST * sizeOf(things[i])) / Math.max(...things.map(sizeOf));
  const x = (i - (things.length - 1) / 2) * APART;
  const outline = { color: colours.white, width: 10 };
  const look = { size: 36, color: colours.ink, outline, x: 34, y: -48 };
  return pressable(
    {
      name: `btn${i}`,
      x,
      y: BUTTONS,
      width: 156,
      height: 156,
      // At once, so that whoever wants to drag something into the bottle sees it fall there, too.
      early: true,
      click: click(level_fullBottle, 'onClickBtn', String(i)),
    },
    sprite('ui/card', { width: 156, height: 156 }),
    Object.assign(fitted(picture, Math.max(SMALLEST, size)), { y: 14 }),
    text(`X${count}`, { name: 'left', ...look }),
  );
}

function bottle({ plan, things }: Bottle): Node {
  const bgNode = container(plan);
  const GameArea = new Node('GameArea');
  const numMaxLbelArr = things.map((_, i) => dropper(things, i));
  return new Node('bottle', {}, new Node('table', TABLE, GameArea, bgNode), ...numMaxLbelArr).add(
    level_fullBottle,
    {
      plan,
      bgNode,
      GameArea,
      things,
      numMaxLbelArr,
      numMaxArr: things.map(({ count }) => count),
    },
  );
}

const sign = (what: string): string => what.replace('x_', '×').replace('_', '');

/** Marks the goal for who sees no difference between its line and the rim's. */
function pennant(x: number): Shape[] {
  const [top, point, low] = [
    { x, y: 52 },
    { x: x + 44, y: 36 },
    { x, y: 20 },
  ];
  return [
    { line: [{ x, y: 0 }, top], stroke: { color: colours.woodEdge, width: 6 } },
    { polygon: [top, point, low], fill: colours.green },
  ];
}

function stepJar(): Node {
  const { plan, item, line, buttons } = jar;
  const bgNode = container(plan);
  const GameArea = new Node('GameArea');
  const [left, right] = [plan.wall[0].x, -plan.wall[0].x];
  const stroke = { color: colours.green, width: 8, dash: [16, 14] } as const;
  const goal = [
    { x: left, y: 0 },
    { x: right, y: 0 },
  ];
  const jigeNode = drawing(
    { name: 'jige', y: line, width: 60, height: 20 },
    { line: goal, stroke },
    ...pennant(right + 28),
  );
  const outline = { color: colours.violet, width: 8 };
  const syLabel = text('', { name: 'steps', size: 38, color: colours.white, outline, y: -262 });
  const row = buttons.map((what, i) =>
    button({
      name: what,
      colour: what.startsWith('x') ? 'violet' : 'green',
      label: sign(what),
      size: 60,
      width: 156,
      height: 120,
      x: (i - 1.5) * APART,
      y: BUTTONS,
      click: click(level_fullBottle2, 'onClickBtn', what),
    }),
  );
  const table = new Node('table', TABLE, GameArea, bgNode, jigeNode);
  return new Node('bottle', {}, table, syLabel, ...row).add(level_fullBottle2, {
    plan,
    bgNode,
    GameArea,
    item,
    jigeNode,
    syLabel,
  });
}

export const prefabs: Record<string, Prefab> = {
  ...fromEach(bottles, (plan) => () => bottle(plan)),
  level_fullBottle8: stepJar,
};
