import { background, colours } from '../../framework/parts';
import { face } from '../../kit/face';
import { drawing, Node, sprite } from '../../stage';
import { Level_REM_6, STANDS } from './Level_REM_6';

/** Where the halves meet, from the doll's middle. */
const SEAM = -42;

/** The nesting doll on a table; the gem lies in its lower half. */
export function doll(): Node {
  const look = face({ size: 96, x: 0, y: 140 });
  const MatrioskaUp = new Node('MatrioskaUp', {}, sprite('tricks/doll-top'), look);
  const Diamond = new Node(
    'Diamond',
    { y: SEAM - 90, width: 150, height: 150 },
    sprite('things/gem', { height: 130 }),
  );
  const Matrioska = new Node(
    'Matrioska',
    { y: STANDS, width: 360, height: 600 },
    sprite('tricks/doll-bottom'),
    MatrioskaUp,
  );
  // It comes up out of the lower half: what is below the seam is hidden.
  const mouth = { name: 'mouth', y: SEAM, width: 320, height: 500, anchorY: 0, clip: true };
  Matrioska.append(new Node(mouth.name, mouth, Diamond));
  Diamond.y -= SEAM;
  const shadow = drawing(
    { y: -318, opacity: 60 },
    { box: { x: -170, y: -22, width: 340, height: 48 }, corner: 24, fill: colours.night },
  );
  const around = new Node('around', { y: -30, width: 740, height: 900 });
  return new Node('level', {}, background('wood'), shadow, around, Matrioska).add(Level_REM_6, {
    Matrioska,
    MatrioskaUp,
    face: look,
    Diamond,
    shadow,
    around,
  });
}
