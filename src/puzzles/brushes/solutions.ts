import { fromEach } from '../../kit/fromEach';
import { playOn, playWin, type Touches } from '../../kit/turns';
import type { Node } from '../../stage';
import { Level_REM_ColorComplex } from './Level_REM_ColorComplex';
import { type Dab, MapColouring, type MapState } from './map';
import { pictures } from './pictures';
import { type Cells, type Line, Painting, type Picture } from './rules';

const brush: Touches<Cells, Line> = (line) => [{ press: `brush${line}` }, { wait: 0.7 }];

/** Paint is carried onto a region, or into the other bowl. */
export const dab: Touches<MapState, Dab> = ([paint, onto]) => [
  {
    watch(level) {
      const from = level.find(`paint${paint}`);
      const to = level.find(
        onto === 'paint' ? `paint${paint === 'R' ? 'Y' : 'R'}` : `region${onto}`,
      );
      return from && to && { draw: [from.worldPosition, to.worldPosition] };
    },
  },
  { wait: 0.6 },
];

export const solutions = {
  ...fromEach(pictures, (picture: Picture) => playWin(new Painting(picture), brush)),
  Level_REM_ColorComplex: playWin(new MapColouring(), dab),
};

export const wayOn = (level: Node) =>
  level.getBelow(Level_REM_ColorComplex) ? playOn(level, dab) : playOn(level, brush);
