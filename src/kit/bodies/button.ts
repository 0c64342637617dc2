import { GAME_EVENT } from '../../framework/events';
import { colours } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { Component, dot, drawing, Node, type NodeProps, type Point, stage } from '../../stage';
import { Body, Collider, type Contact, type ContactListener } from '../../stage/physics';
import { facing } from './facing';

/** Pressed once, by the first body that comes from the side to which it looks. */
export class POTK_ButtonCtr
  extends Component<{ tag?: number; btn: Node }>
  implements ContactListener
{
  onContactBegin({ own, normal }: Contact): void {
    if (own.tag > 0 || dot(normal, facing(this.node)) <= 0) return;
    const { tag = 0, btn } = this.given;
    own.enabled = false;
    btn.tween().by(0.4, { y: -20 });
    soundManager.playSound('ding');
    stage.bus.emit(GAME_EVENT.DRAWLINE_BTN, tag);
  }
}

/** A pressure button; x and y are the middle of its foot. */
export function pressureButton(props: NodeProps): Node {
  const btn = drawing(
    { name: 'btn' },
    { box: { x: -34, y: 0, width: 68, height: 38 }, corner: 18, fill: 0xd4560f },
    { box: { x: -34, y: 6, width: 68, height: 32 }, corner: 16, fill: colours.orange },
    { box: { x: -22, y: 26, width: 30, height: 6 }, corner: 3, fill: 0xffe08a },
  );
  const socket = drawing(
    {},
    { box: { x: -50, y: 0, width: 100, height: 18 }, corner: 8, fill: colours.lavender },
    { box: { x: -50, y: 5, width: 100, height: 13 }, corner: 6, fill: 0xffffff },
  );
  // It reaches into what it stands on: so a line that is drawn across its foot still comes out above.
  const shape = { box: { width: 64, height: 74 }, at: { x: 0, y: -1 } };
  return new Node('button', props, btn, socket)
    .add(Body, { type: 'static' })
    .add(Collider, { shape })
    .add(POTK_ButtonCtr, { btn });
}

/** Dots that lead the eye from a button to what it moves. */
export const wire = (...line: Point[]): Node =>
  drawing({ name: 'wire' }, { line, stroke: { color: colours.orange, width: 10, dash: [1, 20] } });
