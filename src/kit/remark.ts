import { popIn } from '../framework/parts';
import { GAME_EVENT, LevelBase, titleEdge } from '../shell/levels';
import { Component, clamp, minus, type Node, type Point, plus, stage } from '../stage';
import { type BubbleLook, bubble } from './bubble';
import { freeRoom } from './room';

type Size = Record<'width' | 'height', number>;
/** Of a bubble's middle, if it isn't right above its speaker, and where he is from there. */
type Place = Partial<Point> & Pick<BubbleLook, 'tail'>;

/** From a speaker to his bubble, for its tail. */
const GAP = 14;

/** On the screen: right above a speaker, or on another side of him where the tail tells so. */
function beside(speaker: Node, { width, height }: Size, tail: BubbleLook['tail'] = 'below'): Point {
  const box = speaker.height ? speaker.worldBox : speaker.worldBoxWithChildren;
  const { x } = speaker.worldPosition;
  return {
    below: { x, y: box.y + box.height + height / 2 + GAP },
    above: { x, y: box.y - height / 2 - GAP },
    left: { x: box.x + box.width + width / 2 + GAP, y: box.y + 0.7 * box.height },
  }[tail];
}

/**
 * So far something as large sticks out at the right, or under the title; less than nothing at the
 * left, or under the buttons.
 */
function offScreen({ x, y }: Point, { width, height }: Size): Point {
  const most = stage.width / 2 - width / 2 - 12;
  const top = titleEdge() - height / 2 - 8;
  const low = freeRoom().bottom + height / 2;
  return { x: x - clamp(x, -most, most), y: y - clamp(y, low, top) };
}

/** Walks with its speaker as long as he is seen, but stays upright, and where it can be read. */
class Along extends Component<{ speaker: Node; aside: Point; size: Size }> {
  override onLoad(): void {
    // A tip would halt it, and be read around it.
    stage.bus.on(GAME_EVENT.GAME_PAUSE, () => this.node.destroy(), this);
  }

  override lateUpdate(): void {
    const { speaker, aside, size } = this.given;
    if (!speaker.isLive) return;
    const place = plus(speaker.worldPosition, aside);
    this.node.worldPosition = minus(place, offScreen(place, size));
  }
}

/** Words lie over all that their level shows; some levels are a whole scene. */
const layerOf = (speaker: Node): Node => speaker.getAbove(LevelBase)?.node ?? stage.canvas;

/** All that is said at a node or below it. */
function wordsOf(top: Node): Node[] {
  const speakers = new Set(top.below());
  return layerOf(top).children.filter((said) => {
    const speaker = said.get(Along)?.given.speaker;
    return speaker && speakers.has(speaker);
  });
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

/**
 * Somebody, or something, says a word or two, right above himself unless a place in his space is
 * told. The bubble stays on the screen, and goes by itself.
 */
export function remark(speaker: Node, words: string, place: Place = {}, seconds = 1.8): Node {
  hush(speaker);
  const lines = words.split('\n');
  const longest = Math.max(...lines.map((line) => line.length));
  const width = Math.min(560, 70 + longest * 36);
  const size = { width, height: 46 + lines.length * 46 };
  const { tail, x = 0, y } = place;
  const at = y === undefined ? beside(speaker, size, tail) : speaker.toWorld({ x, y });
  const away = offScreen(at, size);
  const lean = clamp(away.x, 80 - width / 2, width / 2 - 80);
  const said = bubble(words, { ...size, size: 36, tail, lean });
  said.name = 'remark';
  said.order = 9000;
  said.add(Along, { speaker, aside: minus(at, speaker.worldPosition), size });
  layerOf(speaker).append(said);
  said.worldPosition = minus(at, away);
  show(said, seconds);
  return said;
}

/** Somebody for whom a line has been drawn, to whoever begins another one. */
export function sayDrawn(speaker: Node): void {
  remark(speaker, '画好就不能改，\n可以重来！');
}

export const isSpeaking = (speaker: Node): boolean => wordsOf(speaker).length > 0;

/** What a speaker is saying no longer holds, nor what anybody below him does. */
export function hush(speaker: Node): void {
  for (const said of wordsOf(speaker)) said.destroy();
}

/** Says at the beginning which rule the title leaves out. */
export class Opening extends Component<{ words: string; place?: Place }> {
  override start(): void {
    remark(this.node, this.given.words, this.given.place, 4);
  }
}
