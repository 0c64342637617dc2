import { popIn } from '../framework/parts';
import { type Node, type NodeProps, type PictureName, sprite } from '../stage';
import { actor } from './actors';
import { hop } from './hop';
import { Ink } from './ink';

// What a character is made to do that has just come into being, so that it shows what it means.

/** Something that belongs to the character pops up on it. */
export function bring(character: Node, thing: Node): Node {
  character.append(thing);
  popIn(thing);
  return thing;
}

export const show = (character: Node, picture: PictureName, place: NodeProps): Node =>
  bring(character, sprite(picture, { height: 160, ...place }));

/** One stroke after the other. */
export function dye(character: Node, color: number, seconds = 0.05): void {
  character.getAllBelow(Ink).forEach((stroke, i) => {
    stroke.node
      .tween()
      .wait(i * seconds)
      .call(() => stroke.dye(color));
  });
}

/** A friend comes and is glad. */
export function cheer(character: Node, who: Parameters<typeof actor>[0]): Node {
  const friend = bring(character, actor(who, { x: 225, y: -190, height: 230 }));
  friend
    .tween()
    .wait(0.3)
    .call(() => hop(friend, 4, 30));
  return friend;
}
