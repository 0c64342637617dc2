import { modes } from '../framework/modes';
import { background } from '../framework/parts';
import { Node, type Prefab } from '../stage';

const backgroundOf = (bundle: string) =>
  Object.values(modes).find((mode) => mode.bundle === bundle)?.background ?? 'meadow';

/** The scene in which the levels of a bundle are played: each joins the layer "GamePlayLayer". */
export const modeScene =
  (bundle: string): Prefab =>
  () =>
    new Node('Canvas', {}, background(backgroundOf(bundle)), new Node('GamePlayLayer'));
