import { guarded } from '../stage/log';
import type { Host } from './hosts/findHost';
import { HostApp } from './hosts/HostApp';
import type { MiniApp } from './miniApp';

class MiniGameService {
  private app: MiniApp | null = null;
  private readonly nobody = new HostApp();

  /** The host that the game runs in. */
  getAppApiInstance(): MiniApp {
    return this.app ?? this.nobody;
  }

  /** A restart of the game finds the host as it left it. */
  async loadService(host: Host): Promise<void> {
    if (this.app) return;
    const app = await host.adapter();
    this.app = app;
    guarded('host', () => app.preCreateUnits());
  }
}

export const miniGameService = new MiniGameService();
