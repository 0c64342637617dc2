import { Component, drawing, Node, type NodeProps, type PictureName, sprite } from '../../stage';

/** What stands beside a road passes by, from the left to the right. */
export class Scenery extends Component<{ speed: number; length: number }> {
  /** 1 at full speed, 0 when the car stands. */
  pace = 1;

  override update(seconds: number): void {
    const { length, speed } = this.given;
    for (const thing of this.node.children) {
      thing.x += speed * this.pace * seconds;
      if (thing.x > length / 2) thing.x -= length;
    }
  }
}

const LENGTH = 1200;

const row = (place: NodeProps, speed: number, things: Node[]): Node => {
  for (const [i, thing] of things.entries()) thing.x = (i / things.length - 0.5) * LENGTH;
  return new Node('row', place, ...things).add(Scenery, { speed, length: LENGTH });
};

const standing = (height: number, ...pictures: PictureName[]): Node[] =>
  pictures.map((picture) => sprite(picture, { height, anchorY: 0 }));

/** A road with its dashes below `y`, and trees that stand farther up. */
export function drivingPast(y: number, height: number, trees: number): Node {
  const dash = () =>
    drawing(
      { y: -height / 2 },
      { box: { x: -50, y: -8, width: 100, height: 16 }, corner: 8, fill: 0xfff6dc },
    );
  const hill = drawing(
    { y: trees + 14 },
    { box: { x: -400, y: -900, width: 800, height: 900 }, fill: 0xa4e06d },
  );
  const road = drawing(
    { y },
    { box: { x: -400, y: -900, width: 800, height: 900 }, fill: 0x8fd35e },
    { box: { x: -400, y: -height, width: 800, height: height + 8 }, fill: 0xfffaf0 },
    { box: { x: -400, y: -height + 8, width: 800, height: height - 8 }, fill: 0xa99bc4 },
  );
  return new Node(
    'past',
    {},
    hill,
    row({ y: trees }, 330, [
      ...standing(330, 'tricks/tree', 'tricks/fir'),
      ...standing(120, 'things/bush'),
      ...standing(300, 'tricks/house', 'tricks/tree'),
    ]),
    road,
    row({ y }, 900, [dash(), dash(), dash(), dash(), dash()]),
  );
}
