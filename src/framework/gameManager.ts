import { Node, type Prefab, stage } from '../stage';
import { uiModule } from './boxes/uiModule';
import { gameConfig } from './gameConfig';
import { type GAME_MODE, gameMode_json, type ModeRow, SCENE_MODE } from './modes';

export const MAIN_SCENE = 'hall';
const NOTICE = 'game-version-notice';
/** A mode that lies over the running scene. */
const OVER = 'modeOver';

/** Resolves when everything that the prefabs show can be drawn, so that nothing pops up late. */
export async function prepare(...prefabs: Prefab[]): Promise<void> {
  const trees = new Node('preview', {}, ...prefabs.map((prefab) => prefab()));
  await stage.view.prepare(trees);
  trees.destroyNow();
}

/** The hall, with all it shows. */
export async function fetchMainScene(): Promise<Prefab> {
  const hall = await (await stage.bundles.load(MAIN_SCENE)).scene();
  await prepare(hall);
  return hall;
}

/** Changes between the hall and the scenes of the modes, one change at a time. */
class GameManager {
  private mode: ModeRow | null = null;
  private scene = '';
  private changing = false;

  /** The mode that was opened last. */
  getCurrMode(): ModeRow | null {
    return this.mode;
  }

  /** The player waits for a scene. */
  get isChanging(): boolean {
    return this.changing;
  }

  /** The name of the running scene. */
  get sceneName(): string {
    return this.scene;
  }

  /**
   * Does something that ends with another scene, with the loading box over everything. False when
   * another change is running, or after telling the player that it failed.
   */
  async change(work: () => Promise<void>): Promise<boolean> {
    if (this.changing) return false;
    this.changing = true;
    const isDone = await uiModule.load(async () => {
      await work();
      return true;
    });
    this.changing = false;
    return isDone ?? false;
  }

  async showScene(name: string, scene: Prefab): Promise<void> {
    uiModule.closeBoxes();
    await stage.showScene(scene);
    this.scene = name;
    uiModule.setIdle(name === MAIN_SCENE || !this.mode);
    stage.sign('level', null);
    stage.sign('scene', name);
  }

  /** Fetches the scene of a mode and answers how to show it. */
  async fetchMode(mode: GAME_MODE): Promise<{ scene: Prefab; show: () => Promise<void> }> {
    const row = gameMode_json[mode];
    if (!row) throw new Error(`no mode ${mode}`);
    const bundle = await stage.bundles.load(row.name);
    const isOver = row.sceneMode === SCENE_MODE.PREFAB;
    const scene = await (isOver ? bundle.prefab(row.sceneName) : bundle.scene());
    const show = async () => {
      this.mode = row;
      if (isOver) stage.canvas.append(Object.assign(scene(), { name: OVER }));
      else await this.showScene(row.sceneName, scene);
    };
    return { scene, show };
  }

  /** Opens a mode that needs no level from a list. */
  selectMode(mode: GAME_MODE): Promise<boolean> {
    return this.change(async () => {
      const { scene, show } = await this.fetchMode(mode);
      await prepare(scene);
      await show();
    });
  }

  /** Back to the hall, or to the scene below a mode that lies over it. */
  returnMainScene(): Promise<boolean> {
    return this.change(async () => {
      const over = stage.canvas.child(OVER);
      if (over) over.destroy();
      else await this.showMainScene();
    });
  }

  /** After the first tap: a new version notice is shown once. */
  async onGameRun(): Promise<void> {
    const notice = gameConfig.VERSION_NOTICE;
    if (stage.storage.get(NOTICE) === notice) return;
    if (notice) {
      const { VersionNotice } = await import('./boxes/versionNotice');
      const box = await uiModule.showFramePrefab('preload/frame/versionNotice');
      if (!box) return;
      box.need(VersionNotice).setNotice(notice);
    }
    stage.storage.set(NOTICE, notice);
  }

  private async showMainScene(): Promise<void> {
    await this.showScene(MAIN_SCENE, await fetchMainScene());
  }
}

export const gameManager = new GameManager();
