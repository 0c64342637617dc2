/*
 * Runs the level that a single added stroke can win, on top of PadLevel. While the pad reads
 * strokes, `writeOver` mirrors each verdict it gets in the last place of the sum, `accept`
 * declares the win and starts the pad's show, and `refuse` decides whether the ink stays.
 */
import { colours, invite, popIn } from '../../framework/parts';
import { type LevelInfo, onTitleCard } from '../../shell/levels';
import { Label, Node, placeInRow, sprite, text } from '../../stage';
import { PadLevel } from './PadLevel';
import { newCharacter } from './problems';
import { isCharacter, type Written } from './reading';

/** One new character wins. */
export class pinZiMode extends PadLevel {
  protected override readonly problems = newCharacter;
  private readonly result = text('?', { size: 60, color: colours.violet });

  override Init(info: LevelInfo): Promise<void> {
    const page = super.Init(info);
    // A level with a title gets no sum; `result` then hangs nowhere, though `writeOver` still sets
    // it.
    if (!info.title) onTitleCard(this.node).append(this.sum());
    return page;
  }

  /** The task at a glance: a character and a pencil make a new one. */
  private sum(): Node {
    const sign = (words: string) => text(words, { size: 46, color: colours.locked });
    const pencil = sprite('things/pencil', { height: 60 });
    const character = text(this.problem.id, { size: 60, color: colours.ink });
    const parts = [character, sign('+'), pencil, sign('='), this.result];
    // The "?" takes the character's width before the row is laid out, so a character can replace
    // it later without shifting the others.
    this.result.width = character.width;
    placeInRow(parts, 26);
    return new Node('sum', { y: 5 }, ...parts);
  }

  protected override writeOver(written: Written): void {
    super.writeOver(written);
    const words = isCharacter(written) ? written : '?';
    const label = this.result.need(Label);
    // Two failed strokes in a row both give "?", and that must not pop in again.
    if (label.text === words) return;
    label.text = words;
    popIn(this.result);
  }

  /** Who presses again sees the character appear once more. */
  protected override accept(zi: string): void {
    this.Win(this.besideCharacter);
    invite(this.given.btOk, false);
    this.pad.setAnswer(zi);
    this.pad.showOver(zi);
  }

  /**
   * After "have" the ink stays, since `clearGdi` would also wipe the marked cells and the word
   * that tell where the stroke went wrong.
   */
  protected override refuse(written: Written): void {
    if (written === null) this.pad.clearGdi();
  }
}
