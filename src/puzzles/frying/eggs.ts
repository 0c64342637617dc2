import { button, colours, invite } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { hop } from '../../kit/hop';
import { type Click, Component, drawing, Node, type Point, sprite, text } from '../../stage';
import { EGGS, type Egg, isDone } from './pan';

export const WIDTH = 156;

/** The face that is seen is not the one on the pan. */
function colourOf({ burnt, down, fried }: Egg): number {
  if (burnt) return 0x6b4a44;
  return fried[down === 0 ? 1 : 0] ? 0xffc870 : 0xffffff;
}

/** An egg: in its shell first, then flat. */
export class FryingEgg extends Component<{
  shell: Node;
  flat: Node;
  picture: Node;
  btn: Node;
}> {
  /** It cracks, turns over or slides: nobody can take it then. */
  isMoving = false;

  get isRaw(): boolean {
    return this.given.shell.active;
  }

  show(egg: Egg): void {
    this.given.picture.color = colourOf(egg);
  }

  /** Only who has been on the pan for a minute can be turned over. */
  offerFlip(egg: Egg, isOffered = true): void {
    const { btn } = this.given;
    btn.active = isOffered && (egg.fried[0] || egg.fried[1]) && !isDone(egg);
    // It burns if it stays like that.
    invite(btn, btn.active && egg.at === 'pan' && egg.fried[egg.down]);
  }

  private async during(action: () => Promise<void>): Promise<void> {
    this.isMoving = true;
    await action();
    this.isMoving = false;
  }

  /** Flies over its place in the pan and breaks open. */
  crackAt(place: Point): Promise<void> {
    const { shell, flat } = this.given;
    const { node } = this;
    return this.during(async () => {
      await node
        .tween()
        .to(0.2, { x: place.x, y: place.y + 90, scaleX: 1, scaleY: 1 })
        .end();
      soundManager.playSound('crack');
      await shell.tween().to(0.1, { angle: -70 }, 'quadIn').to(0.06, { angle: -55 }).end();
      shell.active = false;
      flat.active = true;
      flat.scale = 0.2;
      node.order = 0;
      node.tween().to(0.22, { y: place.y }, 'quadIn');
      await flat.tween().to(0.28, { scaleX: 1, scaleY: 1 }, 'backOut').end();
    });
  }

  turnOver(egg: Egg): Promise<void> {
    const { flat } = this.given;
    soundManager.playSound('flap');
    hop(this.node, 1, 30);
    return this.during(async () => {
      await flat.tween().to(0.14, { scaleX: 0 }, 'quadIn').end();
      this.show(egg);
      await flat.tween().to(0.16, { scaleX: 1 }, 'quadOut').end();
    });
  }

  /** It trembles on the hot pan. */
  sizzle(seconds: number): void {
    const { picture } = this.given;
    const times = Math.round(seconds / 0.12);
    picture
      .tween()
      .to(0.06, { angle: 3, scaleX: 1.03 })
      .to(0.06, { angle: -3, scaleX: 1 })
      .repeat(times)
      .to(0, { angle: 0 });
  }

  cheer(): void {
    hop(this.node, 3, 40);
  }

  slideTo(place: Point, seconds: number, scale = 1): Promise<void> {
    this.node.stopTweens();
    return this.during(async () => {
      await this.node
        .tween()
        .to(seconds, { ...place, scaleX: scale, scaleY: scale }, 'quadOut')
        .set({ order: 0 })
        .end();
    });
  }
}

export function fryingEgg(i: number, place: Point, flip: Click): Node {
  const tag = { circle: { x: 0, y: 0 }, radius: 21, fill: colours.violet };
  const name = () =>
    drawing({}, { ...tag, stroke: { color: colours.white, width: 4 } }).append(
      text(EGGS[i], { size: 28, color: colours.white }),
    );
  const shell = new Node('shell', {}, sprite('things/egg', { height: 124 }), name());
  const picture = sprite('things/egg-fried', { width: WIDTH });
  const btn = button({
    name: `btn${EGGS[i]}`,
    colour: 'violet',
    label: '翻面',
    size: 32,
    y: -92,
    active: false,
    width: 140,
    height: 88,
    click: flip,
  });
  const label = Object.assign(name(), { x: -58, y: 48 });
  const flat = new Node('flat', { active: false }, picture, label);
  return new Node(`egg${EGGS[i]}`, { ...place, width: WIDTH, height: 130 }, shell, flat, btn).add(
    FryingEgg,
    { shell, flat, picture, btn },
  );
}
