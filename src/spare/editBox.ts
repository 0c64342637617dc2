/*
 * A text field that asks the device for a line and shows in its label what it has kept of the
 * answer. The kept text is offered again at the next edit.
 */
import { colours } from '../framework/parts';
import {
  Button,
  Component,
  click,
  Label,
  Node,
  type NodeProps,
  sprite,
  stage,
  text,
} from '../stage';

/** A line that the player writes. */
export class EditBox extends Component<{ line: Node; question: string; limit: number }> {
  value = '';

  edit(): void {
    const { line, question, limit } = this.given;
    const answer = stage.device.ask(question, this.value);
    // Null keeps the old text, while an empty answer clears it.
    if (answer === null) return;
    // Blanks go first, then the rest is cut: with a limit of 3, ' abcd ' becomes 'abc'.
    this.value = answer.trim().slice(0, limit);
    line.need(Label).text = this.value;
  }
}

/** A field of paper; a tap on it opens the phone's keyboard. */
export function editBox(
  name: string,
  { question, limit, ...place }: NodeProps & { question: string; limit: number },
): Node {
  const size = { width: 376, height: 88 };
  const line = text('', { size: 32, color: colours.ink });
  return new Node(name, { ...place, ...size }, sprite('ui/well', size), line)
    .add(EditBox, { line, question, limit })
    .add(Button, { click: click(EditBox, 'edit') });
}
