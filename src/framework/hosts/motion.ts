import { type Component, type Reading, type Sensor, stage } from '../../stage';
import { guarded } from '../../stage/log';
import { miniGameService } from '../miniGameService';

type Hear = (reading: Reading) => void;

/** Feeds levels with the readings of one sensor. It rests while no level wants them. */
class Feed {
  private listeners: { level: Component; hear: Hear }[] = [];
  private rest: (() => void) | null = null;

  constructor(private readonly sensor: Sensor) {}

  start(level: Component, hear: Hear): void {
    this.listeners.push({ level, hear });
    this.rest ??= miniGameService
      .getAppApiInstance()
      .sense(this.sensor, (reading) => this.tell(reading));
  }

  stop(): void {
    this.listeners = [];
    this.rest?.();
    this.rest = null;
  }

  tell(reading: Reading): void {
    // vivo's compass may know the way to the north alone.
    if (!Number.isFinite(reading.x) || !Number.isFinite(reading.y)) return;
    this.listeners = this.listeners.filter(({ level }) => level.isValid);
    if (this.listeners.length === 0) this.stop();
    if (stage.paused) return;
    for (const { level, hear } of this.listeners)
      if (level.isRunning) guarded(level.label, () => hear(reading));
  }
}

const tilt = new Feed('tilt');
const turn = new Feed('turn');

/** For replays: what the phone feels when it is held so. */
export const feelTilt = (reading: Reading): void => tilt.tell(reading);

/** How the phone is tilted. The readings end with the level, and pause while it is hidden. */
export const AccelerometerMgr = {
  StartAccelerometer: (level: Component, hear: Hear) => tilt.start(level, hear),
  StopAccelerometer: () => tilt.stop(),
  isOnItsHead: (reading: Reading) => miniGameService.getAppApiInstance().isOnItsHead(reading),
};

/** The same for the phone's angles. */
export const GyroscopeMgr = {
  startGyroscope: (level: Component, hear: Hear) => turn.start(level, hear),
  stopGyroscope: () => turn.stop(),
};
