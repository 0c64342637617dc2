import { clamp } from '../geometry';
import { screen } from '../screen';
import { stage } from '../stage';

/** The design's height, and how much the backgrounds cover. */
const LOWEST = 1334;
const TALLEST = 1700;
/** Pixels for each design unit; pictures have little more, and a phone's chip wants to rest. */
const FINEST = 1.8;

interface Size {
  width: number;
  height: number;
}

/** How high the screen is, in design units, in a window of this shape. */
export const visibleHeight = ({ width, height }: Size): number =>
  clamp((height / width) * screen.width, LOWEST, TALLEST);

/** The canvas in the window: its place and size in the page's pixels, and pixels for a design unit. */
interface Layout extends Size {
  left: number;
  top: number;
  density: number;
}

/** Fits a stage of this height into the window, on whole pixels of the display. */
export function layOut(window: Size, stageHeight: number, ratio: number): Layout {
  const scale = Math.min(window.width / screen.width, window.height / stageHeight);
  const columns = Math.round(screen.width * scale * ratio);
  const width = columns / ratio;
  const height = Math.round((columns * stageHeight) / screen.width) / ratio;
  const middle = (room: number) => Math.max(0, Math.round((room * ratio) / 2) / ratio);
  return {
    width,
    height,
    left: middle(window.width - width),
    top: middle(window.height - height),
    density: Math.min(FINEST, columns / screen.width),
  };
}

/** The canvas in the page; it follows the window and the stage's height. */
export class Page {
  readonly canvas = document.createElement('canvas');
  private readonly notches = document.createElement('div');
  private layout = layOut({ width: 1, height: 1 }, LOWEST, 1);
  /** The stage's height that the canvas fits; 0 when the window has changed since. */
  private fitted = 0;

  constructor() {
    this.canvas.style.cssText = 'position: absolute; display: block; touch-action: none';
    this.notches.style.cssText =
      'position: fixed; visibility: hidden; padding: env(safe-area-inset-top) 0 env(safe-area-inset-bottom)';
    document.body.append(this.canvas, this.notches);
    addEventListener('resize', () => {
      this.fitted = 0;
    });
    // No scene has begun yet that would have to keep its height.
    screen.height = visibleHeight({ width: innerWidth, height: innerHeight });
    this.fit();
  }

  /** Pixels for each design unit. */
  get density(): number {
    return this.layout.density;
  }

  /** Brings the canvas in line with the stage; answers whether its size had to change. */
  fit(): boolean {
    if (this.fitted === screen.height) return false;
    this.fitted = screen.height;
    const size = { width: innerWidth, height: innerHeight };
    this.layout = layOut(size, screen.height, devicePixelRatio);
    stage.visibleHeight = visibleHeight(size);
    stage.insets = this.insets(size);
    for (const side of ['left', 'top', 'width', 'height'] as const)
      this.canvas.style[side] = `${this.layout[side]}px`;
    return true;
  }

  private insets({ height }: Size): { top: number; bottom: number } {
    const { paddingTop, paddingBottom } = getComputedStyle(this.notches);
    const { layout } = this;
    const unit = layout.width / screen.width;
    const inset = (notch: string, bar: number) =>
      Math.max(0, Number.parseFloat(notch) - bar) / unit;
    return {
      top: inset(paddingTop, layout.top),
      bottom: inset(paddingBottom, height - layout.top - layout.height),
    };
  }

  /** From a place in the window to the stage's screen, whose origin is the lower left corner. */
  toScreen({ clientX, clientY }: { clientX: number; clientY: number }): { x: number; y: number } {
    const { left, top, width, height } = this.layout;
    const unit = width / screen.width;
    return { x: (clientX - left) / unit, y: (top + height - clientY) / unit };
  }
}
