import { soundManager } from '../../framework/soundManager';
import { Component, drawing, Node, type Point, sprite } from '../../stage';

/** A door, through which a wolf peeks as long as a way leads there. */
export class Gate extends Component<{ open: Node; shut: Node; wolf: Node }> {
  set isOpen(isOpen: boolean) {
    const { open, shut } = this.given;
    if (isOpen === open.active) return;
    open.active = isOpen;
    shut.active = !isOpen;
    soundManager.playSound(isOpen ? 'creak' : 'knock');
    this.node.tween().to(0.06, { scaleX: 0.8 }).to(0.16, { scaleX: 1 }, 'backOut');
  }

  /** Somebody walks into his arms. */
  async snap(prey: Node): Promise<void> {
    const { wolf } = this.given;
    this.node.order = 2000;
    soundManager.playSound('Attack');
    await wolf.tween().to(0.12, { scaleX: 2.2, scaleY: 2.2 }, 'quadIn').end();
    prey.active = false;
    await wolf.tween().to(0.15, { scaleX: 1.7, scaleY: 1.7 }, 'backOut').end();
  }
}

/** What a finger takes for the gate. */
const THUMB = 96;

export function gate(name: string, size: number): Node {
  const wolf = sprite('figures/head-wolf-red', {
    height: size * 0.74,
    x: size * 0.1,
    y: -size * 0.1,
  });
  const open = new Node('open', {}, sprite('things/door-open', { height: size }), wolf);
  const shut = sprite('things/door', { height: size, active: false });
  return new Node(name, { width: THUMB, height: THUMB }, open, shut).add(Gate, {
    open,
    shut,
    wolf,
  });
}

/** On which a gate slides. */
export const railOf = (line: Point[]): Node =>
  drawing(
    { name: 'rail' },
    { line, stroke: { color: 0xffffff, width: 26 } },
    { line, stroke: { color: 0xa394cc, width: 16 } },
    { line, stroke: { color: 0xffffff, width: 5, dash: [4, 14] } },
  );
