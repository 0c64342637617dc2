import { LevelBase } from '../../shell/levels';
import { Component, Node, type Overlap, Sprite } from '../../stage';
import type { Contact } from '../../stage/physics';

type Meeting = (met: Contact | Overlap, own?: Overlap) => unknown;

const meetings = ['onContactBegin', 'onOverlapEnter', 'onOverlapStay'] as const;

/** Who is being told of whom right now. */
let meeting: string | undefined;
let culprit = '';

/** What the last lost level was lost to: "man met rock", whom it blames, or the code that ended it. */
export const lostTo = (): string => culprit || 'its own rules';

export function forgetCulprit(): void {
  culprit = '';
}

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

/** Methods that only pass it on. */
const MESSENGERS = /\.(lose|runTimers|advance|emit)$|^(Object|Array|Set|Map|Player|Trials)\./i;

/** Of the game's own methods, the one that called for the end. */
function caller(): string {
  const frames = new Error().stack?.split('\n').slice(1) ?? [];
  const names = frames.map((line) => /at (?:async )?([\w$]+\.[\w$]+) /.exec(line)?.[1]);
  return names.find((name) => name && !MESSENGERS.test(name)) ?? '';
}

/** Many nodes are named alike; their pictures are not. */
const nameOf = (node: Node): string => node.getBelow(Sprite)?.picture ?? node.name;

/** From now on every lost level says why. */
export function watchCulprits(): void {
  const { load } = Component.prototype;
  Component.prototype.load = function () {
    watch(this);
    load.call(this);
  };
  const { Lose } = LevelBase.prototype;
  LevelBase.prototype.Lose = function (...culprits) {
    const blamed = culprits.find((one) => one instanceof Node);
    if (!this.hadEnd) culprit = meeting ?? (blamed ? nameOf(blamed) : caller());
    Lose.apply(this, culprits);
  };
}
