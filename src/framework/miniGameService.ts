import { findHost } from './hosts/findHost';
import { HostApp } from './hosts/HostApp';
import type { Service } from './lifecycle';
import type { MiniApp } from './miniApp';

class MiniGameService implements Service {
  private readonly host = findHost();
  private app: MiniApp | null = null;
  private readonly nobody = new HostApp();

  /** Names the host in the addresses of remote files. */
  get platformKey(): string {
    return this.host.key;
  }

  /** The host that the game runs in. */
  getAppApiInstance(): MiniApp {
    return this.app ?? this.nobody;
  }

  /** A restart of the game finds the host as it left it. */
  async loadService(): Promise<void> {
    if (this.app) return;
    this.app = await this.host.adapter();
    this.app.preCreateUnits();
  }
}

export const miniGameService = new MiniGameService();
