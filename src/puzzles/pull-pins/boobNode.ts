import { soundManager } from '../../framework/soundManager';
import { blast, goOff } from '../../kit/blast';
import { Impact } from '../../kit/bodies';
import {
  Component,
  Node,
  Overlap,
  type OverlapListener,
  type Point,
  sprite,
  stage,
} from '../../stage';
import { Body, Collider } from '../../stage/physics';
import { WEIGHT } from './carNode';
import { fish } from './fish';
import { hurl } from './hurl';
import { TAG } from './tags';

/** Blows up whoever it touches first: its target, the goal or the hero. */
export class boobNode
  extends Component<{ picture: Node; flash: Node; force1?: Point; force2?: Point }>
  implements OverlapListener
{
  private isOver = false;
  private force: Point = { x: 0, y: 0 };

  onOverlapEnter({ tag, node }: Overlap): void {
    if (this.isOver) return;
    const { force1 = { x: 20000, y: 60000 }, force2 = { x: 15000, y: 50000 } } = this.given;
    const isHero = node.name === 'fishNode';
    if (isHero || tag === TAG.goal || tag === TAG.target) {
      this.isOver = true;
      node.active = false;
      if (tag !== TAG.target) stage.bus.emit(fish.FISH_LOSE, this.node);
      this.boob();
    } else if (tag === TAG.force1) this.force = force1;
    else if (tag === TAG.force2) this.force = force2;
    else if (node.name === 'dang') {
      soundManager.playSound('boing');
      hurl(this, this.force);
    }
  }

  private boob(): void {
    const { picture, flash } = this.given;
    this.node.need(Body).type = 'static';
    this.node.need(Collider).enabled = false;
    picture.active = false;
    goOff(flash).to(0.4, { opacity: 0 });
  }
}

const SIZE = 76;

/** A bomb that rolls; x and y are where it touches its way. */
export function bomb({
  x,
  y,
  ...forces
}: Point & Pick<boobNode['given'], 'force1' | 'force2'>): Node {
  const shape = { circle: SIZE * 0.44 };
  const picture = sprite('things/bomb-red', { width: SIZE });
  const flash = blast({ height: 204 });
  const place = { x, y: y + shape.circle, width: SIZE, height: SIZE };
  return new Node('bomb', place, picture, flash)
    .add(Body, { gravityScale: WEIGHT, fixedRotation: true, linearDamping: 0.2 })
    .add(Collider, { shape, friction: 0 })
    .add(Overlap, { shape })
    .add(boobNode, { picture, flash, ...forces })
    .add(Impact, { sound: 'rockDrop', from: 150 });
}
