import { Component, type Node, sprite, text } from '../../stage';
import { colours } from '../parts';
import { dialog } from './dialog';

/** Quick loads are over before anybody sees it; touches wait from the first moment on. */
const HIDDEN = 0.25;

class Loading extends Component<{ card: Node }> {
  override start(): void {
    const { card } = this.given;
    const fadeIn = (node?: Node) => node?.tween().wait(HIDDEN).to(0.15, { opacity: 255 });
    fadeIn(card);
    fadeIn(this.node.child('veil'));
    card
      .child('ndIcon')
      ?.tween()
      .by(0.3, { y: 26 }, 'quadOut')
      .by(0.3, { y: -26 }, 'quadIn')
      .forever();
  }
}

export function kvLoading(words: string): Node {
  const card = sprite('ui/card', { width: 300, height: 250, opacity: 0 });
  card.append(
    sprite('figures/head-man', { name: 'ndIcon', height: 110, y: 20 }),
    text(words, { name: 'lbLoadText', size: 36, color: colours.ink, y: -70 }),
  );
  return dialog('kvLoading', card).add(Loading, { card });
}
