import { Component } from './component';
import type { Box, Point } from './geometry';
import { Node, type NodeProps } from './node';

export interface Stroke {
  color: number;
  width: number;
  /** Lengths of a dash and of the gap after it. */
  dash?: readonly [number, number];
}

type Outline =
  | { line: readonly Point[]; closed?: boolean }
  | { polygon: readonly Point[] }
  | { circle: Point; radius: number }
  | { box: Box; corner?: number }
  /** Part of a ring's middle line; degrees, counter-clockwise from +x. */
  | { arc: Point; radius: number; from: number; to: number };

/** Something drawn in a node's own space. Ends and joins of strokes are round. */
export type Shape = Outline & {
  fill?: number;
  stroke?: Stroke;
  alpha?: number;
  /** Moves the whole shape, so that several can share their points. */
  shift?: Point;
};

/** Vector drawing that grows and clears. */
export class Drawing extends Component<{ shapes?: Shape[] }> {
  /** Counts changes, so that the view knows when to draw again. */
  version = 0;
  readonly shapes: Shape[] = [...(this.given.shapes ?? [])];

  draw(...shapes: Shape[]): this {
    this.shapes.push(...shapes);
    return this.changed();
  }

  clear(): this {
    this.shapes.length = 0;
    return this.changed();
  }

  /** To be called after points of a shape were changed in place. */
  changed(): this {
    this.given.shapes = this.shapes;
    this.version++;
    return this;
  }
}

/** A node for vector drawing. */
export const drawing = (props: NodeProps & { name?: string } = {}, ...shapes: Shape[]): Node =>
  new Node(props.name ?? 'drawing', props).add(Drawing, { shapes });
