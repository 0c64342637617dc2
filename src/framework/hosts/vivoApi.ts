/*
 * Adapts vivo's quick-game host, where the compass stands in for the tilt sensor and analytics
 * events go to the log alone. The city check asks for the player's place only when cities are
 * listed, and a failed request counts as not blocked.
 */
import { log, type Reading } from '../../stage';
import { gameConfig } from '../gameConfig';
import type { HostRequest } from '../miniApp';
import { isRecord } from '../storage';
import type { QuickGameHost } from './globals';
import { MiniGameApp } from './MiniGameApp';
import { settings } from './settings';

/** vivo. */
export class vivoApi extends MiniGameApp<QuickGameHost> {
  protected readonly adUnitId = settings.adverts.vivo;
  protected override readonly requests: readonly HostRequest[] = [
    'login',
    'getUserInfo',
    'getLocation',
    'showLoading',
    'hideLoading',
  ];
  protected override readonly answers = {
    addShortcut: () => false,
    navigateToMiniGame: () => log.error('#451102928 未实现'),
  };
  protected readonly sensors = {
    // It has a compass instead, which only another listener silences.
    tilt: (hear: (reading: Reading) => void) => {
      this.host.subscribeCompass?.({ callback: hear });
      return () => this.host.subscribeCompass?.({ callback() {} });
    },
  };

  /**
   * The reading is ignored, so the answer is the same however the phone is held.
   */
  override isOnItsHead(): boolean {
    return false;
  }

  override isGameRecordOver(): boolean {
    return true;
  }

  /** Nobody is asked where he is for nothing. */
  override async LocalInBlockCityList(): Promise<boolean> {
    const { IP_BLOCK_CITY } = gameConfig;
    if (IP_BLOCK_CITY.length === 0) return false;
    try {
      // Awaited inside the try, so that a refused request ends in the catch and not at the caller.
      const place = await this.ask('getLocation');
      // The name must match an entry exactly. A place without a city becomes the text 'undefined',
      // which matches no ordinary entry.
      return isRecord(place) && IP_BLOCK_CITY.includes(String(place.city));
    } catch (fault) {
      log.info('no city', fault);
      return false;
    }
  }

  override reportAnalytics(event: string, payload: Record<string, string | number>): void {
    log.info(event, payload);
  }
}
