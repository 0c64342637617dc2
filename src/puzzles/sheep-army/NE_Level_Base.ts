import { popIn } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { nextTo } from '../../kit/board';
import { type Field, footOn } from '../../kit/meadow';
import { remark } from '../../kit/remark';
import { orderAt } from '../../kit/units';
import { between, Component, type Node, type PictureName, type Point, sprite } from '../../stage';
import { stepsTo } from './rules';
import { NE_Sheep_view, NE_Wolf_view, sheepNode } from './units';

/** Seconds for a cell. */
const PACE = { army: 0.16, single: 0.24 };
const BREATH = 1.5;
const STRUGGLE = 0.5;

/** Who won, and who is to blame for a loss. */
export interface Outcome {
  win(): void;
  lose(...wolves: Node[]): void;
}

/** Every sheep walks to the nearest wolf and fights it. The stronger one stays; of equals the wolf. */
export class NE_Level_Base extends Component<{ field: Field }> {
  private outcome!: Outcome;
  private readonly ways = new Map<number, ReadonlyMap<number, number>>();
  private readonly idle = new Set<NE_Sheep_view>();

  private get sheep(): NE_Sheep_view[] {
    return this.node.getAllBelow(NE_Sheep_view).filter((one) => !one.isBeaten);
  }
  private get wolves(): NE_Wolf_view[] {
    return this.node.getAllBelow(NE_Wolf_view).filter((wolf) => !wolf.isBeaten);
  }

  /** Those who were joined have become one, who stands on that cell. */
  newbigSheep(cell: number, force: number): void {
    const big = sheepNode(this.given.field, { cell, force }, 1.5);
    big.need(NE_Sheep_view).isArmy = true;
    big.order = orderAt(big.y);
    this.node.append(big);
    popIn(big);
    soundManager.playSound('bleat');
  }

  /** Whoever is stronger than every wolf, and gets to them from that cell, beats one after another. */
  beatsAll(cell: number, force: number): boolean {
    return this.wolves.every((wolf) => force > wolf.force && this.wayTo(wolf).has(cell));
  }

  fight(outcome: Outcome): void {
    this.outcome = outcome;
    // They cheer each other up before they set off.
    this.after(BREATH / 3, () => {
      for (const one of this.sheep) one.cheer();
    });
    this.after(BREATH, () => {
      const all = this.sheep.sort((a, b) => Number(b.isArmy) - Number(a.isArmy));
      for (const one of all) this.go(one);
    });
  }

  /** The steps of all cells to a wolf; wolves stay where they are. */
  private wayTo({ cell }: NE_Wolf_view): ReadonlyMap<number, number> {
    const known = this.ways.get(cell) ?? stepsTo(this.given.field, cell);
    this.ways.set(cell, known);
    return known;
  }

  private go(one: NE_Sheep_view): void {
    const steps = (wolf: NE_Wolf_view) => this.wayTo(wolf).get(one.cell) ?? Infinity;
    const target = this.wolves.reduce<NE_Wolf_view | null>(
      (best, wolf) => (steps(wolf) < (best ? steps(best) : Infinity) ? wolf : best),
      null,
    );
    if (!target) {
      this.idle.add(one);
      this.settle();
      return;
    }
    if (steps(target) <= 1) {
      this.meet(one, target);
      return;
    }
    const { field } = this.given;
    const way = this.wayTo(target);
    const nearer = steps(target) - 1;
    one.cell = nextTo(field.grid, one.cell).find((cell) => way.get(cell) === nearer) ?? one.cell;
    const seconds = one.isArmy ? PACE.army : PACE.single;
    one.moveNode(footOn(field, one.cell), seconds);
    this.after(seconds, () => this.go(one));
  }

  private meet(one: NE_Sheep_view, wolf: NE_Wolf_view): void {
    this.showFight(one.node, wolf.node);
    this.after(STRUGGLE, () => {
      // Somebody else has beaten it meanwhile.
      if (wolf.isBeaten) {
        this.go(one);
        return;
      }
      const isStronger = one.force > wolf.force;
      (isStronger ? wolf : one).lose();
      (isStronger ? one : wolf).cheer();
      if (one.force === wolf.force) remark(wolf.node, '打平算我赢！');
      this.settle();
      if (isStronger) this.after(STRUGGLE, () => this.go(one));
    });
  }

  private showFight(a: Node, b: Node): void {
    this.hide(between(a.position, b.position, 0.5), 'things/explosion', STRUGGLE);
    soundManager.playSound('zhuangche');
  }

  /** Nobody sees for a moment what goes on there. */
  hide({ x, y }: Point, picture: PictureName, seconds: number): void {
    const cloud = sprite(picture, { x, y: y + 40, width: 130, order: 4000 });
    this.node.append(cloud);
    popIn(cloud, 0.12);
    cloud.tween().to(0.1, { angle: 14 }).to(0.1, { angle: -14 }).repeat(3);
    this.after(seconds, () => cloud.destroy());
  }

  /** The level has ended when one side is gone, or only those are left who reach no wolf. */
  private settle(): void {
    const { sheep, wolves } = this;
    if (wolves.length === 0) this.outcome.win();
    else if (sheep.every((one) => this.idle.has(one)))
      this.outcome.lose(...wolves.map(({ node }) => node));
  }
}
