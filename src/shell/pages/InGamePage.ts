import { keyCounter, uiModule, watchVideo } from '../../framework/boxes';
import { GAME_EVENT } from '../../framework/events';
import { gameConfig } from '../../framework/gameConfig';
import { loadFirstPlayerTime } from '../../framework/milestones';
import { gameMode_json } from '../../framework/modes';
import { button, colours, fitText, invite, roundButton, write } from '../../framework/parts';
import { userService } from '../../framework/userService';
import { Button, click, clickBack, Label, Node, sprite, stage, text } from '../../stage';
import { PAGE } from '../levels/enums';
import { LevelBase } from '../levels/LevelBase';
import { PAGE_ORDER } from '../levels/overPage';
import { MainRoot, type PageData } from '../MainRoot';
import { isNewStart, type WayToWin } from '../solution';
import { PageBase } from './PageBase';
import { hasPower, playLevel } from './play';
import { tellPower } from './powerLeft';
import { showCost, tellGain, tellPrice } from './price';
import { TipTrace, tipTrace } from './tipTrace';
import { isWay } from './tipWay';

/** Stands over every level while it is played. */
export class InGamePage extends PageBase<{
  card: Node;
  title: Node;
  tip: Node;
  restart: Node;
}> {
  /** To start again. */
  private invites = false;
  /** A finger has done something in the level. */
  private isPlayed = false;
  /** The player's keys and what a tip costs, for which prices were shown last. */
  private means = '';
  /** What the tip leaves on the level. */
  private trace?: Node;

  override OnPageOpen(data: PageData): void {
    super.OnPageOpen(data);
    write(this.node, 'levelShow', `第${MainRoot.LevelSystem.GetCurrLevel(this.m_mode)}关`);
    write(this.node, 'levelName', gameMode_json[this.m_mode]?.explain ?? '');
    this.showTitle(data.title ?? '');
    const lift = () => {
      this.isPlayed = true;
    };
    stage.canvas.onTouch({ aside: true, watch: true, lift }, this);
    this.update();
    loadFirstPlayerTime();
  }

  /** The card grows with the title; one of three lines is set smaller. */
  private showTitle(title: string): void {
    const label = this.given.title.need(Label);
    label.text = title;
    fitText(label, 100, 38, 32);
    const { card } = this.given;
    card.height = [84, 84, 128][label.lines.length] ?? 152;
    if (card.parent) card.parent.y = upperEdge() - 126 - card.height / 2;
  }

  override update(): void {
    stage.halted = PageBase.coversLevel;
    const means = `${userService.getKey()} ${this.tipPrice}`;
    if (means !== this.means) this.showCosts();
    this.means = means;
    this.keepTrace();
    const invites = this.isStuck || this.trace?.get(TipTrace)?.isHopeless === true;
    if (this.invites === invites) return;
    this.invites = invites;
    invite(this.given.restart, invites);
  }

  override onDestroy(): void {
    stage.halted = false;
  }

  private get isTipOpen(): boolean {
    return stage.overlay.child(PAGE.TIPSPAGE) !== undefined;
  }

  /** Of a tip that was paid for, also when the level begins anew; not while it is shown again. */
  private keepTrace(): void {
    const { level } = this;
    if (MainRoot.GotTips && !this.trace && level && !level.leavesTrace) {
      this.trace = tipTrace(level.levelInfo);
      stage.canvas.append(this.trace);
    }
    if (this.trace) this.trace.active = MainRoot.GotTips && !this.isTipOpen;
  }

  protected showCosts(): void {
    const keys = userService.getKey();
    const tipCost = keys < this.tipPrice ? 'videoForKeys' : 'keys';
    showCost(this.node, 'TIpsBtn', this.tipPrice > 0 ? tipCost : undefined);
    showCost(this.node, 'SkipBtn', keys < gameConfig.CONSUME_PASS_KEY ? 'video' : 'keys');
  }

  /** Once it has begun; while it is left, another one may already stand there. */
  private get level(): LevelBase | undefined {
    const level = stage.canvas.getBelow(LevelBase);
    return level?.levelInfo && level;
  }

  /** Or lost: whoever is in a hurry need not wait for the lose page. */
  protected get isStuck(): boolean {
    const { level } = this;
    return !!level && !level.won && ((level.isStuck && !level.offersRetry) || level.isLost);
  }

  protected get isWon(): boolean {
    return this.level?.won === true;
  }

  /** Once paid for, the tip can be seen again and again. */
  private get tipPrice(): number {
    return MainRoot.GotTips || this.isTipOpen ? 0 : gameConfig.CONSUME_TIP_KEY;
  }

  async OnTipsBtn(): Promise<void> {
    const { tip } = this.given;
    if (this.level?.verdict) {
      tip.need(Button).refuse();
      return;
    }
    if (this.level?.canShowTips === false) {
      const { tipsLater } = this.level;
      if (tipsLater) uiModule.showMessageBox(tipsLater);
      else tip.need(Button).refuse();
      return;
    }
    invite(tip, false);
    if (userService.getKey() >= this.tipPrice) await this.sellTip();
    else
      watchVideo({
        label: '看视频获取提示',
        onRewarded: () => {
          this.giveKeys(gameConfig.ADD_ONCE_KEY);
          // He must still ask for the tip.
          invite(tip);
        },
      });
  }

  /** Nobody pays for a tip that can't be fetched, or that comes when the level has ended. */
  private async sellTip(): Promise<void> {
    const { LevelSystem, UISystem, WayToWin } = MainRoot;
    const level = LevelSystem.GetSignleLevelInfo(this.m_mode);
    const tip = await uiModule.load(() =>
      Promise.all([UISystem.Prefetch(PAGE.TIPSPAGE), level && WayToWin(level)]),
    );
    if (!tip || !this.isValid || this.level?.verdict) return;
    const price = this.tipPrice;
    // A new start costs no power: it belongs to the tip.
    if (this.needsNewStart(tip[1]) && !(await LevelSystem.LoadLevel(this.m_mode))) return;
    userService.setKey(-price);
    stage.bus.emit(GAME_EVENT.ON_BTN_TIPS);
  }

  /** Whether the way is lost, or begins where the level does while the player has got elsewhere. */
  private needsNewStart(way?: WayToWin): boolean {
    const { level } = this;
    if (!way || !level || !isWay(level.levelInfo.tips, level.levelInfo)) return false;
    if (way.leads) return way.moves.some(isNewStart);
    const isFollowed = this.trace?.get(TipTrace)?.left.length;
    return this.isPlayed && !isFollowed && !level.leavesTrace;
  }

  OnNextLevelBtn(): void {
    if (this.isWon) return;
    const { CONSUME_PASS_KEY } = gameConfig;
    const { lastWarning } = this;
    uiModule.showBox({
      title: lastWarning ? '从头再玩' : '跳到下一关',
      message: `消耗${CONSUME_PASS_KEY}把钥匙跳过本关\n${lastWarning ?? '是否跳过'}`,
      ok: '领钥匙',
      cancel: '跳过',
      video: '看视频获得奖励',
      invitesCancel: this.canSkip,
      onResult: (getsKeys) => (getsKeys ? this.giveKeys(gameConfig.ADD_PASS_KEY) : this.skip()),
    });
  }

  /** After the last level comes the first, and nobody should pay for that unawares. */
  protected get lastWarning(): string | undefined {
    const { LevelSystem } = MainRoot;
    const level = LevelSystem.GetCurrLevel(this.m_mode);
    const next = LevelSystem.realNum(LevelSystem.GetNextLevel(this.m_mode, level), this.m_mode);
    return next > level ? undefined : `这是最后一关，\n跳过就回到第${next}关`;
  }

  private get canSkip(): boolean {
    return userService.getKey() >= gameConfig.CONSUME_PASS_KEY;
  }

  private giveKeys(count: number): void {
    userService.setKey(count);
    uiModule.showKeys(count);
  }

  private async skip(): Promise<void> {
    // Won while the box was open: the next level comes for nothing.
    if (this.isWon) return;
    if (!this.canSkip) {
      uiModule.showMessageBox('钥匙不够', 'things/key');
      return;
    }
    if (await MainRoot.LevelSystem.SkipLevel(this.m_mode))
      userService.setKey(-gameConfig.CONSUME_PASS_KEY);
  }

  /** Who has won needs no other try: the win page comes. */
  async OnRestartBtn(): Promise<void> {
    if (!this.isWon && hasPower(this.m_mode, this.level?.offersUnlimited))
      await playLevel(this.m_mode);
  }

  /** For a button of another kind of page: this one has none for it. */
  async OnOpenPauseBtn(): Promise<void> {
    if (!this.isWon) await MainRoot.UISystem.OpenPage(PAGE.PAUSEPAGE, { mode: this.m_mode });
  }

  override async OnMainBtn(): Promise<void> {
    const { level } = this;
    const isActedOut = level?.hadEnd === false;
    // Else the win page is on its way.
    if (this.isWon && !isActedOut) return;
    await super.OnMainBtn();
  }
}

