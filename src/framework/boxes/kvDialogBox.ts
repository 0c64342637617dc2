import { click, type Node, type PictureName, sprite, text } from '../../stage';
import { button, colours, panel } from '../parts';
import { Dialog, dialog } from './dialog';
import { watchVideo } from './video';

export interface Question {
  title: string;
  message: string;
  /** True for the ok choice, false for cancel; leaving without a choice reports nothing. */
  onResult?(ok: boolean): void;
  ok?: string;
  cancel?: string;
  picture?: PictureName;
  /** Cancel is what the player came for, and he can pay for it. */
  invitesCancel?: boolean;
  /** The ok choice counts once a video has been seen. The text says what it pays for. */
  video?: string;
}

class DialogBox extends Dialog<{ question: Question }> {
  /** Both buttons end here, told apart by "ok" and "cancel". */
  onBtnOkCancel(choice: string): void {
    const { video } = this.given.question;
    if (choice === 'ok' && video !== undefined)
      watchVideo({ label: video, onRewarded: () => this.answer(true) });
    else this.answer(choice === 'ok');
  }

  private answer(ok: boolean): void {
    this.hideAction();
    this.given.question.onResult?.(ok);
  }
}

/** A question with two answers. */
export function kvDialogBox(name: string, question: Question): Node {
  const { title, message, ok = '看吧', cancel = '忍痛不看', picture, video } = question;
  const words = text(message, {
    name: 'lbMessage',
    size: 40,
    color: colours.ink,
    wrap: 540,
    leading: 1.4,
  });
  const height = 300 + words.height + (picture ? 130 : 0);
  const foot = -height / 2 + 96;
  words.y = foot + 56 + 40 + words.height / 2;
  const wide = video === undefined ? 270 : 334;
  const box = panel(
    { name: 'showNode', title, height, close: click(DialogBox, 'hideAction') },
    words,
    button({
      name: 'btCancel',
      // Green leads on, white doesn't.
      colour: question.invitesCancel ? 'green' : 'white',
      label: cancel,
      width: 560 - wide - 16,
      x: -(wide + 16) / 2,
      y: foot,
      click: click(DialogBox, 'onBtnOkCancel', 'cancel'),
    }),
    button({
      name: 'btOk',
      colour: question.invitesCancel ? 'white' : 'green',
      label: ok,
      width: wide,
      x: 280 - wide / 2,
      y: foot,
      video: video === undefined ? undefined : 'front',
      click: click(DialogBox, 'onBtnOkCancel', 'ok'),
    }),
  );
  if (picture) box.append(sprite(picture, { height: 110, y: words.y + words.height / 2 + 70 }));
  return dialog(name, box).add(DialogBox, { panel: box, question });
}
