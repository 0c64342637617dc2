import { popIn } from '../framework/parts';
import { Component, Node, type PictureName, sprite, stage } from '../stage';
import { isSpeaking } from './remark';

const NAME = 'thought';
/** Half a cloud: at the screen's right edge it floats on the left. */
const ROOM = 75;

/** Makes room for what the thinker says. */
class Silent extends Component {
  override update(): void {
    const { parent } = this.node;
    this.node.opacity = parent && isSpeaking(parent) ? 0 : 255;
  }
}

/** What somebody thinks of appears over his head, until he thinks of nothing. */
export function think(who: Node, of?: PictureName, color?: number): void {
  who.child(NAME)?.destroy();
  if (!of) return;
  const { width, ownBox } = who;
  const side = who.worldPosition.x + width * 0.6 + ROOM > stage.width / 2 ? -1 : 1;
  const cloud = sprite('things/thought', { height: 120, scaleX: side });
  const bubble = new Node(
    NAME,
    { x: side * width * 0.6, y: ownBox.y + ownBox.height + 62, order: 10 },
    cloud,
    sprite(of, { height: 66, y: 10, color }),
  );
  who.append(bubble.add(Silent));
  popIn(bubble);
}
