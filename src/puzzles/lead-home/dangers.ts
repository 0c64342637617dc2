import { popIn } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { actor } from '../../kit/actors';
import { Component, Node, type PictureName, type Point, sprite } from '../../stage';

/** Stops whoever comes too near. */
export abstract class Danger<Given extends object = object> extends Component<Given> {
  abstract seize(who: Node): void;
}

/** Seconds for its way through the river, and for its rest at each end. */
const LEG = 4;
const REST = 2;
const FAR = 500;

/** Swims to and fro, and dives with whoever meets it. */
export class Crocodile extends Danger<{ direction: 'left' | 'right' }> {
  override onLoad(): void {
    this.after(1, () => (this.given.direction === 'left' ? this.leftDir(LEG) : this.rightDir(LEG)));
  }

  leftDir(seconds: number): void {
    this.swim(FAR, seconds, () => this.rightDir(LEG));
  }

  rightDir(seconds: number): void {
    this.swim(-FAR, seconds, () => this.leftDir(LEG));
  }

  private swim(x: number, seconds: number, then: () => void): void {
    const { node } = this;
    node.scaleX = Math.sign(node.x - x) || 1;
    node.tween().to(seconds, { x }).wait(REST).call(then);
  }

  seize(who: Node): void {
    const { node } = this;
    node.stopTweens();
    for (const one of [node, who])
      one
        .tween()
        .to(0.5, { y: one.y - 50 })
        .to(0.1, { opacity: 0 });
  }
}

/** Only his eyes can be seen, until he jumps out of his bush. */
export class CathEffect extends Danger<{ jingcha: Node }> {
  seize({ x, y }: Node): void {
    const { jingcha } = this.given;
    jingcha.active = true;
    popIn(jingcha, 0.2);
    soundManager.playSound('boing');
    this.node.tween().wait(0.2).to(0.3, { x, y });
  }
}

/** Stays where it is. */
class Trap extends Danger {
  seize(): void {
    const { node } = this;
    node.tween().to(0.1, { scaleX: 1.25, scaleY: 1.25 }).to(0.15, { scaleX: 1, scaleY: 1 });
  }
}

/** A bush with eyes. */
function watcher(): Node {
  const jingcha = actor('policeman', { height: 130, y: -30, active: false });
  const eyes = sprite('things/eye', { name: 'yanjing', height: 30, y: 4 });
  return new Node('watcher', {}, sprite('things/bush', { height: 100 }), eyes, jingcha).add(
    CathEffect,
    { jingcha },
  );
}

export type DangerLook = 'crocodile' | 'watcher' | PictureName;

export function dangerNode(look: DangerLook, at: Point): Node {
  if (look === 'watcher') return Object.assign(watcher(), at);
  if (look !== 'crocodile') return sprite(look, { height: 96, ...at }).add(Trap);
  const node = sprite('things/crocodile-red', { height: 96, x: FAR, y: at.y });
  return node.add(Crocodile, { direction: 'right' });
}
