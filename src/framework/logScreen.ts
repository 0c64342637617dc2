import { Component, clamp, click, drawing, Label, Node, stage, type Touch, text } from '../stage';
import { ProgressBar, pressable, thinBar } from './parts';

const SHOWN = 26;
/** Fainter lines can't be read. */
const FAINTEST = 0.3;

/** Shows the latest log lines over the game, for phones without a console. */
class LogScreen extends Component<{
  lines: string[];
  sheet: Node;
  paper: Node;
  words: Node;
  slider: Node;
}> {
  /** Lines scrolled back from the latest one. */
  private back = 0;

  override start(): void {
    this.every(0.5, () => this.write());
    const slide = (touch: Touch) => this.fade(touch);
    this.given.slider.onTouch({ start: slide, move: slide }, this);
  }

  /** The paper is seen as much as lies to the left of the finger. */
  private fade(touch: Touch): void {
    const { paper, slider } = this.given;
    const share = clamp(touch.in(slider).x / slider.width + 0.5, FAINTEST, 1);
    paper.opacity = 255 * share;
    slider.need<ProgressBar>(ProgressBar).share = share;
  }

  onBtnShow(): void {
    const { sheet } = this.given;
    sheet.active = !sheet.active;
  }

  onBtnClear(): void {
    this.given.lines.length = 0;
    this.scroll('0');
  }

  /** By that many lines; 0 goes to the latest one. */
  scroll(by: string): void {
    const most = Math.max(0, this.given.lines.length - SHOWN);
    this.back = by === '0' ? 0 : clamp(this.back + Number(by), 0, most);
    this.write();
  }

  private write(): void {
    const { lines, words } = this.given;
    const end = lines.length - this.back;
    const shown = lines.slice(Math.max(0, end - SHOWN), end);
    words.need(Label).text = shown.join('\n') || '屏幕输出已启用';
  }
}

export function logScreen(lines: string[]): Node {
  const box = { x: 0, y: -1000, width: 750, height: 1000 };
  const words = text('', { size: 22, align: 'left', wrap: 730, anchorX: 0, anchorY: 1, x: 10 });
  const paper = drawing({}, { box, fill: 0x000000, alpha: 0.7 }).append(words);
  const sign = (sign: string, x: number, y: number, does: ReturnType<typeof click>) =>
    pressable(
      { name: sign, x, y, width: 88, height: 88, click: does },
      text(sign, { size: 40, color: 0xffffff, outline: { color: 0x000000, width: 8 } }),
    );
  const outline = { color: 0x000000, width: 6 };
  // As high as a finger.
  const slider = Object.assign(thinBar({ x: 520, y: -850, width: 400 }), { height: 88 });
  slider.need<ProgressBar>(ProgressBar).share = 1;
  const sheet = new Node(
    'sheet',
    { x: -375, y: 500, active: false },
    paper,
    text('屏幕日志透明度', { size: 28, color: 0xffffff, outline, x: 160, y: -850 }),
    slider,
    sign('清', 200, -930, click(LogScreen, 'onBtnClear')),
    sign('↑', 375, -930, click(LogScreen, 'scroll', '10')),
    sign('↓', 550, -930, click(LogScreen, 'scroll', '-10')),
  );
  return new Node('logScreen', { order: 20 })
    .append(
      sheet,
      // Neither the hall nor the page over a level has anything to tap there.
      sign('显', 122, stage.height / 2 - stage.insets.top - 60, click(LogScreen, 'onBtnShow')),
    )
    .add(LogScreen, { lines, sheet, paper, words, slider });
}
