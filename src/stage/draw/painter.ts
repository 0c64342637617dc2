import {
  Container,
  DefaultBatcher,
  DOMAdapter,
  Ticker,
  ViewContainer,
  WebGLRenderer,
} from 'pixi.js';
// Else the library writes code while the game runs, which hosts and careful servers forbid.
import 'pixi.js/unsafe-eval';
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

/** Textures that are drawn in one go. The chip has to ask each pixel which of them it shows. */
const FEW = 4;

/** Draws the trees on the stage into a canvas, once per display frame. */
export class Painter implements View {
  private readonly picture = new Container();
  private readonly sheets: Sheets;
  private renderer?: WebGLRenderer;
  private studio?: Studio;
  private isStale = false;
  private hasBegun = false;
  /** Resolves when something can be drawn; rejects where that will never be. */
  readonly opened: Promise<void>;

  /** `density`: pixels for each design unit. */
  constructor(
    private canvas: HTMLCanvasElement,
    private density: number,
  ) {
    this.begins();
    const opening = openRenderer(canvas, this.size);
    this.sheets = new Sheets(opening);
    this.opened = opening.then((renderer) => this.begin(renderer));
  }

  /** Empty frames would only keep the chip from taking in the first pictures. */
  private begins(): boolean {
    this.hasBegun = showsSomething(this.picture);
    this.canvas.style.visibility = this.hasBegun ? '' : 'hidden';
    return this.hasBegun;
  }

  private begin(renderer: WebGLRenderer): void {
    const { density, sheets } = this;
    this.renderer = renderer;
    this.studio = { sheets, density, writer: new Writer(renderer) };
    this.resize(density);
    renderer.canvas.addEventListener?.('webglcontextrestored', () => this.startAfresh());
  }

  private get size(): { width: number; height: number } {
    const { density } = this;
    return {
      width: Math.round(screen.width * density),
      height: Math.round(screen.height * density),
    };
  }

  resize(density: number): void {
    this.density = density;
    const { picture, renderer, size, studio } = this;
    if (!renderer || !studio) return;
    studio.density = density;
    renderer.resize(size.width, size.height);
    picture.position.set(size.width / 2, size.height / 2);
    picture.scale.set(density, -density);
    this.isStale = true;
  }

  /** Costs little as long as nothing changes. */
  draw(): void {
    const { picture, renderer, studio } = this;
    if (!renderer || !studio) return;
    followTrees(picture, [...roots].reverse(), studio);
    if (!this.hasBegun && !this.begins()) return;
    if (this.isStale || hasChanged(picture)) renderer.render(picture);
    this.isStale = false;
  }

  async prepare(tree: Node): Promise<void> {
    const sheets = tree.getAllBelow(Sprite).map(({ picture }) => this.sheets.with(picture));
    const labels = tree.getAllBelow(Label);
    await Promise.all([
      ...[...new Set(sheets)].map((sheet) => sheet?.load()),
      ...labels.map(({ lines, style }) => prepareFonts(lines.join(''), style.font ?? 'text')),
    ]);
  }

  /** The graphics chip has lost everything, as when a phone needed its memory elsewhere. */
  private startAfresh(): void {
    if (this.studio) followTrees(this.picture, [], this.studio);
    this.studio?.writer.forget();
    this.sheets.forget();
  }
}

async function openRenderer(
  canvas: HTMLCanvasElement,
  size: { width: number; height: number },
): Promise<WebGLRenderer> {
  // Whoever opens the stage asks for files first: they are on their way while the chip gets ready.
  await new Promise((resolve) => setTimeout(resolve));
  const renderer = new WebGLRenderer();
  const host = DOMAdapter.get();
  // Else the renderer opens a second context, which takes long, only to ask for its precision.
  const blind = Object.assign(host.createCanvas(), { getContext: () => null });
  DOMAdapter.set({ ...host, createCanvas: () => blind });
  await renderer.init({
    ...size,
    canvas,
    backgroundColor: BEHIND,
    skipExtensionImports: true,
    gcActive: false,
  });
  DOMAdapter.set(host);
  Ticker.system.stop(); // the stage has its own clock
  renderer.limits.maxBatchableTextures = FEW;
  keepSharp(renderer);
  return renderer;
}

const showsSomething = (part: Container): boolean =>
  part.visible && (part instanceof ViewContainer || part.children.some(showsSomething));

function hasChanged({ renderGroup }: Container): boolean {
  if (!renderGroup) return true; // not drawn yet
  const { structureDidChange, childrenToUpdate, childrenRenderablesToUpdate } = renderGroup;
  const moved = Object.values(childrenToUpdate).some(({ index }) => index > 0);
  return structureDidChange || childrenRenderablesToUpdate.index > 0 || moved;
}

/**
 * Shrunk pictures come from smaller copies, which the chip chooses a little too small for pictures
 * with fine edges. And phones would count places on large textures too coarsely.
 */
function keepSharp(renderer: WebGLRenderer): void {
  const { shader } = new DefaultBatcher({ maxTextures: renderer.limits.maxBatchableTextures });
  const { glProgram } = shader;
  const fragment = glProgram.fragment
    ?.replaceAll(', vUV)', ', vUV, -0.5)')
    .replace('precision mediump float', 'precision highp float');
  Object.assign(glProgram, { fragment });
  renderer.shader.bind(shader, true); // gets it ready while the first pictures come
}
