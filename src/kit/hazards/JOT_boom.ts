import { Component, Node, type NodeProps, sprite } from '../../stage';
import { Body, Collider, type Contact, type ContactListener } from '../../stage/physics';
import { JOT_mafengwo, mafengMan } from '../bees';
import { blast, goOff } from '../blast';
import { falling } from '../bodies';
import { isShielded } from './shield';

/** Blows up the first hive or hero that it touches, unless a line is between them. */
export class JOT_boom extends Component<{ picture: Node; flash: Node }> implements ContactListener {
  private isBoom = false;

  onContactBegin({ other: { node } }: Contact): void {
    const man = node.get(mafengMan);
    if (this.isBoom || !(man || node.get(JOT_mafengwo)) || isShielded(this.node, node)) return;
    this.startboomAni();
    if (man) man.die(this.node);
    else node.destroy();
  }

  startboomAni(): void {
    this.isBoom = true;
    this.node.need(Collider).enabled = false;
    this.node.need(Body).type = 'static';
    this.given.picture.active = false;
    goOff(this.given.flash).to(0.35, { opacity: 0 });
  }
}

/** A bomb that falls as soon as play begins. */
export function bomb({ size = 84, ...props }: NodeProps & { size?: number }): Node {
  const picture = sprite('things/bomb-red', { width: size });
  const flash = blast({ height: 204 });
  const node = new Node('bomb', { ...props, width: size, height: size }, flash)
    .add(Body)
    .add(Collider, { shape: { circle: size * 0.44 }, density: 0.5 })
    .add(JOT_boom, { picture, flash });
  return falling(node, picture);
}
