import { Component, log } from '../../stage';

/** Told when the letters go. */
export const CLEAR = 'colliderClear';

declare module '../../stage/bus' {
  interface Payloads {
    [CLEAR]: [];
  }
}

/** What a level tells the mode about itself. */
export class level_magicChar extends Component<{
  /** The row of the keyboard table, from 0. */
  levelid: number;
  /** The level's number, as the settings of single letters name it. */
  id: number;
  /** Times the usual gravity. */
  gravaty: number;
}> {
  override start(): void {
    log.info('level_magicChar开始游戏', this.given.gravaty);
  }
}
