import { soundManager } from '../../framework/soundManager';
import { boxHolds, distance, type Node, type Point, placeInGrid } from '../../stage';
import { type Home, PriceLevel } from './PriceLevel';
import { TAG, Ware } from './Ware';

/** So many fit into a layer. */
const ROOM = 14;
const ROWS = 2;
/** Below the ice: the button that changes the layers. */
export const FOOT = 104;

export function arrange(layer: Node): void {
  const columns = Math.max(4, Math.ceil(layer.children.length / ROWS));
  placeInGrid(layer.children, columns, layer.width / columns, layer.height / ROWS);
  // Their prices hang below them.
  for (const node of layer.children) node.y += TAG / 2;
}

const placesIn = (layer: Node): Point[] => layer.children.map(({ position }) => position);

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
  /** Where things lie in each layer; some of these places get free. */
  private readonly places = new Map(this.given.layers.map((layer) => [layer, placesIn(layer)]));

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

  protected override get goods(): Ware[] {
    return this.open?.getAllBelow(Ware) ?? [];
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
    if (wasOnScale && open && this.isOver(open, node) && open.children.length < ROOM) {
      this.settle(node, open);
      return;
    }
    node.moveTo(parent, { index });
    node.position = position;
    if (wasOnScale) this.lay(ware);
  }

  /** Whoever lets something go over the fridge's foot means the fridge. */
  private isOver({ worldBox: { x, y, width, height } }: Node, { worldPosition }: Node): boolean {
    return boxHolds({ x, y: y - FOOT, width, height: height + FOOT }, worldPosition);
  }

  /** In the nearest free place, so that nothing else moves; without one all move up. */
  private settle(node: Node, layer: Node): void {
    const at = layer.toLocal(node.worldPosition);
    const isFree = (place: Point) =>
      layer.children.every(({ position }) => distance(position, place) > 1);
    const [free] = (this.places.get(layer) ?? [])
      .filter(isFree)
      .sort((a, b) => distance(a, at) - distance(b, at));
    node.moveTo(layer);
    if (free) {
      node.position = free;
      return;
    }
    arrange(layer);
    this.places.set(layer, placesIn(layer));
  }
}
