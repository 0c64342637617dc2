import { type Node, type PictureName, sprite, stage } from '../../stage';

const backgrounds = {
  /** People, animals, falling things. */
  meadow: 'ui/bg-meadow',
  /** What flies, hangs or balances. */
  sky: 'ui/bg-sky',
  /** Things on a table, blocks, matches, food. */
  wood: 'ui/bg-wood',
  /** Boats, fish, crossings. */
  water: 'ui/bg-water',
  /** Lamps, thieves, hiding. */
  night: 'ui/bg-night',
  /** Characters, sums, drawing. */
  paper: 'ui/bg-paper',
  hall: 'ui/bg-hall',
  loading: 'ui/bg-loading',
  win: 'ui/bg-win',
  lose: 'ui/bg-lose',
} satisfies Record<string, PictureName>;

export type Background = keyof typeof backgrounds;

/** Fills the screen behind everything; it hangs at the lower edge. */
export function background(kind: Background): Node {
  const picture = sprite(backgrounds[kind], { name: 'bg', anchorY: 0, y: -stage.height / 2 });
  picture.scale = Math.max(1, stage.height / picture.height);
  return picture;
}
