import { popIn } from '../framework/parts';
import { Component, clamp, type Node, type Point, stage } from '../stage';
import { type BubbleLook, bubble } from './bubble';

const NAME = 'remark';

/** So far something as wide sticks out at the right; less than nothing at the left. */
function offScreen(x: number, width: number): number {
  const most = stage.width / 2 - width / 2 - 12;
  return x - clamp(x, -most, most);
}

/** Walks with its speaker, but not off the screen. */
class Along extends Component<{ place: Point; width: number }> {
  override lateUpdate(): void {
    const { place, width } = this.given;
    const speaker = this.node.parent;
    if (speaker) this.node.x = place.x - offScreen(speaker.toWorld(place).x, width);
  }
}

/** An empty bubble says nothing: it waits for the font of its words. */
async function show(said: Node, seconds: number): Promise<void> {
  said.scale = 0;
  await stage.view.prepare(said);
  if (!said.isValid) return;
  popIn(said, 0.2);
  said
    .tween()
    .wait(seconds)
    .to(0.2, { opacity: 0 })
    .call(() => said.destroy());
}

/** Somebody, or something, says a word or two, in a node's space. The bubble stays on the screen, and goes by itself. */
export function remark(
  speaker: Node,
  words: string,
  { x, y, tail }: Point & Pick<BubbleLook, 'tail'>,
  seconds = 1.8,
): Node {
  speaker.child(NAME)?.destroy();
  const lines = words.split('\n');
  const longest = Math.max(...lines.map((line) => line.length));
  const width = Math.min(560, 70 + longest * 36);
  const away = offScreen(speaker.toWorld({ x, y }).x, width);
  const said = bubble(words, {
    width,
    height: 46 + lines.length * 46,
    size: 36,
    tail,
    lean: clamp(away, 80 - width / 2, width / 2 - 80),
  });
  said.name = NAME;
  Object.assign(said, { x: x - away, y, order: 80 });
  said.add(Along, { place: { x, y }, width });
  speaker.append(said);
  show(said, seconds);
  return said;
}

/** Says at the beginning which rule the title leaves out. */
export class Opening extends Component<{ words: string; place: Point }> {
  override start(): void {
    remark(this.node, this.given.words, this.given.place, 4);
  }
}
