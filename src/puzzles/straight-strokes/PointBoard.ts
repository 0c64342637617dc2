import { popIn } from '../../framework/parts';
import { drawnLine } from '../../kit/line';
import { playLineNote } from '../../kit/lineNote';
import { remark } from '../../kit/remark';
import { PLAY_MIDDLE } from '../../kit/room';
import type { Culprit } from '../../shell/levels';
import { Component, Drawing, distance, drawing, Node, type Point, sprite } from '../../stage';
import { type Figure, NEAR } from './figure';
import { JOT_ConnectLineItem, point } from './JOT_ConnectLineItem';

/** Where the tick hides nothing of the figure. */
export const CORNER: Point = { x: 225, y: 215 };

/** Shows a figure and what is drawn from place to place. */
export class PointBoard extends Component<{ figure: Figure; points: Node[]; stroke: Node }> {
  get figure(): Figure {
    return this.given.figure;
  }

  /** The dot under a finger, -1 for none. */
  dotAt(at: Point): number {
    const { places, dots } = this.figure;
    return places.findIndex((place, i) => i < dots && distance(place, at) < NEAR);
  }

  /** A finger beside them all: there strokes begin. */
  offerDots({ x, y }: Point): void {
    remark(this.node, '要从圆点开始画哦！', { x, y: y + 50 });
    for (const point of this.given.points.slice(0, this.figure.dots)) popIn(point);
  }

  /** Where a stroke goes on that stands at a place: the place under the finger, if a line leads there. */
  nextFrom(from: number, at: Point): number {
    const { places, links } = this.figure;
    return links[from].find((to) => distance(places[to], at) < NEAR) ?? -1;
  }

  /** The stroke has reached a place, as one of so many. */
  reach(place: number, count: number): void {
    this.given.points[place].need(JOT_ConnectLineItem).changColor();
    playLineNote(count);
  }

  /** The stroke has gone straight on over a place: where no dot is, none stays. */
  pass(place: number): void {
    if (place >= this.figure.dots) this.given.points[place].need(JOT_ConnectLineItem).defColor();
  }

  /** The stroke from place to place, and on to the finger. */
  show(way: readonly number[], finger?: Point, refused = false): void {
    const points = way.map((place) => this.figure.places[place]);
    if (finger) points.push(finger);
    const drawn = this.given.stroke.need(Drawing).clear();
    if (points.length > 1) drawn.draw(...drawnLine(points, refused));
  }

  /** Forgets the stroke. */
  clear(): void {
    for (const point of this.given.points) point.need(JOT_ConnectLineItem).defColor();
    this.show([]);
  }

  culprits(places: readonly number[]): Culprit[] {
    return places.map((place) => this.given.points[place]);
  }
}

/** A figure on a white card, above what belongs to it. */
export function pointBoard(figure: Figure, ...below: Node[]): Node {
  const points = figure.places.map((place, i) => point(place, i >= figure.dots));
  const stroke = drawing({ name: 'draw' });
  const card = sprite('ui/card', { width: 702, height: 780 });
  const size = { width: 702, height: 780 };
  return new Node('GameArea', { y: PLAY_MIDDLE, ...size }, card, ...below, stroke, ...points).add(
    PointBoard,
    { figure, points, stroke },
  );
}
