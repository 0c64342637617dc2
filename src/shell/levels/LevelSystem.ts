import { uiModule } from '../../framework/boxes';
import { gameManager, MAIN_SCENE, prepare } from '../../framework/gameManager';
import { miniGameService } from '../../framework/miniGameService';
import { type GAME_MODE, MODE_NAME_MAP } from '../../framework/modes';
import { soundManager } from '../../framework/soundManager';
import { readRecord, writeRecord } from '../../framework/storage';
import { familyEffects } from '../../generated/assets';
import { log, Node, stage, text } from '../../stage';
import { guarded } from '../../stage/log';
import { MainRoot } from '../MainRoot';
import { PAGE } from './enums';
import { LevelBase } from './LevelBase';
import type { LevelEntry, LevelInfo, LevelList, LevelLists } from './LevelInfo';
import { PLACES_MARK } from './positions';
import { ascending, type Progress, readProgress } from './progress';

const SAVED = 'level_Save_Content';
const RECORD_SECONDS = 180;

/** What the pages will say about a level, so that its characters are there in time. */
const words = ({ title, tips, winText, loseText }: LevelEntry): Node =>
  new Node('words', {}, text(title + tips), text(winText + loseText, { font: 'title' }));

/** Keys that are whole numbers come in ascending order. */
const metNumbers = (list: LevelList): number[] =>
  Object.keys(list)
    .map(Number)
    .filter((number) => !list[number].sample);

/** The player's progress in each mode, and the road into a level. */
export class LevelSystem {
  private progress: Record<number, Progress> = {};
  private readonly numbers: Partial<Record<number, readonly number[]>>;

  constructor(private lists: LevelLists) {
    this.numbers = Object.fromEntries(
      Object.entries(lists).map(([mode, list = {}]) => [mode, metNumbers(list)]),
    );
    this.read(readRecord(SAVED));
  }

  private read(saved: unknown): void {
    this.progress = readProgress(saved, (mode) => this.GetLevelNumbers(mode));
  }

  /** All levels of a mode by their numbers. */
  GetModeLevelInfo(mode: GAME_MODE): LevelList {
    return this.lists[mode] ?? {};
  }

  /** Its list is there, but empty: the mode is one game without levels. */
  IsWholeGame(mode: GAME_MODE): boolean {
    const list = this.lists[mode];
    return list !== undefined && Object.keys(list).length === 0;
  }

  /** The numbers of the levels that players meet, ascending; there may be gaps. */
  GetLevelNumbers(mode: GAME_MODE): readonly number[] {
    return this.numbers[mode] ?? [];
  }

  /** The level after that one; past the last one it doesn't exist yet. */
  GetNextLevel(mode: GAME_MODE, level: number): number {
    return this.GetLevelNumbers(mode).find((number) => number > level) ?? level + 1;
  }

  /** Where a level stands, given as "MODE:NUMBER", by its prefab's name or as "BUNDLE/PREFAB". */
  FindLevel(address: string): { mode: GAME_MODE; level: number } | undefined {
    for (const [mode, list] of Object.entries(this.lists))
      for (const [level, { bundleName, name }] of Object.entries(list ?? {}))
        if ([`${mode}:${level}`, name, `${bundleName}/${name}`].includes(address))
          return { mode: Number(mode), level: Number(level) };
  }

  /** The given level, else the current one. Nothing for a mode without levels. */
  GetSignleLevelInfo(mode: GAME_MODE, level?: number): LevelEntry | undefined {
    return this.GetModeLevelInfo(mode)[this.realNum(level || this.GetCurrLevel(mode), mode)];
  }

  GetCurrLevel(mode: GAME_MODE): number {
    return this.progress[mode].currLevel;
  }
  GetFarLevel(mode: GAME_MODE): number {
    return this.realNum(this.progress[mode].farLevel, mode);
  }
  GetMaxLevel(mode: GAME_MODE): number {
    return this.progress[mode].maxLevel;
  }
  /** The levels that the level menu starts: the first and the current one are always among them. */
  GetUnlockLevel(mode: GAME_MODE): readonly number[] {
    const { unlockLevleList, currLevel } = this.progress[mode];
    return ascending([...unlockLevleList, ...[1, currLevel].map((n) => this.realNum(n, mode))]);
  }

  /** The level with that number, else the next one; after the last one comes the first. */
  realNum(level: number, mode: GAME_MODE): number {
    if (this.GetModeLevelInfo(mode)[level]) return level;
    const max = this.GetMaxLevel(mode) || 1;
    const wrapped = ((((level - 1) % max) + max) % max) + 1;
    return this.GetNextLevel(mode, wrapped - 1);
  }

  /** Makes a level the current one, and with it unlocked. */
  ChangeLevel(level: number, mode: GAME_MODE): void {
    this.moveTo(level, mode, [level]);
  }

