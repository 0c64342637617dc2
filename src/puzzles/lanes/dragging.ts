import { raise } from '../../kit/carry';
import { Component, type Point, plus } from '../../stage';

/** Follows a finger, and tells where it was let go. */
export abstract class Dragged<Given extends object> extends Component<Given> {
  protected isDragged = false;

  override onLoad(): void {
    const { node } = this;
    const parent = () => node.parent ?? node;
    let from = node.position;
    const lift = () => {
      if (!this.isDragged) return;
      this.isDragged = false;
      this.dropped();
    };
    node.onTouch(
      {
        move: (touch) => {
          if (!this.mayDrag()) return;
          if (!this.isDragged) {
            from = node.position;
            this.lifted();
          }
          this.isDragged = true;
          this.moved(plus(node.position, touch.movedIn(parent())));
        },
        lift,
        lose: () => {
          if (this.isDragged) node.position = from;
          lift();
        },
      },
      this,
    );
  }

  protected abstract mayDrag(): boolean;
  protected abstract dropped(): void;

  protected lifted(): void {
    raise(this.node, true);
  }

  protected moved(place: Point): void {
    this.node.position = place;
  }
}
