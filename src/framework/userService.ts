import { log, stage } from '../stage';
import { getValueOfAreaMinMax } from './data_control';
import { GAME_EVENT } from './events';
import { gameConfig } from './gameConfig';
import type { GAME_MODE } from './modes';
import { isRecord, isWhole, readNumber, readRecord, writeRecord } from './storage';

export enum REWARD_TYPE {
  COIN = 0,
  POWER = 1,
  DIAMOND = 2,
  KEY = 3,
  CUSTOM = 4,
}

const COINS_KEY = 'user-coins';
const KEY_KEY = 'user-key';
const POWER_KEY = 'user-power';
/** Since when power has been coming back. */
export const POWER_TIME_KEY = 'user-power-time';
const UNLOCK_MODE = 'user-unlock-mode';
const MODE_ADCOUNT_KEY = 'user-mode-adCount';

/** Rewards may lift the power above the usual maximum, up to this. */
const MOST_POWER = 9999;
const MOST_COINS = 999_999_999;

/** Refuses what would spoil a count for good. */
function isCount(value: number, what: string): boolean {
  if (Number.isFinite(value)) return true;
  log.error(what, 'would be no number', value);
  return false;
}

/** As many as there can be: whole ones, and no more than the most. */
const countOf = (value: number, most: number): number =>
  getValueOfAreaMinMax(Math.floor(value), 0, Math.floor(most));

/** What the player owns. Each change is stored at once. */
class UserService {
  private power = 0;
  private key = 0;
  private coins = 0;
  private unlockedModes: number[] = [];
  private videosSeen: Record<string, number> = {};

  async loadService(): Promise<void> {
    this.power = gameConfig.NORMAL_POWER;
    this.key = gameConfig.NORMAL_KEY;
    this.coins = gameConfig.NORMAL_COINS;
    this.unlockedModes = [];
    this.videosSeen = {};
    this.read();
  }

  /** Before each change, too: the game may have gone on in another tab. */
  private read(): void {
    this.power = countOf(readNumber(POWER_KEY, this.power), MOST_POWER);
    this.key = countOf(readNumber(KEY_KEY, this.key), gameConfig.MAX_KEY);
    this.coins = countOf(readNumber(COINS_KEY, this.coins), MOST_COINS);
    const modes = readRecord(UNLOCK_MODE);
    if (Array.isArray(modes)) this.unlockedModes = modes.filter(isWhole);
    const counts = readRecord(MODE_ADCOUNT_KEY);
    if (isRecord(counts))
      this.videosSeen = Object.fromEntries(
        Object.entries(counts).flatMap(([mode, count]) =>
          isWhole(count) && count > 0 ? [[mode, count]] : [],
        ),
      );
  }

  getPower(): number {
    return this.power;
  }

  /** Sets the power, or adds to it when `relative`; rewards and prices may pass the maximum. */
  setPower(value: number, relative = false, allowOverMax = false): void {
    if (!isCount(value, 'power')) return;
    this.read();
    const max = gameConfig.MAX_POWER;
    const target = relative ? this.power + value : value;
    const leavesMax = this.power >= max && target < max;
    this.power = countOf(target, allowOverMax ? MOST_POWER : max);
    stage.storage.set(POWER_KEY, String(this.power));
    // The refill clock starts when power begins to be missing.
    if (leavesMax || !stage.storage.get(POWER_TIME_KEY))
      stage.storage.set(POWER_TIME_KEY, String(stage.now()));
  }

  /** What one advert pays. */
  addPowerOfVideo(): void {
    this.setPower(gameConfig.ADD_ONCE_POWER, true, true);
  }

  getKey(): number {
    return this.key;
  }

  /** Adds to the keys; those above the maximum are lost. */
  setKey(change: number): void {
    if (!isCount(change, 'keys')) return;
    this.read();
    this.key = countOf(this.key + change, gameConfig.MAX_KEY);
    stage.storage.set(KEY_KEY, String(this.key));
    stage.bus.emit(GAME_EVENT.UPDATE_KEY);
  }

  addKeyOfVideo(): void {
    this.setKey(gameConfig.ADD_ONCE_KEY);
  }

  getCoins(): number {
    return this.coins;
  }

  setCoins(count: number, relative = false): void {
    if (!isCount(count, 'coins')) return;
    this.read();
    this.coins = countOf(relative ? this.coins + count : count, MOST_COINS);
    stage.storage.set(COINS_KEY, String(this.coins));
  }

  getModeUnlocked(mode: GAME_MODE): boolean {
    return this.unlockedModes.includes(mode) || !gameConfig.MODE_VIDEO_COUNT[mode];
  }

  UnlockMode(mode: GAME_MODE): void {
    this.read();
    if (this.getModeUnlocked(mode)) return;
    this.unlockedModes.push(mode);
    writeRecord(UNLOCK_MODE, this.unlockedModes);
  }

  /** Adverts seen to open the mode. */
  getModeAdCount(mode: GAME_MODE): number {
    return this.videosSeen[mode] ?? 0;
  }

  addModeAdCount(mode: GAME_MODE): void {
    this.read();
    this.videosSeen[mode] = this.getModeAdCount(mode) + 1;
    writeRecord(MODE_ADCOUNT_KEY, this.videosSeen);
  }
}

export const userService = new UserService();
