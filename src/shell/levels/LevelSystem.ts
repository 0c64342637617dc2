import { gameManager, MAIN_SCENE, prepare } from '../../framework/gameManager';
import { miniGameService } from '../../framework/miniGameService';
import { type GAME_MODE, MODE_NAME_MAP } from '../../framework/modes';
import { soundManager } from '../../framework/soundManager';
import { readRecord, writeRecord } from '../../framework/storage';
import { log, Node, stage, text } from '../../stage';
import { guarded } from '../../stage/log';
import { MainRoot } from '../MainRoot';
import { PAGE } from './enums';
import { LevelBase } from './LevelBase';
import type { LevelEntry, LevelInfo, LevelLists } from './LevelInfo';
import { type Progress, readProgress } from './progress';

const SAVED = 'level_Save_Content';
const RECORD_SECONDS = 180;

/** What the pages will say about a level, so that its characters are there in time. */
const words = ({ title, tips, winText, loseText }: LevelEntry): Node =>
  new Node('words', {}, text(title + tips), text(winText + loseText, { font: 'title' }));

/** The player's progress in each mode, and the road into a level. */
export class LevelSystem {
  private progress: Record<number, Progress>;

  constructor(private lists: LevelLists) {
    this.progress = readProgress(readRecord(SAVED), (mode) => this.GetModeLevelInfo(mode).length);
  }

  /** All levels of a mode; the first one is number 1. */
  GetModeLevelInfo(mode: GAME_MODE): readonly LevelEntry[] {
    return this.lists[mode] ?? [];
  }

  /** The given level, else the current one. Nothing for a mode without levels. */
  GetSignleLevelInfo(mode: GAME_MODE, level?: number): LevelEntry | undefined {
    return this.GetModeLevelInfo(mode)[this.realNum(level || this.GetCurrLevel(mode), mode) - 1];
  }

  GetCurrLevel(mode: GAME_MODE): number {
    return this.progress[mode].currLevel;
  }
  GetFarLevel(mode: GAME_MODE): number {
    return this.progress[mode].farLevel;
  }
  GetMaxLevel(mode: GAME_MODE): number {
    return this.progress[mode].maxLevel;
  }
  /** The levels that the level menu starts. */
  GetUnlockLevel(mode: GAME_MODE): readonly number[] {
    return this.progress[mode].unlockLevleList;
  }

  /** After the last level comes the first. */
  realNum(level: number, mode: GAME_MODE): number {
    const max = this.GetMaxLevel(mode) || 1;
    return ((((level - 1) % max) + max) % max) + 1;
  }

  /** Makes a level the current one, and with it unlocked. */
  ChangeLevel(level: number, mode: GAME_MODE): void {
    const record = this.progress[mode];
    record.currLevel = level;
    record.farLevel = Math.min(Math.max(level, record.farLevel), record.maxLevel);
    const unlocked = new Set([...record.unlockLevleList, level]);
    record.unlockLevleList = [...unlocked].sort((a, b) => a - b);
    writeRecord(SAVED, this.progress);
  }

  /** The current level moves on, also past the last one: the next load begins at 1 again. */
  AddLevel(mode: GAME_MODE, delta = 1): void {
    this.ChangeLevel(this.GetCurrLevel(mode) + delta, mode);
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
    // Scenes that are a puzzle themselves ask for the current level as soon as they load.
    this.ChangeLevel(level, mode);
    soundManager.levelBundle = entry.bundleName;
    await showScene();
    this.begin({ ...entry, mode }, prefab?.());
    stage.sign('level', `${mode}:${level}`);
    const app = miniGameService.getAppApiInstance();
    app.gameRecordStart({ duration: RECORD_SECONDS });
    app.reportAnalytics('Level', { loadLevel: `${MODE_NAME_MAP[mode]}:${level}` });
  }

  private async fetch(mode: GAME_MODE, entry: LevelEntry) {
    const { bundleName, name } = entry;
    const fetchPrefab = async () => (await stage.bundles.load(bundleName)).prefab(`Level/${name}`);
    const [{ scene, show }, prefab] = await Promise.all([
      gameManager.fetchMode(entry.mode ?? mode),
      name ? fetchPrefab() : undefined,
    ]);
    await prepare(scene, () => words(entry), ...(prefab ? [prefab] : []));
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
