import { log } from '../../stage';
import type { Ranking } from '../miniApp';
import { isRecord } from '../storage';
import type { ByteDanceHost } from './globals';
import type { MiniGameApp } from './MiniGameApp';

const USER_INFO = 'scope.userInfo';
/** All players of the game are compared. */
const EVERYBODY = 'all';

/** The host draws the ranking in a context of its own, which the game only sends messages to. */
export class ttRanking implements Ranking {
  constructor(
    private readonly app: MiniGameApp,
    private readonly host: ByteDanceHost,
  ) {}

  async commitRank(rankId: string, score: number): Promise<boolean> {
    if (!(await this.mayUse('提交排行榜分数'))) return false;
    this.host.setUserGroup?.({ groupId: EVERYBODY });
    return this.post({ score, rankId, operaType: 'commit' });
  }

  async showRank(rankId: string): Promise<boolean> {
    return (await this.mayUse('查看排行榜分数')) && this.post({ rankId, operaType: 'show' });
  }

  private post(message: object): boolean {
    this.host.getOpenDataContext?.().postMessage(message);
    return true;
  }

  /** Players appear with their names, so they are asked once, and told what for. */
  private async mayUse(reason: string): Promise<boolean> {
    try {
      if ((await this.isAntherUserInfo()) || (await this.goLoginSelect(reason))) return true;
    } catch (fault) {
      log.info('no ranking', fault);
    }
    this.app.showToast({ title: '用户授权失败' });
    return false;
  }

  private async isAntherUserInfo(): Promise<boolean> {
    const answer = await this.app.ask('getSetting');
    const granted = isRecord(answer) && answer.authSetting;
    return isRecord(granted) && granted[USER_INFO] === true;
  }

  private async goLoginSelect(reason: string): Promise<boolean> {
    const answer = await this.app.ask('showModal', { title: '登录', content: reason });
    if (!isRecord(answer) || !answer.confirm) return false;
    await this.app.ask('login');
    await this.app.ask('authorize', { scope: USER_INFO });
    return true;
  }
}
