import { veil } from '../../framework/boxes/dialog';
import { panel } from '../../framework/parts';
import { Blocker, Button, click, Node, placeInGrid, ScrollView, sprite } from '../../stage';
import { menuModes } from '../hall/playable';
import type { PageData } from '../MainRoot';
import { modeCard } from './ModeBtn';
import { PageBase } from './PageBase';

const COLUMNS = 2;

/** The modes that the remote configuration puts forward. */
class ModeMenu extends PageBase<{ list: Node }> {
  override OnPageOpen(data: PageData): void {
    super.OnPageOpen(data);
    const { list } = this.given;
    list.destroyChildren();
    const cards = menuModes().map((mode) => modeCard(mode));
    placeInGrid(cards, COLUMNS, 240, 246);
    const height = Math.ceil(cards.length / COLUMNS) * 246;
    for (const card of cards) card.y -= height / 2 + 14;
    list.append(...cards);
    list.height = height + 28;
  }
}

export function modeMenu(): Node {
  const well = { width: 540, height: 800, y: -30 };
  const list = new Node('list', { width: 540, anchorY: 1 });
  const sheet = panel(
    { name: 'Content', title: '更多玩法', height: 916, close: click(ModeMenu, 'ClosePage') },
    sprite('ui/well', well),
    new Node('MainScrollView', well, list).add(ScrollView, { content: list }),
  );
  const beside = veil().add(Button, { click: click(ModeMenu, 'OnTapBeside') });
  return new Node('ModeMenu', {}, beside, sheet.add(Blocker)).add(ModeMenu, { list });
}
