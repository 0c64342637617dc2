import { background } from '../../framework/parts';
import { Guide } from '../../kit/guide';
import { hurrySign } from '../../kit/hurry';
import { freeRoom } from '../../kit/room';
import { Node, type Prefab, plus, stage } from '../../stage';
import { adviceSign } from './advice';
import { DU_PourWater2, KAV_PourWater, KAV_PourWater2, KAV_PourWater3 } from './KAV_PourWater';
import { KAV_WaterInjection, KAV_WaterInjection2 } from './KAV_WaterInjection';
import type { PourScene } from './PourLevel';
import type { Glass } from './pour';
import * as riddles from './riddles';
import { stream } from './Stream';
import { glassware, type Row, shelf } from './shelf';
import { sink } from './sink';

/** The whole table hears the finger that carries something. */
function table(vessels: Node[], ...others: Node[]): { node: Node; scene: PourScene } {
  const [water, hurry, advice] = [stream(), hurrySign({ x: 310, y: 380 }), adviceSign()];
  const scene = { vessels, stream: water, hurry, advice };
  const parts = [background('wood'), ...others, ...vessels, water, hurry, advice];
  return { scene, node: new Node('pouring', { width: 750, height: stage.height }, ...parts) };
}

/** Glasses in one row, as high as the screen allows. */
function row(glasses: readonly Glass[], look: Omit<Row, 'y' | 'unitHeight'>) {
  const { bottom, height } = freeRoom();
  const tallest = Math.max(...glasses.map(({ capacity }) => capacity));
  const y = bottom + 130;
  const unitHeight = Math.min(560, height * 0.52) / tallest;
  return table(glassware(glasses, { ...look, y, unitHeight }), shelf(y));
}

const tubes: Prefab = () => {
  const names = ['A ', 'B ', 'C ', 'D ', 'E '];
  const { node, scene } = row(riddles.tubes, { width: 100, corner: 50, step: 140, names });
  const [first, , third] = scene.vessels;
  return node.add(KAV_PourWater, scene).add(Guide, { way: [first.position, third.position] });
};

const cups: Prefab = () => {
  const { bottom, height } = freeRoom();
  const unitHeight = height * 0.038;
  const below = { y: bottom + 90, unitHeight, width: 124, step: 210 };
  const above = { y: bottom + height * 0.56, unitHeight, width: 124, step: 168 };
  const vessels = [
    ...glassware(riddles.cups.slice(0, 3), below),
    ...glassware(riddles.cups.slice(3), above),
  ];
  const { node, scene } = table(vessels, shelf(above.y), shelf(below.y));
  return node.add(KAV_PourWater3, scene);
};

const bottles = { width: 160, step: 230 };

const fiveOfTen: Prefab = () => {
  const { node, scene } = row(riddles.fiveOfTen, bottles);
  return node.add(KAV_PourWater2, scene);
};

const eightOfTen: Prefab = () => {
  const { node, scene } = row(riddles.eightOfTen, bottles);
  return node.add(DU_PourWater2, scene);
};

const fourLitres: Prefab = () => {
  const { vessels, scenery, given } = sink(riddles.fourLitres, 54);
  const { node, scene } = table(vessels, ...scenery);
  const way = [vessels[0].position, plus(given.connectionPoint, { x: 0, y: 130 })];
  return node.add(KAV_WaterInjection, { ...scene, ...given }).add(Guide, { way });
};

const fiveLitres: Prefab = () => {
  const { vessels, scenery, given } = sink(riddles.fiveLitres, 40);
  const { node, scene } = table(vessels, ...scenery);
  return node.add(KAV_WaterInjection2, { ...scene, ...given });
};

export const prefabs: Record<string, Prefab> = {
  Level_KAV_PourWater: tubes,
  Level_KAV_PourWater2: fiveOfTen,
  Level_KAV_PourWater3: cups,
  Level_KAV_WaterInjection1: fourLitres,
  Level_KAV_WaterInjection2: fiveLitres,
  Level_DU_PourWater5: eightOfTen,
};
