import { Container, DefaultBatcher, WebGLRenderer } from 'pixi.js';
import type { Node } from '../node';
import { Sprite } from '../pictures';
import { roots, screen } from '../screen';
import type { View } from '../stage';
import { Label } from '../text';
import { followTrees } from './follower';
import { prepareFonts } from './fonts';
import type { Studio } from './looks';
import { Sheets } from './sheets';
import { Writer } from './writing';

/** Seen where a scene leaves a gap; the page has the same colour. */
const BEHIND = 0x4a2b96;

/** Draws the trees on the stage into a canvas, once per display frame. */
export class Painter implements View {
  private readonly picture = new Container();
  private readonly studio: Studio;
  private scene?: Node;

  private constructor(private renderer: WebGLRenderer) {
    this.studio = { sheets: new Sheets(renderer), writer: new Writer(renderer), density: 1 };
    renderer.canvas.addEventListener?.('webglcontextrestored', () => this.startAfresh());
  }

  static async on(canvas: HTMLCanvasElement): Promise<Painter> {
    const renderer = new WebGLRenderer();
    await renderer.init({
      canvas,
      backgroundColor: BEHIND,
      antialias: true,
      skipExtensionImports: true,
      gcActive: false,
    });
    keepSharp(renderer);
    return new Painter(renderer);
  }

  /** `density`: pixels for each design unit. */
  resize(density: number): void {
    const { picture, renderer } = this;
    const width = Math.round(screen.width * density);
    const height = Math.round(screen.height * density);
    this.studio.density = density;
    renderer.resize(width, height);
    picture.position.set(width / 2, height / 2);
    picture.scale.set(density, -density);
  }

  /** Costs little as long as nothing changes. */
  draw(): void {
    const { picture, renderer, studio } = this;
    followTrees(picture, roots.toReversed(), studio);
    if (hasChanged(picture)) renderer.render(picture);
    if (this.scene === roots[1]) return;
    this.scene = roots[1];
    studio.sheets.tidy();
  }

  async prepare(tree: Node): Promise<void> {
    const sheets = tree.getAllBelow(Sprite).map(({ picture }) => this.studio.sheets.with(picture));
    const labels = tree.getAllBelow(Label);
    await Promise.all([
      ...[...new Set(sheets)].map((sheet) => sheet?.load()),
      ...labels.map(({ lines, style }) => prepareFonts(lines.join(''), style.font ?? 'text')),
    ]);
  }

  /** The graphics chip has lost everything, as when a phone needed its memory elsewhere. */
  private startAfresh(): void {
    followTrees(this.picture, [], this.studio);
    this.studio.sheets.forget();
    this.studio.writer.forget();
  }
}

function hasChanged({ renderGroup }: Container): boolean {
  if (!renderGroup) return true; // not drawn yet
  const { structureDidChange, childrenToUpdate, childrenRenderablesToUpdate } = renderGroup;
  const moved = Object.values(childrenToUpdate).some(({ index }) => index > 0);
  return structureDidChange || childrenRenderablesToUpdate.index > 0 || moved;
}

/**
 * Shrunk pictures come from smaller copies, which the chip chooses a little too small for pictures
 * with fine edges.
 */
function keepSharp(renderer: WebGLRenderer): void {
  const { shader } = new DefaultBatcher({ maxTextures: renderer.limits.maxBatchableTextures });
  const { glProgram } = shader;
  Object.assign(glProgram, {
    fragment: glProgram.fragment?.replaceAll(', vUV)', ', vUV, -0.5)'),
  });
}
