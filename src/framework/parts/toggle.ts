import { Component, Node, type NodeProps, Sprite, sprite } from '../../stage';

/** A switch that shows what it is told. It hears no taps: the whole row around it does. */
export class Toggle extends Component<{ picture: Node }> {
  show(on: boolean): void {
    this.given.picture.need(Sprite).picture = on ? 'ui/toggle-on' : 'ui/toggle-off';
  }
}

export function toggle(place: NodeProps = {}): Node {
  const picture = sprite('ui/toggle-off');
  return new Node('toggle', place, picture).add(Toggle, { picture });
}
