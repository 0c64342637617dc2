/*
 * Asks once for a name and an identity number and remembers in storage that they were accepted.
 * The exported function returns at once when the mark is there; otherwise it opens the panel and
 * waits. The commit button checks both boxes, sets the mark, closes the panel and calls onSuccess,
 * which is the resolve of the waiting promise.
 */
import { uiModule } from '../framework/boxes';
import { Dialog, dialog } from '../framework/boxes/dialog';
import { button, colours, panel } from '../framework/parts';
import { click, type Node, stage, text } from '../stage';
import { EditBox, editBox } from './editBox';
import { signed } from './identityNumber';

const PASSED_KEY = 'real-name-code';

/**
 * Any text that isn't empty counts as passed, not just the '1' that is written here.
 */
const isRealNameEd = (): boolean => Boolean(stage.storage.get(PASSED_KEY));

/** Only that the player has passed is kept: the name and the number go with the panel. */
class RealNameATT extends Dialog<{ name: Node; code: Node; onSuccess(): void }> {
  onBtnCommit(): void {
    const { name, code, onSuccess } = this.given;
    // The name comes first, so with both boxes empty the player is told of the name alone.
    // Capitals let a number that ends in a small x count like one with X.
    if (!name.need(EditBox).value) uiModule.showMessageBox('请填写姓名');
    else if (!signed(code.need(EditBox).value.toUpperCase()))
      uiModule.showMessageBox('身份证号不对，请再看看');
    else {
      // Stored before onSuccess runs, so whoever goes on from there already finds the player
      // passed.
      stage.storage.set(PASSED_KEY, '1');
      this.hideAction();
      onSuccess();
    }
  }
}

function realNameATT(onSuccess: () => void): Node {
  const label = { size: 38, color: colours.ink, anchorX: 0, x: -276 };
  const name = editBox('eName', { question: '姓名', limit: 20, x: 88, y: 20 });
  const code = editBox('eCode', { question: '身份证号', limit: 18, x: 88, y: -88 });
  const sheet = panel(
    { name: 'ndRealNameAtt', title: '防沉迷', height: 620 },
    text('亲爱的玩家，依据国家相关政策，账号需要验证居民身份证', {
      size: 36,
      color: colours.ink,
      wrap: 540,
      leading: 1.4,
      y: 156,
    }),
    text('姓名', { ...label, y: 20 }),
    text('身份证号', { ...label, y: -88 }),
    name,
    code,
    button({
      name: 'btCommit',
      colour: 'green',
      label: '确定',
      width: 300,
      y: -212,
      click: click(RealNameATT, 'onBtnCommit'),
    }),
  );
  return dialog('realNameATT', sheet).add(RealNameATT, { panel: sheet, name, code, onSuccess });
}

/** Asks for the player's identity, once for good. Resolves when it has been given. */
export async function onRealName(): Promise<void> {
  if (isRealNameEd()) return;
  await new Promise<void>((resolve) => {
    uiModule.open(async () => realNameATT(resolve));
  });
}
