import { background, button } from '../../framework/parts';
import { task } from '../../shell/levels';
import { click, Node, type Prefab, sprite, stage, text } from '../../stage';
import { fightMode } from './fightMode';
import { MUTED, pad } from './nineSpace';
import { PadLevel } from './PadLevel';
import { pinZiMode } from './pinZiMode';
import { slots } from './slots';

/** The pad, and below it what it has read and the button that accepts it. */
function writingDesk() {
  const foot = { y: 210 - stage.height / 2 + stage.extraHeight / 8 };
  // In the middle of what the title, or the slots in its place, leave free.
  const y = (foot.y + 55 + stage.height / 2 - 298) / 2;
  const lbDesc = text('', { name: 'lbDesc', size: 40, color: MUTED, y: 5 });
  const ziCom = pad(lbDesc, { x: 0, y });
  const said = new Node(
    'said',
    { x: -125, ...foot },
    sprite('ui/card', { width: 438, height: 104 }),
    lbDesc,
  );
  const btOk = button({
    name: 'btOk',
    colour: 'green',
    label: 'OK',
    size: 56,
    x: 230,
    ...foot,
    width: 230,
    click: click<PadLevel>(PadLevel, 'onBtnOk'),
  });
  return { said, ziCom, btOk };
}

const pinZiScene: Prefab = () => {
  const { said, ziCom, btOk } = writingDesk();
  return new Node('Canvas', {}, background('paper'), task(), said, ziCom, btOk).add(pinZiMode, {
    ziCom,
    btOk,
  });
};

const fightScene: Prefab = () => {
  const { said, ziCom, btOk } = writingDesk();
  const card = slots({ y: stage.height / 2 - 212 });
  const [, ndAnswerList] = card.children;
  return new Node('Canvas', {}, background('paper'), task(), said, ziCom, btOk, card).add(
    fightMode,
    {
      ziCom,
      btOk,
      ndAnswerList,
    },
  );
};

export const scenes: Record<string, Prefab> = { pinZiMode: pinZiScene, fightMode: fightScene };
