import { type FontName, type FontPiece, fonts } from '../../generated/assets';
import { fetchFile, RETRY_MS } from '../browser/files';
import { log } from '../log';
import { within } from '../patience';

/** The pieces of a font, by the characters in them. */
const pieces: Record<FontName, Map<string, FontPiece>> = {
  text: new Map(),
  title: new Map(),
  thin: new Map(),
};
let listed = 0;
/** Characters that were wanted before any piece had them. */
const foreign = new Set<string>();

const requests = new Map<FontPiece, Promise<void>>();
/** These can be written, if need be in the device's own font. */
const ready = new Set<FontPiece>();
/** A text waits so many seconds for its font. */
const PATIENCE = 4;

let edition = 0;
/** Changes when a font comes late: what had to do without it is to be written anew. */
export function fontEdition(): number {
  listNew();
  return edition;
}

/** The first level brings more pieces. */
function listNew(): void {
  for (; listed < fonts.length; listed++) {
    const piece = fonts[listed];
    for (const character of piece.characters) {
      pieces[piece.font].set(character, piece);
      if (foreign.delete(character)) edition++;
    }
  }
}

const codes = (characters: string): string =>
  Array.from(characters, (character) => `U+${character.codePointAt(0)?.toString(16)}`).join();

async function load(piece: FontPiece): Promise<void> {
  const unicodeRange = codes(piece.characters);
  try {
    const file = await (await fetchFile(piece.url)).arrayBuffer();
    document.fonts.add(await new FontFace(piece.font, file, { unicodeRange }).load());
    if (ready.has(piece)) edition++;
  } catch (fault) {
    if (!ready.has(piece)) log.error('no font', piece.url, fault);
    setTimeout(load, RETRY_MS, piece);
  }
}

/** True when a text can be drawn; else what it lacks is fetched. */
export function canWrite(words: string, font: FontName): boolean {
  const missing = piecesFor(words, font);
  for (const piece of missing) request(piece);
  return missing.length === 0;
}

export async function prepareFonts(words: string, font: FontName): Promise<void> {
  await Promise.all(piecesFor(words, font).map(request));
}

function piecesFor(words: string, font: FontName): FontPiece[] {
  listNew();
  const wanted = new Set<FontPiece>();
  for (const character of words) {
    const piece = pieces[font].get(character);
    if (!piece) foreign.add(character);
    else if (!ready.has(piece)) wanted.add(piece);
  }
  return [...wanted];
}

function request(piece: FontPiece): Promise<void> {
  let running = requests.get(piece);
  if (!running) {
    const waited = within(PATIENCE, load(piece)).catch((fault) => log.warn(piece.url, fault));
    running = waited.then(() => void ready.add(piece));
    requests.set(piece, running);
  }
  return running;
}