/** Of what a notch leaves. */
export const upperEdge = (): number => stage.height / 2 - stage.insets.top;

export const inGamePage = (): Node => pageOver('InGamePage', InGamePage);

/** The page as it is, or of a kind of its own with more parts. */
export function pageOver(name: string, page: typeof InGamePage, ...parts: Node[]): Node {
  const top = upperEdge();
  const bottom = -stage.height / 2;
  const outlined = (size: number, width: number) => ({
    size,
    color: colours.white,
    outline: { color: colours.violet, width },
  });
  const foot = { y: bottom + 76 };
  const title = text('', { name: 'tipsShow', size: 38, color: colours.ink, wrap: 640, y: 5 });
  const card = sprite('ui/card', { width: 702, height: 84 });
  const tip = button({
    name: 'TIpsBtn',
    colour: 'orange',
    label: '提示',
    sign: 'ui/sign-tip',
    video: 'corner',
    x: -238,
    ...foot,
    click: click(InGamePage, 'OnTipsBtn'),
  });
  const skip = button({
    name: 'SkipBtn',
    colour: 'blue',
    label: '跳过',
    sign: 'ui/sign-skip',
    video: 'corner',
    ...foot,
    click: click(InGamePage, 'OnNextLevelBtn'),
  });
  const restart = button({
    name: 'RestartBtn',
    colour: 'white',
    label: '重来',
    sign: 'ui/sign-again',
    signColour: colours.green,
    x: 238,
    ...foot,
    click: click(InGamePage, 'OnRestartBtn'),
  });
  return new Node(
    name,
    { order: PAGE_ORDER },
    new Node('Content', {}, card, title),
    text('', { name: 'levelShow', ...outlined(48, 12), y: top - 42 }),
    text('', { name: 'levelName', ...outlined(29, 8), y: top - 91 }),
    keyCounter({ x: 271, y: top - 62 }),
    roundButton({
      name: 'BtnExit',
      colour: 'white',
      sign: 'ui/sign-back',
      x: -309,
      y: top - 69,
      click: clickBack(InGamePage, 'OnMainBtn'),
    }),
    new Node(
      'ButtonRoot',
      {},
      tellGain(tellPrice(tip, gameConfig.CONSUME_TIP_KEY), gameConfig.ADD_ONCE_KEY),
      tellPrice(skip, gameConfig.CONSUME_PASS_KEY),
      tellPower(restart),
    ),
    ...parts,
  ).add(page, { card, title, tip, restart });
}
