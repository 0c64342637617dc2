import { stretched } from '../../kit/cut';
import { between, type Point } from '../../stage';
import { TerritoryLevel } from './TerritoryLevel';

/** A stroke goes on for a fifth of its length, before the finger and after it. */
export class cut extends TerritoryLevel {
  protected readonly moveSpeed = 100;
  protected readonly foresight = 10;
  protected readonly scatter = 100;
  protected pause = 3;

  protected reach(from: Point, to: Point): [Point, Point] {
    const start = between(to, from, 1.2);
    return [start, between(start, to, 1.2)];
  }
}

/** On land with many arms, each with somebody in it. */
export class jot_cutPolygon extends TerritoryLevel {
  protected readonly moveSpeed = 90;
  protected readonly foresight = 1;
  protected readonly scatter = 5;
  protected pause = 40;

  /** Only what ends on the land goes on to its edge: elsewhere another arm may lie behind it. */
  protected reach(from: Point, to: Point): [Point, Point] {
    const [start, end] = stretched(from, to, 44);
    return [this.land.holds(from) ? start : from, this.land.holds(to) ? end : to];
  }
}
