import { soundManager } from '../../framework/soundManager';
import { type Node, type Point, placeInGrid } from '../../stage';
import { type Home, PriceLevel } from './PriceLevel';
import { Ware } from './Ware';

/** So many fit into a layer. */
const ROOM = 14;
const ROWS = 2;

export function arrange(layer: Node): void {
  const columns = Math.max(4, Math.ceil(layer.children.length / ROWS));
  placeInGrid(layer.children, columns, layer.width / columns, layer.height / ROWS);
}

/** A fridge with two layers, of which one is seen. Prices are known once something was weighed. */
export class jot_icecream extends PriceLevel<{
  layers: [Node, Node];
  /** Slides over the ice while the layers change places. */
  lid: Node;
  /** Tells what the button is for. */
  btnSP: Node;
}> {
  protected override readonly shrunk = 0.85;
  private isChanging = false;

  async onChangeBtn(): Promise<void> {
    const { btnSP, layers, lid } = this.given;
    btnSP.active = false;
    if (this.isChanging) return;
    this.isChanging = true;
    soundManager.playSound('creak');
    await lid.tween().to(0.3, { scaleX: 1 }, 'quadIn').end();
    for (const layer of layers) layer.active = !layer.active;
    await lid.tween().wait(0.1).to(0.3, { scaleX: 0 }, 'quadOut').end();
    this.isChanging = false;
  }

  private get open(): Node | undefined {
    return this.isChanging ? undefined : this.given.layers.find((layer) => layer.active);
  }

  protected override take(at: Point): Ware | undefined {
    return this.open?.children.find((node) => node.holds(at))?.need(Ware);
  }

  protected override lay(ware: Ware): void {
    super.lay(ware);
    ware.tagged = true;
  }

  /** From the scale into the layer that is open, or else to where it was. */
  protected override putAway(ware: Ware, { parent, index, position }: Home): void {
    const { open } = this;
    const { node } = ware;
    const wasOnScale = parent === this.given.basket;
    if (wasOnScale && open?.holds(node.worldPosition) && open.children.length < ROOM) {
      node.moveTo(open);
      arrange(open);
      return;
    }
    node.moveTo(parent, { index });
    node.position = position;
    if (wasOnScale) this.lay(ware);
  }
}
