import { colours } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { type ZiDi, ziManager } from '../../kit/characters';
import {
  Component,
  cornersOf,
  Drawing,
  drawing,
  Label,
  log,
  Node,
  type Point,
  plus,
  sprite,
  type Touch,
  text,
} from '../../stage';
import { Brush } from './brush';
import { cellLines, cellShape, headOf, PAD } from './paper';
import type { Problem } from './problems';
import { cellsOf, isCharacter, read, readOther, type Written } from './reading';

/** How broad the text font's own strokes are, in sizes. */
const PEN = 0.084;
/** So large the new character stands in the middle at the end. */
const SHOWN = 0.58;

/** The character is printed, so that fresh ink stands out on it. */
const PRINT = 0x806d97;
const PALE = 0xb9b0c8;
export const MUTED = 0x8a7a9c;
const CLOSED = 0xfff0cf;

interface Parts {
  lbTopic: Node;
  lbDesc: Node;
  lbAnswer: Node;
  lbAnswerPy: Node;
  sheet: Node;
  cells: Node;
  astray: Node;
  astrayWord: Node;
}

/** Paper with a character, to which the player adds a stroke. */
export class nineSpace extends Component<Parts> {
  private problem!: Problem;
  private known: readonly string[] = [];
  private size = 0;
  private allPos: Point[] = [];
  private m_writeCallBack: (written: Written) => unknown = () => {};
  private finger: Touch | null = null;
  private isClosed = true;
  /** Ends the show of a new character. */
  private endShow: (() => void) | null = null;
  /** A character that the last stroke has made, but no answer. */
  other?: string;

  override onLoad(): void {
    this.node.onTouch(
      {
        start: (touch) => this.onTouchStart(touch),
        move: (touch) => this.onTouchMove(touch),
        lift: (touch) => this.onTouchOver(touch),
        lose: (touch) => this.onTouchLost(touch),
      },
      this,
    );
  }

  private get brush(): Brush {
    return this.node.need(Brush);
  }

  setWriteOverFunction(hear: (written: Written) => unknown): void {
    this.m_writeCallBack = hear;
  }

  /** Opens the pad for a problem, some of whose answers may be known. */
  setTopic(problem: Problem, known: readonly string[] = []): void {
    const { id, place } = problem;
    this.problem = problem;
    this.known = known;
    this.clearGdi();
    const info = ziManager.getZiDiInfo(id);
    if (!info) {
      log.error('#48未知错误 字不存在', id);
      return;
    }
    const { lbTopic, lbAnswer, lbAnswerPy } = this.given;
    this.size = place.size * PAD;
    for (const label of [lbTopic, lbAnswer]) {
      label.stopTweens();
      Object.assign(label, { x: place.x * PAD, y: place.y * PAD, scale: 1 });
      label.need(Label).restyle({ size: this.size });
    }
    write(lbTopic, info.name);
    lbTopic.opacity = 255;
    write(lbAnswer, '');
    lbAnswer.opacity = 0;
    write(lbAnswerPy, '');
    this.close(false);
  }

  setAnswer(id: string): void {
    const info = ziManager.getZiDiInfo(id);
    if (!info) return;
    write(this.given.lbAnswer, info.name);
    this.showReading(info);
  }

  private showReading({ py }: ZiDi): void {
    write(this.given.lbAnswerPy, `[ ${py} ]`);
  }

  /** The ink sinks into the paper, and the new character stands there. */
  showOver(id: string, then: () => unknown = () => {}): void {
    const info = ziManager.getZiDiInfo(id);
    if (!info) return;
    const { lbTopic, lbAnswer } = this.given;
    this.close(true);
    for (const node of [lbTopic, lbAnswer]) node.stopTweens();
    write(lbAnswer, info.name);
    this.brush.sink();
    lbTopic.tween().to(1.5, { opacity: 0 }, 'quintOut');
    const scale = (SHOWN * PAD) / this.size;
    Object.assign(lbAnswer, { x: 0, y: 24, scale: 0.3 * scale, opacity: 0 });
    lbAnswer.tween().wait(0.15).to(0.6, { scaleX: scale, scaleY: scale }, 'backOut');
    lbAnswer
      .tween()
      .to(1.5, { opacity: 255 }, 'cubicOut')
      .call(() => this.endShow?.());
    this.endShow = () => {
      this.endShow = null;
      lbAnswer.stopTweens();
      Object.assign(lbAnswer, { scale, opacity: 255 });
      this.showReading(info);
      then();
    };
  }

  /** Places of the character, in the parent's space: what hides none of them hides little of it. */
  get character(): Point[] {
    const middle = plus(this.node, this.given.lbTopic);
    const reach = 0.28 * this.size;
    return cornersOf({ x: -reach, y: -reach, width: 2 * reach, height: 2 * reach })
      .concat({ x: 0, y: 0 })
      .map((place) => plus(middle, place));
  }

