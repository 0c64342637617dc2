import { type FontName, widths } from '../generated/assets';
import { Component } from './component';
import { Node, type NodeProps } from './node';

export type { FontName };

export interface TextStyle {
  /** Design units. */
  size?: number;
  font?: FontName;
  color?: number;
  /** The width is that of the text's stroke; half of it shows. */
  outline?: { color: number; width: number };
  /** Lines are broken at this width. */
  wrap?: number;
  align?: 'left' | 'center' | 'right';
  /** Distance of lines, in sizes. */
  leading?: number;
}

/** Shows a text. The node's size follows the text. */
export class Label extends Component<{ text: string } & TextStyle> {
  /** Counts changes, so that the view knows when to draw again. */
  version = 0;

  get text(): string {
    return this.given.text;
  }
  set text(text: string | number) {
    if (this.given.text === String(text)) return;
    this.given.text = String(text);
    this.fit();
  }

  get style(): TextStyle {
    return this.given;
  }
  restyle(style: TextStyle): void {
    Object.assign(this.given, style);
    this.fit();
  }

  get lines(): string[] {
    const { text, size = 40, font = 'text', wrap = Infinity } = this.given;
    const lines = typeset(text).split('\n');
    return lines.flatMap((line) => brokenLine(line, wrap / size, font));
  }

  fit(): void {
    const { size = 40, font = 'text', leading = 1.25 } = this.given;
    const { lines } = this;
    this.node.width = Math.max(0, ...lines.map((line) => widthOf(line, font))) * size;
    this.node.height = lines.length * size * leading;
    this.version++;
  }
}

export function text(words: string, look: TextStyle & NodeProps & { name?: string } = {}): Node {
  const { size, font, color, outline, wrap, align, leading, name, ...props } = look;
  const style = { size, font, color, outline, wrap, align, leading };
  const node = new Node(name ?? 'text', props).add(Label, { text: words, ...style });
  node.need(Label).fit();
  return node;
}

const NARROW: Record<string, string> = { '！': '!', '？': '?', '（': '(', '）': ')' };

/** Signs look the same however they were typed. Many wide ones leave a hole in the line. */
const typeset = (words: string): string =>
  words
    .replace(/[！？（）]/g, (sign) => NARROW[sign])
    .replace(/(\p{Script=Han}),|,(?=\p{Script=Han})/gu, '$1，')
    .replace(/(\p{Script=Han}) ?: ?/gu, '$1：')
    .replace(/…+|·{3,}|\.{3,}/g, '……');

/** In sizes. */
function widthOf(words: string, font: FontName): number {
  const { usual, others } = widths[font];
  let width = 0;
  for (const character of words) width += others[character] ?? usual;
  return width;
}

// Signs that must not begin a line.
const CLOSING = '，。、；：！？）》”’…,.!?)';

/** Ends with a sign, with a space between Chinese characters, or before a bracket. */
const CLAUSE = /^(.+(?:[，。；：!?,]|[^!-~] |(?=\()))(.+)$/u;

/** Less than three characters look lost in a line of their own. */
const LOST = 2.6;

/** Breaks after a clause where that takes no more lines, and leaves no character or two for the last. */
function brokenLine(line: string, limit: number, font: FontName): string[] {
  if (widthOf(line, font) <= limit) return [line];
  const full = filledLines(line, limit, font, false);
  const clauses = filledLines(line, limit, font, true);
  const lines = clauses.length > full.length ? full : clauses;
  if (widthOf(lines[lines.length - 1], font) > LOST) return lines;
  const even = filledLines(line, widthOf(line, font) / lines.length + 0.6, font, false);
  return even.length > lines.length ? lines : even;
}

/** Breaks between Chinese characters and at spaces, never before a closing sign or behind a 不. */
function filledLines(line: string, limit: number, font: FontName, byClause: boolean): string[] {
  const units = line.match(/[\u0021-\u1fff]+\s*|\s+|不?./gu) ?? [];
  const lines: string[] = [];
  let current = '';
  for (const unit of units) {
    if (current && !CLOSING.includes(unit) && widthOf((current + unit).trimEnd(), font) > limit) {
      const [, clause = '', rest = ''] = CLAUSE.exec(current) ?? [];
      const breaksEarly = byClause && clause && 3 * clause.length >= 2 * rest.length;
      lines.push((breaksEarly ? clause : current).trimEnd());
      current = breaksEarly ? rest : '';
    }
    current += unit;
  }
  return [...lines, current.trimEnd()];
}
