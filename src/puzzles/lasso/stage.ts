import { actor, type Who } from '../../kit/actors';
import { Impact } from '../../kit/bodies';
import { drawStage, timer } from '../../kit/draw';
import { MazePan } from '../../kit/pen';
import { drawing, Node, type NodeProps, type PictureName, sprite } from '../../stage';
import { Body, Collider, Rope } from '../../stage/physics';
import { elastic, lasso } from './Lasso';
import { Level_JOT_DLShouShengHJ } from './LassoLevel';

type Sized = NodeProps & { size?: number };

/** Lies on the ground, seen from above, and slides when it is pulled. */
export const thing = (picture: PictureName, { size = 100, ...props }: Sized): Node =>
  new Node('thing', { ...props, width: size, height: size }, sprite(picture, { width: size }))
    .add(Body, { linearDamping: 2, angularDamping: 4 })
    .add(Collider, { shape: { circle: size * 0.42 }, friction: 0.1 })
    .add(Impact, { sound: 'knock', from: 60 });

const roper = (who: Who, props: NodeProps): Node =>
  actor(who, { height: 150, ...props })
    .add(Body, { type: 'static' })
    .add(Collider, { shape: { circle: 50 }, group: 'roper' })
    .add(Rope, elastic);

interface Scene {
  who: NodeProps & { who: Who };
  wanted: Node[];
  others?: Node[];
  around?: Node[];
}

export function corral({ who: { who, ...place }, wanted, others = [], around = [] }: Scene): Node {
  const jcNode = roper(who, place);
  const xtNode = new Node('xtNode', {}, ...wanted);
  const zawNode = new Node('zawNode', {}, ...others);
  const panNode = new Node('pan').add(MazePan);
  const rope = lasso(jcNode, 6);
  const draw = drawing({ name: 'Draw' });
  const ends = drawing({ name: 'ends' });
  const layers = [...around, zawNode, xtNode, ends, draw, rope, jcNode, panNode];
  const phyStage = drawStage(...layers);
  const timeLess = timer();
  const given = { phyStage, draw, panNode, xtNode, zawNode, jcNode, rope, ends, timeLess };
  return new Node('corral', {}, phyStage, timeLess).add(Level_JOT_DLShouShengHJ, given);
}
