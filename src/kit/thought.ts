import { popIn } from '../framework/parts';
import { Node, type PictureName, sprite } from '../stage';

const NAME = 'thought';

/** What somebody thinks of appears over his head, until he thinks of nothing. */
export function think(who: Node, of?: PictureName, color?: number): void {
  who.child(NAME)?.destroy();
  if (!of) return;
  const { width, height } = who;
  const cloud = sprite('things/thought', { height: 120 });
  const bubble = new Node(
    NAME,
    { x: width * 0.6, y: height * 0.5 + 62, order: 10 },
    cloud,
    sprite(of, { height: 50, y: 12, color }),
  );
  who.append(bubble);
  popIn(bubble);
}
