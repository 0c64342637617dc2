import { colours } from '../../framework/parts';
import {
  Component,
  Drawing,
  distance,
  drawing,
  length,
  type Node,
  type Point,
  type Shape,
  times,
  turned,
  unit,
} from '../../stage';
import { Body } from '../../stage/physics';

/** Two eyes that look where their letter falls. */
export class Eyes extends Component<{ size: number; places: readonly Point[] }> {
  private mood: 'calm' | 'glad' | 'sad' = 'calm';
  private sight: Point = { x: 0, y: 0 };

  override onLoad(): void {
    this.show();
  }

  set feeling(mood: 'calm' | 'glad' | 'sad') {
    this.mood = mood;
    this.show();
  }

  override update(): void {
    const velocity = this.node.parent?.get(Body)?.velocity ?? { x: 0, y: 0 };
    const far = length(velocity) > 8 ? 0.4 : 0;
    // As the turned letter sees it.
    const way = times(unit(turned(velocity, -this.node.worldAngle)), far);
    if (distance(way, this.sight) < 0.1) return;
    this.sight = way;
    if (this.mood === 'calm') this.show();
  }

  private show(): void {
    const { size, places } = this.given;
    const stroke = { color: colours.ink, width: 0.4 * size };
    const shapes = places.flatMap((circle): Shape[] => {
      const white: Shape = {
        circle,
        radius: size,
        fill: colours.white,
        stroke: { color: colours.ink, width: 0.16 * size },
      };
      if (this.mood === 'glad')
        return [
          white,
          {
            arc: { x: circle.x, y: circle.y - 0.2 * size },
            radius: 0.5 * size,
            from: 15,
            to: 165,
            stroke,
          },
        ];
      if (this.mood === 'sad')
        return [
          white,
          {
            arc: { x: circle.x, y: circle.y + 0.2 * size },
            radius: 0.5 * size,
            from: 195,
            to: 345,
            stroke,
          },
        ];
      const pupil = { x: circle.x + this.sight.x * size, y: circle.y + this.sight.y * size };
      return [white, { circle: pupil, radius: 0.5 * size, fill: colours.ink }];
    });
    this.node
      .need(Drawing)
      .clear()
      .draw(...shapes);
  }
}

/** A pair of eyes, or a single one. */
export const eyes = (size: number, ...places: Point[]): Node =>
  drawing({ name: 'eyes' }).add(Eyes, { size, places });
