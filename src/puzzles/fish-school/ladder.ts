import { Node, type NodeProps, sprite } from '../../stage';
import { figure } from './Figure';
import { FishConfig, FishLevel } from './FishConfig';

/** From the smallest fish to the dragon, in two rows. What is still to come after the best one is pale. */
export const ladder = (place: NodeProps, best: number = FishLevel.LENGTH): Node =>
  new Node(
    'ladder',
    place,
    ...[...FishConfig.keys(), FishLevel.LENGTH].map((level) => {
      const step = {
        x: ((level % 5) - 2) * 114,
        y: level < 5 ? 68 : -68,
        opacity: level > best ? 80 : 255,
      };
      return level === FishLevel.LENGTH
        ? sprite('things/dragon', { ...step, height: 104 })
        : figure(level, 74 + 6 * level, step);
    }),
  );
