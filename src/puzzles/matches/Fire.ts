/*
 * Lights flames one after another on given points, keeps them flickering, and shrinks them away
 * when told. The flames are children of the component's node, and goOut takes whatever hangs there
 * for a flame, so smoke on the same node must come after that call. Smoke is six puffs that
 * destroy themselves once they have faded.
 */
import { soundManager } from '../../framework/soundManager';
import { Component, drawing, type Node, type Point, sprite, stage } from '../../stage';

/** Between two heads that catch fire. */
const SPREAD = 0.06;

/** Burns on the heads of matches. */
export class Fire extends Component {
  /**
   * Ends one pause after the last head is lit, so spreads awaited in turn keep an even pace.
   */
  async spread(heads: readonly Point[]): Promise<void> {
    for (const head of heads) {
      this.light(head);
      soundManager.playSound('matchEquation/flare');
      await this.wait(SPREAD);
    }
  }

  private light(head: Point): void {
    const flame = sprite('things/fire', { height: 62, anchorY: 0.2, scale: 0.2, ...head });
    this.node.append(flame);
    flame
      .tween()
      .to(0.15, { scaleX: 1, scaleY: 1 }, 'backOut')
      .call(() => flicker(flame));
  }

  goOut(): void {
    for (const flame of this.node.children) {
      // The flicker repeats forever and would otherwise go on pulling at the scale while the flame
      // shrinks.
      flame.stopTweens();
      flame
        .tween()
        .to(0.25, { scaleX: 0.2, scaleY: 0.1, opacity: 0 }, 'quadIn')
        .call(() => flame.destroy());
    }
  }
}

function flicker(flame: Node): void {
  const pace = 0.12 + 0.08 * stage.random();
  flame
    .tween()
    .to(pace, { scaleY: 1.18, angle: 5 }, 'sineInOut')
    .to(pace, { scaleY: 0.95, angle: -5 }, 'sineInOut')
    .forever();
}

/** Smoke that rises where a fire goes out. */
export function smoke(layer: Node, place: Point): void {
  for (let i = 0; i < 6; i++) {
    const circle = { circle: { x: 0, y: 0 }, radius: 22, fill: i % 2 ? 0xffffff : 0xe4dcf2 };
    const cloud = drawing({ opacity: 0, scale: 0.5, ...place }, circle);
    layer.append(cloud);
    const x = place.x + 80 * (stage.random() - 0.5);
    cloud
      .tween()
      .wait(i * 0.08)
      .to(0.1, { opacity: 220 })
      .to(0.8, { x, y: place.y + 140, opacity: 0, scaleX: 1.9, scaleY: 1.9 }, 'quadOut')
      .call(() => cloud.destroy());
  }
}
