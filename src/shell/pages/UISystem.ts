import { uiModule } from '../../framework/boxes';
import { log, Newcomer, type Node, stage } from '../../stage';
import type { PAGE } from '../levels/enums';
import type { PageData, Pages } from '../MainRoot';
import { PageBase } from './PageBase';

/** Opens pages by name over the scene, where they outlive it, and closes them. */
export class UISystem implements Pages {
  private pages = new Map<PAGE, PageBase>();
  /** Being fetched. Closing everything begins a new set: what was asked for before opens no more. */
  private loading = new Set<PAGE>();

  async OpenPage(name: PAGE, data: PageData = {}): Promise<boolean> {
    const open = this.pages.get(name);
    if (open) {
      open.OnPageOpen(data);
      return true;
    }
    const { loading } = this;
    if (loading.has(name)) {
      log.warn('the page is being loaded', name);
      return false;
    }
    loading.add(name);
    const node = await uiModule.load(() => this.build(name));
    loading.delete(name);
    if (!node) return false;
    if (loading !== this.loading) {
      node.destroyNow();
      return false;
    }
    const page = node.need<PageBase>(PageBase);
    page.pageName = name;
    this.pages.set(name, page);
    stage.overlay.append(node.add(Newcomer));
    page.OnPageOpen(data);
    return true;
  }

  ClosePage(name: PAGE): void {
    const page = this.pages.get(name);
    if (!page) return;
    uiModule.closeBoxes();
    this.pages.delete(name);
    page.OnPageClose();
  }

  CloseAllPage(): void {
    this.loading = new Set();
    for (const name of [...this.pages.keys()]) this.ClosePage(name);
  }

  /** Fetches what a page shows, before it is needed. */
  async Prefetch(...names: PAGE[]): Promise<void> {
    for (const name of names) (await this.build(name)).destroyNow();
  }

  private async build(name: PAGE): Promise<Node> {
    const bundle = await stage.bundles.load('GameFrameBundle');
    const node = (await bundle.prefab(`Page/${name}`))();
    await stage.view.prepare(node);
    return node;
  }
}
