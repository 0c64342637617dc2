import { soundManager } from '../../framework/soundManager';
import { Component, type Node, type Point, sprite, stage } from '../../stage';
import { Body, Collider, type Contact, type ContactListener } from '../../stage/physics';
import { word } from './letter';
import { CLEAR } from './level_magicChar';

/** Bursts when the first letter hits it; the others fall through where it stood. */
export class BoomBlock extends Component implements ContactListener {
  private IsBoom = false;

  override onLoad(): void {
    stage.bus.on(CLEAR, () => this.node.destroy(), this);
  }

  onContactBegin({ other }: Contact): void {
    if (this.IsBoom || !other.node.get(word)) return;
    this.IsBoom = true;
    soundManager.playSound('boom');
    this.node
      .tween()
      .to(0.12, { scaleX: 1.25, scaleY: 1.25 }, 'quadOut')
      .to(0.1, { scaleX: 0.1, scaleY: 0.1, opacity: 0 })
      .call(() => {
        this.node.active = false;
      });
  }
}

const SIZE = 90;

export const boomBlock = (place: Point): Node =>
  sprite('things/crate', { name: 'crate', ...place, width: SIZE, height: SIZE })
    .add(Body, { type: 'static' })
    .add(Collider)
    .add(BoomBlock);
