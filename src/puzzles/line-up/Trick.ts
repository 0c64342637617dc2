import { Component, type Node } from '../../stage';
import type { WordItem } from './WordItem';

export interface Setting {
  items: readonly WordItem[];
  wanted: WordItem;
  clock: Node;
  say: (item: WordItem, words: string, seconds?: number) => void;
}

/** Why the twins of a level are not read at a glance. It begins when they come. */
export abstract class Trick extends Component<Setting> {
  /** How many have been suspected wrongly. */
  protected misses = 0;

  /** Whoever is suspected shows his sign plainly. */
  unmask(_item: WordItem): void {}

  /** What he says if he isn't wanted; none when nothing is left to be told. */
  answer(item: WordItem): string | undefined {
    return this.hints(item)[this.misses++];
  }

  /** One after the other. */
  protected abstract hints(item: WordItem): readonly string[];
}
