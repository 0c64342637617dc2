import { uiModule } from '../../framework/boxes';
import { randomSortArray } from '../../framework/data_control';
import { background, button, invite, rouse } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { hearCarrying } from '../../kit/carry';
import { Guide } from '../../kit/guide';
import { inkStroke } from '../../kit/ink';
import { pick } from '../../kit/pick';
import { remark } from '../../kit/remark';
import { SceneLevel } from '../../kit/SceneLevel';
import { type LevelInfo, MainRoot } from '../../shell/levels';
import {
  Button,
  between,
  boxHolds,
  click,
  Node,
  type Point,
  type Prefab,
  plus,
  stage,
} from '../../stage';
import { puzzles, strokesOf } from './characters';
import { ahead, answerArea, GROWN, inFrame, limited, places, slot, slotFor, tray } from './desk';
import { actOut } from './meanings';
import { Piece, piece } from './Piece';

/** Seconds in which the player sees which piece is wrong, or the character that a tip shows. */
const LOOK = 1;
const SHOW = 2;

const TAUNTS = ['你这字写得可有点歪', '是这样吗？你再好好想想。', '你写得太潦草了'];

/** The pieces of a character lie in a tray, and are put together above it. */
export class Broad extends SceneLevel<{ display: Node; charBroad: Node; ok: Node }> {
  private pieces: Piece[] = [];
  /** Where a tip has shown the character. */
  private shown?: Point;

  override Init(info: LevelInfo): Promise<void> {
    const page = super.Init(info);
    this.deal();
    this.listen();
    rouse(this.given.ok, false);
    if (info.place === 1) this.teach();
    return page;
  }

  /** A hand shows newcomers where the pieces go. */
  private teach(): void {
    const { charBroad, display } = this.given;
    const [{ slot: start }] = this.pieces;
    charBroad.add(Guide, { way: [start, display.position] });
  }

  private get puzzle() {
    const { level, place } = this.levelInfo;
    return puzzles[(level ?? place) - 1];
  }

  /** Neither pieces nor buttons answer while a tip shows the character, and after the verdict. */
  private get isBusy(): boolean {
    return !this.canShowTips || this.verdict !== undefined;
  }

  /** Those that belong to the character. */
  private get parts(): Piece[] {
    return this.pieces.filter(({ isDecoy }) => !isDecoy);
  }

  /** Lays the pieces into the tray, each by chance in one of its slots. */
  private deal(): void {
    const { answer, pieces, decoys = [] } = this.puzzle;
    const { width } = places();
    const nodes = [
      ...pieces.map((strokes) => piece(strokesOf(answer, strokes), width)),
      ...decoys.map(({ of, strokes }) => piece(strokesOf(of, strokes), width, true)),
    ];
    const slots = randomSortArray(nodes.map((_, i) => slotFor(i, nodes.length)));
    this.given.charBroad.append(...slots.map(slot), ...nodes);
    this.pieces = nodes.map((node, i) => {
      const one = node.need(Piece);
      node.position = slots[i];
      one.slot = slots[i];
      one.goHome(0);
      return one;
    });
  }

  private listen(): void {
    const { charBroad, display, ok } = this.given;
    let start: Point = { x: 0, y: 0 };
    hearCarrying<Piece>(charBroad, this, {
      things: () => (this.isBusy ? [] : this.pieces),
      away: (one, place) => one.away(place),
      lift: (one) => {
        start = one.node.position;
        soundManager.playSound('lift');
        this.hideWish();
        one.lift();
      },
      move: (one, _, way) => {
        if (one.isHeld) one.node.position = limited(plus(start, ahead(way)));
      },
      drop: (one) => {
        if (!one.isHeld) return;
        if (boxHolds(display.box, one.node)) this.lay(one);
        else {
          soundManager.playSound('luozi');
          one.goHome();
        }
        rouse(ok, this.isAllLaid);
      },
    });
  }

  private get isAllLaid(): boolean {
    return this.parts.every(({ isInTray }) => !isInTray);
  }

  /** Pieces that can be read together close up: one sees and hears that they fit. None sticks out. */
  private lay(one: Piece): void {
    one.rest();
    const friends = this.parts.filter((other) => other !== one && one.readsWith(other));
    soundManager.playSound(friends.length > 0 ? 'merge' : 'luozi');
    const [origin] = friends.flatMap((friend) => friend.origin ?? []);
    if (!origin) {
      one.lieAt(inFrame(one.node, one.given.picture));
      return;
    }
    const { width } = places();
    const middle = inFrame(origin, { width, height: width });
    for (const part of this.parts)
      if (part === one || friends.includes(part) || part.fits(origin)) part.fit(middle, 1, 0.15);
  }

