import { Button, type Node } from '../../stage';

/** Seconds from the press until it begins to click on, and from each click to the next. */
const PATIENCE = 0.5;
const PACE = 0.1;

/** A button that goes on clicking for as long as it is held. */
export class comButton extends Button {
  protected override press(down: boolean): void {
    super.press(down);
    this.cancelAll();
    if (this.pressed) this.every(PACE, () => this.clickOn(), { first: PATIENCE + PACE });
  }

  private clickOn(): void {
    if (this.interactable) {
      this.emitClick();
      this.onTap();
    } else this.press(false);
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
