import { soundManager } from '../../framework/soundManager';
import { glide, hearSettling, isOnButton } from '../../kit/carry';
import { TurnLevel } from '../../kit/turns';
import type { LevelInfo } from '../../shell/levels';
import { distanceToBox, type Node, type Point, sprite } from '../../stage';
import { Piece } from './pieces';
import { type Deed, mayCut, type Shares } from './share';

export interface Table {
  /** In whose space all pieces lie. */
  field: Node;
  pieces: Node[];
  eaters: Node[];
  /** Each cuts one of the things. */
  cutButtons: Node[];
  btComplete: Node;
}

/** Things are cut with buttons, and their pieces are carried to whoever is to eat them. */
export abstract class ShareLevel<More extends object = object> extends TurnLevel<
  Shares,
  Deed,
  Table & More
> {
  private held: Node | null = null;

  /** Who gets a piece that is dropped where it is now. */
  protected abstract eaterOf(piece: Node): number | undefined;
  /** Whether a piece that nobody gets goes back. */
  protected readonly goesHome: boolean = true;

  override Init(info: LevelInfo): Promise<void> {
    const { field, pieces } = this.given;
    hearSettling<Node, number>(field, this, {
      things: () =>
        this.isFree
          ? pieces.filter((one) => one.active && one.need(Piece).givenTo === undefined)
          : [],
      away: (one, place) => distanceToBox(place, one.box),
      nodeOf: (one) => one,
      lift: (one) => {
        this.held = one;
      },
      goalOf: (one) => this.eaterOf(one),
      foretell: (one, eater) => this.foretell(eater, one),
      settle: (one, eater) => this.settle(one, eater),
    });
    return super.Init(info);
  }

  protected foretell(_eater: number | undefined, _piece: Node): void {}

  private settle(one: Node, to: number | undefined): void {
    this.held = null;
    const piece = one.need(Piece);
    if (to === undefined) {
      const goesHome = this.goesHome || isOnButton(one, this.node);
      glide(one, goesHome ? piece.given.home : one.position);
    } else {
      const before = this.given.pieces.filter((other) => other.need(Piece).givenTo === to).length;
      piece.givenTo = to;
      this.take({ give: piece.given.good, to });
      one.order = 10 + before;
      this.serve(one, to, before);
    }
  }

  /** It lies down where whoever has got it can reach it, beside what he had before. */
  protected abstract serve(piece: Node, eater: number, before: number): void;

  protected cut(good: string): void {
    if (!this.held) this.take({ cut: Number(good) });
  }

  OnBtnComplete(): void {
    if (!this.held) this.take('done');
  }

  protected async show(deed: Deed): Promise<void> {
    if (deed === 'done') await this.judge();
    else if ('cut' in deed) await this.showCut(deed.cut);
    for (const [i, button] of this.given.cutButtons.entries())
      button.active = mayCut(this.now.goods[i]);
  }

  /** Everybody shows what he thinks of it before the level ends. */
  protected abstract judge(): Promise<void>;

  /** A knife goes through, and the pieces move apart. */
  private async showCut(good: number): Promise<void> {
    const { field, pieces } = this.given;
    const { cuts } = this.now.goods[good];
    const all = pieces.filter((one) => one.need(Piece).given.good === good);
    const before = all.filter((one) => one.active);
    const middle = middleOf(before);
    const knife = sprite('things/knife', { height: 110, x: middle.x + 70, y: middle.y + 120 });
    knife.order = 3000;
    field.append(knife);
    await knife
      .tween()
      .to(0.12, { ...middle }, 'quadIn')
      .end();
    soundManager.playSound('slice');
    knife
      .tween()
      .to(0.2, { y: middle.y + 90, opacity: 0 })
      .call(() => knife.destroy());
    for (const one of all) {
      const { given } = one.need(Piece);
      one.active = given.cuts === cuts;
      if (!one.active) continue;
      one.position = middle;
      one.tween().to(0.2, { ...given.home }, 'backOut');
    }
    await this.wait(0.2);
  }

  /** Where a finger goes for a deed, in the field, or the button that it presses. */
  wayOf(deed: Deed): Point[] | string {
    const { pieces, cutButtons, btComplete, field } = this.given;
    if (deed === 'done') return btComplete.name;
    if ('cut' in deed) return cutButtons[deed.cut].name;
    const piece = pieces.find((one) => {
      const { givenTo, given } = one.need(Piece);
      return one.active && givenTo === undefined && given.good === deed.give;
    });
    return piece ? [piece.position, field.toLocal(this.tableOf(deed.to).worldMiddle)] : [];
  }

  /** Where somebody takes what is put before him. */
  protected tableOf(eater: number): Node {
    return this.given.eaters[eater];
  }

  get isResting(): boolean {
    return this.isFree && !this.held;
  }
}

function middleOf(nodes: readonly Node[]): Point {
  const sum = nodes.reduce((all, { x, y }) => ({ x: all.x + x, y: all.y + y }), { x: 0, y: 0 });
  return { x: sum.x / nodes.length, y: sum.y / nodes.length };
}
