/*
 * Builds the dialog that says for which ages the game is made: a titled panel with the text and
 * one button that hides the dialog again through its component.
 */
import { Dialog, dialog } from '../../framework/boxes/dialog';
import { button, colours, panel } from '../../framework/parts';
import { clickBack, type Node, text } from '../../stage';

const words = `本游戏是益智解谜游戏，适合8岁以上的玩家。

小朋友请在家长陪伴下玩，玩一会儿就让眼睛休息一下。`;

/**
 * Adds nothing to Dialog, but gives the button's click a class of its own to name.
 */
class AgeNotice extends Dialog {}

/** For whom the game is made. */
export function ageNotice(): Node {
  const sheet = panel(
    { name: 'shilinNode', title: '适龄提示', ribbon: 'blue', height: 620 },
    text(words, { size: 38, color: colours.ink, wrap: 520, leading: 1.45, y: 44 }),
    button({
      name: 'closeShilin',
      colour: 'green',
      label: '知道了',
      width: 300,
      y: -212,
      click: clickBack(AgeNotice, 'hideAction'),
    }),
  );
  return dialog('shilin', sheet).add(AgeNotice, { panel: sheet });
}
