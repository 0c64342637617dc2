import { allModes, GAME_MODE } from './modes';
import { isRecord } from './storage';

/** A number for each mode, by mode number. */
const forEachMode = (value: (mode: number) => number): Record<number, number> =>
  Object.fromEntries(allModes.map((mode) => [mode, value(mode)]));

const defaults = () => ({
  MAX_KEY: 10,
  /** Keys of a new player. */
  NORMAL_KEY: 1,
  /** Keys for one advert. */
  ADD_ONCE_KEY: 1,
  /** Keys for the advert that the skip box offers. */
  ADD_PASS_KEY: 1,
  CONSUME_TIP_KEY: 1,
  /** Price in keys for skipping a level or unlocking one. */
  CONSUME_PASS_KEY: 2,

  /** Rewards may lift the power above it. */
  MAX_POWER: 10,
  NORMAL_POWER: 15,
  ADD_ONCE_POWER: 5,
  /** 0 hides the counters of keys and power. */
  SHOW_POWER: 1,

  /** 1 lets power come back by the clock: so much of it each time, with so many seconds between. */
  CAN_REST_POWER: 0,
  REST_POWER_VALUE: 1,
  REST_POWER_TIME: 60,

  NORMAL_COINS: 5,

  /** Adverts for unlimited power, and how many minutes it lasts. */
  INFINTY_VIDEO_TIME: 3,
  INFINITY_POWER_VIDEO_HAND_TIME: 30,
  /** How likely it is offered again when it is over. */
  FIRST_PLAY_INFINITY_PROBABILITY: 1,
  /** How likely it is offered together with a little power. */
  CLICK_POWER_INFINITY_PROBABILITY: 1,

  /** Power for starting a level of the mode. */
  MODE_POWER: forEachMode(() => 1),
  /** Adverts that open the mode; 0: open from the start. */
  MODE_VIDEO_COUNT: forEachMode((mode) => (mode >= GAME_MODE.WONDERFUL ? 1 : 0)),
  /** The modes that the mode menu shows. */
  MENU_SHOW_MODE: [] as number[],
  /** Shown once when it is new. */
  VERSION_NOTICE: '',

  LOG_SERVICE_OPEN: false,
  /** Also writes the log onto the screen. */
  SCREEN_LOG_SWITCH: false,
  /** How much is logged: 0 faults, 1 warnings too, 2 everything. */
  CONSOLE_LOG_LEVEL: 0,

  /** 1 shows the button for more games. */
  MORE_GAME_SWICH: 0,
  /** 1 opens the host's advert box with the crazy-click box. */
  OVER_SWICH_BOX: 0,
  /** Cities for which some hosts ask. */
  IP_BLOCK_CITY: [] as string[],
  /** What a native host answered at the start. */
  LS_SDK_INFO: '',

  // Hosts may send this too, but nothing reads it yet.
  ADD_ONCE_COINS: 100,
});

/** The game's tunables. The remote configuration may replace them at the start. */
export const gameConfig = defaults();

const isList = Array.isArray;

/** Counts, prices and probabilities; with others a player would pay with what he lacks. */
const isAmount = (value: unknown): boolean =>
  typeof value === 'number' && Number.isFinite(value) && value >= 0;

/** What is sound of a value from outside, else nothing. Tables hold amounts by mode. */
function soundPart(value: unknown, normal: unknown): unknown {
  if (isList(normal))
    return isList(value) ? value.filter((item) => typeof item !== 'object') : null;
  if (typeof normal === 'number') return isAmount(value) ? value : null;
  if (typeof normal === 'object')
    return isRecord(value) && Object.values(value).every(isAmount) ? value : null;
  return typeof value === typeof normal ? value : null;
}

/** The tunables among values from outside, as far as they are sound. */
export function tunablesIn(values: Record<string, unknown>): Partial<typeof gameConfig> {
  const known = Object.entries(defaults()).map(([name, normal]) => {
    const value = Object.hasOwn(values, name) ? soundPart(values[name], normal) : null;
    return [name, value] as const;
  });
  return Object.fromEntries(known.filter(([, value]) => value !== null));
}

/** Back to the built-in values, as at the start of the game. */
export function resetConfig(): void {
  Object.assign(gameConfig, defaults());
}

/** Power for starting a level. */
export const modePower = (mode: GAME_MODE): number => gameConfig.MODE_POWER[mode] ?? 0;
