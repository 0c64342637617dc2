import { uiModule, watchVideo } from '../framework/boxes';
import { miniGameService } from '../framework/miniGameService';
import { background, button, colours } from '../framework/parts';
import { Component, click, Node, placeInGrid, ScrollView, stage, text } from '../stage';

/** Tries one thing: a screen of the kit by its name, or a request to the host. */
interface Item {
  id: string;
  name: string;
  does: string | (() => unknown);
}

const host = () => miniGameService.getAppApiInstance();
const item = (number: string, name: string, does: Item['does']): Item => ({
  id: `item${number}`,
  name,
  does,
});

const items: readonly Item[] = [
  item('001', '消息', 'toast'),
  item('002', '对话框', 'dialog'),
  item('003', '钥匙框', 'skip'),
  item('004', '加载框', 'loading'),
  item('005', '看视频', () => watchVideo({ label: '试看', onRewarded() {} })),
  item('006', '开始录屏', () => host().gameRecordStart({ duration: 60 })),
  item('007', '停止录屏', () => host().gameRecordStop()),
  item('008', '分享录屏', () => host().shareGameRecordVideo(() => {})),
  item('011', '震动', () => host().vibrate()),
  item('012', '更多玩法', 'modes'),
  item('013', '设置', 'settings'),
  item('014', '短提示', () => host().showToast({ title: '你好' })),
  item('015', '登录', () => host().ask('login')),
  item('016', '授权', () => host().ask('authorize', { scope: 'scope.userInfo' })),
  item('017', '玩家信息', () => host().ask('getUserInfo')),
  item('018', '提交分数', () => host().ranking?.commitRank('levels', 1)),
  item('019', '排行榜', () => host().ranking?.showRank('levels')),
  item('020', '奖励', 'reward'),
  item('021', '无限体力', 'infinity'),
  item('022', '领体力', 'power'),
  item('023', '平台加载框', () => host().ask('showLoading', { title: '请稍等' })),
  item('024', '选关', 'levels'),
  item('025', '桌面图标', 'shortcut'),
  item('026', '所在城市', () => host().LocalInBlockCityList()),
  item('027', '视频解锁', 'levelsForVideos'),
  item('028', '暂停', 'pause'),
  item('029', '分享游戏', () => host().shareAppMessage({})),
  item('030', '平台对话框', () => host().ask('showModal', { title: '你好', content: '在吗？' })),
  item('031', '录屏状态', () => host().isGameRecordOver()),
  item('032', '游戏盒子', () => host().showAppBoxAD()),
  item('033', '别的游戏', () => host().ask('navigateToMiniGame', { appId: '' })),
  item('034', '游戏图标', 'icon'),
  item('035', '统计', () => host().reportAnalytics('desk', { desk: 'item035' })),
  item('036', '收起加载框', () => host().ask('hideLoading')),
  item('037', '隐私', 'consent'),
  item('038', '全屏视频', () => host().fullScreenVideo()),
  item('039', '屏幕日志', 'log'),
];

const group = (number: string, name: string, ...numbers: string[]) => ({
  id: `display${number}`,
  name,
  disItemIdList: numbers.map((item) => `item${item}`),
});

/** What can be tried, and in which groups. */
export const Desk = {
  /** One of them, else null; without an id all of them. */
  getDisPlayItemList: (id?: string) =>
    id ? (items.find((item) => item.id === id) ?? null) : items,
  getDeskDisplayListInfo: () => [
    group('001', 'UI操作', ...'001 002 003 004 005 013 020 021 022 028'.split(' ')),
    group(
      '002',
      '平台相关',
      ...'005 006 007 008 005 011 014 015 016 017 018 019 023 025 026'.split(' '),
      ...'029 030 031 032 033 034 035 036 037 038'.split(' '),
    ),
    group('003', '框架内容', '039'),
    group('004', '内置模式', '012', '024', '027'),
  ],
};

class DeskSheet extends Component<{ screens: Record<string, () => unknown> }> {
  /** Shows what the host answers. */
  async try(id: string): Promise<void> {
    const { name, does } = items.find((item) => item.id === id) ?? {};
    if (typeof does === 'string') this.given.screens[does]();
    else {
      const answer = await Promise.resolve(does?.()).catch((fault) => `${fault}`);
      uiModule.showMessageBox(`${name}：${JSON.stringify(answer) ?? '没有回答'}`);
    }
  }
}

/** Everything to be tried on whichever host the page is open. */
export function desk(screens: Record<string, () => unknown>): Node {
  const list = new Node('list', { width: 750, anchorY: 1 });
  for (const { id, name, disItemIdList } of Desk.getDeskDisplayListInfo()) {
    const buttons = [...new Set(disItemIdList)].map((item) =>
      button({
        colour: 'white',
        label: items.find(({ id }) => id === item)?.name,
        size: 30,
        width: 226,
        height: 92,
        click: click(DeskSheet, 'try', item),
      }),
    );
    placeInGrid(buttons, 3, 238, 104);
    const height = Math.ceil(buttons.length / 3) * 104 + 90;
    const title = text(name, { size: 40, color: colours.violet, y: height / 2 - 45 });
    for (const button of buttons) button.y -= 45;
    list.append(new Node(id, { y: -list.height - height / 2 }, title, ...buttons));
    list.height += height;
  }
  const view = { width: 750, height: stage.height };
  return new Node('desk', view, background('paper'), list)
    .add(ScrollView, { content: list })
    .add(DeskSheet, { screens });
}
