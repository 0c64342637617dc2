import type { Reading, Sensor } from '../device';

type Hear = (reading: Reading) => void;

/** Reports readings until the answer is called. */
export function sense(sensor: Sensor, hear: Hear): () => void {
  askForSensors();
  if (sensor === 'turn') return feelAngles(hear);
  const ends = [feelGravity(hear), leanByKeys(hear)];
  return () => {
    for (const end of ends) end();
  };
}

function listen<K extends keyof WindowEventMap>(
  type: K,
  hear: (event: WindowEventMap[K]) => void,
): () => void {
  addEventListener(type, hear);
  return () => removeEventListener(type, hear);
}

/** Some browsers ask the player first, and only inside a touch. */
function askForSensors(): void {
  if (typeof DeviceMotionEvent === 'undefined') return;
  const request: unknown = Reflect.get(DeviceMotionEvent, 'requestPermission');
  if (typeof request !== 'function') return;
  const ask = () => request.call(DeviceMotionEvent).catch(() => {});
  addEventListener('touchend', ask, { once: true });
}

function feelAngles(hear: Hear): () => void {
  return listen('deviceorientation', ({ alpha, beta, gamma }) => {
    if (alpha !== null && beta !== null && gamma !== null) hear({ x: alpha, y: beta, z: gamma });
  });
}

function feelGravity(hear: Hear): () => void {
  // Apple's browsers count along the pull of gravity, all others against it.
  const sign = navigator.vendor.startsWith('Apple') ? -1 : 1;
  return listen('devicemotion', ({ accelerationIncludingGravity: felt }) => {
    // Computers without the sensor report once that they have none.
    if (felt?.x == null || felt.y == null || felt.z == null) return;
    hear({ x: felt.x * sign, y: felt.y * sign, z: felt.z * sign });
  });
}

const GRAVITY = 9.8;
const keys = new Map([
  ['ArrowLeft', { x: -1, y: 0 }],
  ['ArrowRight', { x: 1, y: 0 }],
  ['ArrowUp', { x: 0, y: 1 }],
  ['ArrowDown', { x: 0, y: -1 }],
]);

/** A computer can't be tilted: there the held arrow keys say where down is. */
function leanByKeys(hear: Hear): () => void {
  const held = new Map<string, { x: number; y: number }>();
  let timer = 0;
  const report = () => {
    let [x, y] = [0, 0];
    for (const way of held.values()) {
      x += way.x;
      y += way.y;
    }
    if (x === 0 && y === 0) y = -1;
    const pull = GRAVITY / Math.hypot(x, y);
    hear({ x: -x * pull, y: -y * pull, z: 0 });
  };
  const ends = [
    listen('keydown', ({ key }) => {
      const way = keys.get(key);
      if (!way) return;
      held.set(key, way);
      timer ||= window.setInterval(report, 1000 / 60);
    }),
    listen('keyup', ({ key }) => held.delete(key)),
  ];
  return () => {
    clearInterval(timer);
    for (const end of ends) end();
  };
}
