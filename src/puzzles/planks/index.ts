import { button, colours } from '../../framework/parts';
import { actor } from '../../kit/actors';
import { cellsWith, fitted, fromEach, PLAY_MIDDLE, placeOf, readGrid } from '../../kit/board';
import { Guide } from '../../kit/guide';
import { looks, meadow } from '../../kit/meadow';
import { orderAt } from '../../kit/units';
import { click, drawing, Node, Overlap, type Prefab, type Shape, sprite, text } from '../../stage';
import { boards, type RiverBoard } from './boards';
import { KAV_ThroughRiver } from './KAV_ThroughRiver';
import { plank } from './planks';
import { BoardType, River, type Stacks } from './river';
import { Stack } from './Stack';
import { PITCH, startOf } from './steps';
import { ThroughItem } from './ThroughItem';
import { CARD, START, trayPlaces } from './tray';

function stack(kind: keyof Stacks, count: number): Node {
  const type = BoardType[kind];
  const top = plank(type);
  top.scale = Math.min(0.7, 96 / top.width);
  top.y = 18;
  const label = text(`×${count}`, { size: 32, color: colours.ink, y: -40 });
  return new Node(`stack ${kind}`, CARD, sprite('ui/card', CARD), top, label).add(Stack, {
    type,
    count,
    label,
    top,
  });
}

function riverLevel({ drawing: map, stacks: counts, attacks, isFirst }: RiverBoard): Node {
  const grid = readGrid(map);
  const river = new River(grid, attacks);
  const water = grid.signs.map((sign) => (sign === 'O' || sign === 'W' ? '~' : sign));
  // A duck would swim where planks are to lie.
  const look = { ...looks.meadow, swimmer: undefined };
  const GameArea = meadow({ grid: { ...grid, signs: water }, pitch: PITCH }, look);
  GameArea.y = PLAY_MIDDLE + 75;

  const things = new Map<number, Node>();
  const settle = (sign: string, build: (cell: number) => Node) =>
    cellsWith(grid, sign).map((cell) => {
      const place = placeOf(grid, cell, PITCH);
      const node = Object.assign(build(cell), place, { order: orderAt(place.y) });
      things.set(cell, node);
      return node;
    });
  const danger = [...river.guarded.keys()]
    .filter((cell) => river.isWater(cell))
    .map((cell): Shape => {
      const { x, y } = placeOf(grid, cell, PITCH);
      const box = { x: x - 38, y: y - 38, width: 76, height: 76 };
      return { box, corner: 20, fill: 0xffb9c0, alpha: 0.75 };
    });
  const foot = { y: -PITCH * 0.3, height: 118 };
  const sheep = settle('S', (cell) =>
    new Node('sheep', {}, actor('sheep', { height: 104, y: -16 }))
      .add(Overlap, { shape: { box: { width: 36, height: 30 } } })
      .add(ThroughItem, { river, cell }),
  );
  for (const one of sheep) one.position = startOf(river, one.need(ThroughItem).given.cell);
  const TipLine = drawing({ name: 'TipLine', order: 2 });
  const kinds = Object.entries(counts) as [keyof Stacks, number][];
  const stacks = kinds.map(([kind, count]) => stack(kind, count));
  const btnPour = button({
    ...{ name: 'btn_Pour', colour: 'green', label: '开始', ...START },
    click: click(KAV_ThroughRiver, 'OnBtnStartMove'),
  });
  const places = trayPlaces(counts);
  for (const [i, node] of [...stacks, btnPour].entries()) node.position = places[i];
  GameArea.append(
    drawing({ order: 0 }, ...danger),
    ...settle('C', () => fitted('things/cabbage', 72)),
    ...settle('O', () => fitted('things/rock', 74)),
    ...settle(
      'W',
      () => new Node('wolf', {}, fitted('things/raft', 88), actor('hungryWolf', foot)),
    ),
    ...sheep,
    TipLine,
    ...stacks,
    btnPour,
  );
  if (isFirst) {
    const { x, y } = sheep[0].position;
    GameArea.add(Guide, { way: [places[0], { x, y: y + PITCH }] });
  }
  const level = new Node('level', {}, GameArea);
  return level.add(KAV_ThroughRiver, {
    ...{ river, GameArea, things, TipLine, btnPour },
    stacks: stacks.map((node) => node.need(Stack)),
    sheep: sheep.map((node) => node.need(ThroughItem)),
  });
}

export const prefabs: Record<string, Prefab> = fromEach(boards, (board) => () => riverLevel(board));
