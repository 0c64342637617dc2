import { type Reading, type Sensor, stage } from '../../stage';
import { HostApp } from './HostApp';

const BUZZ_MS = 15;

/** A page in a browser, on a phone or a computer. */
export class h5Api extends HostApp {
  override vibrate(): void {
    stage.device.vibrate(BUZZ_MS);
  }

  override shareAppMessage({ title = 'Nogginvale' }: { title?: string }): void {
    stage.device.share(title);
  }

  override sense(sensor: Sensor, hear: (reading: Reading) => void): () => void {
    return stage.device.sense(sensor, hear);
  }

  override isOnItsHead({ y }: Reading): boolean {
    return y < -9.5;
  }
}
