/**
 * Measures how the game loads and plays on a phone: headless Chromium, 390×844 at scale 2,
 * processor slowed down to a quarter. It informs; it never fails.
 */
import { execFileSync } from 'node:child_process';
import { setTimeout as sleep } from 'node:timers/promises';
import { Phone } from './bench/phone.js';
import { serveSite } from './server.js';

const FOLDER = '.cache/bench';
const RUNS = 3;
const PLAY_MS = 4000;
/** Different levels in a row. */
const TOUR = 40;
/** From the end of a level until its page stands. */
const END_MS = 2500;

const points = (...numbers) => numbers.map(([x, y]) => ({ x, y }));
/** The wolf's stroke goes on as long as the finger stays down. */
const BOARD_LEVEL = '5:14';
const STROKE = points([333, 422], [333, 535], [56, 535], [56, 478], [166, 478]);
/** Under this roof the dog is safe from the bees until the time is up. */
const PHYSICS_LEVEL = '27:1';
const ROOF = points([104, 641], [104, 561], [135, 524], [208, 524], [239, 561], [239, 641]);

/** What the visits measure, and the most that it should be. */
const figures = {
  received: ['received until the loading scene waits for the tap, KB', 600],
  playable: ['received until a new player can play the first level, KB', 750],
  ready: ['the loading scene waits for the tap after ms', 1500],
  readySlow: ['the same on a slow network, ms', 5000],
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

const isReady = (signs) => signs.ready === 'tap';
const isHall = (signs) => signs.scene === 'hall';
const isLevel = (signs) => signs.level !== undefined;

/** A player who lets everything load before each tap. */
async function visitSlowly(phone) {
  const ready = await phone.until(isReady);
  await phone.quiet();
  await phone.until(isHall, await phone.press('checkNode'));
  await phone.quiet();
  const pressed = await phone.press('BtnStart');
  const level = await phone.until(isLevel, pressed);
  return { ready: ready.at, level: level.at - pressed };
}

/** A player on the bus who taps as soon as something can be tapped. */
async function visitHastily(phone) {
  const ready = await phone.until(isReady);
  const tapped = await phone.press('checkNode');
  const hall = await phone.until(isHall, tapped);
  const pressed = await phone.press('BtnStart');
  const level = await phone.until(isLevel, pressed);
  return {
    received: ready.received, // on a fast network what follows would slip in
    playable: level.received,
    readySlow: ready.at,
    hallSlow: hall.at - tapped,
    levelSlow: level.at - pressed,
  };
}

const drawLine = (phone) => phone.draw({ x: 60, y: 380 }, { x: 330, y: 340 });

/** What a frame costs while the level is played. */
async function watchFrames(phone, play) {
  const { mean, most } = await phone.measureFrames(play);
  if (!(await phone.call('isInPlay')))
    throw new Error('the level was over before its frames were counted');
  return { mean, most };
}

async function playBoard(phone) {
  await phone.until(isLevel);
  await phone.putDown(STROKE[0]);
  await phone.quiet(); // the first touch fetches sounds
  const end = Date.now() + PLAY_MS;
  const { mean, most } = await watchFrames(phone, async () => {
    while (Date.now() < end) await phone.lead([...STROKE, ...STROKE.toReversed()]);
  });
  return { boardMean: mean, boardMost: most };
}

async function playPhysics(phone) {
  await phone.until(isLevel);
  await phone.draw(...ROOF);
  await phone.quiet();
  const { mean, most } = await watchFrames(phone, () => sleep(PLAY_MS));
  return { physicsMean: mean, physicsMost: most };
}

async function open(phone, level) {
  if (!(await phone.call('openLevel', level))) console.error(`level ${level} does not open`);
}

/** The same level again and again. */
async function repeat(phone) {
  await phone.until(isLevel);
  const playRounds = async (count) => {
    for (let i = 0; i < count; i++) await open(phone, PHYSICS_LEVEL);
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

/** One level after the other, from all lists; some are lost or won. */
async function tour(phone) {
  await phone.until(isLevel);
  await phone.hurry();
  const levels = await phone.call('listLevels');
  let early;
  for (let i = 1; i <= TOUR; i++) {
    await open(phone, levels[Math.floor(levels.length * ((i * 0.618) % 1))]);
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
  { act: repeat, address: `?level=${PHYSICS_LEVEL}`, compiles: false, once: true },
  { act: tour, address: `?level=${BOARD_LEVEL}`, once: true },
];

async function visit(url, { act, address = '', ...options }) {
  const phone = await Phone.open(url + address, options);
  try {
    return await act(phone);
  } finally {
    await phone.close();
  }
}

// What players get, and the few functions that lead the finger.
const build = ['build', '--mode', 'browser-tests', '--logLevel', 'warn', '--outDir', FOLDER];
execFileSync('node_modules/.bin/vite', build, { stdio: 'inherit' });
const site = await serveSite(FOLDER);
const results = [];
for (let run = 1; run <= RUNS; run++) {
  for (const plan of visits.filter(({ once }) => run === 1 || !once)) {
    process.stderr.write(`run ${run} of ${RUNS}: ${plan.act.name}\n`);
    // What one visit can't tell on a busy machine, another one may.
    results.push(await visit(site.url, plan).catch((fault) => console.error(fault.message)));
  }
}
site.close();

for (const [name, [figure, goal]] of Object.entries(figures)) {
  const measured = results.flatMap((result) => result?.[name] ?? []);
  // The best one: what else the machine does only makes them worse.
  const best = Math.min(...measured);
  const told = measured.length > 0 ? best.toFixed(1) : 'unknown';
  console.log(
    `${best <= goal ? ' ' : '!'} ${figure.padEnd(60)}${told.padStart(8)}   at most ${goal}`,
  );
}
