import { popIn } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { pick } from '../../kit/pick';
import { Component, Node, type PictureName, type Point, sprite, stage } from '../../stage';

/** What one of the canteen's trays holds. */
export interface Dish {
  label: string;
  pieces: readonly PictureName[];
  /** Height of a piece. */
  size?: number;
  /** What may come to light once much has been shaken off. */
  surprise: PictureName;
}

/** Meat, vegetables, soup or fish: the last letter of a tray's name. */
export type Kind = 'r' | 's' | 't' | 'y';

/** Where the ladle is filled. */
export class Tray extends Component<{ dish: Dish; kind: Kind; tick: Node }> {
  /** How often its food has been shaken on the ladle. */
  shakes = 0;

  /** The customer has got something of it. */
  showServed(): void {
    this.given.tick.active = true;
    popIn(this.given.tick);
  }
}

export type Side = 'left' | 'right';

/** Seconds until what was shaken off has landed. */
export const FLIGHT = 1;
const LADLE = { width: 160, height: 120 };
/** How large pieces are on the plate. */
const SERVED = 0.8;
/** At least so many pieces are on a full ladle. */
const PLENTY = 20;

/** From -1/2 to 1/2 of a length. */
const about = (length: number): number => (stage.random() - 0.5) * length;

/** What lies on the ladle: meat or vegetables, piece by piece. */
export class Helping extends Component<{ tray: Tray; air: Node }> {
  readonly isSoup: boolean = false;
  /** Seconds from one piece to the next when it is served. */
  protected readonly pace: number = 0.05;
  private hasSurprised = false;

  protected get dish(): Dish {
    return this.given.tray.given.dish;
  }

  override onLoad(): void {
    const { pieces, size = 54 } = this.dish;
    const rounds = Math.floor(PLENTY / pieces.length) + 1;
    const pictures = Array.from({ length: rounds }, () => pieces).flat();
    // What lies on top is lost first.
    const heights = pictures.map(() => stage.random()).sort((a, b) => a - b);
    pictures.forEach((picture, i) => {
      const piece = sprite(picture, { name: 'piece', height: size, order: 2 });
      const x = about(LADLE.width - piece.width);
      const y = heights[i] * (LADLE.height - size) - (30 - size) / 2;
      this.node.append(Object.assign(piece, { x, y, angle: 200 * stage.random() }));
    });
  }

  get isEmpty(): boolean {
    return this.node.children.length === 0;
  }

  /** Loses a part of it. Answers whether that flies off. */
  shake(side: Side): boolean {
    const { children } = this.node;
    const left = Math.floor(children.length - 3 - 2 * stage.random());
    this.throwOff(children.slice(Math.max(0, left)), side);
    this.after(FLIGHT, () => {
      if (children.length >= 5) this.surprise();
    });
    return true;
  }

  /** The pieces tumble into a place of the plate, one after the other; answers how long that takes. */
  serve(slot: Node): number {
    const pieces = [...this.node.children];
    pieces.forEach((piece, i) => {
      this.tumble(piece, slot, i * this.pace);
      // One patter for all of them.
      if (i % 5 === 0) this.after(i * this.pace, () => soundManager.playSound('luozi'));
    });
    return pieces.length * this.pace;
  }

  protected tumble(piece: Node, slot: Node, seconds: number): void {
    this.after(seconds, () => {
      takeOut(piece, slot);
      const to = { x: about(slot.width - piece.width), y: about(Math.min(60, slot.height / 2)) };
      const angle = piece.angle - 90;
      piece.tween().to(0.25, { ...to, angle, scaleX: SERVED, scaleY: SERVED }, 'quadIn');
    });
  }

  protected throwOff(pieces: readonly Node[], side: Side): void {
    pieces.forEach((piece, i) => {
      takeOut(piece, this.given.air);
      fly(piece, side, 0.03 * i);
    });
  }

