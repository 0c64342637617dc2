import { Component, Label, type Node, stage, text } from '../../stage';
import { gameConfig } from '../gameConfig';
import { colours } from '../parts';
import { readNumber } from '../storage';
import { POWER_TIME_KEY, userService } from '../userService';
import { BEFORE_KEY, HEAP } from './infinitypower';
import { uiModule } from './uiModule';
import { INFINITY_KEY, INFINITY_TIME_KEY, isTimed } from './unlimited';

/** Milliseconds for each refill. */
const period = (): number => Math.max(1, gameConfig.REST_POWER_TIME) * 1000;
const began = (): number => readNumber(POWER_TIME_KEY, stage.now());
const missing = (): number => Math.max(0, gameConfig.MAX_POWER - userService.getPower());

/** Seconds until power comes back; 0 when none is missing. */
export const getPowerResetTimer = (): number =>
  missing() === 0 ? 0 : Math.max(0, Math.ceil((began() + period() - stage.now()) / 1000));

/** Gives what has come back since the last time, also while the game was closed. */
export function onPowerTimerReset(): void {
  if (missing() === 0) return;
  // Whoever began with less than there is room for has waited since now.
  if (!stage.storage.get(POWER_TIME_KEY)) stage.storage.set(POWER_TIME_KEY, String(stage.now()));
  const refills = Math.floor((stage.now() - began()) / period());
  if (refills === 0) return;
  // Whoever sets his phone's clock back waits no longer than anybody else.
  const next = refills < 0 ? stage.now() : began() + refills * period();
  stage.storage.set(POWER_TIME_KEY, String(next));
  const gained = Math.max(0, refills) * gameConfig.REST_POWER_VALUE;
  userService.setPower(Math.min(missing(), gained), true, true);
}

/** Takes back what is left of the heap, and nothing that was the player's own. */
function endUnlimited(): void {
  const { MAX_POWER, FIRST_PLAY_INFINITY_PROBABILITY } = gameConfig;
  const own = Math.max(MAX_POWER, readNumber(BEFORE_KEY, 0), userService.getPower() - HEAP);
  userService.setPower(own, false, true);
  stage.storage.set(INFINITY_KEY, '0');
  stage.storage.set(INFINITY_TIME_KEY, String(stage.now()));
  // Nobody is asked in the middle of a level.
  if (stage.isIdle) uiModule.showInfinityPower(FIRST_PLAY_INFINITY_PROBABILITY);
  else uiModule.showMessageBox('无限体力时间到了', 'things/lightning');
}

function isOver(): boolean {
  const minutes = (stage.now() - readNumber(INFINITY_TIME_KEY, 0)) / 60_000;
  return readNumber(INFINITY_KEY, 0) !== 0 && minutes >= gameConfig.INFINITY_POWER_VIDEO_HAND_TIME;
}

let isWatching = false;

/** Through all scenes, for as long as the clock matters. */
function watchClock(): void {
  if (isWatching) return;
  isWatching = true;
  const look = () => {
    if (isOver()) endUnlimited();
    if (gameConfig.CAN_REST_POWER === 1) onPowerTimerReset();
    isWatching = isTimed();
    if (isWatching) stage.tween({}).wait(1).call(look);
  };
  look();
}

/** A length of time as clocks show it. */
export function getTimeFormatClock(seconds: number): string {
  const two = (value: number) => String(Math.floor(value)).padStart(2, '0');
  const hours = seconds >= 3600 ? `${two(seconds / 3600)}:` : '';
  return `${hours}${two((seconds / 60) % 60)}:${two(seconds % 60)}`;
}

class PowerClock extends Component {
  override start(): void {
    this.show();
    this.every(0.25, () => this.show());
  }

  private show(): void {
    const left = gameConfig.CAN_REST_POWER === 1 ? getPowerResetTimer() : 0;
    this.node.need(Label).text = getTimeFormatClock(left);
    this.node.opacity = left > 0 ? 255 : 0;
  }
}

/** Below a counter of power: how long until more comes back. */
export function powerClock(): Node {
  watchClock();
  const outline = { color: colours.violet, width: 8 };
  const look = { size: 28, color: colours.white, outline };
  return text('', { name: 'lbResetPower', ...look, y: -52 }).add(PowerClock);
}
