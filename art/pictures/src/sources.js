import { ownDrawing, setPicture, sign, stylePart } from './drawings.js';
import { figure, head } from './figures.js';
import { MOODS } from './moods.js';
import { mirrored, recoloured } from './svg.js';

const KINDS = { set: setPicture, sign, own: ownDrawing, part: stylePart, figure, head };

/**
 * The SVG text of a source, written as `kind:name words`:
 *
 *   set:red-apple            a picture of the set
 *   sign:settings #ffffff    a one-colour sign
 *   own:matchstick           drawings/matchstick.svg
 *   part:panel               a part of the game's style
 *   figure:dog happy         body and head, with a mood
 *   head:dog                 the head alone
 *
 * `#rrggbb` fills what a drawing leaves open (currentColor), `mirrored` swaps left and right.
 */
export async function findSvg(source) {
  const [kindAndName, ...words] = source.split(/\s+/);
  const [kind, name] = kindAndName.split(':');
  const find = KINDS[kind];
  if (!find || !name) throw new Error(`"${source}" does not begin like set:red-apple or own:crate`);

  const colour = words.find((word) => /^#[0-9a-f]{6}$/.test(word));
  const mood = words.find((word) => MOODS.includes(word));
  const unknown = words.find((word) => ![colour, mood, 'mirrored'].includes(word));
  if (unknown)
    throw new Error(`"${unknown}" in "${source}" is neither a mood nor a colour nor "mirrored"`);

  let svg = await find(name, mood);
  if (colour) svg = recoloured(svg, colour);
  if (words.includes('mirrored')) svg = mirrored(svg);
  return svg;
}
