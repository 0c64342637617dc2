import { randomSortArray } from '../../framework/data_control';
import { soundManager } from '../../framework/soundManager';
import { Component, type Node } from '../../stage';
import type { WordItem } from './WordItem';

/** Two change places; all move up by one; signs are shown only now and then; all stand on their heads. */
const tricks = { s: 'swap', r: 'ring', h: 'hide', u: 'headstand' } as const;
type Trick = (typeof tricks)[keyof typeof tricks];

/**
 * What the twins are up to, level by level. Each trick comes alone before it is mixed, and characters
 * that can hardly be told apart need no help.
 */
const plans = `
- s u h r us h r u s
h r s hr u h us s r u
h ru hs s r h ru hr u s
h us r s hr`
  .trim()
  .split(/\s+/);

export const tricksOf = (level: number): Trick[] =>
  [...plans[level - 1]].flatMap((letter) => tricks[letter as keyof typeof tricks] ?? []);

/** In which order the places lie around the middle. */
const AROUND = [0, 1, 2, 4, 3];
/** Seconds from place to place, and in which a sign can be read. */
const WALK = 0.6;
const SEEN = 1.8;

/** The twins don't make it easy to find one of them. */
export class Mischief extends Component<{ tricks: readonly Trick[]; twins: readonly WordItem[] }> {
  private isOver = false;

  override onLoad(): void {
    const { tricks, twins } = this.given;
    const places = twins.map(({ node }) => node.position);
    /** By places. */
    let line = [...twins];
    const regroup = (next: WordItem[]) => {
      for (const [i, twin] of next.entries()) if (twin !== line[i]) walk(twin, places[i]);
      line = next;
    };
    if (tricks.includes('headstand')) for (const twin of twins) twin.isUpsideDown = true;
    if (tricks.includes('swap'))
      this.keepOn(1.5, () => {
        const [one, other] = randomSortArray(line);
        const swapped = line.map((twin) => (twin === one ? other : twin === other ? one : twin));
        regroup(swapped);
      });
    if (tricks.includes('ring'))
      this.keepOn(1.7, () => {
        const next = [...line];
        for (const [i, place] of AROUND.entries())
          next[AROUND[(i + 1) % AROUND.length]] = line[place];
        regroup(next);
      });
    if (tricks.includes('hide')) this.hide();
  }

  /** One after the other shows his sign, and nobody twice before all have done so. */
  private hide(): void {
    const { twins } = this.given;
    let waiting: WordItem[] = [];
    for (const twin of twins) twin.turn(false, 0);
    this.keepOn(0.8, () => {
      if (waiting.length === 0) waiting = randomSortArray(twins);
      const twin = waiting.pop();
      twin?.turn(true);
      this.after(SEEN, () => this.isOver || twin?.turn(false));
    });
  }

  private keepOn(seconds: number, run: () => void): void {
    this.every(seconds, () => this.isOver || run());
  }

  /** The fun is over: everybody shows himself as he is. */
  stop(): void {
    this.isOver = true;
    for (const twin of this.given.twins) {
      twin.isUpsideDown = false;
      twin.turn(true);
    }
  }
}

function walk({ node, twin }: WordItem, place: Node['position']): void {
  soundManager.playSound('glide');
  node.tween().to(WALK, place, 'sineInOut');
  twin.step(place.x < node.x);
}
