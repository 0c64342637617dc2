import type { AppMessage } from '../miniApp';
import type { NativeHost } from './globals';
import { HostApp } from './HostApp';
import { settings } from './settings';

/** The app for Android and iOS around the game. */
export class nativeApi extends HostApp {
  constructor(private readonly host: NativeHost) {
    super();
  }

  fullScreenVideo(): void {
    if (this.host.os === 'iOS')
      this.host.callStaticMethod('RootViewController', 'loadFullScreenVideo', '');
  }

  override tellApp(message: AppMessage): void {
    if (this.host.os === 'Android')
      this.host.callStaticMethod(settings.androidActivity, message, '()V');
  }
}
