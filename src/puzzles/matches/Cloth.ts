import { soundManager } from '../../framework/soundManager';
import { hearCarrying } from '../../kit/carry';
import { remark } from '../../kit/remark';
import {
  Component,
  distance,
  distanceToSegment,
  length,
  minus,
  type Node,
  type Point,
  plus,
  sprite,
  times,
  turned,
} from '../../stage';
import { barsOf, EQUALS, type Laid } from './equations';
import { showIn } from './miniature';
import { columns, LENGTH, laidIn, type Slot, slots } from './slots';

/** Of a match that is carried, so that it can be seen around a thumb. */
const RAISED = 1.4;
/** A match goes to the nearest slot, at most so far away. */
const REACH = 90;
/** On so long a way the middle of a match comes under the finger, wherever it was taken. */
const CENTRING = 60;
/** Whoever lays a match so near to the middle of the equals sign wants to cross it out. */
const CROSSED = 32;
/** How much farther away a match seems that another one lies across. */
const UNDERNEATH = 24;
/** Px per second, of matches that go home. */
const GLIDE = 1500;

export interface Match {
  node: Node;
  slot: Slot;
  /** Where the question has it. */
  home: Slot;
}

export const match = (): Node => sprite('things/match', { name: 'match', height: LENGTH + 6 });

const placeOf = ({ x, y, angle }: Slot) => ({ x, y, angle });

const endsOf = ({ x, y, angle }: Slot): [Point, Point] => {
  const half = turned({ x: 0, y: LENGTH / 2 }, angle);
  return [plus({ x, y }, half), minus({ x, y }, half)];
};

/** Holds the matches of an equation. One of them may lie elsewhere than the question has it. */
export class Cloth extends Component<{ pale: Node; glass: Node }> {
  question = '';
  matches: readonly Match[] = [];
  /** Nothing can be taken meanwhile. */
  isLocked = false;
  held?: Match;
  /** Told when a match has got another place. */
  onLaid: () => void = () => {};

  lay(question: string): void {
    this.question = question;
    const characters = Array.from(question, barsOf);
    const taken = slots.filter(({ place, bar }) => characters[place].includes(bar));
    this.matches = taken.map((slot) => {
      const node = match();
      Object.assign(node, placeOf(slot));
      this.node.append(node);
      return { node, slot, home: slot };
    });
  }

  /** A wave goes through the matches, for they can be lifted. */
  override start(): void {
    this.matches.forEach(({ node }, i) => {
      node
        .tween()
        .wait(0.5 + 0.04 * i)
        .to(0.12, { scaleX: 1.16, scaleY: 1.16 }, 'sineOut')
        .to(0.2, { scaleX: 1, scaleY: 1 }, 'sineInOut');
    });
  }

  get laid(): Laid {
    return laidIn(this.matches.map(({ slot }) => slot));
  }

  /** The one that lies elsewhere. */
  get moved(): Match | undefined {
    return this.matches.find(({ slot, home }) => slot !== home);
  }

  override onLoad(): void {
    hearCarrying<Match>(this.node, this, {
      things: () => (this.isLocked ? [] : this.matches),
      away: ({ slot }, place) => distanceToSegment(place, ...endsOf(slot)) + this.depthOf(slot),
      lift: (taken) => this.lift(taken),
      move: (taken, place, way) => this.carry(taken, place, way),
      drop: (taken) => this.drop(taken),
    });
  }

  /** In a plus the upright one lies on top: who takes it by its middle means that one. */
  private depthOf({ x, y, bar }: Slot): number {
    const isCrossed = this.matches.some(
      ({ slot }) => slot.x === x && slot.y === y && slot.bar > bar,
    );
    return isCrossed ? UNDERNEATH : 0;
  }

  /** Only one match may lie elsewhere: the one before goes home. */
  private lift(taken: Match): void {
    const { moved } = this;
    if (moved && moved !== taken) {
      moved.slot = moved.home;
      this.settle(moved);
      this.onLaid();
    }
    this.held = taken;
    soundManager.playSound('lift');
    const { node } = taken;
    node.stopTweens();
    node.order = 2;
    node.tween().to(0.1, { scaleX: RAISED, scaleY: RAISED });
    this.preview(taken.slot);
  }

  private carry(taken: Match, place: Point, way: Point): void {
    const { node, slot } = taken;
    const beside = minus(minus(place, way), slot);
    const share = Math.min(1, length(way) / CENTRING);
    node.position = plus(plus(slot, way), times(beside, share));
    this.preview(this.slotUnder(taken));
  }

  private crossesOut({ node }: Match): boolean {
    return distance(node, { x: columns[EQUALS], y: 0 }) < CROSSED;
  }

  /** Free ones, and its own. */
  private slotUnder(taken: Match): Slot | undefined {
    if (this.crossesOut(taken)) return undefined;
    const others = this.matches.filter((other) => other !== taken).map(({ slot }) => slot);
    const far = (slot: Slot) => distance(slot, taken.node);
    return slots
      .filter((slot) => !others.includes(slot) && far(slot) < REACH)
      .sort((a, b) => far(a) - far(b))[0];
  }

  /** Shows a match pale where it would lie, and above the thumb what that makes. */
  private preview(slot?: Slot): void {
    const { pale, glass } = this.given;
    const { held } = this;
    pale.active = !!slot;
    glass.active = !!held && !!slot && slot !== held.slot;
    if (!held || !slot) return;
    const { angle, place } = slot;
    if (distance(pale, slot) === 0 && pale.angle === angle) return;
    Object.assign(pale, placeOf(slot));
    held.node.stopTweens('turn');
    held.node.tween().tagged('turn').to(0.1, { angle });
    const laid = laidIn(this.matches.map((other) => (other === held ? slot : other.slot)));
    showIn(glass, slot, laid[place]);
  }

  private drop(taken: Match): void {
    if (this.crossesOut(taken))
      remark(this.node, '不等号可不算哦！', { x: columns[EQUALS], y: 215 }, 1.6);
    const slot = this.slotUnder(taken) ?? taken.slot;
    const isNew = slot !== taken.slot;
    this.held = undefined;
    this.preview();
    taken.slot = slot;
    this.settle(taken);
    soundManager.playSound('luozi');
    if (isNew) this.onLaid();
  }

  /** For a tip: leads a match along the way of a hand, or puts all back. */
  rehearse(way?: readonly Point[], seconds = 0): void {
    for (const one of this.matches) {
      const goal =
        way && distance(one.slot, way[0]) < 1 && slots.find((slot) => distance(slot, way[1]) < 1);
      one.node.stopTweens();
      if (goal) one.node.tween().to(seconds, placeOf(goal), 'sineInOut');
      else if (!way) Object.assign(one.node, placeOf(one.slot), { scale: 1 });
    }
  }

  private settle({ node, slot }: Match): void {
    node.stopTweens();
    node.order = 1;
    const seconds = Math.max(0.1, distance(node, slot) / GLIDE);
    node
      .tween()
      .to(seconds, { ...placeOf(slot), scaleX: 1, scaleY: 1 }, 'quadOut')
      .call(() => {
        node.order = 0;
      });
  }
}
