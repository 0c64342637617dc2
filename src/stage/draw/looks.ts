import { Container, earcut, Sprite as Quad } from 'pixi.js';
import { type PictureName, pictures } from '../../generated/assets';
import type { Component } from '../component';
import { Drawing } from '../drawing';
import type { Node } from '../node';
import { Sprite } from '../pictures';
import { Label } from '../text';
import { Figure } from './figure';
import { fontEdition } from './fonts';
import { addPatches } from './patches';
import { layersOf } from './shapes';
import type { Picture, Sheet, Sheets } from './sheets';
import type { Writer, Writing } from './writing';

/** What looks are made with. */
export interface Studio {
  sheets: Sheets;
  writer: Writer;
  /** Pixels for each design unit. */
  density: number;
}

/** Shows one component as it is now. */
export interface Look {
  readonly component: Component;
  /** Missing as long as there is nothing to see. */
  readonly seen?: Container;
  /** `scale`: how much the node and its parents enlarge it. */
  follow(node: Node, scale: number): void;
  /** Gives back what it holds, `seen` excepted. */
  release(): void;
}

class PictureLook implements Look {
  seen?: Quad | Figure;
  private name?: PictureName;
  private wanted?: Sheet;
  private shown?: Sheet;
  private picture?: Picture;
  /** What the picture was cut for. */
  private cut: unknown[] = [];

  constructor(
    readonly component: Sprite,
    private studio: Studio,
  ) {}

  follow(node: Node): void {
    const { picture: name, given } = this.component;
    if (name !== this.name) this.hold('wanted', this.studio.sheets.with(name));
    this.name = name;
    // Until the new picture has come, the old one stays.
    const picture = this.wanted?.picture(pictures[name]) ?? this.picture;
    if (!picture) return;
    if (picture !== this.picture) this.hold('shown', this.wanted);
    this.picture = picture;
    if (picture.info.slice || given.fill) this.showCut(picture, node);
    else this.showWhole(picture, node);
  }

  /** A sheet in use stays in the chip's memory. */
  private hold(what: 'wanted' | 'shown', sheet?: Sheet): void {
    if (sheet) sheet.users++;
    const old = this[what];
    if (old) old.users--;
    this[what] = sheet;
  }

  release(): void {
    this.hold('wanted');
    this.hold('shown');
  }

  private show<T extends Quad | Figure>(seen: T): T {
    this.seen?.destroy();
    this.seen = seen;
    this.cut = [];
    return seen;
  }

  private showWhole({ texture }: Picture, { width, height, anchorX, anchorY }: Node): void {
    const quad = this.seen instanceof Quad ? this.seen : this.show(new Quad());
    quad.texture = texture;
    quad.anchor.set(anchorX, 1 - anchorY);
    quad.scale.set(width / texture.width, -height / texture.height);
  }

  private showCut(picture: Picture, { width, height, anchorX, anchorY }: Node): void {
    const figure = this.seen instanceof Figure ? this.seen : this.show(new Figure());
    figure.position.set(-anchorX * width, -anchorY * height);
    const { fill } = this.component.given;
    const cut = [picture, width, height, fill?.kind, fill?.share];
    if (cut.every((value, i) => value === this.cut[i])) return;
    this.cut = cut;
    const sheet = picture.sheet.source;
    addPatches(figure.empty(), { ...picture, width, height, fill, sheet });
    figure.show(picture.sheet);
  }
}

/** Keeps the edges of texts off the middle of a pixel, from where each might move to another side. */
const NUDGE = 0.02;
/** A label may grow so much before it is written anew, larger. */
const SLACK = 1.2;

class LabelLook implements Look {
  seen?: Quad;
  private writing?: Writing;
  private version = -1;
  private density = 0;
  private edition = 0;
  private sharpness = 1;

  constructor(
    readonly component: Label,
    private studio: Studio,
  ) {}

  follow({ width, height, anchorX, anchorY }: Node, scale: number): void {
    const { density } = this.studio;
    const { version } = this.component;
    const edition = fontEdition();
    const tooSmall = scale > this.sharpness * SLACK;
    if (tooSmall) this.sharpness = Math.ceil(scale * 2) / 2;
    const isNew = version !== this.version || edition !== this.edition;
    if (tooSmall || isNew || density !== this.density) {
      const writing = this.studio.writer.take(this.component, density * this.sharpness);
      if (!writing) return;
      this.release();
      Object.assign(this, { writing, version, edition, density });
      // On whole pixels texts are sharp.
      this.seen ??= new Quad({ anchor: 0.5, roundPixels: true });
      this.seen.texture = writing.texture;
      this.seen.scale.set(1 / writing.scale, -1 / writing.scale);
    }
    this.seen?.position.set((0.5 - anchorX) * width + NUDGE, (0.5 - anchorY) * height + NUDGE);
  }

  release(): void {
    if (this.writing) this.studio.writer.leave(this.writing);
    this.writing = undefined;
  }
}

class DrawingLook implements Look {
  readonly seen = new Container<Figure>();
  private version = -1;
  private density = 0;

  constructor(
    readonly component: Drawing,
    private studio: Studio,
  ) {}

  follow(_node: Node, scale: number): void {
    const { density } = this.studio;
    const { version, shapes } = this.component;
    if (version === this.version && density === this.density) return;
    Object.assign(this, { version, density });
    const { children } = this.seen;
    const figure = (layer: number) => children[layer] ?? this.seen.addChild(new Figure());
    const layers = layersOf(shapes, {
      cut: earcut,
      blur: 0.5 / density / Math.max(1, scale), // half a pixel
      sheet: (layer) => figure(layer).empty(),
    });
    for (const [i, { color, alpha }] of layers.entries()) {
      children[i].show();
      children[i].tint = color;
      children[i].alpha = alpha;
    }
    for (const spare of children.slice(layers.length)) spare.destroy();
  }

  release(): void {}
}

/** Nothing for components that can't be seen. */
export function lookOf(component: Component, studio: Studio): Look | undefined {
  if (component instanceof Sprite) return new PictureLook(component, studio);
  if (component instanceof Label) return new LabelLook(component, studio);
  if (component instanceof Drawing) return new DrawingLook(component, studio);
  return undefined;
}
