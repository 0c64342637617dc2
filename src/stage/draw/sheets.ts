import { ImageSource, Rectangle, Texture, type WebGLRenderer } from 'pixi.js';
import { atlases, type PictureInfo, type PictureName, pictures } from '../../generated/assets';
import { fetchFile } from '../browser/files';
import { log } from '../log';

/** How many scenes a sheet outlives that no longer use it. */
const PATIENCE = 2;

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
  private idleScenes = 0;
  private request?: Promise<void>;
  private failed = false;
  private whole?: Texture;
  private parts = new Map<PictureInfo, Picture>();

  constructor(
    private renderer: Promise<WebGLRenderer>,
    private address: string,
    /** Its pictures may be shown so small that the chip needs smaller copies. */
    private isShrunk: boolean,
  ) {}

  /** Resolves in any case; what failed before is tried again. */
  load(): Promise<void> {
    if (this.failed) this.request = undefined;
    this.failed = false;
    this.idleScenes = 0;
    this.request ??= this.fetch().catch((fault) => {
      this.failed = true;
      log.error('no picture', this.address, fault);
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
    (await this.renderer).texture.initSource(source);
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

  /** To be called when the scene has changed. */
  tidy(): void {
    this.idleScenes = this.users > 0 ? 0 : this.idleScenes + 1;
    if (this.idleScenes > PATIENCE) this.forget();
  }

  forget(): void {
    for (const { texture } of this.parts.values()) texture.destroy();
    this.parts.clear();
    this.whole?.destroy(true);
    this.whole = undefined;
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
  private sheets = new Map<string, Sheet>();
  private missing = new Set<PictureName>();

  constructor(private renderer: Promise<WebGLRenderer>) {}

  /** Undefined, and logged once, for a picture that the game doesn't ship. */
  with(name: PictureName): Sheet | undefined {
    const { packed } = pictures[name];
    // An author may try any picture before tools/pack has seen that the game names it.
    const address = packed
      ? atlases[packed.atlas]
      : import.meta.env.DEV && `assets/pictures/${name}.png`;
    if (!address) {
      if (!this.missing.has(name)) log.error('picture is not packed:', name);
      this.missing.add(name);
      return undefined;
    }
    let sheet = this.sheets.get(address);
    if (!sheet) {
      sheet = new Sheet(this.renderer, address, (packed?.scale ?? 2) >= 2);
      this.sheets.set(address, sheet);
    }
    return sheet;
  }

  tidy(): void {
    for (const sheet of this.sheets.values()) sheet.tidy();
  }

  forget(): void {
    for (const sheet of this.sheets.values()) sheet.forget();
  }
}
