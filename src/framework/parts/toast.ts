import { Node, type NodeProps, type PictureName, placeInRow, sprite, text } from '../../stage';
import { colours } from './colours';

/** A short message on a dark pill. It hears no touches, so play goes on below it. */
export function toast(words: string, props: NodeProps & { picture?: PictureName } = {}): Node {
  const { picture, ...place } = props;
  const label = text(words, { name: 'message', size: 39, color: colours.white, wrap: 560 });
  const content = picture ? [sprite(picture, { height: 64 }), label] : [label];
  placeInRow(content, 12);
  const width = content.reduce((sum, node) => sum + node.width, 12 * (content.length - 1)) + 68;
  const height = Math.max(100, label.height + 46);
  return new Node(
    'toast',
    { ...place, width, height },
    sprite('ui/toast', { width, height }),
    ...content,
  );
}
