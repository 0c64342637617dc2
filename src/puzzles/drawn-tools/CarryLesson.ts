import { Lesson, pointingHand } from '../../kit/guide';
import { drawnLine } from '../../kit/line';
import { drawing, minus, Node, type Point } from '../../stage';

/** A hand takes a tool by its own line, and carries a pale copy of it along a way. */
export class CarryLesson extends Lesson<{ way: Point[]; tool: Node; line: readonly Point[] }> {
  protected demonstrate(): Node {
    const { way, tool, line } = this.given;
    const grip = line[Math.floor(line.length / 2)];
    const copy = drawing({ opacity: 120 }, ...drawnLine([...line]));
    const carried = new Node('guide', { opacity: 0 }, copy, pointingHand(grip));
    tool.append(carried);
    carried
      .tween()
      .set({ x: 0, y: 0 })
      .to(0.2, { opacity: 255 })
      .wait(0.2)
      .to(0.8, minus(way[1], way[0]), 'quadInOut')
      .wait(0.3)
      .to(0.2, { opacity: 0 })
      .forever();
    return carried;
  }
}
