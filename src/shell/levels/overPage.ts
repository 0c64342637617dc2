import { Component, Node, stage } from '../../stage';
import { PAGE } from './enums';

/** Drawing orders of what lies lowest over the scene; tips, boxes and results lie above. */
export const PAGE_ORDER = -2;
const OVER_PAGE = -1;

/** Takes along what the level has laid over the page. */
class Cover extends Component<{ layer: Node }> {
  override onDestroy(): void {
    this.given.layer.destroy();
  }
}

/**
 * For what a level lays over the page's own title and buttons, in the level's space. Tips, boxes and
 * results stay above it. It goes with the level.
 */
export function overPage(level: Node): Node {
  const known = level.get(Cover);
  if (known) return known.given.layer;
  const layer = new Node('overPage', { order: OVER_PAGE });
  stage.overlay.append(layer);
  level.add(Cover, { layer });
  return layer;
}

/** The one before it may still be fading. */
const openPage = (): Node | undefined =>
  stage.overlay.children.filter(({ name }) => name === PAGE.INGAMEPAGE).at(-1);

/** The lower edge of the card with the title, which hides what lies higher. */
export function titleEdge(): number {
  const title = openPage()?.child('Content');
  const card = title?.children[0];
  return title && card ? title.y - card.height / 2 : stage.height / 2;
}

/** Pops up and stays with the page's card, as if it were part of it. */
class OnCard extends Component {
  override onLoad(): void {
    this.lateUpdate();
  }

  override lateUpdate(): void {
    const page = openPage();
    const card = page?.child('Content');
    this.node.scale = card?.scale ?? 0;
    this.node.opacity = page?.opacity ?? 0;
    if (card) this.node.position = card.position;
  }
}

/** For things that lie on the card with the title; its middle is (0, 0). */
export function onTitleCard(level: Node): Node {
  const layer = overPage(level);
  const known = layer.child('onCard');
  if (known) return known;
  const card = new Node('onCard').add(OnCard);
  layer.append(card);
  return card;
}
