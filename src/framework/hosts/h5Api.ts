import { log, type Reading, type Sensor, stage } from '../../stage';
import { HostApp } from './HostApp';

const BUZZ_MS = 15;

/** There is no sound recorder; it only takes its time. */
const soundRecord = () => stage.tween({}).wait(1).end();

/** A page in a browser, on a phone or a computer. */
export class h5Api extends HostApp {
  protected override readonly answers = {
    login: () => ({ code: null }),
    addShortcut: () => {
      log.info('h5 添加桌面');
      return true;
    },
    navigateToMiniGame: (target: object) => log.info('h5 跳转到其他小游戏', target),
    StopRecordSound: soundRecord,
    PlayLastRecordSound: soundRecord,
  };

  override vibrate(): void {
    stage.device.vibrate(BUZZ_MS);
  }

  override shareAppMessage({ title = 'Nogginvale' }: { title?: string }): void {
    stage.device.share(title);
  }
  override canShareApp(): boolean {
    return stage.device.canShare();
  }

  override sense(sensor: Sensor, hear: (reading: Reading) => void): () => void {
    return stage.device.sense(sensor, hear);
  }

  override isOnItsHead({ y }: Reading): boolean {
    return y < -9.5;
  }
}
