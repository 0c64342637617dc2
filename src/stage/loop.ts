import type { Component } from './component';
import { guarded } from './log';
import type { Node } from './node';
import { roots } from './screen';
import type { Tween } from './tween';

export const STEP = 1 / 60;

/** A part of the stage that takes its turn in every step once its module has been loaded. */
type System = () => void;

/** Everything that takes part in a step, kept in the order in which it came. */
export const taking = {
  start: [] as Component[],
  update: new Set<Component>(),
  lateUpdate: new Set<Component>(),
  timers: new Set<Component>(),
  tweens: new Set<Tween<object>>(),
  doomed: new Set<Node>(),
  touches: undefined as System | undefined,
  physics: undefined as System | undefined,
  overlaps: undefined as System | undefined,
  /** Scene changes asked for during a step. */
  afterStep: [] as (() => void)[],
};

export const clock = {
  /** Steps made since the game started. */
  steps: 0,
  stepping: false,
  paused: false,
  /** The scene stands still; what lies over it goes on. */
  halted: false,
};

const inScene = (node: Node): boolean =>
  node.parent ? inScene(node.parent) : node === roots[roots.length - 1];

/** Whether something of that node takes no part in this step. */
const waits = (node?: Node): boolean => clock.halted && node !== undefined && inScene(node);

function startComponents(): void {
  // Those that shift a node to the screen's height come first: others read the places they leave.
  while (taking.start.length > 0) {
    const first = taking.start.findIndex((component) => component.startsFirst);
    const [component] = taking.start.splice(Math.max(0, first), 1);
    component.beginIfReady();
  }
}

/** A fault in it must not hold up the end of the step: then nobody could leave the scene. */
function runSystem(name: 'touches' | 'physics' | 'overlaps'): void {
  const system = taking[name];
  if (system) guarded(name, system);
}

/** One step of exactly 1/60 s. The order is part of the stage's promise; levels rely on it. */
export function step(): void {
  if (clock.paused) return;
  clock.steps++;
  clock.stepping = true;
  startComponents();
  runSystem('touches');
  for (const component of taking.timers) if (!waits(component.node)) component.runTimers();
  for (const component of taking.update)
    if (component.isRunning && !waits(component.node))
      guarded(component.label, () => component.update(STEP));
  for (const tween of taking.tweens) if (!waits(tween.owner)) tween.advance(STEP);
  for (const component of taking.lateUpdate)
    if (component.isRunning) guarded(component.label, () => component.lateUpdate(STEP));
  if (!clock.halted) {
    runSystem('physics');
    runSystem('overlaps');
  }
  removeDoomed();
  clock.stepping = false;
  for (const change of taking.afterStep.splice(0)) change();
}

function removeDoomed(): void {
  for (const node of taking.doomed) node.destroyNow();
  taking.doomed.clear();
}

/** Does it at once between two steps, else as soon as the running step is over. */
export function betweenSteps(change: () => void): void {
  if (clock.stepping) taking.afterStep.push(change);
  else change();
}