  /** Nobody writes while a new character appears, and the paper shows it. */
  private close(isClosed: boolean): void {
    const { sheet, cells } = this.given;
    this.isClosed = isClosed;
    if (isClosed) {
      this.finger = null;
      this.brush.lift();
    }
    sheet.tween().to(0.25, { color: isClosed ? CLOSED : colours.white });
    cells.tween().to(0.25, { opacity: isClosed ? 0 : 255 });
  }

  clearGdi(): void {
    this.brush.clear();
    this.given.astray.need(Drawing).clear();
    this.given.astrayWord.active = false;
  }

  /** One finger writes. Who writes on at once ends the show, so that no stroke is lost. */
  private onTouchStart(touch: Touch): void {
    this.endShow?.();
    if (this.finger || this.isClosed) return;
    this.finger = touch;
    const place = touch.startIn(this.node);
    this.allPos = [place];
    this.clearGdi();
    this.brush.begin(place, PEN * this.size, colours.ink);
    soundManager.playSound('brush');
  }

  private onTouchMove(touch: Touch): void {
    if (touch !== this.finger) return;
    const path = touch.pathIn(this.node);
    this.allPos.push(...path);
    this.brush.follow(path);
  }

  private onTouchOver(touch: Touch): void {
    if (touch === this.finger) this.readStroke();
  }

  /** Whoever asks for the verdict while a finger still writes has written enough. */
  readStroke(): void {
    if (!this.finger) return;
    this.finger = null;
    this.brush.lift();
    const written = read(this.problem, this.allPos, PAD, this.known);
    this.other = isCharacter(written) ? undefined : readOther(this.problem, this.allPos, PAD);
    if (isCharacter(written)) soundManager.playSound('newCharacter');
    else if (!this.other) this.showWhy(written);
    this.tell(this.other ? this.thankFor(this.other) : wordsFor(written), isCharacter(written));
    this.m_writeCallBack(written);
  }

  /** Where several are wanted, a character that isn't one of them earns the reading of one that is. */
  private thankFor(other: string): string {
    const { lines, successCount } = this.problem;
    const [missing] = Object.keys(lines)
      .filter((zi) => !this.known.includes(zi))
      .reverse();
    const info = ziManager.getZiDiInfo(missing);
    if (successCount === 1 || !info) return `${other}也是字，再想想`;
    return `${other}也是字！还有个${info.py}`;
  }

  private onTouchLost(touch: Touch): void {
    if (touch !== this.finger) return;
    this.finger = null;
    this.clearGdi();
  }

  /** A stroke of the wrong kind fades; one in the wrong place shows where it was read. */
  private showWhy(written: Written): void {
    if (written === null) {
      this.brush.dye(PALE);
      return;
    }
    const cells = new Set(cellsOf(this.allPos, PAD));
    const { astray, astrayWord } = this.given;
    astray.need(Drawing).draw(...[...cells].map(cellShape));
    Object.assign(astrayWord, { ...headOf(Math.min(...cells)), active: true });
  }

  private tell(words: string, isNew = false): void {
    const { lbDesc } = this.given;
    lbDesc.need(Label).restyle({ color: isNew ? colours.violet : MUTED });
    write(lbDesc, words);
  }

  /** Asks for a stroke. */
  askAgain(): void {
    const { successCount } = this.problem;
    this.tell(successCount > 1 ? `加一笔，写出${successCount}个新字` : '加一笔，变新字');
  }
}

function wordsFor(written: Written): string {
  if (isCharacter(written)) return `你写的是:${ziManager.getZiDiInfo(written)?.name}`;
  return written === null ? '完全不对' : '笔划对了';
}

const write = (node: Node, words: string): void => {
  node.need(Label).text = words;
};

/** `lbDesc` tells what the pad has read; it stands elsewhere. */
export function pad(lbDesc: Node, place: Point): Node {
  const character = (name: string, color: number) => text('', { name, color, opacity: 0 });
  const parts = {
    sheet: sprite('ui/card', { width: PAD + 12, height: PAD + 24, y: -6 }),
    astray: drawing({ name: 'astray' }),
    cells: drawing({ name: 'cells' }, ...cellLines()),
    gdiShadow: drawing({ name: 'gdiShadow' }),
    lbTopic: character('lbTopic', PRINT),
    lbAnswer: character('lbAnswer', colours.violet),
    gdi: drawing({ name: 'gdi' }),
    astrayWord: text('位置不对', {
      size: 42,
      color: colours.deepOrange,
      outline: { color: colours.white, width: 14 },
      active: false,
    }),
    lbAnswerPy: text('', { name: 'lbAnswerPy', size: 44, color: colours.ink, y: -PAD / 2 + 66 }),
  };
  const { gdi, gdiShadow } = parts;
  // Strokes may begin beside the paper.
  const touched = { width: PAD + 70, height: PAD + 170 };
  return new Node('ziCom', { ...place, ...touched }, ...Object.values(parts))
    .add(Brush, { gdi, gdiShadow })
    .add(nineSpace, { ...parts, lbDesc });
}
