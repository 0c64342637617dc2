import { Rectangle, Texture, TextureSource, type WebGLRenderer } from 'pixi.js';
import type { Label } from '../text';
import { canWrite, fontEdition } from './fonts';
import { Room, type Spot } from './room';

/** How far above the line's foot the middle of its characters lies, in sizes. */
const MIDDLE = 0.36;
/** Pixels on each side of a page: the widest text on the finest screen has room. */
const PAGE = 1536;

/** A text as a picture. Labels that look alike share it. */
export interface Writing {
  readonly key: string;
  readonly texture: Texture;
  /** Pixels for each design unit. */
  readonly scale: number;
  readonly page: Page;
  readonly spot: Spot;
  users: number;
}

/** A texture with many texts, so that the graphics chip can draw them all at once. */
class Page {
  readonly room = new Room(PAGE);
  readonly source = new TextureSource({ width: PAGE, height: PAGE });

  constructor(private renderer: WebGLRenderer) {}

  put(canvas: HTMLCanvasElement, { x, y }: Spot): Texture {
    const { gl, texture } = this.renderer;
    gl.bindTexture(gl.TEXTURE_2D, texture.getGlSource(this.source).texture);
    gl.pixelStorei(gl.UNPACK_PREMULTIPLY_ALPHA_WEBGL, true);
    gl.texSubImage2D(gl.TEXTURE_2D, 0, x, y, gl.RGBA, gl.UNSIGNED_BYTE, canvas);
    texture.resetState(); // the renderer hasn't seen any of this
    // The outermost pixels are clear and keep the neighbours away.
    const frame = new Rectangle(x + 1, y + 1, canvas.width - 2, canvas.height - 2);
    return new Texture({ source: this.source, frame });
  }
}

/** Writes the texts of labels, each as large as it is shown. */
export class Writer {
  private readonly writings = new Map<string, Writing>();
  private readonly canvas = document.createElement('canvas');
  private pages: Page[] = [];

  constructor(private renderer: WebGLRenderer) {}

  /** Undefined until the font has come. `scale`: pixels for each design unit. */
  take(label: Label, scale: number): Writing | undefined {
    const { lines, style } = label;
    const { size, font = 'text', color, outline, align, leading } = style;
    if (!canWrite(lines.join(''), font)) return undefined;
    const key = JSON.stringify([
      fontEdition(),
      scale,
      lines,
      size,
      font,
      color,
      outline,
      align,
      leading,
    ]);
    const writing = this.writings.get(key) ?? this.write(key, label, scale);
    writing.users++;
    return writing;
  }

  leave(writing: Writing): void {
    if (--writing.users > 0) return;
    const { key, texture, page, spot } = writing;
    this.writings.delete(key);
    texture.destroy();
    page.room.give(spot);
    if (page.room.isEmpty && this.pages.length > 1) this.remove(page);
  }

  /** To be called when all writings have been left and the graphics chip has lost its memory. */
  forget(): void {
    for (const page of this.pages) this.remove(page);
  }

  private remove(page: Page): void {
    this.pages = this.pages.filter((other) => other !== page);
    page.source.destroy();
  }

  private write(key: string, label: Label, wantedScale: number): Writing {
    const { size = 40, outline } = label.style;
    const { width, height } = label.node;
    // For the outline, and for what characters reach out of their box.
    const margin = (outline?.width ?? 0) / 2 + size * 0.15 + 1;
    const scale = Math.min(wantedScale, (PAGE - 2) / (Math.max(width, height) + 2 * margin));
    this.canvas.width = Math.ceil((width + 2 * margin) * scale);
    this.canvas.height = Math.ceil((height + 2 * margin) * scale);
    draw(this.canvas, label, scale);
    const [page, spot] = this.findRoom(this.canvas);
    const writing = { key, scale, page, spot, users: 0, texture: page.put(this.canvas, spot) };
    this.writings.set(key, writing);
    return writing;
  }

  private findRoom({ width, height }: { width: number; height: number }): [Page, Spot] {
    for (const page of this.pages) {
      const spot = page.room.take(width, height);
      if (spot) return [page, spot];
    }
    this.pages.push(new Page(this.renderer));
    return this.findRoom({ width, height });
  }
}

/** Draws the text into the middle of the canvas. */
function draw(canvas: HTMLCanvasElement, { lines, style, node }: Label, scale: number): void {
  const { size = 40, font = 'text', color = 0xffffff, outline, align = 'center' } = style;
  const pen = canvas.getContext('2d', { willReadFrequently: true });
  if (!pen) throw new Error('no canvas to write on');
  pen.translate(canvas.width / 2, canvas.height / 2);
  pen.scale(scale, scale);
  pen.font = `${size}px ${font}, sans-serif`;
  pen.fontKerning = 'none'; // as the stage measures
  pen.textAlign = align;
  pen.lineJoin = 'round';
  const x = { left: -node.width / 2, center: 0, right: node.width / 2 }[align];
  const row = node.height / lines.length;
  const write = (method: 'strokeText' | 'fillText') => {
    for (const [i, line] of lines.entries())
      pen[method](line, x, row * (i + 0.5) - node.height / 2 + size * MIDDLE);
  };
  if (outline) {
    pen.strokeStyle = css(outline.color);
    pen.lineWidth = outline.width;
    write('strokeText');
  }
  pen.fillStyle = css(color);
  write('fillText');
}

const css = (color: number): string => `#${color.toString(16).padStart(6, '0')}`;
