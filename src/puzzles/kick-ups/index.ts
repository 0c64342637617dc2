import { colours } from '../../framework/parts';
import { actor } from '../../kit/actors';
import { Node, type Prefab, sprite, text } from '../../stage';
import { Body, Collider } from '../../stage/physics';
import { level_1, level_1_shutle } from './level_1';

const solid = (name: string, x: number, y: number, width: number, height: number): Node =>
  new Node(name, { x, y, width, height })
    .add(Body, { type: 'static' })
    .add(Collider, { friction: 0, restitution: name === 'floor' ? 0 : 1 });

/** Drifts from side to side. */
const shuttlecock = (): Node =>
  sprite('things/shuttlecock', { name: 'shuttlecock', x: 40, y: 260, height: 90 })
    .add(Body, { fixedRotation: true, velocity: { x: 55, y: 0 } })
    .add(Collider, { shape: { circle: 26, at: { x: 0, y: -16 } }, friction: 0 })
    .add(level_1_shutle, {});

const game: Prefab = () => {
  const player = Object.assign(actor('girl', { height: 170 }), { name: 'player', y: -186.8 })
    .add(Body, { type: 'kinematic' })
    .add(Collider, { shape: { box: { width: 130, height: 150 } }, friction: 0, restitution: 0.6 });
  player.width = 190;
  const bird = shuttlecock();
  const resumeNode = solid('resumeNode', 0, 160, 1000, 20);
  resumeNode.need(Collider).given.sensor = true;
  const heart = sprite('things/heart', { name: 'heart', x: -280, y: 380, height: 70 });
  const countNum = text('', {
    name: 'count',
    size: 46,
    y: 380,
    color: colours.white,
    outline: { color: colours.violet, width: 10 },
  });
  const walls = [
    solid('block_left', -395, 0, 60, 3000),
    solid('block_right', 395, 0, 60, 3000),
    solid('floor', 0, -300, 1000, 40),
  ];
  const level = new Node('level', {}, ...walls, resumeNode, player, bird, heart, countNum);
  const rules = level.attach(new level_1({ player, heart, countNum, passCount: 5 }));
  bird.need(level_1_shutle).given.level_1 = rules;
  return level;
};

export const prefabs: Record<string, Prefab> = { level_1: game };
