import { Actor } from '../../kit/actors';
import { GAME_EVENT } from '../../shell/levels';
import { Component, type Node, type Point, stage } from '../../stage';
import type { Contact, ContactListener } from '../../stage/physics';
import { HandLevel } from './HandLevel';

/** A chick that nothing may touch, neither the balls nor what carries them. */
export class Level_JOT_ChickenItem extends Component implements ContactListener {
  onContactBegin({ other }: Contact): void {
    const { node } = other;
    if (node.name === 'ball' || node.name === 'drawLine')
      stage.bus.emit(GAME_EVENT.DRAWLINE_LOSE, this.node);
  }
}

/** The drawn shape carries balls past chicks until the time is up. */
export class Level_JOT_Ball extends HandLevel<{ yangNodes: Node; chicks: Node }> {
  /** Who looks on at first has time to see what is wanting. */
  protected override readonly drag = 40;

  protected judge(): void {
    this.Win({ x: 375, y: 700 });
  }

  override Win(position?: Point): void {
    super.Win(position);
    for (const chick of this.given.chicks.getAllBelow(Actor)) chick.hop();
  }
}
