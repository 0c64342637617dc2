import type { Component } from './component';
import { guarded } from './log';

/** What comes with each event. Who sends one adds it here, as `framework/events.ts` does. */
// biome-ignore lint/suspicious/noEmptyInterface: the stage itself sends none
export interface Payloads {}

type EventName = keyof Payloads;
type Listener<E extends EventName> = (...values: Payloads[E]) => unknown;

interface Entry {
  listener(...values: unknown[]): unknown;
  owner?: Component;
  once: boolean;
}

/** Events by name, delivered at once and in the order of registration. */
export class Bus {
  private entries = new Map<string, Entry[]>();

  /** The same listener of the same owner counts once. It ends with its owner. */
  on<E extends EventName>(event: E, listener: Listener<E>, owner?: Component, once = false): void {
    const entries = this.entries.get(event) ?? [];
    if (entries.some((entry) => entry.listener === listener && entry.owner === owner)) return;
    this.entries.set(event, [...entries, { listener, owner, once }]);
  }

  once<E extends EventName>(event: E, listener: Listener<E>, owner?: Component): void {
    this.on(event, listener, owner, true);
  }

  off<E extends EventName>(event: E, listener: Listener<E>, owner?: Component): void {
    this.keep(event, (entry) => entry.listener !== listener || entry.owner !== owner);
  }

  emit<E extends EventName>(event: E, ...values: Payloads[E]): void {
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
