import { colours } from '../../framework/parts';
import { Node, sprite, text } from '../../stage';

/** A button's marks, by what they say that a press costs. */
const marks = { video: 'videoMark', keys: 'price' } as const;

/** Shows what the button of that name costs; nothing when nothing is given. */
export function showCost(page: Node, name: string, cost?: keyof typeof marks): void {
  const button = page.find(name);
  for (const [kind, mark] of Object.entries(marks)) {
    const node = button?.find(mark);
    if (node) node.active = kind === cost;
  }
}

/** Lets a button tell how many keys it takes, in the place of its video mark. */
export function tellPrice(button: Node, keys: number): Node {
  const corner = { x: button.width / 2 - 30, y: button.height / 2 - 8, scale: 0.68 };
  return button.append(
    new Node(
      'price',
      corner,
      sprite('ui/pill', { width: 106, height: 64 }),
      sprite('things/key', { height: 62, x: -24, y: 2 }),
      text(String(keys), { size: 42, color: colours.ink, x: 24, y: 4 }),
    ),
  );
}
