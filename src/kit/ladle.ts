import { Node, type NodeProps, sprite } from '../stage';

/** A ladle and the hand that holds it. Its place is the middle of the opening; food goes into "load". */
export function ladle(props: NodeProps = {}): Node {
  const bowl = { width: 300, anchorX: 100 / 330, anchorY: 1 - 60 / 250 };
  const back = sprite('things/scoop', bowl);
  return new Node('ladle', props, back, new Node('load'), sprite('things/scoop-front', bowl));
}
