import { background, colours } from '../../framework/parts';
import { freeRoom } from '../../kit/room';
import { drawing, Node, type Prefab } from '../../stage';
import { crumbs, type Field, stripes } from './fields';
import { ball, lens } from './lens';
import { level_8, level_9 } from './level_9';

function fieldOfBalls(field: Field, Level: typeof level_9): Node {
  const { middle, height } = freeRoom();
  const magnifier = lens(field);
  const dots = field.crumbs.map(({ x, y }) => ({
    circle: { x, y },
    radius: 6,
    fill: colours.locked,
  }));
  const table = new Node(
    'field',
    { width: 750, height: height + 60, y: middle },
    ...field.balls.map(ball),
    drawing({}, ...dots),
    magnifier,
  );
  return new Node('balls', {}, background('paper'), table).add(Level, {
    field,
    table,
    magnifier,
  });
}

export const prefabs: Record<string, Prefab> = {
  level_9: () => fieldOfBalls(crumbs, level_9),
  level_8: () => fieldOfBalls(stripes, level_8),
};
