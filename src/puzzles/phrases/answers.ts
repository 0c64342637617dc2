/** Characters in a line of a tip. */
const LINE = 16.5;

const widthOf = (text: string): number =>
  [...text].reduce((width, sign) => {
    if (/[. ]/.test(sign)) return width + 0.3;
    return width + (/[ -~]/.test(sign) ? 0.62 : 1);
  }, 0);

/** Phrases one after another, in lines that break none of them. */
export function listed(phrases: readonly string[], joint: string): string {
  const lines = [''];
  phrases.forEach((phrase, i) => {
    const piece = i < phrases.length - 1 ? phrase + joint : phrase;
    const line = lines[lines.length - 1];
    if (widthOf((line + piece).trimEnd()) > LINE) lines.push(piece);
    else lines[lines.length - 1] = line + piece;
  });
  return lines.map((line) => line.trimEnd()).join('\n');
}

/** In an order in which long and short ones share their lines, so that these are few. */
export function mixed(phrases: readonly string[]): string[] {
  const left = [...phrases].sort((a, b) => b.length - a.length);
  const NUMBER = 1.9;
  const order: string[] = [];
  let room = 0;
  while (left.length > 0) {
    const fits = left.findIndex((phrase) => widthOf(phrase) + NUMBER <= room);
    const [next] = left.splice(Math.max(0, fits), 1);
    if (fits < 0) room = LINE;
    room -= widthOf(next) + NUMBER;
    order.push(next);
  }
  return order;
}
