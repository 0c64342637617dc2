import { settings } from '../framework/hosts/settings';
import { ossService } from '../framework/ossService';
import type { Sprite } from '../stage';
import { remotePicture } from '../stage/pictures';

/** Where the icon of another game lies, beside the remote configuration. */
export const getPlatformJumpUrl = (icon: string): string =>
  `${settings.configuration.replace('.json', '/').replace('#', ossService.getPlatform())}${icon}.jpg`;

/** Draws it into a picture, which stays as it is until the icon has come. */
export function showOssPathMiniGameJumpIcon(icon: string, picture: Sprite): void {
  picture.picture = remotePicture(getPlatformJumpUrl(icon), picture.node);
}
