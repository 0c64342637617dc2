import { colours } from '../../framework/parts';
import { Actor, actor } from '../../kit/actors';
import { badge } from '../../kit/badge';
import { fitted } from '../../kit/fitted';
import { Component, drawing, Node, type PictureName, type Point, sprite } from '../../stage';
import type { Stop } from './beat';

/** What makes stronger, from a snack to a feast. */
const meals: readonly [most: number, picture: PictureName][] = [
  [2, 'things/apple'],
  [4, 'things/sandwich'],
  [5, 'things/hamburger'],
  [Infinity, 'things/steak'],
];

/** How tall somebody is, by his strength. */
export const heightOf = (strength: number): number => 92 + Math.min(48, strength * 2.4);

/** A stop in the town, with what is there until the policeman comes. */
export class CathTheifPoint extends Component<{
  stop: Stop;
  there: Node;
  /** Shown by thieves who are stronger than the policeman. */
  muscles: Node;
  No: Node;
}> {
  get stop(): Stop {
    return this.given.stop;
  }

  /** A thief flexes his muscles, until the policeman is strong enough to scare him. */
  compare(strength: number): void {
    const { stop, there, muscles } = this.given;
    if (stop.kind !== 'thief') return;
    muscles.active = stop.value > strength;
    there.need(Actor).mood = muscles.active ? 'happy' : 'scared';
  }

  /** What was there is taken. */
  async empty(): Promise<void> {
    const { there } = this.given;
    await there
      .tween()
      .to(0.2, { y: there.y + 70, opacity: 0, scaleX: 0.6, scaleY: 0.6 }, 'quadOut')
      .end();
  }

  /** He throws the policeman back. */
  async strike(police: Node): Promise<void> {
    const side = police.x > 0 ? -1 : 1;
    this.given.there
      .tween()
      .to(0.1, { scaleX: 1.3, scaleY: 1.3 })
      .to(0.2, { scaleX: 1, scaleY: 1 });
    await police
      .tween()
      .by(0.25, { x: side * 110, y: 10, angle: -side * 70 }, 'quadOut')
      .end();
  }

  /** Nobody comes here again. */
  close(): void {
    this.given.No.active = true;
  }
}

/** Two arms that swell beside him. */
function musclesOf(height: number): Node {
  const arms = [-1, 1].map((side) => {
    const arm = sprite('things/biceps', { height: height * 0.42, x: side * height * 0.4 });
    arm.scaleX = -side;
    arm
      .tween()
      .to(0.35, { scaleX: -side * 1.25, scaleY: 1.25 }, 'quadOut')
      .to(0.35, { scaleX: -side, scaleY: 1 }, 'quadIn')
      .forever();
    return arm;
  });
  return new Node('muscles', { y: 8, active: false }, ...arms);
}

const FLOOR = -46;

function standing({ kind, value }: Stop): Node {
  if (kind === 'thief') return actor('thief', { y: FLOOR, height: heightOf(value) });
  if (kind !== 'item') return new Node('nothing');
  const [, picture] = meals.find(([most]) => value <= most) ?? meals[0];
  return Object.assign(fitted(picture, 62 + value * 3), { y: 8 });
}

export function stopNode(name: string, stop: Stop, place: Point): Node {
  const { kind, value } = stop;
  const there = standing(stop);
  const muscles = musclesOf(heightOf(value));
  const No = drawing(
    { name: 'No', active: false },
    ...[-1, 1].map((side) => ({
      line: [-16, 16].map((x) => ({ x, y: x * side })),
      stroke: { color: colours.lavender, width: 11 },
    })),
  );
  if (kind === 'thief' || kind === 'item') {
    const count = badge(value, kind === 'thief' ? colours.harm : colours.deepGreen);
    there.append(Object.assign(count, { y: FLOOR - there.y, order: 2 }));
  }
  const size = { ...place, width: 130, height: 130 };
  return new Node(name, size, No, muscles, there).add(CathTheifPoint, {
    stop,
    there,
    muscles,
    No,
  });
}
