/** Three numbers of a sensor. */
export interface Reading {
  x: number;
  y: number;
  z: number;
}

/**
 * `tilt` feels gravity: upright, the phone reads about 9.8 along y, and x falls below 0 when its
 * right side sinks. `turn` tells the phone's angles in degrees.
 */
export type Sensor = 'tilt' | 'turn';

export interface Connection {
  readonly isOpen: boolean;
  send(text: string): void;
  close(): void;
}

/** What the player's phone can do besides showing pictures and playing sounds. */
export interface Device {
  vibrate(milliseconds: number): void;
  /** Lets the player send the game's address to a friend. */
  share(title: string): void;
  canShare(): boolean;
  openLink(address: string): void;
  /** Lets the player write a line; null when nothing was written. */
  ask(question: string, text: string): string | null;
  /** Reports readings until the answer is called. */
  sense(sensor: Sensor, hear: (reading: Reading) => void): () => void;
  connect(
    address: string,
    events: { onOpen(): void; onMessage(text: string): void; onClose(): void },
  ): Connection;
}

/** Without a page there is no device. */
export const noDevice: Device = {
  vibrate() {},
  share() {},
  canShare: () => false,
  openLink() {},
  ask: () => null,
  sense: () => () => {},
  connect(_address, { onClose }) {
    Promise.resolve().then(onClose);
    return { isOpen: false, send() {}, close() {} };
  },
};
