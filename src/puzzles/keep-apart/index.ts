import { ChangeImgUtil } from '../../framework/ChangeImgUtil';
import { background, colours } from '../../framework/parts';
import { actor } from '../../kit/actors';
import { cutMeat_yzj } from '../../kit/cut';
import { fromEach } from '../../kit/fromEach';
import { Guide } from '../../kit/guide';
import { Label, Node, type PictureName, type Prefab, sprite, stage, text } from '../../stage';
import { type Board, boards, type Place, pointAt } from './boards';
import { ground, rounded } from './ground';
import { bushOver, Hideout } from './Hideout';
import { jot_cutPolygonAni } from './jot_cutPolygonAni';

/** No knife may come closer to an animal's middle: a share of its height. */
const SAFE = 0.36;
/** What boards are drawn for; on higher screens the islands are longer. */
const SPACE = { height: 800, outside: 534 };

/** What makes those happy who have a piece for themselves. */
const treats: Record<Board['who'], PictureName> = {
  orangutan: 'things/banana',
  pig: 'things/apple',
};

/** Two clouds of dust that take turns. */
const brawl = (): Node =>
  sprite('things/smoke', { name: 'brawl', width: 158, order: 999 }).add(ChangeImgUtil, {
    pictures: ['things/smoke', 'things/explosion'],
    loop: true,
  });

function animalsOn({ who, tall, grounds, animals, maxCutNum = 2, ...board }: Board): Node {
  const stretch = Math.min(1.4, (stage.height - SPACE.outside) / SPACE.height);
  const dituNode = new Node(
    'dituNode',
    { y: -72, scaleY: stretch },
    ...grounds.map(({ corners, round, marks }) =>
      ground(rounded(corners.map(pointAt), round), marks),
    ),
  );
  const stand = ([x, y]: Place): Node => {
    const place = { x, y: y * stretch - tall / 2 };
    const animal = actor(who, { ...place, height: tall, order: -y }).add(cutMeat_yzj);
    return Object.assign(animal, { name: 'Orang', width: 2 * SAFE * tall });
  };
  const OrangNode = new Node('OrangNode', { y: dituNode.y, order: 1 }, ...animals.map(stand));
  const maxLabel = text('', { name: 'maxLabel', size: 34, color: colours.ink, y: 4 });
  const pill = { x: -220, y: stage.height / 2 - 262, order: 2 };
  const level = new Node(
    'keepApart',
    {},
    background('water'),
    dituNode,
    OrangNode,
    new Node('cuts', pill, sprite('ui/pill', { width: 260, height: 64 }), maxLabel),
  );
  const given = {
    dituNode,
    OrangNode,
    maxCutNum,
    brawl,
    treat: treats[who],
    maxLabel: maxLabel.need(Label),
  };
  const { firstCut, hidden } = board;
  if (hidden) {
    const hider = stand(hidden);
    OrangNode.append(hider);
    return level.add(Hideout, { ...given, hider, bush: bushOver(hider) });
  }
  const way = firstCut?.map((place) => dituNode.toWorld(pointAt(place)));
  level.attach(new jot_cutPolygonAni(given));
  return way ? level.add(Guide, { way }) : level;
}

export const prefabs: Record<string, Prefab> = fromEach(boards, (board) => () => animalsOn(board));
