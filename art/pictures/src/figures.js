import { hasOwnDrawing, ownDrawing, setPicture, stylePart } from './drawings.js';
import { addMood } from './moods.js';
import { drawSvg, visibleField } from './pixels.js';
import { fieldOf, withField, withInside } from './svg.js';

// One field for all, so that a figure stays put when its mood changes: the feet at y 156, the middle
// at x 60, room above for hats and all round for a rim.
const FIELD = { x: -6, y: -20, width: 132, height: 183 };

/** A whole figure: the little man, the sheep, one of drawings/people, or a body with a head of the set. */
export async function figure(name, mood = 'calm') {
  let svg;
  if (name === 'man') svg = stylePart(`man-${mood}`);
  else if (name === 'sheep') svg = sheep(mood);
  else if (isPerson(name)) svg = person(name, mood);
  else svg = await animal(name, mood);
  return withField(svg, FIELD);
}

/** The head alone, for the cells of a board. */
export function head(name, mood = 'calm') {
  if (name === 'sheep')
    return addMood(stylePart('sheep-head'), mood, { left: 48, right: 72, y: 60 });
  if (name === 'man') return withField(onlyHead(stylePart(`man-${mood}`)), FIELD);
  if (isPerson(name)) return withField(onlyHead(person(name, mood)), FIELD);
  const { face } = headData(bodyOf(name));
  return addMood(setPicture(face), mood, EYES[face]);
}

const armsAreUp = (mood) => mood === 'happy' || mood === 'scared';

const raiseArms = (svg, degrees) =>
  svg
    .replace('id="arm-l"', `id="arm-l" transform="rotate(${degrees} 42 106)"`)
    .replace('id="arm-r"', `id="arm-r" transform="rotate(${-degrees} 78 106)"`);

function sheep(mood) {
  return addMood(stylePart(armsAreUp(mood) ? 'sheep-happy' : 'sheep'), mood, {
    left: 49.6,
    right: 70.4,
    y: 54,
  });
}

// ---- people: drawn calm, with their arms down; another mood swaps the face and turns the arms ----

const isPerson = (name) => hasOwnDrawing(`people/${name}`);

function person(name, mood) {
  const svg = ownDrawing(`people/${name}`).replace('face-calm', `face-${mood}`);
  return armsAreUp(mood) ? raiseArms(svg, 98) : svg;
}

/** In drawings of people the head is the last group. */
const onlyHead = (svg) => svg.replace(/<\/defs>.*(?=<g id="head">)/s, '</defs>');

// ---- animals: a small body, which says which head of the set goes on it and where ----

// where the eyes lie in the set's pictures
const EYES = {
  bear: { left: 11.9, right: 19.9, y: 16.2 },
  'cat-face': { left: 12, right: 20, y: 18.6 },
  'cow-face': { left: 12, right: 20, y: 14.5 },
  'dog-face': { left: 13, right: 19, y: 13.5 },
  fox: { left: 12.2, right: 19.8, y: 18.5 },
  'front-facing-baby-chick': { left: 12.3, right: 19.8, y: 10.6 },
  'monkey-face': { left: 13, right: 19, y: 14.9 },
  'mouse-face': { left: 12, right: 19.9, y: 20.5 },
  'pig-face': { left: 12.5, right: 20.9, y: 16.4 },
  'rabbit-face': { left: 13.2, right: 19.2, y: 18.5 },
  'tiger-face': { left: 12, right: 20, y: 15.4 },
  wolf: { left: 12, right: 20, y: 15.4 },
};

async function animal(name, mood) {
  const body = bodyOf(name);
  const { face, width, bottom } = headData(body);
  const facePicture = setPicture(face);
  const seen = await visibleField(facePicture, await drawSvg(facePicture, 16));
  const scale = width / seen.width;
  const x = 60 - (seen.x + seen.width / 2) * scale;
  const y = bottom - (seen.y + seen.height) * scale;
  const height = fieldOf(facePicture).height * scale;
  return withInside(
    armsAreUp(mood) ? raiseArms(body, 92) : body,
    (inside) =>
      `${inside}<image href="head:${name} ${mood}" x="${x}" y="${y}" height="${height}"/>`,
  );
}

const bodyOf = (name) =>
  hasOwnDrawing(`bodies/${name}`) ? ownDrawing(`bodies/${name}`) : stylePart(`body-${name}`);

function headData(body) {
  const value = (name) => body.match(new RegExp(` data-${name}="([^"]*)"`))[1];
  return {
    face: value('head'),
    width: Number(value('head-width')),
    bottom: Number(value('head-bottom')),
  };
}
