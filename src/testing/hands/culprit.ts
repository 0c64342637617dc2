import { LevelBase } from '../../shell/levels';
import { Component, type Overlap } from '../../stage';
import type { Contact } from '../../stage/physics';

type Meeting = (met: Contact | Overlap, own?: Overlap) => unknown;

const meetings = ['onContactBegin', 'onOverlapEnter', 'onOverlapStay'] as const;

/** Who is being told of whom right now. */
let meeting: string | undefined;
let culprit = 'nothing';

/** What the last lost level was lost to: "man met rock", else the code that found it lost. */
export const lostTo = (): string => culprit;

const watched = new WeakSet<object>();

/** Lets a class of listeners say whom they meet. */
function watch(listener: Component): void {
  const type = Object.getPrototypeOf(listener);
  if (watched.has(type)) return;
  watched.add(type);
  for (const name of meetings) {
    const hear: Meeting | undefined = type[name];
    if (!hear) continue;
    type[name] = function (this: Component, met: Contact | Overlap, own?: Overlap) {
      const other = 'other' in met ? met.other : met;
      meeting = `${this.node.name} met ${other.node.name}`;
      try {
        return hear.call(this, met, own);
      } finally {
        meeting = undefined;
      }
    };
  }
}

/** Of the game's own methods, the one that called for the end. */
function caller(): string {
  const frames = new Error().stack?.split('\n').slice(1) ?? [];
  const names = frames.map((line) => /at (?:async )?(?:new )?([\w$]+\.[\w$]+) /.exec(line)?.[1]);
  return (
    names.find((name) => name && !/\.Lose$|^(Object|Bus|Array|Set|Map)\./.test(name)) ?? 'a timer'
  );
}

/** From now on every lost level says why. */
export function watchCulprits(): void {
  const { load } = Component.prototype;
  Component.prototype.load = function () {
    watch(this);
    load.call(this);
  };
  const { Lose } = LevelBase.prototype;
  LevelBase.prototype.Lose = function (...given) {
    if (!this.hadEnd) culprit = meeting ?? caller();
    return Lose.apply(this, given);
  };
}
