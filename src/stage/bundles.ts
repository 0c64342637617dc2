import { PATIENCE, within } from './patience';
import type { Prefab } from './stage';

/** What a bundle offers by name. Each entry is fetched when it is first asked for. */
export interface BundleContent {
  scene?: () => Promise<Prefab>;
  prefabs?: Record<string, () => Promise<Prefab>>;
}

let pending = 0;

async function counted<T>(request: Promise<T>): Promise<T> {
  pending++;
  try {
    return await within(PATIENCE, request);
  } finally {
    pending--;
  }
}

export class Bundle {
  constructor(
    readonly name: string,
    private content: BundleContent,
  ) {}

  scene(): Promise<Prefab> {
    return this.entry(this.content.scene, 'scene');
  }

  prefab(path: string): Promise<Prefab> {
    return this.entry(this.content.prefabs?.[path], path);
  }

  private entry<T>(fetch: (() => Promise<T>) | undefined, what: string): Promise<T> {
    return fetch ? counted(fetch()) : Promise.reject(new Error(`${this.name} has no ${what}`));
  }
}

type Source = () => Promise<BundleContent>;

/** The named bundles of the game. */
export class Bundles {
  private sources: Record<string, Source> = {};
  private loaded = new Map<string, Bundle>();
  private loading = new Map<string, Promise<Bundle>>();

  /** Says where bundles come from; nothing is fetched yet. */
  offer(sources: Record<string, Source>): void {
    Object.assign(this.sources, sources);
  }

  /** Something is being fetched. */
  get busy(): boolean {
    return pending > 0;
  }

  get(name: string): Bundle | undefined {
    return this.loaded.get(name);
  }

  /** One request serves everybody who asks meanwhile; a failed one can be tried again. */
  load(name: string): Promise<Bundle> {
    const running = this.loading.get(name);
    if (running) return running;
    const request = this.fetch(name).catch((fault) => {
      this.loading.delete(name);
      throw fault;
    });
    this.loading.set(name, request);
    return request;
  }

  private async fetch(name: string): Promise<Bundle> {
    const source = Object.hasOwn(this.sources, name) && this.sources[name];
    if (!source) throw new Error(`no bundle ${name}`);
    const bundle = new Bundle(name, await counted(source()));
    this.loaded.set(name, bundle);
    return bundle;
  }
}
