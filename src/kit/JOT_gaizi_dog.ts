import { soundManager } from '../framework/soundManager';
import { Component, type Node } from '../stage';
import { Actor } from './actors';

/** A dog that somebody is after. */
export class JOT_gaizi_dog extends Component<{
  /** Two pictures of a scuffle, one below the other; without it there is none. */
  dajiaAni?: Node;
}> {
  idle(): void {
    this.node.need(Actor).mood = 'calm';
  }

  /** It barks, and soon the scuffle begins. */
  jinxia(delay = 0.5): void {
    soundManager.playSound('dogjiao');
    this.node.need(Actor).mood = 'scared';
    if (this.given.dajiaAni) this.after(delay, () => this.dajia());
  }

  liulei(): void {
    this.node.need(Actor).mood = 'sad';
  }

  dajia(): void {
    const { dajiaAni } = this.given;
    if (!dajiaAni) return;
    this.node.need(Actor).given.figure.active = false;
    dajiaAni.active = true;
    let frame = 0;
    const turn = () => {
      for (const [i, picture] of dajiaAni.children.entries()) picture.active = i === frame % 2;
      frame++;
    };
    this.every(0.1, turn, { first: 0 });
  }
}
