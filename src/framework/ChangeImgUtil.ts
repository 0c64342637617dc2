import { Component, type PictureName, Sprite } from '../stage';

/** Shows one of a fixed list of pictures: poses of somebody, states of a thing. */
export class ChangeImgUtil extends Component<{ pictures: readonly PictureName[]; loop?: boolean }> {
  private index = 0;

  get nowIdx(): number {
    return this.index;
  }

  changeImgById(index: number): void {
    this.index = index;
    this.node.need(Sprite).picture = this.given.pictures[index];
  }

  /** One forward. At the end it stays, or begins again when it loops. */
  next(): void {
    this.turn(1);
  }
  last(): void {
    this.turn(-1);
  }

  private turn(way: number): void {
    const { length } = this.given.pictures;
    const goal = this.index + way;
    if (this.given.loop) this.changeImgById((goal + length) % length);
    else if (goal >= 0 && goal < length) this.changeImgById(goal);
  }
}
