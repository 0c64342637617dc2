/*
 * Builds a figure with a face for each feeling and drops of sweat that are hidden at first, and
 * lets it react and speak. The builder hands the picture, the drops and the set of faces to the
 * component, which then swaps or shows them.
 */
import { popIn } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { hop } from '../../kit/hop';
import { remark } from '../../kit/remark';
import { shake } from '../../kit/shake';
import { titleEdge } from '../../shell/levels';
import { Component, Node, type NodeProps, type PictureName, Sprite, sprite } from '../../stage';

type Feeling = 'calm' | 'grin' | 'sweat';
type Faces = Readonly<Record<Feeling, PictureName>>;

/**
 * A figure may use one picture for two feelings, as the monkey does; its sweat is then told by the
 * drops.
 */
const faces = {
  thief: { calm: 'figures/thief', grin: 'figures/thief-happy', sweat: 'figures/thief-scared' },
  monkey: { calm: 'figures/monkey', grin: 'figures/monkey-happy', sweat: 'figures/monkey' },
  mouse: { calm: 'figures/mouse', grin: 'figures/mouse-happy', sweat: 'figures/mouse-scared' },
  man: { calm: 'figures/man-calm', grin: 'figures/man-happy', sweat: 'figures/man-scared' },
  girl: { calm: 'tricks/girl', grin: 'tricks/girl-happy', sweat: 'tricks/girl-scared' },
} satisfies Record<string, Faces>;

/** Whoever plays against the player can't hide what he thinks of the game. */
export class Opponent extends Component<{ faces: Faces; picture: Node; drops: Node }> {
  private feeling: Feeling = 'calm';

  /** He grins when the player can't win any more, and sweats when he himself can't. */
  feel(feeling: Feeling): void {
    const { picture, drops } = this.given;
    picture.need(Sprite).picture = this.given.faces[feeling];
    drops.active = feeling === 'sweat';
    if (feeling === 'sweat') {
      popIn(drops);
      // Repeated sweat pops the drops in again but shakes the figure only on a change. The old
      // feeling must therefore be stored at the very end.
      if (this.feeling !== feeling) shake(picture, 0.012);
    }
    if (feeling === 'grin') {
      hop(this.node, 2, 18);
      soundManager.playSound('giggle');
    }
    this.feeling = feeling;
  }

  say(words: string, seconds = 1.4): void {
    // The remark shifts 60 towards the middle, and not at all with x at 0. If the title's edge is
    // less than 40 above it, it goes to the figure's right instead.
    const { x, height } = this.node;
    // Not over the screen's edge.
    const above = { x: -60 * Math.sign(x), y: height / 2 + 44 };
    const isLow = titleEdge() < this.node.toWorld(above).y + 40;
    remark(this.node, words, isLow ? { x: 250, y: 30, tail: 'left' } : above, seconds);
  }
}

export function opponent(
  who: keyof typeof faces,
  { height = 190, ...place }: NodeProps & { name?: string },
): Node {
  // Only the height is given; the node's width follows from the picture, and the drops scale with
  // the height.
  const picture = sprite(faces[who].calm, { name: 'picture', height });
  const corner = { x: height * 0.26, y: height * 0.34 };
  const drops = sprite('things/sweat', { ...corner, height: height * 0.26, active: false });
  return new Node(who, { ...place, width: picture.width, height }, picture, drops).add(Opponent, {
    faces: faces[who],
    picture,
    drops,
  });
}
