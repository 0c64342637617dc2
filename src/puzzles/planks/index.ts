/*
 * Turns every board into a prefab that builds a playable river level. One River, read from the
 * board's drawing, is shared by the scenery, the sheep, the demo and the KAV_ThroughRiver
 * component, so they agree on cells. The nodes are built first, the tray is then lined up below
 * the river, and the component gets them last. A board with a lesson also gets a demo for its
 * first sheep.
 */
import { button, colours } from '../../framework/parts';
import { readGrid } from '../../kit/board';
import { fromEach } from '../../kit/fromEach';
import { pointingHand } from '../../kit/guide';
import { click, drawing, Node, type Prefab, sprite, text } from '../../stage';
import { boards, type RiverBoard } from './boards';
import { Demo } from './Demo';
import { KAV_ThroughRiver } from './KAV_ThroughRiver';
import { landscape, sheepOn, thingsOn } from './landscape';
import { plank, plankPlace } from './planks';
import { BoardType, River, type Stacks } from './river';
import { Stack } from './Stack';
import { ThroughItem } from './ThroughItem';
import { CARD, START, stackPlace, trayPlaces } from './tray';

function stack(kind: keyof Stacks, count: number): Node {
  const type = BoardType[kind];
  const top = plank(type);
  // A plank of one cell is 86 wide and stops at 0.7; one of two cells is 172 wide and shrinks to
  // about 0.56, which keeps it 96 wide on a card of 122.
  top.scale = Math.min(0.7, 96 / top.width);
  top.y = 18;
  const label = text(`×${count}`, { size: 32, color: colours.ink, y: -40 });
  const card = sprite('ui/card', CARD);
  return new Node(`stack ${kind}`, CARD, card, top, label).add(Stack, { type, count, label, top });
}

/** Carries one plank after the other to where the sheep needs the next one. */
function demo(river: River, sheep: ThroughItem, stacks: Stacks, lesson: readonly (keyof Stacks)[]) {
  const drags = lesson.map((kind, i) => {
    const type = BoardType[kind];
    // Taking off whole rows keeps the column: with 8 columns and a sheep on cell 51, the planks go
    // to 43, 35 and so on.
    const laid = { type, cell: sheep.given.cell - (i + 1) * river.grid.columns };
    const [from, to] = [stackPlace(stacks, type), plankPlace(river, laid)];
    return { plank: plank(type), from, to, laid };
  });
  const way = drawing();
  const hand = pointingHand({ opacity: 0 });
  const planks = drags.map((drag) => drag.plank);
  return new Node('demo', { order: 3000 }, ...planks, way, hand).add(Demo, {
    hand,
    drags,
    river,
    sheep,
    way,
  });
}

function riverLevel({ drawing: map, stacks: counts, attacks, lesson }: RiverBoard): Node {
  const river = new River(readGrid(map), attacks);
  const GameArea = landscape(river);
  const things = thingsOn(river);
  const sheep = sheepOn(river);
  const TipLine = drawing({ name: 'TipLine', order: 2 });

  const kinds = Object.entries(counts) as [keyof Stacks, number][];
  const stacks = kinds.map(([kind, count]) => stack(kind, count));
  const btnPour = button({
    name: 'btn_Pour',
    colour: 'green',
    label: '开始',
    ...START,
    click: click(KAV_ThroughRiver, 'OnBtnStartMove'),
  });
  const places = trayPlaces(counts);
  // The button must come last, as trayPlaces puts its place behind those of the stacks. Three
  // stacks stand at x -227, -95 and 37, the button at 198.
  for (const [i, node] of [...stacks, btnPour].entries()) node.position = places[i];

  GameArea.append(...things.values(), ...sheep, TipLine, ...stacks, btnPour);
  const [first] = sheep.map((node) => node.need(ThroughItem));
  if (lesson) GameArea.append(demo(river, first, counts, lesson));
  return new Node('level', {}, GameArea).add(KAV_ThroughRiver, {
    river,
    GameArea,
    things,
    TipLine,
    btnPour,
    counts,
    stacks: stacks.map((node) => node.need(Stack)),
    sheep: sheep.map((node) => node.need(ThroughItem)),
  });
}

export const prefabs: Record<string, Prefab> = fromEach(boards, (board) => () => riverLevel(board));
