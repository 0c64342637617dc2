import { colours } from '../../framework/parts';
import { Node, type NodeProps, sprite, text } from '../../stage';

/** A button's marks, by what they say that a press costs: keys, a video, or one that only brings keys. */
const marks: Record<'keys' | 'video' | 'videoForKeys', string[]> = {
  keys: ['price'],
  video: ['videoMark'],
  videoForKeys: ['videoMark', 'gain'],
};

/** Shows what the button of that name costs; nothing when nothing is given. */
export function showCost(page: Node, name: string, cost?: keyof typeof marks): void {
  const button = page.find(name);
  for (const mark of ['price', 'videoMark', 'gain']) {
    const node = button?.find(mark);
    if (node) node.active = cost !== undefined && marks[cost].includes(mark);
  }
}

const pill = (name: string, words: string, place: NodeProps): Node =>
  new Node(
    name,
    { scale: 0.68, ...place },
    sprite('ui/pill', { width: 50 + 28 * (words.length + 1), height: 64 }),
    sprite('things/key', { height: 62, x: -10 - 14 * words.length, y: 2 }),
    text(words, { size: 42, color: colours.ink, x: 24, y: 4 }),
  );

/** Lets a button tell how many keys it takes, in the place of its video mark. */
export function tellPrice(button: Node, keys: number): Node {
  const corner = { x: button.width / 2 - 30, y: button.height / 2 - 8 };
  return button.append(pill('price', String(keys), corner));
}

/** Lets it tell what its video brings, beside the mark for that. */
export function tellGain(button: Node, keys: number): Node {
  const beside = { x: button.width / 2 - 88, y: button.height / 2 - 8 };
  return button.append(pill('gain', `+${keys}`, beside));
}