  /** Only once, and not always. */
  protected surprise(): void {
    if (this.hasSurprised) return;
    this.hasSurprised = true;
    if (stage.random() <= 0.5) return;
    const place = this.node.children.at(-1)?.position ?? { x: 0, y: 0 };
    const found = sprite(this.dish.surprise, { height: 76, order: 1, opacity: 0 });
    this.node.append(Object.assign(found, place, { angle: about(40) }));
    found.tween().to(0.5, { opacity: 255 });
  }
}

/** To another parent: the same place and size on the screen. */
function takeOut(piece: Node, parent: Node): void {
  const { a, b } = piece.worldMatrix;
  piece.moveTo(parent, { keepPlace: true });
  piece.scale = Math.hypot(a, b);
}

/** Up a little, to one side, and down into the trays. */
function fly(piece: Node, side: Side, delay: number): void {
  const reach = pick([0.1, 0.5]) * (LADLE.width + piece.width);
  const x = side === 'left' ? -reach : reach;
  const seconds = FLIGHT - delay;
  piece
    .tween()
    .wait(delay)
    .together(
      (part) => part.by(seconds, { x, angle: 270 * stage.random() }),
      (part) =>
        part
          .by(0.3 * seconds, { y: 20 + 80 * stage.random() }, 'quadOut')
          .by(0.7 * seconds, { y: -260 }, 'quadIn'),
      (part) => part.wait(0.8 * seconds).to(0.2 * seconds, { opacity: 0 }),
    )
    .call(() => piece.destroy());
}

const SURFACES: readonly (Point & { width: number })[] = [
  { x: 0, y: -14, width: 130 },
  { x: 0, y: -2, width: 164 },
];

/** Two layers of broth and ten bits that swim in it. */
export class Soup extends Helping {
  override readonly isSoup = true;
  protected override readonly pace: number = 0.03;

  override onLoad(): void {
    for (const place of SURFACES) this.node.append(sprite('things/broth', place));
    const { pieces, size = 34 } = this.dish;
    for (let i = 0; i < 10; i++) {
      const place = { x: about(100), y: 24 * stage.random() - 12 };
      this.node.append(sprite(pick(pieces), { name: 'piece', height: size, ...place }));
    }
  }

  override shake(side: Side): boolean {
    const { children } = this.node;
    if (children.length > 3) {
      this.throwOff(children.slice(-5), side);
      return true;
    }
    if (children.length === 2) this.surprise();
    children[children.length > 1 ? 1 : 0].detach().destroy();
    return false;
  }

  protected override tumble(piece: Node, slot: Node, seconds: number): void {
    if (piece.name === 'piece') super.tumble(piece, slot.child('broth') ?? slot, seconds);
    // The broth itself is poured.
    else piece.tween().to(0.3, { opacity: 0 });
  }
}

/** How often one fish can be bitten off before nothing is left. */
const BITES = 8;
const FISH = { width: 170, tail: 30, head: 48 };

/** One fish that gets shorter and shorter, from its tail to its head. */
export class Fish extends Helping {
  private readonly flesh = new Node('flesh', { clip: true, anchorX: 0, x: -FISH.width / 2 });

  override onLoad(): void {
    const { width } = FISH;
    const whole = sprite('things/fish-fried', { width, x: width / 2 });
    Object.assign(this.flesh, { width, height: whole.height });
    const bones = sprite('things/fish-bones', { width });
    this.node.append(
      new Node('piece', { width, y: 26, angle: 8 }, bones, this.flesh.append(whole)),
    );
  }

  override shake(side: Side): boolean {
    const bites = ++this.given.tray.shakes;
    const [fish] = this.node.children;
    if (bites >= BITES) {
      fish.detach().destroy();
      return false;
    }
    this.flesh.width = FISH.width - FISH.tail - ((FISH.width - FISH.tail - FISH.head) * bites) / 7;
    const chunks = [0, 1, 2].map(() => sprite('things/fish-chunk', { height: 36, y: fish.y }));
    this.node.append(...chunks);
    this.throwOff(chunks, side);
    return true;
  }
}

export const helpings = { r: Helping, s: Helping, t: Soup, y: Fish } satisfies Record<
  Kind,
  typeof Helping
>;
