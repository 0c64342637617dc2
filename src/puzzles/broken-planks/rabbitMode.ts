import { uiModule } from '../../framework/boxes';
import { colours } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { edgesAt, type Graph, otherEnd } from '../../kit/board';
import { Walker } from '../../kit/units';
import { LevelBase } from '../../shell/levels';
import { between, Drawing, type Node, type Point, type Shape } from '../../stage';

const STEP = 0.2;

/** A plank between two stones, or what is left of it. */
export function plank(a: Point, b: Point, isBroken: boolean): Shape[] {
  const piece = (from: number, to: number): Shape[] => {
    const line = [between(a, b, from), between(a, b, to)];
    return [
      { line, stroke: { color: colours.woodEdge, width: 34 } },
      { line, stroke: { color: 0xdda972, width: 22 }, shift: { x: 0, y: 3 } },
    ];
  };
  return isBroken ? [...piece(0.1, 0.26), ...piece(0.74, 0.9)] : piece(0.05, 0.95);
}

/** From stone to stone, over planks that break behind whoever crosses them. None may be left. */
export class rabbitMode extends LevelBase<{
  graph: Graph;
  planks: Node;
  /** Where the feet are on each stone. */
  feet: readonly Point[];
  turtle: Node;
  /** Follows a step behind. */
  rabbit: Node;
}> {
  /** The stone on which the walker stands, -1 before the first tap. */
  private curPoint = -1;
  private readonly broken = new Set<number>();
  private taps = 0;

  override onLoad(): void {
    this.showPlanks();
  }

  private showPlanks(): void {
    const { graph, planks } = this.given;
    const shapes = graph.edges.flatMap(([a, b], edge) =>
      plank(graph.places[a], graph.places[b], this.broken.has(edge)),
    );
    planks
      .need(Drawing)
      .clear()
      .draw(...shapes);
  }

  MoveToClickPoint(id: string): void {
    if (this.hadEnd) return;
    const point = Number(id);
    this.taps++;
    const { graph, feet, turtle, rabbit } = this.given;
    if (this.curPoint < 0) {
      this.curPoint = point;
      turtle.position = feet[point];
      soundManager.playSound('luozi');
      return;
    }
    const edge = edgesAt(graph, this.curPoint).find(
      (own) => otherEnd(graph, own, this.curPoint) === point,
    );
    if (edge === undefined) uiModule.showMessageBox('不能移动到此处');
    if (edge === undefined || this.broken.has(edge)) return;
    if (this.taps > 1) rabbit.need(Walker).moveNode(feet[this.curPoint], STEP);
    turtle.need(Walker).moveNode(feet[point], STEP);
    this.curPoint = point;
    this.broken.add(edge);
    this.after(STEP, () => {
      soundManager.playSound('lineDrop');
      this.showPlanks();
    });
    this.checkGame();
  }

  /** It ends where no plank leads on. */
  private checkGame(): void {
    const { graph } = this.given;
    if (edgesAt(graph, this.curPoint).some((edge) => !this.broken.has(edge))) return;
    const left = graph.edges.filter((_, edge) => !this.broken.has(edge));
    if (left.length === 0) this.Win();
    else this.Lose(...left.map(([a, b]) => between(graph.places[a], graph.places[b], 0.5)));
  }
}
