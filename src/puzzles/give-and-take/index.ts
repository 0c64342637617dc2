/*
 * Builds the node trees of three levels and hands each level class the nodes it works with.
 * Positions, sizes, opacities and the order of children are set here, and the classes rely on
 * them: the bear swaps its first two children, the strongman's looks are taken in order, and the
 * face's slots must match its places. The table at the end gives each builder under its level's
 * name.
 */
import { colours } from '../../framework/parts';
import { drawing, Node, type Point, type Prefab, type Shape, sprite, text } from '../../stage';
import { KAV_Bear } from './KAV_Bear';
import { KAV_Weight } from './KAV_Weight';
import { Level_REM_8, type Part } from './Level_REM_8';

function hungryBear(): Node {
  const food = ['things/chilli', 'things/pumpkin', 'things/honey'] as const;
  // The foods stand in a row at x -230, 0 and 230.
  const [Pepper, Onion, Honey] = food.map((picture, i) =>
    sprite(picture, { x: -230 + 230 * i, y: -400, height: 130 }),
  );
  // Starts with no width, so the clipped flame is hidden. Anchored at its right edge, it grows to
  // the left, from the bear towards the fish.
  const MaskFire = new Node(
    'MaskFire',
    { x: -70, y: 30, width: 0, height: 150, anchorX: 1, clip: true },
    sprite('things/fire', { x: -140, height: 280, angle: 90 }),
  );
  // The two looks must stay the first children, since they are swapped by position; the second
  // starts inactive.
  const Bear = new Node(
    'Bear',
    { x: 190, y: 20 },
    sprite('figures/bear', { height: 330 }),
    sprite('figures/bear-red', { height: 330, active: false }),
    MaskFire,
  );
  const Raw = sprite('things/fish', { height: 130 });
  // Lies exactly over the raw fish and starts invisible, so that fading one out and the other in
  // looks like cooking.
  const Cooked = sprite('things/fish-fried', { height: 130, opacity: 0 });
  const rack = drawing({}, { box: { x: -110, y: -120, width: 220, height: 24 }, fill: 0x9a5233 });
  const FishJia = new Node('FishJia', { x: -220, y: 50 }, rack, Raw, Cooked);
  return new Node('level', {}, FishJia, Bear, Pepper, Onion, Honey).add(KAV_Bear, {
    Pepper,
    Onion,
    Honey,
    Bear,
    MaskFire,
    Raw,
    Cooked,
  });
}

function barbell(): Node {
  const weight = (name: string, x: number) =>
    new Node(
      name,
      { x, y: 60, width: 150, height: 230 },
      drawing(
        {},
        { box: { x: -46, y: -100, width: 92, height: 200 }, corner: 30, fill: 0x5a4690 },
        { box: { x: -30, y: -84, width: 60, height: 168 }, corner: 22, fill: 0x8f74ea },
      ),
      text('100', { size: 34, color: 0xffffff }),
    );
  const [WeightLeft, WeightRight] = [weight('WeightLeft', -250), weight('WeightRight', 250)];
  const bar = drawing(
    { y: 60 },
    { box: { x: -300, y: -12, width: 600, height: 24 }, corner: 12, fill: colours.lavender },
  );
  const look = (mood: 'sad' | 'scared' | 'happy', opacity: number) =>
    sprite(`figures/strongman-${mood}`, { y: -110, height: 330, opacity });
  // In the order in which they are shown: struggling, lifting, holding. All three stand on the
  // same spot and only the first can be seen at the start.
  const looks = [look('sad', 255), look('scared', 0), look('happy', 0)] as const;
  return new Node('level', {}, ...looks, bar, WeightLeft, WeightRight).add(KAV_Weight, {
    WeightLeft,
    WeightRight,
    looks,
  });
}

function faceInPieces(): Node {
  const disc = (radius: number, fill: number, shift?: Point): Shape => ({
    circle: { x: 0, y: 0 },
    radius,
    fill,
    shift,
  });
  const eye = (name: string, x: number) =>
    drawing(
      { name, x, y: -380, width: 90, height: 110 },
      disc(42, colours.ink),
      disc(14, 0xffffff, { x: -12, y: 14 }),
    );
  const mouth = drawing(
    { name: 'mouth', x: 0, y: -380, width: 190, height: 100 },
    {
      arc: { x: 0, y: 36 },
      radius: 78,
      from: 205,
      to: 335,
      stroke: { color: 0x7a1f45, width: 20 },
    },
  );
  // Each piece with its x and y on the face, measured from the middle of the face.
  const places: [Node, number, number][] = [
    [eye('left', -230), -90, 60],
    [eye('right', 230), 90, 60],
    [mouth, 0, -80],
  ];
  const Emo = drawing(
    { y: 120, width: 480, height: 480 },
    disc(240, 0xff9f2e, { x: 0, y: -10 }),
    disc(240, 0xffd04a),
  );
  const parts = places.map(([part, x, y]): Part => {
    const { height, width } = part;
    // An empty node that only marks, inside the face, where the piece belongs once it has been
    // joined to it.
    const place = new Node('p', { x, y });
    Emo.append(place);
    // The slot lies beside the face in the tree, not in it, so the face's own y of 120 is added:
    // the left eye's place at y 60 gives a slot at y 180. Both must change together, or the pieces
    // jump when they are joined. It takes the piece's size, which the overlap test compares.
    const slot = drawing(
      { x, y: y + 120, width, height },
      {
        box: { x: -width / 2, y: -height / 2, width, height },
        corner: 30,
        stroke: { color: 0xd98a1f, width: 6, dash: [12, 14] },
      },
    );
    return { part, slot, place };
  });
  return new Node(
    'level',
    {},
    Emo,
    ...parts.map(({ slot }) => slot),
    ...parts.map(({ part }) => part),
  ).add(Level_REM_8, { parts, Emo });
}

export const prefabs: Record<string, Prefab> = {
  Level_KAV_Bear: hungryBear,
  Level_KAV_Weight: barbell,
  Level_REM_8: faceInPieces,
};
