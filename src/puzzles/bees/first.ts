import { hive } from '../../kit/bees';
import { ground } from '../../kit/bodies';
import type { Prefab } from '../../stage';
import { swarm } from './swarm';

/** In the open. */
export const Level_JOT_DrawLineMF1: Prefab = () =>
  swarm(
    { who: 'chick', x: 330, y: 240, height: 190 },
    ground({ top: 240 }),
    hive({ x: 610, y: 830 }),
  );
