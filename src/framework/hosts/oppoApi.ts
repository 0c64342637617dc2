import type { HostRequest } from '../miniApp';
import type { QuickGameHost } from './globals';
import { hostSensor } from './hostSensor';
import { MiniGameApp } from './MiniGameApp';
import { settings } from './settings';

/** OPPO. */
export class oppoApi extends MiniGameApp<QuickGameHost> {
  protected readonly adUnitId = settings.adverts.oppo;
  protected override readonly requests: readonly HostRequest[] = [
    'login',
    'showLoading',
    'hideLoading',
  ];
  protected readonly sensors = {
    tilt: hostSensor(this.host, 'Accelerometer', (reading) => reading),
  };
}
