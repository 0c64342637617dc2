import type { Who } from '../../kit/actors';
import { mafengMan } from '../../kit/bees';
import { sides } from '../../kit/bodies';
import { drawStage, solidActor } from '../../kit/draw';
import { JOT_gaizi_dog } from '../../kit/JOT_gaizi_dog';
import { Node, type Point, sprite } from '../../stage';
import { Body } from '../../stage/physics';
import { JOT_gaizi } from './JOT_gaizi';
import { Level_JOT_DrawLineMF, type SwarmRules } from './Level_JOT_DrawLineMF';
import { Level_JOT_DrawLineMF0 } from './Level_JOT_DrawLineMF0';
import { Level_JOT_gazi } from './Level_JOT_gazi';
import { Level_JOT_MF_xl } from './Level_JOT_MF_xl';
import { balloon, tether } from './places';

/** Whoever is pushed against them is still to be seen whole: his picture is wider than his body. */
const edges = () => sides(25, 'edge');

interface Victim extends Point {
  who: Who;
  height?: number;
  /** A second one is to be protected, too. */
  friend?: Point;
  /** He turns somersaults. */
  tumbles?: boolean;
  /** The bees find ways around corners. */
  clever?: boolean;
  /** They hang on balloons, which burst when play begins. */
  floats?: boolean;
}

/** Somebody stands somewhere, and bees will come. */
export function swarm(
  { who, x, y, height = 190, friend, floats, clever, tumbles, ...rules }: Victim & SwarmRules,
  ...things: Node[]
): Node {
  const victim = (place: Point): Node => {
    const man = solidActor(who, { ...place, height, density: 0.5 });
    man.need(Body).fixedRotation = !tumbles;
    man.add(mafengMan, { isRota: tumbles });
    man.name = 'Man';
    return man;
  };
  const protectedMan2 = friend && victim(friend);
  const floating = floats ? [{ x, y }, friend ?? []].flat() : [];
  const balloons = floating.map((feet) => balloon({ x: feet.x, y: feet.y + height }));
  const protectedMan = victim({ x, y });
  const men = protectedMan2 ? [protectedMan2, protectedMan] : [protectedMan];
  const phyStage = drawStage(...edges(), ...things, ...balloons, ...men);
  const usual = rules.tanhuangNode ? Level_JOT_DrawLineMF0 : Level_JOT_DrawLineMF;
  const level = clever ? Level_JOT_MF_xl : usual;
  const given = { ...rules, phyStage, protectedMan, protectedMan2 };
  return new Node('swarm', {}, phyStage).add(level, given);
}

interface Chase {
  dog: Point;
  bully: Point;
  speed: number;
  /** He is tied to a stake. */
  tied?: boolean;
}

/** Dust, with a nose here and a shoe there. */
function scuffle(): Node {
  const dust = (way: number, ...bits: Node[]) =>
    new Node(
      'dust',
      { scaleX: way },
      sprite('things/cloud', { width: 260, color: 0xf6e6cc }),
      ...bits,
    );
  return new Node(
    'dajiaAni',
    { x: -50, scale: 0.8, active: false },
    dust(
      1,
      sprite('figures/head-dog', { x: -84, y: 46, height: 70, angle: 35 }),
      sprite('things/shoe', { x: 92, y: 44, height: 60, angle: 60 }),
      sprite('things/star', { x: 6, y: 92, height: 44 }),
    ),
    dust(
      -1,
      sprite('things/fist', { x: 92, y: 40, height: 70, angle: -50 }),
      sprite('figures/head-dog', { x: -76, y: 60, height: 70, angle: 25 }),
      sprite('things/star', { x: -30, y: 88, height: 36 }),
    ),
  );
}

/** A dog waits somewhere, and a bully comes from the left. */
export function chase(
  { dog, bully, speed, tied, ...rules }: Chase & SwarmRules,
  ...things: Node[]
): Node {
  const rope = tied ? tether(bully) : undefined;
  const hunter = solidActor('bully', { ...bully, height: 190 }).add(JOT_gaizi, {
    linearVelocity: speed,
    rope,
  });
  const dajiaAni = scuffle();
  const protectedMan = solidActor('dog', { ...dog, height: 160 }).add(JOT_gaizi_dog, { dajiaAni });
  protectedMan.append(dajiaAni);
  const phyStage = drawStage(...edges(), ...things, ...(rope ? [rope] : []), hunter, protectedMan);
  const given = { isDoubleDraw: true, ...rules, phyStage, protectedMan };
  return new Node('chase', {}, phyStage).add(Level_JOT_gazi, given);
}
