import { sprite } from '../../stage';
import type { PlayerCircular } from './PlayerCircular';
import type { Shoal } from './Shoal';

/** The whole school melts into the dragon, which leaves before the result is shown. */
export function raiseDragon({ fish, place, radius }: PlayerCircular, shoal: Shoal): void {
  shoal.melt(fish, place, 0.5, 0.2);
  const dragon = sprite('goods/dragon', { ...place, height: 4 * radius });
  const { scale } = dragon;
  dragon.scale = 0;
  shoal.node.append(dragon);
  dragon
    .tween()
    .wait(0.45)
    .to(0.6, { scaleX: scale, scaleY: scale }, 'backOut')
    .wait(0.8)
    .call(() => dragon.destroy());
}
