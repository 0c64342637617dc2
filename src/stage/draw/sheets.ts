import { ImageSource, Rectangle, Texture, type WebGLRenderer } from 'pixi.js';
import { atlases, type PictureInfo, type PictureName, pictures } from '../../generated/assets';
import { fetchFile, RETRY_MS } from '../browser/files';
import { log } from '../log';

/**
 * Bytes of decoded sheets. Beyond that, those go that nobody shows: phones end pages that take too
 * much. They come back when they are wanted again.
 */
const MOST = 70e6;

/** Where on its sheet a picture lies, as tools/pack says it. */
export type Place = Pick<NonNullable<PictureInfo['packed']>, 'scale' | 'frame'>;

/** A picture that can be drawn. */
export interface Picture {
  info: PictureInfo;
  place: Place;
  texture: Texture;
  /** The whole sheet. */
  sheet: Texture;
}

/** One image file with pictures, in the graphics chip's memory for as long as it is used. */
export class Sheet {
  /** How many things on the stage show a picture of it. */
  users = 0;
  /** What it takes in the chip's memory. */
  bytes = 0;
  private request?: Promise<void>;
  private failed = false;
  private whole?: Texture;
  private parts = new Map<PictureInfo, Picture>();

  constructor(
    private renderer: Promise<WebGLRenderer>,
    private address: string,
    /** Its pictures may be shown so small that the chip needs smaller copies. */
    private isShrunk: boolean,
    private makeRoom: (bytes: number) => void,
  ) {}

  /** Resolves in any case; what failed before is tried again. */
  load(): Promise<void> {
    if (this.failed) this.request = undefined;
    this.failed = false;
    this.request ??= this.fetch().catch((fault) => {
      this.failed = true;
      log.error('no picture', this.address, fault);
      const { request } = this;
      setTimeout(() => {
        if (this.request === request) this.request = undefined;
      }, RETRY_MS);
    });
    return this.request;
  }

  private async fetch(): Promise<void> {
    const image = await createImageBitmap(await fetchFile(this.address));
    const source = new ImageSource({
      resource: image,
      alphaMode: 'premultiplied-alpha',
      autoGenerateMipmaps: this.isShrunk,
    });
    const { texture } = await this.renderer;
    const bytes = 4 * image.width * image.height * (this.isShrunk ? 4 / 3 : 1);
    this.makeRoom(bytes);
    texture.initSource(source);
    this.bytes = bytes;
    image.close(); // the chip has its copy
    this.whole = new Texture({ source });
  }

  /** Undefined until the file has come. */
  picture(info: PictureInfo): Picture | undefined {
    const sheet = this.whole;
    if (!sheet) {
      if (!this.request) this.load();
      return undefined;
    }
    let picture = this.parts.get(info);
    if (!picture) {
      const place = info.packed ?? wholeFile(info, sheet);
      picture = { info, place, sheet, texture: cutOut(sheet, info, place) };
      this.parts.set(info, picture);
    }
    return picture;
  }

  forget(): void {
    for (const { texture } of this.parts.values()) texture.destroy();
    this.parts.clear();
    this.whole?.destroy(true);
    this.whole = undefined;
    this.bytes = 0;
    this.request = undefined;
  }
}

const wholeFile = (info: PictureInfo, { width, height }: Texture): Place => ({
  scale: width / info.width,
  frame: [0, 0, width, height, 0, 0],
});

/** With one more pixel on each side: what is clear there keeps the edges of turned pictures soft. */
function cutOut(sheet: Texture, info: PictureInfo, { frame, scale }: Place): Texture {
  const [x, y, width, height, left, top] = frame;
  return new Texture({
    source: sheet.source,
    frame: new Rectangle(x - 1, y - 1, width + 2, height + 2),
    orig: new Rectangle(0, 0, info.width * scale, info.height * scale),
    trim: new Rectangle(left - 1, top - 1, width + 2, height + 2),
  });
}

/** All image files of the game. Each is fetched when the first picture on it is wanted. */
export class Sheets {
  /** The one wanted last stands at the end. */
  private sheets = new Map<string, Sheet>();
  private missing = new Set<PictureName>();

  constructor(private renderer: Promise<WebGLRenderer>) {}

  /** Undefined, and logged once, for a picture that the game doesn't ship. */
  with(name: PictureName): Sheet | undefined {
    const { packed, address: remote } = pictures[name];
    // An author may try any picture before tools/pack has seen that the game names it.
    const address = packed
      ? atlases[packed.atlas]
      : remote || (import.meta.env.DEV && `assets/pictures/${name}.png`);
    if (!address) {
      if (!this.missing.has(name)) log.error('picture is not packed:', name);
      this.missing.add(name);
      return undefined;
    }
    const isShrunk = (packed?.scale ?? 2) >= 2;
    const makeRoom = (bytes: number) => this.makeRoom(bytes);
    const sheet = this.sheets.get(address) ?? new Sheet(this.renderer, address, isShrunk, makeRoom);
    this.sheets.delete(address);
    this.sheets.set(address, sheet);
    return sheet;
  }

  private makeRoom(bytes: number): void {
    let all = bytes;
    for (const sheet of this.sheets.values()) all += sheet.bytes;
    for (const sheet of this.sheets.values()) {
      if (all <= MOST) return;
      if (sheet.users > 0 || sheet.bytes === 0) continue;
      all -= sheet.bytes;
      sheet.forget();
    }
  }

  forget(): void {
    for (const sheet of this.sheets.values()) sheet.forget();
  }
}
