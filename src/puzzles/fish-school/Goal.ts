import { colours, popIn } from '../../framework/parts';
import { Component, Node, type NodeProps, sprite } from '../../stage';
import { figure } from './Figure';
import { FishLevel } from './FishConfig';
import { GROUP } from './PlayerCircular';

const HEIGHT = 88;
const STEP = 72;

/** Three of the school's largest fish, and what they become. Those that are missing are pale. */
export class Goal extends Component<{ icons: Node }> {
  private level = -1;

  show(level: number, count: number): void {
    const { icons } = this.given;
    if (level !== this.level) {
      this.level = level;
      icons.destroyChildren();
      const place = (i: number) => ({ x: (i - 1.9) * STEP, angle: -14 });
      for (let i = 0; i < GROUP; i++) icons.append(figure(level, 66, place(i)));
      icons.append(nextAfter(level, { x: 2 * STEP }));
      popIn(icons);
    }
    const fish = icons.children.filter((icon) => icon.isValid);
    for (let i = 0; i < GROUP; i++) fish[i].opacity = i < count ? 255 : 90;
  }
}

/** After the largest fish comes the dragon. */
const nextAfter = (level: number, place: NodeProps): Node =>
  level + 1 === FishLevel.LENGTH
    ? sprite('things/dragon', { ...place, height: 84 })
    : figure(level + 1, 84, place);

export function goal(place: NodeProps): Node {
  const width = 400;
  const icons = new Node('icons');
  return new Node(
    'goal',
    { ...place, active: false },
    sprite('ui/pill', { width, height: HEIGHT + 14 }),
    sprite('ui/sign-play', { x: 1.15 * STEP - 4, height: 34, color: colours.green }),
    icons,
  ).add(Goal, { icons });
}
