import { popIn, showNumber } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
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
  /** By line, where the order counts: shown as soon as somebody will have arrived. */
  ticks: readonly Node[];
}> {
  /** Those who will follow one another on the new line. */
  private queue: Node[] = [];
  /** By line: how many have still to come out, and how many there are in all. */
  private inside: { left: number; all: number }[] = [];

  /** Answers whether two will meet. The new line may still grow. */
  show(roads: ReadonlyMap<number, Road>, drawn?: number): boolean {
    const { terms, clash, counts } = this.given;
    const forecast = foresee(terms, roads);
    if (forecast.clash && !clash.active) popIn(clash);
    clash.active = !!forecast.clash;
    if (forecast.clash) clash.position = forecast.clash;
    for (const [line, count] of counts.entries())
      showNumber(count.need(Label), `×${forecast.counts[line]}`);
    const newRoad = drawn === undefined ? undefined : roads.get(drawn);
    if (terms.space) this.lineUp(drawn, newRoad);
    else this.moveOthers(roads, drawn, newRoad?.length ?? 0);
    return clash.active;
  }

  /** To where they will be when somebody has gone so far on the new line. */
  private moveOthers(
    roads: ReadonlyMap<number, Road>,
    drawn: number | undefined,
    far: number,
  ): void {
    for (const [line, shadow] of this.given.shadows.entries()) {
      const road = line === drawn || far === 0 ? undefined : roads.get(line);
      shadow.active = !!road;
      if (road) shadow.position = road.at(far);
      this.tick(line, !!road && far > road.length);
    }
  }

  private tick(line: number, isHome: boolean): void {
    const tick = this.given.ticks[line];
    if (!tick || tick.active === isHome) return;
    tick.active = isHome;
    if (!isHome) return;
    popIn(tick);
    soundManager.playSound('ding');
  }

  /** It is never just one who comes along a line. */
  private lineUp(line = 0, road?: Road): void {
    const { terms, shadows } = this.given;
    const gap = (terms.space ?? 0) * terms.speed;
    const count = road ? Math.floor(road.length / gap) : 0;
    while (this.queue.length > count) this.queue.pop()?.destroy();
    while (road && this.queue.length < count) {
      const shadow = Object.assign(shadows[line].clone(), { active: true });
      shadow.position = road.at((this.queue.length + 1) * gap);
      this.node.append(shadow);
      this.queue.push(shadow);
    }
  }

  /** Before they set off. */
  fill(roads: ReadonlyMap<number, Road>): void {
    this.inside = foresee(this.given.terms, roads).counts.map((all) => ({ left: all, all }));
  }

  /** One has come out. */
  empty(line: number): void {
    const count = this.inside[line];
    count.left = Math.max(0, count.left - 1);
    showNumber(this.given.counts[line].need(Label), `${count.left}/${count.all}`);
  }

  hide(): void {
    const { clash, shadows, ticks } = this.given;
    for (const node of [clash, ...shadows, ...ticks]) node.active = false;
    this.lineUp();
  }
}
