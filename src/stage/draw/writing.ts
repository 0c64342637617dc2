import { ImageSource, Texture, type WebGLRenderer } from 'pixi.js';
import type { Label } from '../text';
import { canWrite } from './fonts';

/** How far above the line's foot the middle of its characters lies, in sizes. */
const MIDDLE = 0.36;

/** A text as a picture. Labels that look alike share it. */
export interface Writing {
  readonly key: string;
  readonly texture: Texture;
  users: number;
}

/** Draws texts, each at the size at which it is shown. */
export class Writer {
  private writings = new Map<string, Writing>();
  private canvas = document.createElement('canvas');

  constructor(private renderer: WebGLRenderer) {}

  /** Undefined until the font has come. `scale`: pixels for each design unit. */
  take(label: Label, scale: number): Writing | undefined {
    const { size, font = 'text', color, outline, align } = label.style;
    const { lines } = label;
    if (!canWrite(lines.join(''), font)) return undefined;
    const key = JSON.stringify([
      lines,
      scale,
      size,
      font,
      color,
      outline,
      align,
      label.style.leading,
    ]);
    let writing = this.writings.get(key);
    if (!writing) {
      writing = { key, texture: this.draw(label, lines, scale), users: 0 };
      this.writings.set(key, writing);
    }
    writing.users++;
    return writing;
  }

  leave(writing: Writing): void {
    if (--writing.users > 0) return;
    writing.texture.destroy(true);
    if (this.writings.get(writing.key) === writing) this.writings.delete(writing.key);
  }

  /** What was drawn is lost; who shows a writing has to take it anew. */
  forget(): void {
    this.writings.clear();
  }

  private draw(label: Label, lines: string[], scale: number): Texture {
    const { size = 40, font = 'text', color = 0xffffff, outline, align = 'center' } = label.style;
    const { canvas } = this;
    // Room for the outline, and for what characters reach out of their box.
    const margin = Math.ceil(((outline?.width ?? 0) / 2 + size * 0.15) * scale);
    const width = label.node.width * scale;
    const height = label.node.height * scale;
    canvas.width = Math.ceil(width) + 2 * margin;
    canvas.height = Math.ceil(height) + 2 * margin;
    const pen = canvas.getContext('2d');
    if (!pen) throw new Error('no canvas to write on');
    pen.font = `${size * scale}px ${font}, sans-serif`;
    pen.fontKerning = 'none'; // as the stage measures
    pen.textAlign = align;
    pen.lineJoin = 'round';
    pen.fillStyle = css(color);
    const x = canvas.width / 2 + { left: -width / 2, center: 0, right: width / 2 }[align];
    const row = height / lines.length;
    const top = (canvas.height - height) / 2;
    const write = (method: 'strokeText' | 'fillText') => {
      for (const [i, line] of lines.entries())
        pen[method](line, x, top + row * (i + 0.5) + size * MIDDLE * scale);
    };
    if (outline) {
      pen.strokeStyle = css(outline.color);
      pen.lineWidth = outline.width * scale;
      write('strokeText');
    }
    write('fillText');
    const source = new ImageSource({ resource: canvas, resolution: scale });
    this.renderer.texture.initSource(source);
    return new Texture({ source });
  }
}

const css = (color: number): string => `#${color.toString(16).padStart(6, '0')}`;
