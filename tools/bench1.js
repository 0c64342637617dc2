/**
 * Measures how the built game loads and plays on a phone: headless Chromium, 390×844 at scale 2,
 * processor slowed down to a quarter. It informs; it never fails.
 */
import { setTimeout as sleep } from 'node:timers/promises';
import { Phone } from './bench/phone.js';
import { serveSite } from './server.js';

const RUNS = 1;
const PLAY_MS = 5000;

const BOARD_LEVEL = '5:1';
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
};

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
  const pressed = await phone.tap(START_BUTTON);
  const level = await phone.until(isLevel, pressed);
  return {
    received: ready.received, // on a fast network what follows would slip in
    readySlow: ready.at,
    hallSlow: hall.at - tapped,
    levelSlow: level.at - pressed,
  };
}

async function play(phone) {
  const drawLine = () => phone.draw({ x: 60, y: 380 }, { x: 330, y: 340 });
  await phone.until(isLevel);
  await drawLine(); // the first touch fetches sounds
  await phone.quiet();
  const end = Date.now() + PLAY_MS;
  return phone.measureFrames(async () => {
    while (Date.now() < end) await drawLine();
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

const visits = [
  { act: visitSlowly },
  { act: visitHastily, slowNetwork: true },
  { act: playBoard, address: `?level=${BOARD_LEVEL}` },
  { act: playPhysics, address: `?level=${PHYSICS_LEVEL}` },
  { act: repeat, address: `?level=${PHYSICS_LEVEL}` },
];

async function measure(url) {
  const results = {};
  for (const { act, address = '', slowNetwork } of visits) {
    const phone = await Phone.open(url + address, { slowNetwork });
    try {
      Object.assign(results, await act(phone));
    } finally {
      await phone.close();
    }
  }
  return results;
}

const median = (values) => values.sort((a, b) => a - b)[values.length >> 1];

const site = await serveSite('dist');
const runs = [];
for (let run = 1; run <= RUNS; run++) {
  process.stderr.write(`run ${run} of ${RUNS}\n`);
  runs.push(await measure(site.url));
}
site.close();

for (const [name, [figure, goal]] of Object.entries(figures)) {
  const measured = median(runs.map((run) => run[name])).toFixed(1);
  const sign = Number(measured) <= goal ? ' ' : '!';
  console.log(`${sign} ${figure.padEnd(60)}${measured.padStart(8)}   at most ${goal}`);
}
