import { popIn } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { pick } from '../../kit/pick';
import { type Node, type Point, stage } from '../../stage';
import { PriceLevel } from './PriceLevel';
import { Ware } from './Ware';

/** How often something else turns up than what was touched. */
const SURPRISES = 0.4;

/** A shelf that never gets empty: whatever is touched there, the player takes another one of it. */
export class jot_maiCai extends PriceLevel<{
  shelf: Node;
  /** For each of the goods in their order: what may turn up in their place. */
  eggNode: Node;
}> {
  protected override readonly shrunk = 0.5;

  protected override take(at: Point): Ware | undefined {
    const { eggNode, shelf } = this.given;
    const kind = shelf.children.findIndex((node) => node.holds(at));
    if (kind < 0) return;
    const shown = shelf.children[kind];
    const surprises = eggNode.children[kind].children;
    const isSurprise = surprises.length > 0 && stage.random() > 1 - SURPRISES;
    const copy = (isSurprise ? pick(surprises) : shown).clone();
    const ware = copy.need(Ware);
    ware.kind = kind;
    // The other one may just be wriggling.
    Object.assign(copy.child('picture') ?? {}, { x: 0, angle: 0 });
    this.given.hand.append(copy);
    copy.worldPosition = shown.worldPosition;
    if (isSurprise) {
      soundManager.playSound('kaigai');
      popIn(copy, 0.2);
    }
    return ware;
  }

  protected override pickUp(ware: Ware): void {
    super.pickUp(ware);
    ware.tagged = true;
  }

  protected override lay(ware: Ware): void {
    super.lay(ware);
    ware.tagged = false;
  }

  protected override get goods(): Ware[] {
    return this.given.shelf.getAllBelow(Ware);
  }

  /** Something is too dear only when what may turn up in its place is, too. */
  protected override showWhatFits(left: number): boolean {
    const { eggNode, shelf } = this.given;
    const fits = shelf.children.map((shown, kind) => {
      const kinds = [shown, ...eggNode.children[kind].children];
      const fit = kinds.some((node) => node.need(Ware).cents <= left);
      shown.need(Ware).isDear = !fit;
      return fit;
    });
    return fits.includes(true);
  }

  /** It flies back to its place on the shelf, whose price may be another one. */
  protected override putAway(ware: Ware): void {
    const { node } = ware;
    ware.tagged = false;
    const home = this.given.shelf.children[ware.kind].worldPosition;
    node
      .tween()
      .to(0.5, this.given.hand.toLocal(home), 'quadInOut')
      .call(() => node.destroy());
  }
}
