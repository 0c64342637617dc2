import { button, colours } from '../../framework/parts';
import { cellWith, fromEach, type Grid, placeOf, readGrid } from '../../kit/board';
import { click, drawing, Node, type Point, type Prefab, sprite, text } from '../../stage';
import { boards, type RiverBoard } from './boards';
import { Demo } from './Demo';
import { KAV_ThroughRiver, LIFT } from './KAV_ThroughRiver';
import { landscape, sheepOn, thingsOn } from './landscape';
import { plank } from './planks';
import { BoardType, River, type Stacks } from './river';
import { Stack } from './Stack';
import { PITCH } from './steps';
import { ThroughItem } from './ThroughItem';
import { CARD, START, trayPlaces } from './tray';

function stack(kind: keyof Stacks, count: number): Node {
  const type = BoardType[kind];
  const top = plank(type);
  top.scale = Math.min(0.7, 96 / top.width);
  top.y = 18;
  const label = text(`×${count}`, { size: 32, color: colours.ink, y: -40 });
  const card = sprite('ui/card', CARD);
  return new Node(`stack ${kind}`, CARD, card, top, label).add(Stack, { type, count, label, top });
}

/** Shows what the first two kinds of planks do: on before the sheep, and over to the next column. */
function demo(grid: Grid, places: readonly Point[]): Node {
  const { x, y } = placeOf(grid, cellWith(grid, 'S'), PITCH);
  const drags = [
    { plank: plank(BoardType.Straight), from: places[0], to: { x, y: y + PITCH } },
    {
      plank: plank(BoardType.Overlapping),
      from: places[1],
      to: { x: x + PITCH / 2, y: y + 2 * PITCH },
    },
  ];
  const hand = sprite('things/hand', { height: 110, anchorX: 0.36, anchorY: 0.97, opacity: 0 });
  const planks = drags.map((drag) => drag.plank);
  return new Node('demo', { order: 3000 }, ...planks, hand).add(Demo, { hand, drags, lift: LIFT });
}

function riverLevel({ drawing: map, stacks: counts, attacks, isFirst }: RiverBoard): Node {
  const river = new River(readGrid(map), attacks);
  const GameArea = landscape(river);
  const things = thingsOn(river);
  const sheep = sheepOn(river);
  const TipLine = drawing({ name: 'TipLine', order: 2 });

  const kinds = Object.entries(counts) as [keyof Stacks, number][];
  const stacks = kinds.map(([kind, count]) => stack(kind, count));
  const btnPour = button({
    ...{ name: 'btn_Pour', colour: 'green', label: '开始', ...START },
    click: click(KAV_ThroughRiver, 'OnBtnStartMove'),
  });
  const places = trayPlaces(counts);
  for (const [i, node] of [...stacks, btnPour].entries()) node.position = places[i];

  GameArea.append(...things.values(), ...sheep, TipLine, ...stacks, btnPour);
  if (isFirst) GameArea.append(demo(river.grid, places));
  return new Node('level', {}, GameArea).add(KAV_ThroughRiver, {
    ...{ river, GameArea, things, TipLine, btnPour },
    stacks: stacks.map((node) => node.need(Stack)),
    sheep: sheep.map((node) => node.need(ThroughItem)),
  });
}

export const prefabs: Record<string, Prefab> = fromEach(boards, (board) => () => riverLevel(board));
