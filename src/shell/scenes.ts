import { type Background, background } from '../framework/parts';
import { Node, type Prefab } from '../stage';

/** Behind the puzzles of each bundle; the others lie on a meadow. */
const backgrounds: Partial<Record<string, Background>> = {
  matchEquation: 'wood',
  redBlock: 'wood',
  pushBoxMode: 'wood',
  connectMode: 'wood',
  fddsMode: 'wood',
  dragBlock: 'sky',
  fishMode: 'water',
  lookPlayerMode: 'night',
  changeOneMode: 'paper',
  pinziGaoshouMode: 'paper',
  pinZiMode: 'paper',
  fightMode: 'paper',
  CoreBallMode: 'paper',
  findWordMode: 'paper',
  guessPlaceMode: 'paper',
  iqCeilingComputeMode: 'paper',
  magciCharMode: 'paper',
  swjzMode: 'paper',
};

/** The scene in which the levels of a bundle are played: each joins the layer "GamePlayLayer". */
export const modeScene =
  (bundle: string): Prefab =>
  () =>
    new Node('Canvas', {}, background(backgrounds[bundle] ?? 'meadow'), new Node('GamePlayLayer'));
