import { log, type Reading, type Sensor } from '../../stage';
import type { HostReading, MiniGame } from './globals';

const calls = {
  Accelerometer: ['startAccelerometer', 'stopAccelerometer', 'onAccelerometerChange'],
  Gyroscope: ['startGyroscope', 'stopGyroscope', 'onGyroscopeChange'],
  DeviceMotion: ['startDeviceMotionListening', 'stopDeviceMotionListening', 'onDeviceMotionChange'],
} as const;

/** Reports readings until the answer is called. */
export type Sense = (hear: (reading: Reading) => void) => () => void;

/** A sensor of a mini-game host; `read` turns its readings into ours. */
export function hostSensor(
  host: MiniGame,
  name: keyof typeof calls,
  read: (reading: HostReading) => Reading,
  interval?: string | number,
): Sense {
  const [start, stop, listen] = calls[name];
  let tell: (reading: Reading) => void = () => {};
  let listens = false;
  return (hear) => {
    tell = hear;
    // Not every host takes a listener back, so one stays for good.
    if (!listens) host[listen]?.((reading) => tell(read(reading)));
    listens = true;
    host[start]?.({ interval, fail: (fault) => log.warn('no', name, fault) });
    return () => {
      tell = () => {};
      host[stop]?.({});
    };
  };
}

/** The sensors of WeChat and of those who copy it. */
export function weChatSensors(host: MiniGame): Record<Sensor, Sense> {
  const isApple = host.getSystemInfoSync?.().platform === 'ios';
  const felt = (reading: HostReading) =>
    isApple ? scaled(reading, -1) : (reading.result ?? reading);
  return {
    tilt: hostSensor(host, 'Accelerometer', felt, 'game'),
    turn: hostSensor(host, 'Gyroscope', (reading) => reading, 'game'),
  };
}

export const scaled = ({ x, y, z }: Reading, factor: number): Reading => ({
  x: x * factor,
  y: y * factor,
  z: z * factor,
});
