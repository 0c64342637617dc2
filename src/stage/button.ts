import { Component, type ComponentClass } from './component';
import { guarded, log } from './log';
import { clock } from './loop';
import type { Node } from './node';

type MethodName<C> = {
  [K in keyof C]-?: C[K] extends (...given: never[]) => unknown ? K : never;
}[keyof C];

/** Names a component near the button and what to call on it; so a copied button acts on the copy. */
export interface Click {
  type: ComponentClass;
  method: string;
  /** Handed to the method. */
  data?: string;
  /** The phone's back key taps the button, too. */
  isBack?: boolean;
}

export const click = <C extends Component>(
  type: ComponentClass<C>,
  method: MethodName<C> & string,
  data?: string,
): Click => ({ type, method, data });

/** The same for the button with which the player leaves a page. */
export const clickBack = <C extends Component>(
  type: ComponentClass<C>,
  method: MethodName<C> & string,
): Click => ({ type, method, isBack: true });

/** The component that a click means: the nearest one, looking further up the tree each time. */
function nearest(node: Node | null, type: ComponentClass): Component | undefined {
  return node ? (node.getBelow(type) ?? nearest(node.parent, type)) : undefined;
}

/** Seconds. */
const HASTE = 0.4;

/**
 * For what comes over the screen by itself: its buttons are deaf for a moment, since a finger that
 * is there so soon meant what stood in their place before.
 */
export class Newcomer extends Component {
  private arrival = 0;

  override onEnable(): void {
    this.arrival = clock.steps;
  }

  get isNew(): boolean {
    return clock.steps < this.arrival + HASTE * 60;
  }
}

export type ButtonLook = 'normal' | 'pressed' | 'refused' | 'disabled';

export class Button extends Component<{
  click?: Click;
  disabled?: boolean;
  /** Acts when the finger comes down, not when it is lifted: for what is pressed again and again. */
  early?: boolean;
}> {
  /** Told when the button is pressed down, released or switched, to change its looks. */
  onLook: (look: ButtonLook) => void = () => {};
  /** Told after each tap, unless the button acts early. */
  onTap: () => void = () => {};
  protected pressed = false;
  private refused = false;

  override onLoad(): void {
    this.node.onTouch(
      {
        keep: true,
        start: () => this.press(true),
        end: () => this.release(true),
        cancel: () => this.release(false),
      },
      this,
    );
    this.look();
  }

  get interactable(): boolean {
    return !this.given.disabled;
  }
  set interactable(on: boolean) {
    this.given.disabled = !on;
    this.look();
  }

  /** It answers nothing yet. What is pressed again and again always does. */
  get isNew(): boolean {
    return !this.given.early && this.node.getAbove(Newcomer)?.isNew === true;
  }

  /** What was asked for can't be done now. That is seen, also when the finger has left already. */
  refuse(): void {
    this.refused = this.pressed;
    this.onLook('refused');
  }

  /** Does what was refused, if the finger still rests there. */
  retry(): void {
    if (!this.refused) return;
    this.refused = false;
    this.look();
    this.emitClick();
  }

  get click(): Click | undefined {
    return this.given.click;
  }
  set click(click: Click | undefined) {
    this.given.click = click;
  }

  tap(): void {
    this.press(true);
    this.release(true);
  }

  /** Does what a tap does. */
  emitClick(): void {
    if (!this.click) return;
    const { type, method, data } = this.click;
    const target = nearest(this.node, type);
    const run = target && Reflect.get(target, method);
    if (target && typeof run === 'function')
      guarded(target.label, () => run.call(target, data, this));
    else log.error(this.label, `finds no ${type.name}.${method}`);
  }

  protected press(down: boolean): void {
    this.pressed = down && this.interactable && this.enabled && !this.isNew;
    this.refused = false;
    this.look();
    if (this.pressed && this.given.early) this.emitClick();
  }

  private release(over: boolean): void {
    // Another finger may have done something since that allows no further tap.
    const clicked = this.pressed && over && this.interactable && this.enabled;
    this.press(false);
    if (!clicked || this.given.early) return;
    this.emitClick();
    this.onTap();
  }

  private look(): void {
    const touched = this.refused ? 'refused' : this.pressed ? 'pressed' : 'normal';
    this.onLook(this.interactable ? touched : 'disabled');
  }
}

/** Lets no touch through to what lies below its node. */
export class Blocker extends Component {
  override onLoad(): void {
    this.node.onTouch({ keep: true }, this);
  }
}
