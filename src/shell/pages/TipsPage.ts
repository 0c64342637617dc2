import { uiModule } from '../../framework/boxes';
import { veil } from '../../framework/boxes/dialog';
import { GAME_EVENT } from '../../framework/events';
import { gameConfig } from '../../framework/gameConfig';
import { button, colours, fitText, panel, write } from '../../framework/parts';
import { Button, click, clickBack, Label, Node, sprite, stage, text } from '../../stage';
import { LevelBase } from '../levels/LevelBase';
import type { LevelEntry } from '../levels/LevelInfo';
import { MainRoot, type PageData } from '../MainRoot';
import { levelRoot } from '../solution';
import { upperEdge } from './InGamePage';
import { PageBase } from './PageBase';
import { type Stroke, strokesOf } from './tipStrokes';
import { TipTrace } from './tipTrace';
import { isName, isWay, pieceOf, showWay } from './tipWay';

interface Parts {
  paper: Node;
  words: Node;
  /** Holds words that stand above the way. */
  cheer: Node;
  way: Node;
  thanks: Node;
}

/** What a tip draws of the running level. None where its words say all. */
export async function strokesToShow(level: LevelEntry): Promise<readonly Stroke[]> {
  const way = isWay(level.tips, level) ? await MainRoot.WayToWin(level) : undefined;
  if (!way) return [];
  // Who looks again doesn't want to see what he has done.
  const left = (!way.leads && stage.canvas.getBelow(TipTrace)?.left) || [];
  return left.length > 0 ? left : pieceOf(strokesOf(way.moves, levelRoot()), way.leads);
}

/** Shows the tip of the running level: its words, or the way to win drawn over the level itself. */
class TipsPage extends PageBase<Parts> {
  /** Unless the level itself acts out the tip. */
  protected override readonly halts = !stage.canvas.getBelow(LevelBase)?.Rehearse;

  /** An impatient second tap on its button isn't meant for the one below, which skips the level. */
  protected override readonly afterglow = 0.25;

  override OnPageOpen(data: PageData): void {
    super.OnPageOpen(data);
    const { paper, thanks } = this.given;
    const thanked = this.onReward ? `领取${gameConfig.ADD_ONCE_POWER}点体力` : '知道了';
    for (const part of [paper, thanks]) write(part, 'label', thanked);
    stage.bus.emit(GAME_EVENT.GAME_PAUSE);
    this.showTip(data.tips ?? '');
  }

  private async showTip(tips: string): Promise<void> {
    const { paper, cheer, way, thanks } = this.given;
    const level = MainRoot.LevelSystem.GetSignleLevelInfo(this.m_mode);
    const hasWay = isWay(tips, level);
    paper.active = !hasWay;
    const load = () => (hasWay && level ? uiModule.load(() => strokesToShow(level)) : null);
    const strokes = (await load()) ?? [];
    if (!this.isValid) return;
    if (strokes.length > 0) {
      showWay(way, strokes, stage.canvas.getBelow(LevelBase));
      thanks.active = true;
      // Who draws over the way at once has understood. It stays on the level.
      if (strokes.length === 1)
        this.node.child('veil')?.add(Button, { click: click(TipsPage, 'OnRewardBtn') });
      cheer.active = !isName(tips);
      write(cheer, 'label', tips);
      // A character or a sum is to be seen at a glance.
      const label = cheer.find('label')?.need(Label);
      if (label) fitText(label, 100, 64, 30);
    } else this.showWords(isName(tips) ? '先看看会怎么样吧。' : tips);
  }

  private showWords(tips: string): void {
    const { paper, words } = this.given;
    paper.active = true;
    const label = words.need(Label);
    label.text = tips;
    // The numbers of a list stand below one another.
    label.restyle({ align: /^\d\./.test(tips) ? 'left' : 'center' });
    fitText(label, 330, 44, 38, 32);
  }

  OnRewardBtn(): void {
    stage.bus.emit(GAME_EVENT.GAME_RESUME);
    this.onReward?.();
    this.ClosePage();
  }
}

export function tipsPage(): Node {
  const close = {
    name: 'Close',
    colour: 'green',
    label: '知道了',
    click: clickBack(TipsPage, 'OnRewardBtn'),
  } as const;
  const words = text('', { name: 'tipsLabel', size: 44, color: colours.ink, wrap: 530, y: 40 });
  const paper = panel(
    { name: 'Content', title: '提示', height: 640 },
    words,
    button({ ...close, size: 50, width: 400, height: 126, y: -210 }),
  );
  const way = new Node('way');
  // Over the level's title.
  const card = { name: 'cheer', width: 702, height: 128, y: upperEdge() - 190, active: false };
  const cheer = sprite('ui/card', card).append(
    text('', { name: 'label', size: 30, color: colours.ink, wrap: 640, y: 5 }),
  );
  // High enough to hide the marks on the buttons below it.
  const foot = { y: 91 - stage.height / 2, width: 702, height: 146, active: false };
  const thanks = button({ ...close, ...foot });
  const parts = { paper, words, cheer, way, thanks };
  return new Node('TipsShowPage', { order: 1 }, veil(110), cheer, way, thanks, paper).add(
    TipsPage,
    parts,
  );
}
