import { miniGameService } from '../framework/miniGameService';
import { roundButton } from '../framework/parts';
import { click, type Node, type Point } from '../stage';
import { SceneLevel } from './SceneLevel';

/** Lets the player of a `SceneLevel` show his friends what he does. Some hosts share nothing. */
export function shareButton(place: Point): Node {
  const app = miniGameService.getAppApiInstance();
  return roundButton({
    name: 'share',
    colour: 'white',
    sign: 'ui/sign-share',
    ...place,
    active: app.isHaveShareVideo() || app.canShareApp(),
    click: click<SceneLevel>(SceneLevel, 'onBtnHelp'),
  });
}
