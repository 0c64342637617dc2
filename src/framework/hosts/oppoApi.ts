/*
 * Adapts OPPO's quick-game host: tilt readings pass through unchanged, while ranking calls only
 * log an error and resolve to false.
 */
import { log } from '../../stage';
import type { HostRequest, Ranking } from '../miniApp';
import type { QuickGameHost } from './globals';
import { hostSensor } from './hostSensor';
import { MiniGameApp } from './MiniGameApp';
import { settings } from './settings';

/**
 * Returns false so that both ranking methods resolve and their callers need no catch.
 */
const missing = (fault: string): boolean => {
  log.error(fault);
  return false;
};

/** OPPO. */
export class oppoApi extends MiniGameApp<QuickGameHost> {
  protected readonly adUnitId = settings.adverts.oppo;
  protected override readonly requests: readonly HostRequest[] = [
    'login',
    'showLoading',
    'hideLoading',
  ];
  protected override readonly answers = {
    navigateToMiniGame: () => log.error('#54102651 未实现跳转'),
  };
  /**
   * This initializer reads the host, so the base constructor must have set it already.
   */
  protected readonly sensors = {
    tilt: hostSensor(this.host, 'Accelerometer', (reading) => reading),
  };
  readonly ranking: Ranking = {
    commitRank: async () => missing('#48102640 未实现'),
    showRank: async () => missing('#51102648 未实现'),
  };
}
