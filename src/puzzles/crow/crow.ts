import { Component, Node, type PictureName, Sprite, sprite } from '../../stage';

const HEIGHT = 230;

/** What it can be seen doing; the wings beat where there are two pictures. */
const poses = {
  Normal: ['crow/normal'],
  FlyCe: ['crow/fly-up', 'crow/fly-down'],
  FlyBack: ['crow/back-up', 'crow/back-down'],
  Dream: ['crow/asleep'],
  DrinkBack: ['crow/drink-back'],
  Drink: ['crow/drink'],
  Nu: ['crow/angry'],
} satisfies Record<string, PictureName[]>;

export type Pose = keyof typeof poses;

class Beat extends Component<{ pictures: readonly PictureName[] }> {
  private turn = 0;

  override start(): void {
    const { pictures } = this.given;
    this.every(0.1, () => {
      this.turn++;
      this.node.need(Sprite).picture = pictures[this.turn % pictures.length];
    });
  }
}

/** All poses lie in one place; one of them is seen. */
export const crow = (place: { x: number; y: number }): Node =>
  new Node(
    'crow',
    { ...place, width: HEIGHT, height: HEIGHT, order: 3 },
    ...Object.entries(poses).map(([name, pictures]) => {
      const pose = sprite(pictures[0], { name, height: HEIGHT, active: name === 'Normal' });
      return pictures.length > 1 ? pose.add(Beat, { pictures }) : pose;
    }),
  );
