/**
 * Measures how the game loads and plays on a phone: headless Chromium, 390×844 at scale 2,
 * processor slowed down to a quarter. Made-up levels fill the game up to the size for which it is
 * built. It informs; it never fails.
 */
import { setTimeout as sleep } from 'node:timers/promises';
import { buildGrownGame } from './bench/grown-game.js';
import { MADE_UP_LEVEL } from './bench/made-up.js';
import { Phone } from './bench/phone.js';
import { serveSite } from './server.js';

const RUNS = 5;
const PLAY_MS = 5000;
/** Different levels in a row. */
const TOUR = 100;
/** A page that has just come up takes no hasty tap. */
const AWAKE_MS = 500;
/** From the end of a level until its page stands. */
const END_MS = 2500;

const BOARD_LEVEL = '5:14';
const PHYSICS_LEVEL = '4:1';

/** In the page's pixels. */
const MIDDLE = { x: 195, y: 422 };
const START_BUTTON = { x: 134, y: 275 };
const RESTART_BUTTON = { x: 319, y: 804 };

/** What the visits measure, and the most that it should be. */
const figures = {
  received: ['received until the loading scene waits for the tap, KB', 600],
  ready: ['that moment, ms', 1500],
  readySlow: ['that moment on a slow network, ms', 5000],
  hallSlow: ['tap to hall on a slow network, ms', 1500],
  levelSlow: ['start button to a level not yet loaded, slow network, ms', 3000],
  level: ['start button to a level already loaded, ms', 400],
  boardMean: ['main thread per frame on a board: mean, ms', 4],
  boardMost: ['main thread per frame on a board: 95 % below, ms', 16],
  physicsMean: ['main thread per frame with physics: mean, ms', 8],
  physicsMost: ['main thread per frame with physics: 95 % below, ms', 16],
  memory: ['memory after 10 rounds against 2, MB', 0.5],
  textures: ['textures after 10 rounds against 2', 0],
  tour: [`memory after ${TOUR} different levels against 10, MB`, 5],
  pictures: ['decoded pictures meanwhile, at most, MB', 128],
};

const game = await buildGrownGame();

const isReady = (signs) => signs.ready === 'tap';
const isHall = (signs) => signs.scene === 'hall';
const isLevel = (signs) => signs.level !== undefined;

/** A player who lets everything load before each tap. */
async function visitSlowly(phone) {
  const ready = await phone.until(isReady);
  await phone.quiet();
  await phone.until(isHall, await phone.tap(MIDDLE));
  await phone.quiet();
  const pressed = await phone.tap(START_BUTTON);
  const level = await phone.until(isLevel, pressed);
  return { ready: ready.at, level: level.at - pressed };
}

/** A player on the bus who taps as soon as something can be tapped. */
async function visitHastily(phone) {
  const ready = await phone.until(isReady);
  const tapped = await phone.tap(MIDDLE);
  const hall = await phone.until(isHall, tapped);
  await sleep(AWAKE_MS);
  const pressed = await phone.tap(START_BUTTON);
  const level = await phone.until(isLevel, pressed);
  return {
    received: ready.received, // on a fast network what follows would slip in
    readySlow: ready.at,
    hallSlow: hall.at - tapped,
    levelSlow: level.at - pressed,
  };
}

const drawLine = (phone) => phone.draw({ x: 60, y: 380 }, { x: 330, y: 340 });

async function play(phone) {
  await phone.until(isLevel);
  await drawLine(phone); // the first touch fetches sounds
  await phone.quiet();
  const end = Date.now() + PLAY_MS;
  return phone.measureFrames(async () => {
    while (Date.now() < end) await drawLine(phone);
  });
}

async function playBoard(phone) {
  const { mean, most } = await play(phone);
  return { boardMean: mean, boardMost: most };
}

async function playPhysics(phone) {
  const { mean, most } = await play(phone);
  return { physicsMean: mean, physicsMost: most };
}

/** The same level again and again. */
async function repeat(phone) {
  await phone.until(isLevel);
  const playRounds = async (count) => {
    for (let i = 0; i < count; i++) {
      const tapped = await phone.tap(RESTART_BUTTON);
      // The button comes in a little later than the level.
      for (let more = 30; !phone.find(isLevel, tapped) && more > 0; more--) {
        await sleep(1000);
        await phone.tap(RESTART_BUTTON);
      }
    }
    await phone.quiet();
    return phone.memory();
  };
  const early = await playRounds(2);
  const late = await playRounds(8);
  return {
    memory: late.megabytes - early.megabytes,
    textures: late.textures - early.textures,
  };
}

/** One level after the other, from all families; some are lost or won. */
async function tour(phone) {
  await phone.until(isLevel);
  await phone.hurry();
  let early;
  for (let i = 1; i <= TOUR; i++) {
    const { list, place } = game.levels[Math.floor(game.levels.length * ((i * 0.618) % 1))];
    const stands = await phone.call('openLevel', list, place);
    if (!stands) console.error(`level ${list}:${place} does not open`);
    await drawLine(phone);
    if (i % 5 === 0) {
      await phone.call('endLevel', i % 2 ? 'Win' : 'Lose');
      await sleep(END_MS);
    }
    if (i === 10) early = await phone.memory();
  }
  const late = await phone.memory();
  return { tour: late.megabytes - early.megabytes, pictures: late.mostPictures };
}

const visits = [
  { act: visitSlowly },
  { act: visitHastily, slowNetwork: true },
  { act: playBoard, address: `?level=${BOARD_LEVEL}` },
  { act: playPhysics, address: `?level=${PHYSICS_LEVEL}` },
  { act: repeat, address: `?level=${PHYSICS_LEVEL}`, compiles: false },
  { act: tour, address: `?level=${MADE_UP_LEVEL}`, once: true },
];

async function visit(url, { act, address = '', ...options }) {
  const phone = await Phone.open(url + address, options);
  try {
    return await act(phone);
  } finally {
    await phone.close();
  }
}

const site = await serveSite(game.folder);
const results = [];
for (let run = 1; run <= RUNS; run++) {
  process.stderr.write(`run ${run} of ${RUNS}\n`);
  for (const plan of visits) {
    if (run === 1 || !plan.once) results.push(await visit(site.url, plan));
  }
}
site.close();

for (const [name, [figure, goal]] of Object.entries(figures)) {
  // The best one: what else the machine does only makes them worse.
  const measured = Math.min(...results.flatMap((result) => result[name] ?? [])).toFixed(1);
  const sign = Number(measured) <= goal ? ' ' : '!';
  console.log(`${sign} ${figure.padEnd(60)}${measured.padStart(8)}   at most ${goal}`);
}
