import { soundManager } from '../../framework/soundManager';
import { Actor, type Mood } from '../../kit/actors';
import { DEADLY } from '../../kit/bodies';
import { drawManMoveCtr, solidActor } from '../../kit/draw';
import { Opening, remark } from '../../kit/remark';
import { GAME_EVENT } from '../../shell/levels';
import { Component, Node, Overlap, type OverlapListener, type Point, stage } from '../../stage';
import { Body, Collider, type Contact, type ContactListener } from '../../stage/physics';

/** Catches up with the sheep, unless a rock catches up with him. */
class FalseFriend extends Component implements ContactListener {
  private isUnmasked = false;

  override onLoad(): void {
    const walk = (on: boolean) => () => this.node.need(drawManMoveCtr).enableForce(on);
    stage.bus.on(GAME_EVENT.DRAWLINE_GAME_RUN, walk(true), this);
    stage.bus.on(GAME_EVENT.DRAWLINE_GAME_OVER, walk(false), this);
  }

  unmask(mood: Mood, words: string): void {
    this.isUnmasked = true;
    const actor = this.node.need(Actor);
    actor.given.who = 'hungryWolf';
    actor.mood = mood;
    remark(this.node, words);
  }

  onContactBegin({ other }: Contact): void {
    if (this.isUnmasked || other.node.name !== 'rock') return;
    this.unmask('sad', '嗷呜！');
    soundManager.playSound('boing');
    this.node.child('jaws')?.destroy();
    this.node.need(Body).type = 'static';
    this.node.need(Collider).sensor = true;
    this.node.need(drawManMoveCtr).enableForce(false);
    this.node
      .tween()
      .by(0.9, { x: 420, y: 900, angle: -540 }, 'quadOut')
      .call(() => this.node.destroy());
  }
}

class Jaws extends Component implements OverlapListener {
  onOverlapEnter({ node }: Overlap): void {
    if (node.name !== 'man') return;
    this.node.parent?.need(FalseFriend).unmask('happy', '嘿嘿，我是大灰狼！');
  }
}

/** A wolf in wool; x and y are the middle of his feet. */
export function falseFriend(place: Point): Node {
  const shape = { box: { width: 90, height: 90 } };
  const jaws = new Node('jaws', { width: 130, height: 170 })
    .add(Overlap, { shape, tag: DEADLY })
    .add(Jaws);
  return solidActor('woollyWolf', { ...place, height: 155 })
    .add(drawManMoveCtr, { speedX: 70, pace: 150 })
    .add(FalseFriend)
    .add(Opening, { words: '等等我！' })
    .append(jaws);
}
