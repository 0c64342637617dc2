import { Component, type PictureName, Sprite } from '../stage';

const PAGE_SECONDS = 0.033;

/** Shows one of a fixed list of pictures: poses of somebody, states of a thing. */
export class ChangeImgUtil extends Component<{ pictures: readonly PictureName[]; loop?: boolean }> {
  private index = 0;
  private flip = (): void => {};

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

  /**
   * Turns the pages between the first and the last one again and again, each for so many thirtieths
   * of a second. After the period, in seconds, it begins anew.
   */
  onPlay(speed: number, period: number): void {
    this.onStop();
    let played = 0;
    this.flip = () => {
      played += PAGE_SECONDS * speed;
      const isOver = played >= period;
      if (isOver) played = 0;
      if (isOver || this.index >= this.given.pictures.length - 2) this.index = 0;
      this.next();
    };
    this.every(PAGE_SECONDS * speed, this.flip);
  }

  onStop(): void {
    this.cancel(this.flip);
  }

  private turn(way: number): void {
    const { length } = this.given.pictures;
    const goal = this.index + way;
    if (this.given.loop) this.changeImgById((goal + length) % length);
    else if (goal >= 0 && goal < length) this.changeImgById(goal);
  }
}
