import { veil } from '../../framework/boxes/dialog';
import { modes } from '../../framework/modes';
import { panel, write } from '../../framework/parts';
import { Blocker, Button, click, Node, ScrollView, sprite, stage } from '../../stage';
import { MainRoot, type PageData } from '../MainRoot';
import { type LevelTap, levelButton } from './LevelBtn';
import { PageBase } from './PageBase';

const COLUMNS = 4;
const COLUMN = 156;
const ROW = 166;
/** From the list's edge to the first row's. */
const EDGE = 18;
/** So much of the last row is seen, that nobody takes it for the end. */
const CUT = 0.7;
/** What the sheet takes above and below the list, and the least that stays free below the sheet. */
const FRAME = 116;
const FOOT = 58;

/** All levels of one mode. */
class LevelMeun extends PageBase<{
  sheet: Node;
  list: Node;
  view: Node;
  /** The height of the view on a full sheet. */
  room: number;
  tap: LevelTap;
}> {
  override OnPageOpen(data: PageData): void {
    super.OnPageOpen(data);
    write(this.node, 'title', modes[this.m_mode].name);
    const { list, view } = this.given;
    list.destroyChildren();
    const { LevelSystem } = MainRoot;
    const levels = LevelSystem.GetLevelNumbers(this.m_mode);
    const farthest = levels.indexOf(LevelSystem.GetFarLevel(this.m_mode));
    const farRow = Math.floor(Math.max(0, farthest) / COLUMNS);
    // The little man needs room above the first row.
    const top = farRow === 0 ? 100 : EDGE;
    const rows = Math.ceil(levels.length / COLUMNS);
    for (let i = 0; i < rows; i++)
      list.append(this.row(levels.slice(i * COLUMNS, (i + 1) * COLUMNS), -top - 74 - i * ROW));
    list.height = rows * ROW + top;
    this.fit();
    // The farthest level stands in the upper half.
    view.need(ScrollView).scrollTo(farRow * ROW + top + 74 - 400);
  }

  /** A few levels stand on a short sheet, in the middle of the screen. */
  private fit(): void {
    const { sheet, list, view, room } = this.given;
    const change = Math.min(room, list.height) - view.height;
    for (const part of [sheet.child('paper'), sheet.child('well'), view])
      if (part) Object.assign(part, { height: part.height + change, y: part.y - change / 2 });
    sheet.y += change / 2;
  }

  private row(levels: readonly number[], y: number): Node {
    const { list, tap } = this.given;
    const button = (level: number, i: number) =>
      levelButton(this.m_mode, level, list, { x: (i - (COLUMNS - 1) / 2) * COLUMN, tap });
    return new Node('row', { y, active: false }, ...levels.map(button));
  }

  /** Only rows in sight are alive, so that a long list opens at once. */
  override update(): void {
    const { list, view } = this.given;
    const { scrolled } = view.need(ScrollView);
    for (const row of list.children)
      row.active = -row.y > scrolled - ROW && -row.y < scrolled + view.height + ROW;
  }
}

/** There locked levels are sold for keys. */
export const levelMenu = (): Node => menu('LevelMenu', 'ClickUpNew');

/** There a video opens them. */
export const levelSkinMenu = (): Node => menu('LevelSkinMenu', 'ClickUp');

function menu(name: string, tap: LevelTap): Node {
  const top = 116 + stage.insets.top;
  const rows = Math.floor((stage.height - top - FOOT - FRAME) / ROW - CUT) + CUT;
  const room = rows * ROW + EDGE;
  const height = room + FRAME;
  const well = { width: 642, height: room, y: -30 };
  const list = new Node('list', { width: 642, anchorY: 1 });
  const view = new Node('MainView', well, list).add(ScrollView, { content: list });
  const sheet = panel(
    {
      name: 'Content',
      title: ' ',
      width: 690,
      height,
      y: stage.height / 2 - top - height / 2,
      close: click(LevelMeun, 'ClosePage'),
    },
    sprite('ui/well', { name: 'well', ...well }),
    view,
  );
  const beside = veil().add(Button, { click: click(LevelMeun, 'OnTapBeside') });
  return new Node(name, {}, beside, sheet.add(Blocker)).add(LevelMeun, {
    sheet,
    list,
    view,
    room,
    tap,
  });
}
