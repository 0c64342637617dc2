import { Node, type Prefab, placeInRow, sprite } from '../../stage';
import { Level_PIM_Sheep, Level_PIM_Sheep2, Level_PIM_Sheep3 } from './Level_PIM_Sheep';

const images = { openImg: 'things/door-open', closeImg: 'things/door' } as const;

/** The back of the pen, a door in its front, and a sheep outside. */
function pen(...more: Node[]) {
  const rail = (y: number, order: number, gap: number) => {
    const sides = [-1, 1].flatMap((side) =>
      [0, 1].map((i) => sprite('things/fence', { x: side * (gap + 62 + 124 * i), width: 124 })),
    );
    return new Node('rail', { y, order }, ...sides);
  };
  const door = sprite('things/door', { name: 'door', y: -40, height: 240, order: -1 });
  const sheep = new Node(
    'sheep',
    { y: -320, width: 150, height: 190, order: 1 },
    sprite('figures/sheep', { height: 180 }),
  );
  const back = new Node(
    'back',
    { y: 200, order: -3 },
    ...[0, 1, 2, 3, 4].map(() => sprite('things/fence', { width: 124 })),
  );
  placeInRow(back.children, 0);
  return {
    level: new Node('level', {}, back, rail(-90, 0, 78), door, sheep, ...more),
    door,
    sheep,
  };
}

export const prefabs: Record<string, Prefab> = {
  Level_PIM_Sheep1: () => {
    const { level, ...parts } = pen();
    return level.add(Level_PIM_Sheep, { ...parts, ...images });
  },
  Level_PIM_Sheep2: () => {
    const fence = sprite('things/fence', { name: 'slide', x: 200, y: 340, width: 210 });
    const { level, ...parts } = pen(fence);
    return level.add(Level_PIM_Sheep2, { ...parts, ...images, fence });
  },
  Level_PIM_Sheep3: () => {
    const { level, ...parts } = pen(sprite('figures/wolf-sad', { x: -260, y: -360, height: 190 }));
    return level.add(Level_PIM_Sheep3, { ...parts, ...images });
  },
};
