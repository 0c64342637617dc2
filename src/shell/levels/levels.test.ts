import { beforeEach, describe, expect, it } from 'vitest';
import { Node, type Prefab, stage } from '../../stage';
import { type Player, startGame } from '../../testing/player';
import { GAME_MODE, LevelBase, MainRoot, PAGE } from '.';
import type { LevelEntry, LevelInfo } from './LevelInfo';
import { LevelSystem } from './LevelSystem';

const told: string[] = [];

class Tapped extends LevelBase {
  override async Init(info: LevelInfo): Promise<void> {
    await super.Init(info);
  }
  override onLoad(): void {
    told.push(`load ${this.levelInfo.title}`);
    this.node.onTouch({ end: (touch) => this.Win(touch.in(this.node)) }, this);
  }
}

const tappedLevel: Prefab = () => new Node('level', { width: 400, height: 400 }).add(Tapped);

const entry = (title: string, name?: string): LevelEntry => ({
  ...{ bundleName: 'trial', title, name, tips: '', winText: '', loseText: '' },
});

let game: Player;
let fails = false;

beforeEach(async () => {
  told.length = 0;
  fails = false;
  game = await startGame();
  stage.bundles.offer({
    trial: async () => ({
      prefabs: {
        'Level/tapped': async () => {
          if (fails) throw new Error('offline');
          return tappedLevel;
        },
      },
    }),
  });
  MainRoot.LevelSystem = new LevelSystem({
    [GAME_MODE.NORMAL]: [entry('one', 'tapped'), entry('two', 'tapped')],
  });
});

describe('the road into a level', () => {
  it('wins', async () => {
    await game.open(GAME_MODE.NORMAL, 1);
    await game.play([{ tap: { x: 20, y: 30 } }]);
    await game.until(() => game.isOpen(PAGE.WINPAGE), 2);
    expect(game.faults).toEqual([]);
  });
});
