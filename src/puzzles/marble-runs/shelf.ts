import { colours } from '../../framework/parts';
import { type Node, type Point, sprite, text } from '../../stage';
import { type Kind, piece } from './pieces';
import type { Run } from './runs';

/** By turns on the left and on the right of the board. */
const FIRST = { x: 319, y: 150 };
const STEP = 190;
const CARD = { width: 106, height: 150 };
const SHOWN: Readonly<Record<Kind, number>> = { 1: 0.56, 2: 1.1, 3: 1.1, 5: 1.1 };

const kindsOf = ({ stock }: Run) => ([1, 5, 2, 3] as const).filter((kind) => stock[kind] > 0);

/** Where pieces of a kind are taken from. */
export function shelfPlace(run: Run, kind: Kind): Point {
  const i = kindsOf(run).indexOf(kind);
  return { x: i % 2 ? FIRST.x : -FIRST.x, y: FIRST.y - Math.floor(i / 2) * STEP };
}

export function shelf(run: Run) {
  const items: Partial<Record<Kind, Node>> = {};
  const counts: Partial<Record<Kind, Node>> = {};
  const cards = kindsOf(run).map((kind) => {
    const place = shelfPlace(run, kind);
    items[kind] = Object.assign(piece(kind), { ...place, scale: SHOWN[kind] });
    const look = { size: 34, color: colours.ink, x: place.x, y: place.y - 46 };
    counts[kind] = text(`X${run.stock[kind]}`, { name: `item_${kind}_num`, ...look });
    return sprite('ui/card', { ...CARD, x: place.x, y: place.y - 12 });
  });
  return { cards, items, counts };
}
