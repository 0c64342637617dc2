/*
 * A button that opens the host's box of other games, and a variant shown only when a tunable is 1.
 * That flag is read once, as the button is built, and comes after the caller's props, so they
 * can't override it.
 */
import { gameConfig } from '../framework/gameConfig';
import { miniGameService } from '../framework/miniGameService';
import { button } from '../framework/parts';
import { Component, click, type Node, type NodeProps } from '../stage';

class BoxAdBtn extends Component {
  OnBtnSelf(): void {
    miniGameService.getAppApiInstance().showAppBoxAD();
  }
}

/** Opens the host's box of other games. */
export const boxAdButton = (props: NodeProps & { name?: string } = {}): Node =>
  button({
    name: 'BoxAdBtn',
    colour: 'violet',
    label: '更多游戏',
    width: 290,
    ...props,
    click: click(BoxAdBtn, 'OnBtnSelf'),
  }).add(BoxAdBtn);

/** The same where the tunables want it. */
export const moreGameButton = (place: NodeProps = {}): Node =>
  boxAdButton({ name: 'MoreGameBtn', ...place, active: gameConfig.MORE_GAME_SWICH === 1 });
