// Which picture is fetched together with which others, and how large it is packed.

// Things that are shown larger than others, as rewards or by a level that is about them.
const LARGE_THINGS =
  /^things\/(coin|gem|gift|key|lightning|cloud-shower|orange|mushroom|electric-plate|gear|gear-red)$/;
const HUGE_THINGS = /^things\/(raft|boat|bridge|whirlwind-red|volcano|treasure-open)$/;

/** Pixels for each design unit in assets/pictures: those of the first pattern that fits. */
const DRAWN = [
  [/^figures\/man-(happy|sad)$/, 4],
  [/^(figures|modes)\//, 3],
  [LARGE_THINGS, 3],
  [HUGE_THINGS, 4],
  [/./, 2],
];

// A phone with the finest screen shows 1.7 pixels for each unit, and levels draw figures a little
// larger than by nature. The shell's figures are up to twice as large.
const PACKED = [
  [/^modes\//, 1.5],
  [LARGE_THINGS, 3],
  [HUGE_THINGS, 4],
  [/./, 2],
];
const PACKED_FOR_SHELL = [[/^figures\/man-/, 3.5], [/^figures\/(?!head)/, 2.5], ...PACKED];

const scaleOf = (name, scales) => scales.find(([pattern]) => pattern.test(name))[1];

export const drawnScale = (name) => scaleOf(name, DRAWN);

// Large pictures have a file of their own, which is unpacked while others still come; soft ones
// need fewer pixels.
const ALONE = [
  { pictures: /^ui\/bg-/, scale: 1 },
  { pictures: /^ui\/logo/, scale: 1.5 },
  { pictures: /^ui\/rays$/, scale: 0.3 },
  { pictures: /^modes\/.*-wide$/, scale: 1.5 },
  // A level sells one or two of them, or several that are numbered.
  { pictures: /^goods\//, scale: 2 },
  // Four of them are large on the screen.
  { pictures: /^suspects\//, scale: 2 },
];

// One game shows all of them at once.
const TOGETHER = ['fish'];

// The first scenes draw these with the help of parts that all scenes share.
const EARLY = {
  // With the loading box and its bad news.
  first: /^(ui\/(bar-.*|button-orange|round-blue|sign-again|card|toast)|figures\/head-man)$/,
  hall: /^(ui\/(button-violet|round-(green|white)|sign-plus|pill)|things\/(lightning|key))$/,
  // The page over a level; the others are larger, and nobody waits for them.
  game: /^ui\/(button-(blue|white)|sign-(back|tip|skip)|video)$/,
  // What levels themselves show: a countdown, and how it ended.
  marks: /^ui\/(timer|tick|cross|spark)$/,
};
/** On the cards that the hall shows at first. */
const EARLY_MODES =
  /\/(protect-the-(man|sheep)|save-the-animals|one-stroke|join-the-dots|cut|escape|greedy-wolf|(catch|watch)-the-sheep|place-wolf-and-sheep|chase)$/;

const SHELL = { loading: 'first', hall: 'hall', shell: 'pages' };

// Larger families would make a level fetch much that it doesn't show.
const MOST_IN_FAMILY = 12;

/**
 * Says for each picture that the game names: its atlas and the pixels for each design unit.
 *
 * @param {string[]} names of all pictures
 * @param {Map<string, { pictures: Set<string> }>} usage as read from the code
 */
export function planAtlases(names, usage) {
  const users = usersOf(names, usage);
  const sizes = new Map();
  for (const [, parts] of users) {
    if (parts.length === 1) sizes.set(parts[0], (sizes.get(parts[0]) ?? 0) + 1);
  }
  const plan = new Map();
  for (const [name, parts] of users) {
    if (parts.length > 0) plan.set(name, placeOf(name, parts, sizes));
  }
  return plan;
}

function usersOf(names, usage) {
  const parts = [...usage].map(([part, { pictures }]) => {
    const patterns = [...pictures].map((name) => `^${name.replaceAll('*', '.*')}$`);
    // Who may show any thing at all says nothing about where a certain one belongs.
    const isVague = (pattern) => pattern.endsWith('/.*$');
    return {
      part,
      named: anyOf(patterns.filter((pattern) => !isVague(pattern))),
      possible: anyOf(patterns.filter(isVague)),
    };
  });
  return names.map((name) => {
    const users = parts.filter(({ named }) => named.test(name));
    const guesses = parts.filter(({ possible }) => possible.test(name));
    return [name, (users.length > 0 ? users : guesses).map(({ part }) => part)];
  });
}

const anyOf = (patterns) => new RegExp(patterns.join('|') || '$^');

function placeOf(name, parts, sizes) {
  const [group, subject] = name.split('/');
  const alone = ALONE.find(({ pictures }) => pictures.test(name));
  if (alone)
    return {
      atlas: group === 'goods' ? `goods-${subject.replace(/-\d$/, '')}` : subject,
      scale: alone.scale,
    };

  if (TOGETHER.includes(group)) return { atlas: `puzzles-${group}`, scale: scaleOf(name, PACKED) };
  if (group === 'modes') {
    return { atlas: EARLY_MODES.test(name) ? 'hall' : 'modes', scale: scaleOf(name, PACKED) };
  }
  const early = Object.keys(EARLY).find((atlas) => EARLY[atlas].test(name));
  const shell = early ?? Object.keys(SHELL).find((part) => parts.includes(part));
  const wanted = scaleOf(name, shell ? PACKED_FOR_SHELL : PACKED);
  const scale = Math.min(wanted, drawnScale(name));
  if (early) return { atlas: early, scale };
  // Pages come in their own time; a level that shows one of their friends shouldn't wait for all.
  const isWanted = shell === 'shell' && parts.some((part) => part !== 'shell' && part !== 'extras');
  if (shell && !isWanted) return { atlas: SHELL[shell], scale };

  const [family] = parts;
  if (parts.length === 1 && family !== 'kit' && sizes.get(family) <= MOST_IN_FAMILY) {
    return { atlas: `puzzles-${family}`, scale };
  }
  // A picture comes with its variants: man-calm with man-happy, bulb with bulb-off. The same names
  // among the large ones of single levels are another matter.
  const variants = subject.startsWith('head-') ? subject : subject.split('-')[0];
  return { atlas: group === 'tricks' ? `tricks-${variants}` : variants, scale };
}
