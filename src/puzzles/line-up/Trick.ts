import { Component, type Node } from '../../stage';
import type { WordItem } from './WordItem';

export interface Setting {
  items: readonly WordItem[];
  wanted: WordItem;
  clock: Node;
  say: (item: WordItem, words: string, seconds?: number) => void;
}

/** Why the twins of a level can't simply be read. It begins when they come. */
export abstract class Trick extends Component<Setting> {
  /** How many have been suspected wrongly. */
  protected misses = 0;

  /** What anybody says as long as none of them can be suspected. */
  excuse(): string | undefined {
    return undefined;
  }

  /** Whoever is suspected shows what is on his sign. */
  unmask(_item: WordItem): void {}

  /** What he says if he isn't wanted; none when nothing is left to be told. */
  answer(item: WordItem): string | undefined {
    return this.hints(item)[this.misses++];
  }

  /** One after the other. */
  protected abstract hints(item: WordItem): readonly string[];
}
