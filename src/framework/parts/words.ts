import { Label, log, type Node } from '../../stage';

function labelIn(tree: Node, name: string): Label | undefined {
  const label = tree.find(name)?.need(Label);
  // Who answers late, after a video, may find his box gone.
  if (!label && tree.isValid) log.error(tree.name, 'has no text', name);
  return label;
}

/** Writes into the label of that name. */
export function write(tree: Node, name: string, words: string | number): void {
  const label = labelIn(tree, name);
  if (label) label.text = words;
}

/** Sets a text in the first of the sizes in which its lines fit into the height, else in the last. */
export function fitText(label: Label, height: number, ...sizes: number[]): void {
  for (const size of sizes) {
    const { outline, size: before = size } = label.style;
    const width = ((outline?.width ?? 0) * size) / before;
    label.restyle({ size, outline: outline && { ...outline, width } });
    if (label.node.height <= height) return;
  }
}

/** Writes a number and lets it jump when it has changed. */
export function showNumber(label: Label, value: number | string): void {
  if (label.text === String(value)) return;
  label.text = value;
  const { node } = label;
  node.stopTweens();
  node.scale = 1;
  node
    .tween()
    .to(0.1, { scaleX: 1.25, scaleY: 1.25 }, 'quadOut')
    .to(0.1, { scaleX: 1, scaleY: 1 }, 'quadIn');
}

/** The same in the label of that name. */
export function writeNumber(tree: Node, name: string, value: number | string): void {
  const label = labelIn(tree, name);
  if (label) showNumber(label, value);
}
