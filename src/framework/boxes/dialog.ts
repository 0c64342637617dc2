import { Blocker, Button, Component, click, drawing, Newcomer, Node } from '../../stage';
import { colours } from '../parts';

/** Far enough over the edges of the tallest phone. */
const VEIL = 2600;

/** Dims what lies below and keeps every touch away from it. */
export const veil = (opacity = 255, alpha = 0.6): Node =>
  drawing(
    { name: 'veil', width: 750, height: VEIL, opacity },
    { box: { x: -375, y: -VEIL / 2, width: 750, height: VEIL }, fill: colours.night, alpha },
  ).add(Blocker);

/** A node that holds a dialog's panel over a veil. */
export const dialog = (name: string, panel: Node, alpha?: number): Node =>
  new Node(name, {}, veil(0, alpha), panel).add(Newcomer);

/** Nothing on it can be tapped any more; for what is on its way out. */
export function disarm(node: Node): void {
  for (const button of node.getAllBelow(Button)) button.enabled = false;
}

/** The hop with which dialogs come and go. A node that is gone does nothing and never reports. */
export function showHideDialogAnimation(node: Node, show: boolean, onDone?: () => void): void {
  if (!node.isValid) return;
  const [up, down] = show ? [0.117, 0.143] : [0.143, 0.117];
  if (show) node.scale = 0;
  const size = show ? 1 : 0;
  node
    .tween()
    .together(
      (grow) => grow.to(0.26, { scaleX: size, scaleY: size }),
      (hop) => hop.by(up, { y: 250 }, 'cubicOut').by(down, { y: -250 }, 'cubicIn'),
    )
    .call(() => onDone?.());
}

/** Seconds for which a dialog that has gone from sight still takes an impatient second tap. */
const AFTERGLOW = 0.1;

/** Base of the dialogs: the panel hops in over the veil, and out again when it closes. */
export abstract class Dialog<Given extends object = object> extends Component<
  Given & { panel: Node }
> {
  private closing = false;

  get isOpen(): boolean {
    return !this.closing;
  }

  /** A tap beside the panel means the way back, if there is one. */
  override onLoad(): void {
    const beside = click<Dialog>(Dialog, 'onTapBeside');
    this.node.child('veil')?.add(Button, { click: beside });
    this.given.panel.add(Blocker);
  }

  onTapBeside(): void {
    const buttons = this.node.getAllBelow(Button);
    buttons.find((button) => button.click?.isBack)?.tap();
  }

  override start(): void {
    this.node.child('veil')?.tween().to(0.2, { opacity: 255 });
    showHideDialogAnimation(this.given.panel, true);
  }

  hideAction(): void {
    if (this.closing) return;
    this.closing = true;
    disarm(this.node);
    this.node.child('veil')?.tween().to(0.26, { opacity: 0 });
    showHideDialogAnimation(this.given.panel, false, () =>
      this.node
        .tween()
        .wait(AFTERGLOW)
        .call(() => this.node.destroy()),
    );
  }
}
