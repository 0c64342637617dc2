import { Guide } from '../../kit/guide';
import { freeRoom } from '../../kit/room';
import { type Prefab, plus } from '../../stage';
import { DU_PourWater2, KAV_PourWater, KAV_PourWater2, KAV_PourWater3 } from './KAV_PourWater';
import { KAV_WaterInjection, KAV_WaterInjection2 } from './KAV_WaterInjection';
import { petrolStation } from './level_5';
import type { Glass } from './pour';
import { REM_PourWater5 } from './REM_PourWater5';
import * as riddles from './riddles';
import { glassware, type Row, shelf } from './shelf';
import { sink } from './sink';
import { table } from './table';
import { tiltingCup } from './tilting';
import { weighingTable } from './weighingTable';

/** Glasses in one row, as high as the screen allows. */
function row(glasses: readonly Glass[], look: Omit<Row, 'y' | 'unitHeight'>) {
  const { bottom, height } = freeRoom();
  const tallest = Math.max(...glasses.map(({ capacity }) => capacity));
  const y = bottom + 130;
  const unitHeight = Math.min(560, height * 0.52) / tallest;
  return table(glassware(glasses, { ...look, y, unitHeight }), [shelf(y)]);
}

const tubes: Prefab = () => {
  const names = ['A ', 'B ', 'C ', 'D ', 'E '];
  const { node, scene } = row(riddles.tubes, { width: 100, corner: 50, step: 140, names });
  const [first, , third] = scene.vessels;
  return node.add(KAV_PourWater, scene).add(Guide, { way: [first.position, third.position] });
};

const cups: Prefab = () => {
  const words = { of: (amount: number) => `剩余:${amount}L`, size: 26 };
  const { bottom, height } = freeRoom();
  const unitHeight = height * 0.038;
  const below = { y: bottom + 90, unitHeight, width: 124, step: 210, words };
  const above = { y: bottom + height * 0.56, unitHeight, width: 124, step: 168, words };
  const vessels = [
    ...glassware(riddles.cups.slice(0, 3), below),
    ...glassware(riddles.cups.slice(3), above),
  ];
  const { node, scene } = table(vessels, [shelf(above.y), shelf(below.y)]);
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
  const { node, scene } = table(vessels, scenery);
  const way = [vessels[0].position, plus(given.connectionPoint, { x: 0, y: 130 })];
  return node.add(KAV_WaterInjection, { ...scene, ...given }).add(Guide, { way });
};

const fiveLitres: Prefab = () => {
  const { vessels, scenery, given } = sink(riddles.fiveLitres, 40);
  const { node, scene } = table(vessels, scenery);
  return node.add(KAV_WaterInjection2, { ...scene, ...given });
};

const fiftyGrams: Prefab = () => {
  const { vessels, others, given } = weighingTable();
  const { node, scene } = table(vessels, [...others, ...given.weights]);
  const way = [given.weights[0].position, given.triggers.left.position];
  return node.add(REM_PourWater5, { ...scene, ...given }).add(Guide, { way });
};

export const prefabs: Record<string, Prefab> = {
  level_5: petrolStation,
  Level_KAV_PourWater: tubes,
  Level_KAV_PourWater2: fiveOfTen,
  Level_KAV_PourWater3: cups,
  Level_KAV_PourWater4: tiltingCup,
  Level_KAV_WaterInjection1: fourLitres,
  Level_KAV_WaterInjection2: fiveLitres,
  Level_REM_PourWater5: fiftyGrams,
  Level_DU_PourWater5: eightOfTen,
};
