import { fromEach } from '../../kit/board';
import { playOn, playWin, type Touches } from '../../kit/turns';
import type { Solution } from '../../shell/solution';
import type { Node } from '../../stage';
import { pictures } from './pictures';
import { type Cells, type Line, Painting, type Picture } from './rules';

const touches: Touches<Cells, Line> = (line) => [{ press: `brush${line}` }, { wait: 0.7 }];

export const solutions = fromEach(pictures, (picture: Picture) =>
  playWin(new Painting(picture), touches),
);

export const wayOn = (level: Node): Solution | undefined => playOn(level, touches);
