import { log, type Reading } from '../../stage';
import type { QuickGameHost } from './globals';
import { MiniGameApp } from './MiniGameApp';
import { settings } from './settings';

/** vivo. */
export class vivoApi extends MiniGameApp<QuickGameHost> {
  protected readonly adUnitId = settings.adverts.vivo;
  protected readonly sensors = {
    // It has a compass instead, which only another listener silences.
    tilt: (hear: (reading: Reading) => void) => {
      this.host.subscribeCompass?.({ callback: hear });
      return () => this.host.subscribeCompass?.({ callback() {} });
    },
  };

  override reportAnalytics(event: string, payload: Record<string, string | number>): void {
    log.info(event, payload);
  }
}
