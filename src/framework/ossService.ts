import { log, stage } from '../stage';
import { configure, resetConfig } from './gameConfig';
import { findHost } from './hosts/findHost';
import { isRecord, readRecord, writeRecord } from './storage';

const VERSION = '1.0.2';
const FILES = './oss/qmvr/#.json';
/** A cached copy is at most this old. */
const PERIOD_MS = 300_000;
const LAST_VALUES = 'oss-config';
/** After so many failures in a row the game starts without the file. */
const PATIENCE = 3;

/** The remote configuration: tunables that change without a new release. */
class OssService {
  private failures = 0;

  getPlatform(): string {
    return findHost().key;
  }

  getPlatformUrl(): string {
    const file = FILES.replace('#', `${this.getPlatform()}-${VERSION}`);
    return `${file}?time=${Math.floor(stage.now() / PERIOD_MS)}`;
  }

  /** Rejects when the file can't be had; the third time in a row the last known values serve. */
  async loadService(): Promise<void> {
    resetConfig();
    this.apply(await this.fetchValues());
  }

  private async fetchValues(): Promise<unknown> {
    try {
      const values = await stage.fetchJson(this.getPlatformUrl());
      if (!isRecord(values)) throw new Error('no record');
      this.failures = 0;
      writeRecord(LAST_VALUES, values);
      return values;
    } catch (fault) {
      log.warn('remote configuration', fault);
      this.failures++;
      if (this.failures < PATIENCE) throw fault;
      this.failures = 0;
      return readRecord(LAST_VALUES);
    }
  }

  private apply(values: unknown): void {
    const refused = configure(isRecord(values) ? values : {});
    if (refused.length > 0) log.warn('remote configuration: unknown or of a wrong kind', refused);
  }
}

export const ossService = new OssService();
