import type { Component } from './component';
import { guarded } from './log';

type Listener = (...values: unknown[]) => unknown;

interface Entry {
  listener: Listener;
  owner?: Component;
  once: boolean;
}

/** Events by name, delivered at once and in the order of registration. */
export class Bus {
  private entries = new Map<string, Entry[]>();

  /** The same listener of the same owner counts once. It ends with its owner. */
  on(event: string, listener: Listener, owner?: Component, once = false): void {
    const entries = this.entries.get(event) ?? [];
    if (entries.some((entry) => entry.listener === listener && entry.owner === owner)) return;
    this.entries.set(event, [...entries, { listener, owner, once }]);
  }

  once(event: string, listener: Listener, owner?: Component): void {
    this.on(event, listener, owner, true);
  }

  off(event: string, listener: Listener, owner?: Component): void {
    this.keep(event, (entry) => entry.listener !== listener || entry.owner !== owner);
  }

  emit(event: string, ...values: unknown[]): void {
    this.keep(event, ({ owner }) => !owner || owner.isValid);
    for (const entry of this.entries.get(event) ?? []) {
      // An earlier listener may have taken this one off.
      if (!this.entries.get(event)?.includes(entry)) continue;
      if (entry.once) this.keep(event, (other) => other !== entry);
      guarded(entry.owner?.label ?? event, () => entry.listener.call(entry.owner, ...values));
    }
  }

  private keep(event: string, wanted: (entry: Entry) => boolean): void {
    this.entries.set(event, (this.entries.get(event) ?? []).filter(wanted));
  }
}
