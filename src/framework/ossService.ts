import { log, stage } from '../stage';
import { within } from '../stage/patience';
import { gameConfig, resetConfig, tunablesIn } from './gameConfig';
import { findHost } from './hosts/findHost';
import { settings } from './hosts/settings';
import { isRecord, readRecord, writeRecord } from './storage';

const VERSION = '1.0.2';
/** A cached copy is at most this old. */
const PERIOD_MS = 300_000;
const LAST_VALUES = 'oss-config';

/** Between two tries. */
export const PAUSE_SECONDS = 1.5;
/** After so many tries, and so many seconds for all of them, the game starts without the file. */
const TRIES = 3;
const SECONDS = 8;

/** The remote configuration: tunables that change without a new release. */
class OssService {
  private tries = 0;
  private began = 0;

  getPlatform(): string {
    return findHost().key;
  }

  getPlatformUrl(): string {
    const name = `${this.getPlatform()}-${VERSION}${settings.isProduction ? '' : '-test'}`;
    const file = settings.configuration.replaceAll('#', name);
    return `${file}?time=${Math.floor(stage.now() / PERIOD_MS)}`;
  }

  /** Rejects when the file can't be had but may be tried again; at last the last known values serve. */
  async loadService(): Promise<void> {
    resetConfig();
    Object.assign(gameConfig, await this.fetchValues());
  }

  private async fetchValues(): Promise<Partial<typeof gameConfig>> {
    if (this.tries === 0) this.began = stage.now();
    this.tries++;
    try {
      const values = await within(this.secondsLeft, stage.fetchJson(this.getPlatformUrl()));
      if (!isRecord(values)) throw new Error('no record');
      const tunables = tunablesIn(values);
      const refused = Object.keys(values).filter((name) => !Object.hasOwn(tunables, name));
      if (refused.length > 0) log.warn('remote configuration: unknown or unsound', refused);
      writeRecord(LAST_VALUES, tunables);
    } catch (fault) {
      log.warn('remote configuration', fault);
      if (this.tries < TRIES && this.secondsLeft > PAUSE_SECONDS) throw fault;
    }
    this.tries = 0;
    const known = readRecord(LAST_VALUES);
    return isRecord(known) ? tunablesIn(known) : {};
  }

  private get secondsLeft(): number {
    return SECONDS - (stage.now() - this.began) / 1000;
  }
}

export const ossService = new OssService();
