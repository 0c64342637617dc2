import { Component, type Node } from '../../stage';

/** Brings a node up from almost nothing, a little beyond its size and back. */
export function popIn(node: Node, seconds = 0.3): void {
  node.scale = 0.1;
  node.tween().to(seconds, { scaleX: 1, scaleY: 1 }, 'backOut');
}

class Beckon extends Component {
  override start(): void {
    this.node
      .tween()
      .to(0.9, { scaleX: 1.04, scaleY: 1.04 }, 'sineInOut')
      .to(0.9, { scaleX: 1, scaleY: 1 }, 'sineInOut')
      .forever();
  }
}

const INVITING = 'inviting';

/** Asks for a press, much more than a goal's breath does, until it is told to stop. */
export function invite(node: Node, on = true): void {
  node.stopTweens(INVITING);
  const tween = node.tween().tagged(INVITING);
  if (!on) tween.to(0.15, { scaleX: 1, scaleY: 1, angle: 0 });
  else
    tween
      .to(0.2, { scaleX: 1.12, scaleY: 1.12, angle: 4 }, 'quadOut')
      .to(0.12, { angle: -4 })
      .to(0.12, { angle: 3 })
      .to(0.2, { scaleX: 1, scaleY: 1, angle: 0 }, 'quadIn')
      .wait(0.7)
      .forever();
}

/** Turns a node a little to both sides, so many times: it trembles, shivers or shakes its head. */
export function wag(node: Node, angle: number, times: number, seconds = 0.05): void {
  node
    .tween()
    .to(seconds, { angle })
    .to(2 * seconds, { angle: -angle })
    .to(seconds, { angle: 0 })
    .repeat(times);
}

/** Lets somebody breathe calmly, who stands on his node's lower edge. */
export function breathe(node: Node): void {
  node.tween().to(0.8, { scaleY: 1.03 }, 'sineInOut').to(0.8, { scaleY: 1 }, 'sineInOut').forever();
}

/** Lets a node fade to an opacity and come back, for ever. */
export function blink(node: Node, opacity: number, seconds = 1): void {
  node.tween().to(seconds, { opacity }).to(seconds, { opacity: 255 }).forever();
}

/** Lets a node swell gently for ever, as goals do, and what to press first. */
export const beckon = (node: Node): Node => node.add(Beckon);
