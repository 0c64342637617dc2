import { guarded } from './log';
import { clock, STEP, taking } from './loop';
import type { Node } from './node';

interface Timer {
  run: () => unknown;
  /** Steps until the next run, counted while the component is running; may be a fraction. */
  due: number;
  interval: number;
  left: number;
  age: number;
  /** The step in which it was set; it never runs in the same one. */
  born: number;
}

export type ComponentClass<C extends Component = Component> = abstract new (...given: never[]) => C;

/**
 * A behaviour of a node. `given` is what the prefab hands over; a copy of the node gets today's
 * values of it, while all other fields start afresh.
 */
export abstract class Component<Given extends object = object> {
  /** Set when the component is added to its node, so not yet in the constructor. */
  declare node: Node;
  private on = true;
  private timers: Timer[] = [];
  private state: 'new' | 'loaded' | 'started' | 'gone' = 'new';
  private awake = false;

  constructor(readonly given: Given = {} as Given) {}

  // What subclasses fill in, in the order in which it is called.
  onLoad(): void | Promise<void> {}
  onEnable(): void {}
  start(): void | Promise<void> {}
  update(_seconds: number): void {}
  lateUpdate(_seconds: number): void {}
  onDisable(): void {}
  onDestroy(): void {}

  /** True where `start` moves nodes that the others' `start` looks at, as in `spare/widgetNode`. */
  get startsFirst(): boolean {
    return false;
  }

  /** For log lines. */
  get label(): string {
    return `${this.constructor.name} of ${this.node?.name ?? 'nothing'}`;
  }

  get isValid(): boolean {
    return this.state !== 'gone' && this.node.isValid;
  }

  /** In the scene, visible and switched on. */
  get isRunning(): boolean {
    return this.awake;
  }

  get enabled(): boolean {
    return this.on;
  }
  set enabled(on: boolean) {
    this.on = on;
    if (on) this.wake();
    else this.sleep();
  }

  // ---- Timers: they pause while the component does not run and end with it

  /** Runs once after the delay; a delay of 0 means the next step. A pending one is left alone. */
  after(seconds: number, run: () => unknown): void {
    this.addTimer(run, seconds, 0, 1);
  }

  /** Runs every `seconds` (0: each step), first after one interval or after `first`. */
  every(seconds: number, run: () => unknown, { first = seconds, times = Infinity } = {}): void {
    this.addTimer(run, first, seconds || STEP, times);
  }

  /** Never resolves when the component ends before. */
  wait(seconds: number): Promise<void> {
    return new Promise((resolve) => this.after(seconds, resolve));
  }

  cancel(run: () => unknown): void {
    this.timers = this.timers.filter((timer) => timer.run !== run);
  }

  cancelAll(): void {
    this.timers = [];
  }

  private addTimer(run: () => unknown, first: number, interval: number, left: number): void {
    if (this.state === 'gone' || this.timers.some((timer) => timer.run === run)) return;
    const born = clock.stepping ? clock.steps : -1;
    this.timers.push({ run, due: first * 60, interval: interval * 60, left, age: 0, born });
    if (this.awake) taking.timers.add(this);
  }

  /** Called by the loop. */
  runTimers(): void {
    for (const timer of [...this.timers]) {
      if (timer.born === clock.steps) continue;
      timer.age++;
      // The tiny allowance keeps 0.1 s at 6 steps although 0.1 * 60 is a little more.
      while (this.awake && timer.age > timer.due - 1e-6 && this.timers.includes(timer)) {
        timer.due += timer.interval;
        timer.left--;
        if (timer.left <= 0) this.timers = this.timers.filter((other) => other !== timer);
        guarded(this.label, timer.run);
      }
    }
    if (this.timers.length === 0) taking.timers.delete(this);
  }

  // ---- Life cycle, driven by the node

  load(): void {
    if (this.state !== 'new') return;
    this.state = 'loaded';
    guarded(this.label, () => this.onLoad());
  }

  wake(): void {
    if (this.awake || !this.on || this.state === 'new' || this.state === 'gone') return;
    if (!this.node.isLive) return;
    this.awake = true;
    if (this.state === 'loaded') taking.start.push(this);
    else this.takeTurns();
    if (this.timers.length > 0) taking.timers.add(this);
    guarded(this.label, () => this.onEnable());
  }

  /** Called by the loop before the first update. */
  beginIfReady(): void {
    if (!this.awake || this.state !== 'loaded') return;
    this.state = 'started';
    guarded(this.label, () => this.start());
    if (this.awake) this.takeTurns();
  }

  sleep(): void {
    if (!this.awake) return;
    this.awake = false;
    this.stopTurns();
    guarded(this.label, () => this.onDisable());
  }

  /** Ends the component; its node calls this when it goes. */
  end(): void {
    if (this.state === 'gone') return;
    this.sleep();
    const loaded = this.state !== 'new';
    this.state = 'gone';
    this.timers = [];
    if (loaded) guarded(this.label, () => this.onDestroy());
  }

  private takeTurns(): void {
    if (this.update !== Component.prototype.update) taking.update.add(this);
    if (this.lateUpdate !== Component.prototype.lateUpdate) taking.lateUpdate.add(this);
  }

  private stopTurns(): void {
    taking.update.delete(this);
    taking.lateUpdate.delete(this);
    taking.timers.delete(this);
    const waiting = taking.start.indexOf(this);
    if (waiting >= 0) taking.start.splice(waiting, 1);
  }
}
