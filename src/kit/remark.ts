import { popIn } from '../framework/parts';
import { titleEdge } from '../shell/levels';
import { Component, clamp, minus, type Node, type Point, stage } from '../stage';
import { type BubbleLook, bubble } from './bubble';

const NAME = 'remark';

type Size = Record<'width' | 'height', number>;
/** Of a bubble's middle, and where its speaker is from there. */
type Place = Point & Pick<BubbleLook, 'tail'>;

/** So far something as large sticks out at the right, or under the title; less than nothing at the left. */
function offScreen({ x, y }: Point, { width, height }: Size): Point {
  const most = stage.width / 2 - width / 2 - 12;
  const top = titleEdge() - height / 2 - 8;
  return { x: x - clamp(x, -most, most), y: Math.max(0, y - top) };
}

/** Walks with its speaker, but stays where it can be read. */
class Along extends Component<{ place: Point; size: Size }> {
  override lateUpdate(): void {
    const { place, size } = this.given;
    const speaker = this.node.parent;
    if (speaker) this.node.position = minus(place, offScreen(speaker.toWorld(place), size));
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
export function remark(speaker: Node, words: string, { x, y, tail }: Place, seconds = 1.8): Node {
  hush(speaker);
  const lines = words.split('\n');
  const longest = Math.max(...lines.map((line) => line.length));
  const width = Math.min(560, 70 + longest * 36);
  const size = { width, height: 46 + lines.length * 46 };
  const away = offScreen(speaker.toWorld({ x, y }), size);
  const lean = clamp(away.x, 80 - width / 2, width / 2 - 80);
  const said = bubble(words, { ...size, size: 36, tail, lean });
  said.name = NAME;
  Object.assign(said, { ...minus({ x, y }, away), order: 80 });
  said.add(Along, { place: { x, y }, size });
  speaker.append(said);
  show(said, seconds);
  return said;
}

/** Somebody for whom a line has been drawn, to whoever begins another one. */
export function sayDrawn(speaker: Node): void {
  remark(speaker, '画好就不能改，\n可以重来！', { x: 0, y: 140 });
}

/** What a speaker is saying no longer holds. */
export function hush(speaker: Node): void {
  speaker.child(NAME)?.destroy();
}

/** Says at the beginning which rule the title leaves out. */
export class Opening extends Component<{ words: string; place: Place }> {
  override start(): void {
    remark(this.node, this.given.words, this.given.place, 4);
  }
}
