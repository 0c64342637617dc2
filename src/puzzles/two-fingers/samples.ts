import { colours } from '../../framework/parts';
import { DragBase } from '../../shell/components';
import { drawing, Node, sprite, turned } from '../../stage';
import { Level_PIM_Fengshan } from './Level_PIM_Fengshan';
import { Level_PIM_HideOx } from './Level_PIM_HideOx';

export function fan(): Node {
  const blade = (i: number) => ({
    circle: turned({ x: 0, y: 96 }, i * 120),
    radius: 74,
    fill: [0x7fd3ff, 0x5aa8f5, 0x9fe0ff][i],
  });
  const blades = drawing({ y: 150 }, ...[0, 1, 2].map(blade), {
    circle: { x: 0, y: 0 },
    radius: 34,
    fill: 0xffd04a,
  });
  const cage = drawing(
    { y: 150 },
    { circle: { x: 0, y: 0 }, radius: 200, stroke: { color: colours.lavender, width: 16 } },
    { box: { x: -20, y: -390, width: 40, height: 190 }, fill: colours.lavender },
  );
  const knob = (x: number) =>
    new Node(
      'knob',
      { x, y: -320, width: 220, height: 220 },
      sprite('ui/round-orange', { height: 150 }),
    );
  const touchRoot = new Node('knobs', {}, knob(-200), knob(200));
  return new Node('level', {}, cage, blades, touchRoot).add(Level_PIM_Fengshan, {
    touchRoot,
    fan: blades,
  });
}

export function hiddenOx(): Node {
  const cow = sprite('figures/cow', { name: 'cow', x: 120, y: -60, height: 170, scale: 0.6 });
  const bush = sprite('things/bush', { name: 'bush', x: 110, y: -90, height: 220 }).add(DragBase);
  const others = [
    sprite('things/bush', { x: -210, y: 140, height: 180 }),
    sprite('things/tree', { x: -180, y: -280, height: 300 }),
  ];
  return new Node('level', {}, ...others, cow, bush).add(Level_PIM_HideOx, { cow, bush });
}
