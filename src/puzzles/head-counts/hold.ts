import { Button, type Node } from '../../stage';

/** Seconds from the press until it begins to click on, and from each click to the next. */
const PATIENCE = 0.5;
const PACE = 0.1;

/** A button that goes on clicking for as long as it is held. */
export class comButton extends Button {
  private hasRepeated = false;

  protected override press(down: boolean): void {
    super.press(down);
    this.cancelAll();
    this.hasRepeated = false;
    if (this.pressed) this.every(PACE, () => this.clickOn(), { first: PATIENCE + PACE });
  }

  private clickOn(): void {
    if (this.interactable) {
      this.hasRepeated = true;
      this.emitClick();
      this.onTap();
    } else this.press(false);
  }

  /** Whoever has held it lets go at the number that he wants. */
  protected override release(over: boolean): void {
    super.release(over && !this.hasRepeated);
  }

  override onDisable(): void {
    this.press(false);
  }
}

/** Lets a finished button click on while it is held. */
export function holdable(node: Node): Node {
  const plain = node.need(Button);
  node.removeComponent(plain);
  return node.add(comButton, plain.given);
}
