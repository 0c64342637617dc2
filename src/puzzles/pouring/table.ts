import { type Background, background } from '../../framework/parts';
import { hurrySign } from '../../kit/hurry';
import { Node, stage } from '../../stage';
import { adviceSign } from './advice';
import type { PourScene } from './PourLevel';
import { stream } from './Stream';

/** The whole table hears the finger that carries something. */
export function table(
  vessels: Node[],
  others: Node[],
  land: Background = 'wood',
): { node: Node; scene: PourScene } {
  const [water, hurry, advice] = [stream(), hurrySign({ x: 310, y: 380 }), adviceSign()];
  const scene = { vessels, stream: water, hurry, advice };
  const parts = [background(land), ...others, ...vessels, water, hurry, advice];
  return { scene, node: new Node('pouring', { width: 750, height: stage.height }, ...parts) };
}
