import { clickBack, Label, Node, ScrollView, text } from '../../stage';
import { button, colours, panel } from '../parts';
import { Dialog, dialog } from './dialog';

/** The height for the words. Longer ones scroll: half a line at the lower edge says that more follow. */
const ROOM = 378;

/** Tells what is new in this version. */
export class VersionNotice extends Dialog<{ view: Node; words: Node }> {
  setNotice(notice: string): void {
    const { view, words } = this.given;
    words.need(Label).text = notice;
    view.height = Math.min(ROOM, words.height);
    view.need(ScrollView).scrollTo(0);
  }
}

export function versionNotice(): Node {
  const style = { size: 36, color: colours.ink, wrap: 540, leading: 1.4, align: 'left' } as const;
  const words = text('', { name: 'lbNotice', ...style, anchorY: 1 });
  const view = new Node('view', { y: 44, width: 580 }, words).add(ScrollView, { content: words });
  const detail = panel(
    { name: 'detail', title: '公告', height: 680 },
    view,
    button({
      name: 'btKnow',
      colour: 'green',
      label: '知道了',
      width: 300,
      y: -240,
      click: clickBack(VersionNotice, 'hideAction'),
    }),
  );
  return dialog('versionNotice', detail).add(VersionNotice, { panel: detail, view, words });
}
