import { soundManager } from '../../framework/soundManager';
import { LevelBase } from '../../shell/levels';
import { Button, type Node, placeInRow } from '../../stage';

/** Tiles are tapped one after the other until they make a sentence; then it is judged. */
export class level34 extends LevelBase<{
  /** Named "timu1_" and their number; no character comes twice. */
  tiles: readonly Node[];
  answerNode: Node;
  /** The numbers of the tiles in each order that makes sense. */
  rightWords: readonly string[];
  /** Of a tile in the answer. */
  wordScale: number;
}> {
  private answer = '';

  clickWord(number: string): void {
    const { tiles, answerNode, wordScale, rightWords } = this.given;
    const tile = tiles.find(({ name }) => name === `timu1_${number}`);
    if (this.hadEnd || !tile?.active) return;
    soundManager.playSound('swjzMode/clickWord');
    const copy = tile.clone();
    copy.need(Button).enabled = false;
    Object.assign(copy, { scale: wordScale, y: 0 });
    answerNode.append(copy);
    placeInRow(answerNode.children, 2);
    tile.active = false;
    this.answer += number;
    if (tiles.some(({ active }) => active)) return;
    const isRight = rightWords.includes(this.answer);
    soundManager.playSound(isRight ? 'swjzMode/win' : 'swjzMode/lose');
    if (isRight) this.Win({ x: 0, y: 0 });
    else this.Lose(answerNode);
  }

  clickRefresh(): void {
    if (this.hadEnd) return;
    this.given.answerNode.destroyChildren();
    this.answer = '';
    for (const tile of this.given.tiles) tile.active = true;
  }
}
