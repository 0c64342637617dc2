import { miniGameService } from '../../framework/miniGameService';
import {
  type Background,
  background,
  button,
  colours,
  fitText,
  panel,
} from '../../framework/parts';
import { Blocker, click, Label, Node, type TextStyle, text } from '../../stage';
import type { PageData } from '../MainRoot';
import { PageBase } from './PageBase';
import { hasPower, playLevel } from './play';

/** Base of the pages after a won and a lost level. */
export abstract class ResultPage extends PageBase {
  /** What the level itself has to say. */
  protected abstract wordsOf(data: PageData): string | undefined;
  /** What "play again" means; the current level when none is named. */
  private played?: number;
  /** What still falls down there is not to be heard. */
  protected override readonly halts = true;
  /** An impatient second tap on a button isn't meant for the next level. */
  protected override readonly afterglow = 0.25;

  override OnPageOpen(data: PageData): void {
    super.OnPageOpen(data);
    this.played = data.level;
    miniGameService.getAppApiInstance().gameRecordStop();
    const label = this.node.find('words')?.need(Label);
    // Some lists end what is exclaimed with a full stop, too.
    if (label) showWords(label, (this.wordsOf(data) ?? '').replace(/([！？])。$/, '$1'));
  }

  async OnRestartBtn(): Promise<void> {
    if (hasPower(this.m_mode)) await playLevel(this.m_mode, this.played);
  }

  /** Shares the recording of the level. No host shows the button yet. */
  OnShareBtn(): void {
    miniGameService.getAppApiInstance().shareGameRecordVideo(() => {
      const share = this.node.find('BtnShare');
      if (share) share.active = false;
    });
  }
}

const ROOM = 125;

/** A few words shine; more of them are there to be read, each clause in its line where one is too short. */
function showWords(label: Label, words: string): void {
  label.text = words;
  fitText(label, ROOM, label.style.size ?? 68, 64);
  if (label.node.height <= ROOM) return;
  label.restyle({ color: colours.ink, outline: undefined, wrap: 560 });
  fitText(label, ROOM / 2, 50, 46);
  if (label.node.height <= ROOM / 2) return;
  label.text = words.replace(/[，,]/, '$&\n');
  fitText(label, ROOM, 50, 46, 42, 38);
}

interface Look {
  name: string;
  background: Background;
  title: string;
  ribbon: 'violet' | 'blue';
  words: TextStyle;
  /** What fills the air behind everybody. */
  air?: Node[];
  /** They look over the panel and come with it. */
  friends: Node[];
  buttons: Node[];
}

/** Friends look over a panel with the level's own words and the buttons. */
export function resultPage({ name, title, ribbon, words, buttons, ...look }: Look): Node {
  const { air = [], friends } = look;
  const sheet = panel(
    { title, ribbon, height: 558, y: -152 },
    text('', { name: 'words', font: 'title', wrap: 510, y: 118, ...words }),
    new Node('ButtonRoot', {}, ...buttons),
    button({
      name: 'BtnShare',
      colour: 'blue',
      label: '分享',
      sign: 'ui/sign-share',
      y: -350,
      active: false,
      click: click(ResultPage, 'OnShareBtn'),
    }),
  );
  return new Node(
    name,
    {},
    background(look.background).add(Blocker),
    ...air,
    new Node('Content', {}, ...friends, sheet),
  );
}
