import { popIn, showNumber } from '../../framework/parts';
import { Component, Label, type Node } from '../../stage';
import { foresee } from './rules/foresee';
import type { Terms } from './rules/March';
import type { Road } from './rules/Road';

/** Shows a player who draws what his lines will lead to. */
export class Preview extends Component<{
  terms: Terms;
  /** Marks where two will meet. */
  clash: Node;
  /** By line: who will be elsewhere when somebody comes to the end of the new line. */
  shadows: readonly Node[];
  /** By line: how many there will be. */
  counts: readonly Node[];
}> {
  /** Answers whether two will meet. The new line may still grow. */
  show(roads: ReadonlyMap<number, Road>, drawn?: number): boolean {
    const { terms, clash, shadows, counts } = this.given;
    const forecast = foresee(terms, roads);
    if (forecast.clash && !clash.active) popIn(clash);
    clash.active = !!forecast.clash;
    if (forecast.clash) clash.position = forecast.clash;
    for (const [line, count] of counts.entries())
      showNumber(count.need(Label), `×${forecast.counts[line]}`);
    const gone = drawn === undefined ? 0 : (roads.get(drawn)?.length ?? 0);
    for (const [line, shadow] of shadows.entries()) {
      const road = line === drawn || gone === 0 ? undefined : roads.get(line);
      shadow.active = !!road;
      if (road) shadow.position = road.at(gone);
    }
    return clash.active;
  }

  hide(): void {
    for (const node of [this.given.clash, ...this.given.shadows]) node.active = false;
  }
}