  /**
   * A level is won, the current one when none is named: the next one becomes current, also past the
   * last one, after which the next load begins with the first. What may be added between the two
   * later is open as well.
   */
  AddLevel(mode: GAME_MODE, won = this.GetCurrLevel(mode)): void {
    this.moveTo(this.GetNextLevel(mode, won), mode, this.openedBy(mode, won));
  }

  /** Goes on to the next level without a win, which opens as much. True once that level stands. */
  async SkipLevel(mode: GAME_MODE): Promise<boolean> {
    const skipped = this.GetCurrLevel(mode);
    const { GotTips } = MainRoot;
    MainRoot.GotTips = false;
    if (!(await this.LoadLevel(mode, this.GetNextLevel(mode, skipped)))) {
      MainRoot.GotTips = GotTips;
      return false;
    }
    this.moveTo(this.GetCurrLevel(mode), mode, this.openedBy(mode, skipped));
    return true;
  }

  /** The places after that level, up to the next one. */
  private openedBy(mode: GAME_MODE, level: number): number[] {
    return Array.from({ length: this.GetNextLevel(mode, level) - level }, (_, i) => level + 1 + i);
  }

  private moveTo(level: number, mode: GAME_MODE, opened: readonly number[]): void {
    // The game may have gone on in another tab.
    const saved = readRecord(SAVED);
    if (saved) this.read(saved);
    const record = this.progress[mode];
    record.currLevel = level;
    record.farLevel = Math.min(Math.max(level, record.farLevel), record.maxLevel);
    record.unlockLevleList = ascending([...record.unlockLevleList, ...opened]);
    writeRecord(SAVED, { ...this.progress, ...PLACES_MARK });
  }

  /**
   * Opens a level, the current one when none is named. True once it stands; only then may it be
   * charged. False when another load is running, or after a message and back in the hall.
   */
  async LoadLevel(mode: GAME_MODE, level?: number): Promise<boolean> {
    let tried = false;
    const stands = await gameManager.change(async () => {
      tried = true;
      await this.open(mode, this.realNum(level || this.GetCurrLevel(mode), mode));
    });
    if (tried && !stands && gameManager.sceneName !== MAIN_SCENE) await MainRoot.BackMain();
    return stands;
  }

  /** Fetches the current level of a mode before it is asked for. Nobody minds when that fails. */
  async Prefetch(mode: GAME_MODE): Promise<void> {
    const entry = this.GetSignleLevelInfo(mode);
    if (entry) await this.fetch(mode, entry).catch((fault) => log.warn('not yet', fault));
  }

  private async open(mode: GAME_MODE, level: number): Promise<void> {
    const entry = this.GetSignleLevelInfo(mode, level);
    if (!entry) throw new Error(`mode ${mode} has no levels`);
    // Everything is there before anything changes: a failed load costs the player nothing.
    const [{ showScene, prefab }] = await Promise.all([
      this.fetch(mode, entry),
      // Without it nobody could leave the level.
      MainRoot.UISystem.Prefetch(PAGE.INGAMEPAGE),
    ]);

    MainRoot.UISystem.CloseAllPage();
    // What was said of the try before says nothing of this one.
    uiModule.hushMessages();
    // Scenes that are a puzzle themselves ask for the current level as soon as they load.
    this.ChangeLevel(level, mode);
    soundManager.levelBundle = entry.bundleName;
    await showScene();
    this.begin({ ...entry, mode, place: level }, prefab?.());
    stage.sign('level', `${mode}:${level}`);
    const app = miniGameService.getAppApiInstance();
    const duration = stage.canvas.getBelow(LevelBase)?.recordSeconds ?? RECORD_SECONDS;
    app.gameRecordStart({ duration });
    app.reportAnalytics('Level', { loadLevel: `${MODE_NAME_MAP[mode]}:${level}` });
  }

  private async fetch(mode: GAME_MODE, entry: LevelEntry) {
    const { bundleName, name, family } = entry;
    const fetchPrefab = async () => (await stage.bundles.load(bundleName)).prefab(`Level/${name}`);
    const [{ scene, show }, prefab] = await Promise.all([
      gameManager.fetchMode(entry.host ?? mode),
      name ? fetchPrefab() : undefined,
    ]);
    await prepare(scene, () => words(entry), ...(prefab ? [prefab] : []));
    // Nobody waits for them, but the first touch shall be heard.
    soundManager.prepareSounds(familyEffects[family] ?? []);
    return { showScene: show, prefab };
  }

  private begin(info: LevelInfo, node?: Node): void {
    const { canvas } = stage;
    if (node) {
      const layer = canvas.child('GamePlayLayer');
      if (!layer) throw new Error(`the scene of mode ${info.mode} has no GamePlayLayer`);
      node.name = 'LevelNode';
      // The level prepares itself before it enters the scene.
      this.init(node, info);
      layer.append(node);
    }
    this.init(canvas, info);
  }

  private init(node: Node, info: LevelInfo): void {
    const level = node.get(LevelBase);
    if (level) guarded(level.label, () => level.Init(info));
  }
}