  private hideWish(): void {
    this.given.display.child('wish')?.destroy();
  }

  OnBtnOK(): void {
    const { ok } = this.given;
    if (this.isBusy || this.pieces.some(({ isHeld }) => isHeld)) {
      ok.need(Button).refuse();
      return;
    }
    invite(ok, false);
    const decoys = this.pieces.filter(({ isDecoy, isInTray }) => isDecoy && !isInTray);
    if (decoys.length === 0) {
      this.judge();
      return;
    }
    soundManager.playSound('False');
    uiModule.showMessageBox(pick(TAUNTS));
    this.Lose(...decoys.map(({ node }) => node));
  }

  /**
   * Wherever the character was put together: a place for it is sought that suits most pieces. Each
   * piece tells one, and so do any two of them, midway.
   */
  private judge(): void {
    const { parts } = this;
    const told = parts.flatMap(({ origin }) => origin ?? []);
    const midway = told.flatMap((one) => told.map((other) => between(one, other, 0.5)));
    const origins = this.shown ? [this.shown, ...midway] : midway;
    const fitting = origins.map((at) => parts.filter((one) => one.fits(at)));
    const most = Math.max(...fitting.map(({ length }) => length));
    const joined = most > 1 ? fitting.findIndex(({ length }) => length === most) : -1;
    if (most === parts.length) this.finish();
    else this.blame(fitting[joined] ?? [], origins[joined]);
  }

  private async finish(): Promise<void> {
    this.conclude('won');
    const { charBroad, display } = this.given;
    for (const one of this.parts) one.fit(display, GROWN);
    for (const one of this.pieces) if (one.isDecoy) one.goHome();
    await this.wait(0.45);
    const character = new Node('character', display.position);
    charBroad.append(character);
    for (const { node } of this.parts) node.moveTo(character, { keepPlace: true });
    actOut(this.puzzle.answer, character);
    this.Win(slotFor(0, 1));
  }

  /** What fits together stays together; the others are coloured where they lie, then go home. */
  private blame(joined: readonly Piece[], origin?: Point): void {
    const { display } = this.given;
    const wrong = this.parts.filter((one) => !joined.includes(one));
    const excuse = this.isAllLaid ? '咦，我是什么字？' : '还没拼完呢！';
    remark(this.node, excuse, { x: display.x, y: display.y + display.height / 2 + 14 });
    if (origin) for (const one of joined) one.fit(origin);
    for (const one of wrong) one.blush();
    this.MarkLoss(...this.parts.map(({ node }) => node.position));
    this.after(LOOK, () => {
      for (const one of wrong) one.goHome(0.3);
      this.Lose();
    });
  }

  /** The pieces show the character and go back. Where it was, it can still be seen faintly. */
  override OnTips(): void {
    if (this.isBusy) return;
    this.Trace();
    MainRoot.GotTips = true;
    this.canShowTips = false;
    for (const one of this.parts) one.fit(this.given.display);
    this.after(SHOW, () => {
      for (const one of this.parts) one.goHome(0.3);
    });
    this.after(SHOW + 0.3, () => {
      this.canShowTips = true;
    });
  }

  protected override Trace(): void {
    const { display } = this.given;
    if (this.shown) return;
    this.shown = display.position;
    this.hideWish();
    const { answer, pieces } = this.puzzle;
    const strokes = strokesOf(answer, pieces.flat());
    const { width } = places();
    display.append(
      new Node('trace', { opacity: 40 }, ...strokes.map((stroke) => inkStroke(stroke, width))),
    );
  }
}

export const pinziGaoshouScene: Prefab = () => {
  const { buttonY } = places();
  const ok = button({
    name: 'ok',
    colour: 'green',
    label: '确定',
    size: 60,
    width: 340,
    height: 128,
    y: buttonY,
    click: click(Broad, 'OnBtnOK'),
  });
  const display = answerArea();
  const charBroad = new Node('charBroad', { width: stage.width, height: stage.height });
  return new Node('Canvas', {}, background('paper'), display, tray(), charBroad, ok).add(Broad, {
    display,
    charBroad,
    ok,
  });
};
