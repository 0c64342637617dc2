import { Button, type Click, Component, Node, type NodeProps, Sprite, sprite } from '../../stage';

/** A switch that shows what it is told; what a tap changes is its owner's business. */
export class Toggle extends Component<{ picture: Node }> {
  show(on: boolean): void {
    this.given.picture.need(Sprite).picture = on ? 'ui/toggle-on' : 'ui/toggle-off';
  }
}

export function toggle({
  name = 'toggle',
  click,
  ...props
}: NodeProps & { name?: string; click?: Click }): Node {
  const picture = sprite('ui/toggle-off');
  return new Node(name, { ...props, width: 140, height: 96 }, picture)
    .add(Toggle, { picture })
    .add(Button, { click });
}
