import { log, type Node, stage } from '../../stage';
import type { PAGE } from '../levels/enums';
import type { PageData, Pages } from '../MainRoot';
import { PageBase } from './PageBase';

/** Opens pages by name over the scene, where they outlive it, and closes them. */
export class UISystem implements Pages {
  private pages = new Map<PAGE, PageBase>();
  private loading = new Set<PAGE>();
  /** Counts how often everything was closed: what was asked for before must not open after. */
  private closings = 0;

  async OpenPage(name: PAGE, data: PageData = {}): Promise<void> {
    const open = this.pages.get(name);
    if (open) {
      open.OnPageOpen(data);
      return;
    }
    if (this.loading.has(name)) {
      log.warn('the page is being loaded', name);
      return;
    }
    const { closings } = this;
    const node = await this.load(name);
    // The player has gone elsewhere: nobody waits for the page any more.
    if (closings !== this.closings) await new Promise(() => {});
    const page = node.need<PageBase>(PageBase);
    page.pageName = name;
    this.pages.set(name, page);
    stage.overlay.append(node);
    page.OnPageOpen(data);
  }

  ClosePage(name: PAGE): void {
    const page = this.pages.get(name);
    this.pages.delete(name);
    page?.OnPageClose();
  }

  CloseAllPage(): void {
    this.closings++;
    this.loading.clear();
    for (const name of [...this.pages.keys()]) this.ClosePage(name);
  }

  /** Fetches what a page shows, before it is needed. */
  async Prefetch(...names: PAGE[]): Promise<void> {
    for (const name of names) (await this.build(name)).destroyNow();
  }

  private async load(name: PAGE): Promise<Node> {
    this.loading.add(name);
    try {
      return await this.build(name);
    } finally {
      this.loading.delete(name);
    }
  }

  private async build(name: PAGE): Promise<Node> {
    const bundle = await stage.bundles.load('GameFrameBundle');
    const node = (await bundle.prefab(`Page/${name}`))();
    await stage.view.prepare(node);
    return node;
  }
}
