import { GAME_MODE } from '../../framework/modes';
import { colours, pressable } from '../../framework/parts';
import {
  Blocker,
  click,
  drawing,
  Node,
  type NodeProps,
  placeInRow,
  ScrollView,
  sprite,
  text,
} from '../../stage';
import { dragonCard, modeCard } from '../pages/ModeBtn';
import { type Kind, kinds, modesOf } from '../pages/modeKinds';
import { isPlayable } from './playable';
import { HEAD, HIGH, LOW, type Row, type Section, Sheet, Tab } from './Sheet';

const COLUMNS = 3;
const COLUMN = 240;
const CARD = 232;

const title = ({ name, dark }: Kind): Node =>
  new Node(
    'kind',
    {},
    drawing({}, { box: { x: -345, y: -55, width: 12, height: 36 }, corner: 6, fill: dark }),
    text(name, { size: 40, color: dark, anchorX: 0, x: -320, y: -37 }),
  );

const cards = (modes: readonly GAME_MODE[]): Node =>
  new Node(
    'cards',
    {},
    ...modes.map((mode, i) => modeCard(mode, { x: (i - 1) * COLUMN, y: -2 - CARD / 2 })),
  );

function rowsOf(kind: Kind, modes: readonly GAME_MODE[]): Omit<Row, 'top'>[] {
  const small = modes.filter((mode) => mode !== GAME_MODE.CALLDRAGON);
  const rows = [{ height: 72, build: () => title(kind) }];
  for (let first = 0; first < small.length; first += COLUMNS)
    rows.push({ height: 246, build: () => cards(small.slice(first, first + COLUMNS)) });
  if (small.length < modes.length)
    rows.push({ height: 160, build: () => new Node('cards', {}, dragonCard({ y: -76 })) });
  return rows;
}

function tab({ short, sign, field, dark }: Kind, i: number, place: NodeProps): Node {
  const { width = 0 } = place;
  const lit = sprite(field, { width: width - 10, height: 76, y: 5, active: false });
  const label = text(short, { size: 30, color: colours.ink });
  const content = [sprite(sign, { height: 40 }), label];
  placeInRow(content, 8);
  for (const node of content) node.y = 5;
  const card = sprite('ui/card', { width, height: 92 });
  const press = click(Sheet, 'onBtnTab', String(i));
  return pressable(
    { name: `Tab${i}`, ...place, height: 92, click: press },
    card,
    lit,
    ...content,
  ).add(Tab, { lit, label, dark });
}

const GAP = 8;

/** The kinds that have something to play: their tabs, and their cards row by row. */
function listModes(): { sections: Section[]; rows: Row[]; height: number } {
  const filled = Object.values(kinds)
    .map((kind) => ({ kind, modes: modesOf(kind).filter(isPlayable) }))
    .filter(({ modes }) => modes.length > 0);
  const width = Math.min(226, (702 + GAP) / filled.length - GAP);
  const sections: Section[] = [];
  const rows: Row[] = [];
  let height = 0;
  filled.forEach(({ kind, modes }, i) => {
    const x = -351 + width / 2 + i * (width + GAP);
    sections.push({ top: height, tab: tab(kind, i, { x, width }) });
    for (const row of rowsOf(kind, modes)) {
      rows.push({ ...row, top: height });
      height += row.height;
    }
  });
  return { sections, rows, height };
}

const PAPER = 0xfff6e5;

/** The sheet's upper edge is at y = 0. */
function paper(height: number): Node {
  const box = { x: -375, y: -height, width: 750, height };
  return drawing(
    { name: 'paper' },
    { box, corner: 56, fill: colours.white },
    { box: { ...box, y: box.y - 6 }, corner: 56, fill: PAPER },
  );
}

/** Cards fade where they slip under the sheet's head. */
const mist = (): Node =>
  drawing(
    { name: 'mist', y: -HEAD },
    ...[0.9, 0.7, 0.5, 0.3, 0.15].map((alpha, i) => ({
      box: { x: -375, y: -4 * (i + 1), width: 750, height: 4 },
      fill: PAPER,
      alpha,
    })),
  );

/**
 * Scrolls the sheet with all modes over the scenery. Its upper edge is at y = 0, and so is that of
 * the sheet inside; the foot ends the list.
 */
export function modeSheet(
  { height, foot }: { height: number; foot: Omit<Row, 'top'> },
  ...scenery: Node[]
): Node {
  const { sections, rows, height: end } = listModes();
  const list = new Node('list');
  const tall = height - HIGH;
  const window = { y: -HEAD, width: 750, height: tall - HEAD, anchorY: 1, clip: true };
  const guard = new Node('guard', { ...window, y: 0, active: false }).add(Blocker);
  const sheet = new Node(
    'sheet',
    { width: 750, height: tall, anchorY: 1 },
    paper(tall + 60),
    new Node('window', window, list, guard),
    mist(),
    ...sections.map(({ tab }) => Object.assign(tab, { y: -74 })),
  ).add(Blocker);
  const whole = { width: 750, height: LOW + HEAD + end + foot.height, anchorY: 1 };
  const content = new Node('content', whole, sheet);
  return new Node('MainScrollView', { width: 750, height, anchorY: 1 }, ...scenery, content)
    .add(ScrollView, { content })
    .add(Sheet, { sheet, list, guard, rows: [...rows, { ...foot, top: end }], sections });
}

/** Everything on the sheet at once, to be fetched before the player scrolls there. */
export const allCards = (): Node =>
  new Node('cards', {}, ...listModes().rows.map((row) => row.build()));
