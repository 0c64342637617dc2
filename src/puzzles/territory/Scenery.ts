import { popIn } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { Actor } from '../../kit/actors';
import { remark } from '../../kit/remark';
import {
  between,
  Component,
  Drawing,
  distance,
  drawing,
  insidePolygon,
  minus,
  type Node,
  plus,
  polygonArea,
  type Shape,
  sprite,
  times,
  turned,
  unit,
} from '../../stage';
import { type FenceKind, fence } from './fence';
import type { Land } from './Land';

interface View {
  land: Land;
  /** The colour of ground that thieves roam on. */
  trodden: number;
  earth: Node;
  kind: FenceKind;
  rails: Node;
  /** Come back with the ground on which they lie. */
  goods: readonly Node[];
  owner: Node;
  guards: readonly [Node, Node];
  /** For those who are caught. */
  cages: boolean;
}

/** How the land looks, and what its owner and the guards think of it. */
export class Scenery extends Component<View> {
  override onLoad(): void {
    this.draw(this.given.land);
  }

  private draw({ outline }: Land): void {
    const { goods, earth, kind, rails, trodden } = this.given;
    const holes = goods
      .filter(({ position }) => insidePolygon(position, outline))
      .flatMap(({ position: circle }): Shape[] => [
        { circle, radius: 17, fill: 0xffffff, alpha: 0.35, shift: { x: 2, y: -3 } },
        { circle, radius: 16, fill: 0x7a3f5e, alpha: 0.28 },
      ]);
    earth
      .need(Drawing)
      .clear()
      .draw({ polygon: outline, fill: trodden }, ...holes);
    rails
      .need(Drawing)
      .clear()
      .draw(...fence(kind, outline));
  }

  /** Puts a new fence around what thieves keep. */
  fenceOff(land: Land, free: readonly Land[]): void {
    const { earth, trodden } = this.given;
    this.draw(land);
    for (const { outline } of free) {
      const part = drawing({}, { polygon: outline, fill: trodden });
      earth.append(part);
      part
        .tween()
        .to(0.4, { opacity: 0 })
        .call(() => part.destroy());
    }
    this.post(land);
  }

  /** The owner finds his goods again. */
  giveBack(free: readonly Land[]): void {
    const { goods, owner } = this.given;
    const back = goods.filter(({ position }) => free.some((part) => part.holds(position)));
    back.forEach((good, i) => {
      this.after(0.15 + 0.03 * i, () => {
        good.active = true;
        popIn(good);
      });
    });
    owner.need(Actor).mood = 'happy';
    owner.need(Actor).hop(2);
  }

  /** The guards run to the middle of the new fence. */
  private post({ newSides, outline }: Land): void {
    const [from, to] = newSides.sort(([a, b], [c, d]) => distance(c, d) - distance(a, b))[0];
    const along = unit(minus(to, from));
    const outwards = turned(along, polygonArea(outline) > 0 ? -90 : 90);
    const post = plus(between(from, to, 0.5), times(outwards, 64));
    this.given.guards.forEach((guard, i) => {
      const place = plus(post, times(along, i ? 44 : -44));
      guard.active = true;
      guard
        .tween()
        .to(0.15 + distance(guard.position, place) / 700, place, 'sineInOut')
        .call(() => guard.need(Actor).hop(1));
    });
    this.after(0.2, () => soundManager.playSound('hammer'));
  }

  /** All are fenced in. */
  celebrate(caught: readonly Node[]): void {
    const { cages, owner, guards } = this.given;
    for (const friend of [owner, ...guards]) {
      friend.need(Actor).mood = 'happy';
      friend.need(Actor).hop(9);
    }
    for (const thief of caught) {
      thief.need(Actor).mood = cages ? 'scared' : 'happy';
      if (cages) this.cage(thief);
    }
    soundManager.playSound(cages ? 'lineDrop' : 'bleat');
  }

  private cage({ x, y, height }: Node): void {
    const cage = sprite('things/cage', { x, y: y + 400, height: 1.35 * height, order: 89 });
    this.node.append(cage);
    cage.tween().to(0.3, { y }, 'quadIn').by(0.08, { y: 12 }).by(0.08, { y: -12 });
  }

  /** The owner says it beside himself, where he hides nobody who runs. */
  explain(words: string): void {
    const { owner } = this.given;
    soundManager.playSound('error');
    owner.need(Actor).hop(2);
    remark(owner, words, { tail: 'left' });
  }

  mourn(): void {
    const { owner, guards } = this.given;
    for (const friend of [owner, ...guards]) friend.need(Actor).mood = 'sad';
  }
}
