import { popIn } from '../framework/parts';
import type { Node, Point } from '../stage';
import { type BubbleLook, bubble } from './customer';

const NAME = 'remark';

/** Somebody, or something, says a word or two, in a node's space. The bubble goes by itself. */
export function remark(
  speaker: Node,
  words: string,
  { x, y, tail }: Point & Pick<BubbleLook, 'tail'>,
  seconds = 1.8,
): Node {
  speaker.child(NAME)?.destroy();
  const lines = words.split('\n');
  const longest = Math.max(...lines.map((line) => line.length));
  const said = bubble(words, {
    width: Math.min(560, 70 + longest * 36),
    height: 46 + lines.length * 46,
    size: 36,
    tail,
  });
  said.name = NAME;
  Object.assign(said, { x, y, order: 80 });
  speaker.append(said);
  popIn(said, 0.2);
  said
    .tween()
    .wait(seconds)
    .to(0.2, { opacity: 0 })
    .call(() => said.destroy());
  return said;
}
