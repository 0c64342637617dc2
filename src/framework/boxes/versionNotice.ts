import { click, type Node, text } from '../../stage';
import { button, colours, panel, write } from '../parts';
import { Dialog, dialog } from './dialog';

/** Tells what is new in this version. */
export class VersionNotice extends Dialog {
  setNotice(words: string): void {
    write(this.node, 'lbNotice', words);
  }
}

export function versionNotice(): Node {
  const words = { size: 36, color: colours.ink, wrap: 540, leading: 1.4 };
  const detail = panel(
    { name: 'detail', title: '公告', height: 640 },
    text('', { name: 'lbNotice', ...words, y: 40 }),
    button({
      name: 'btKnow',
      colour: 'green',
      label: '知道了',
      width: 300,
      y: -220,
      click: click(VersionNotice, 'hideAction'),
    }),
  );
  return dialog('versionNotice', detail).add(VersionNotice, { panel: detail });
}
