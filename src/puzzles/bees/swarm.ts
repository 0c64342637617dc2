import { countdown } from '../../framework/parts';
import type { Who } from '../../kit/actors';
import { mafengMan } from '../../kit/bees';
import { drawStage, labelAni, solidActor } from '../../kit/draw';
import { MazePan } from '../../kit/pen';
import { drawing, Node, type Point, stage } from '../../stage';
import { Level_JOT_DrawLineMF, type SwarmRules } from './Level_JOT_DrawLineMF';

interface Victim extends Point {
  who: Who;
  height?: number;
}

/** Somebody stands somewhere, and bees will come. */
export function swarm(
  { who, x, y, height = 170, ...rules }: Victim & SwarmRules,
  ...things: Node[]
): Node {
  const protectedMan = solidActor(who, { x, y, height, density: 0.5 }).add(mafengMan);
  protectedMan.name = 'Man';
  const panNode = new Node('pan').add(MazePan);
  const phyStage = drawStage(...things, protectedMan, panNode);
  const draw = drawing({ name: 'Draw' });
  const timeLess = countdown({
    ...{ name: 'TimeLess', seconds: rules.seconds ?? 10 },
    ...{ x: 375, y: 981 + stage.extraHeight / 2 },
  }).add(labelAni);
  const given = { ...rules, phyStage, draw, protectedMan, timeLess, panNode };
  return new Node('swarm', {}, phyStage, draw, timeLess).add(Level_JOT_DrawLineMF, given);
}
