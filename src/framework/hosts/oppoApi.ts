import type { QuickGameHost } from './globals';
import { hostSensor } from './hostSensor';
import { MiniGameApp } from './MiniGameApp';
import { settings } from './settings';

/** OPPO. */
export class oppoApi extends MiniGameApp<QuickGameHost> {
  protected readonly adUnitId = settings.adverts.oppo;
  protected readonly sensors = {
    tilt: hostSensor(this.host, 'Accelerometer', (reading) => reading),
  };
}
