import { settings } from '../framework/hosts/settings';
import { isRecord } from '../framework/storage';
import { type Connection, log, stage } from '../stage';
import { guarded } from '../stage/log';

type Handler = (body: unknown) => void;

/** Talks with the game's server. Messages are JSON texts with a `head`, their kind, and a `body`. */
class GameWebSocketModule {
  private socket: Connection | null = null;
  /** They outlive the connection. */
  private readonly handlers = new Map<string, Handler[]>();

  /** Answers whether the server could be reached. An open connection gives way to the new one. */
  connectServer(): Promise<boolean> {
    this.disconnectServer();
    const opened = new Promise<boolean>((resolve) => {
      this.socket = stage.device.connect(settings.socketServer, {
        onOpen: () => resolve(true),
        onMessage: (text) => this.receive(text),
        onClose: () => resolve(false),
      });
    });
    return opened.catch(() => false);
  }

  disconnectServer(): void {
    this.socket?.close();
    this.socket = null;
  }

  /** False when nobody is there to hear it; nothing is kept for later. */
  sendMessage(text: string): boolean {
    if (!this.socket?.isOpen) {
      log.warn('not connected');
      return false;
    }
    this.socket.send(text);
    return true;
  }

  addMessageOnEvent(head: string, handler: Handler): void {
    this.handlers.set(head, [...(this.handlers.get(head) ?? []), handler]);
  }

  /** Takes the handler away once, or all of that kind. */
  removeMessageEvent(head: string, handler?: Handler): void {
    const handlers = this.handlers.get(head) ?? [];
    const first = handler ? handlers.indexOf(handler) : -1;
    this.handlers.set(head, handler ? handlers.filter((_, i) => i !== first) : []);
  }

  private receive(text: string): void {
    const message = unPackageMessage(text);
    if (!message) {
      log.warn('a message that nobody understands');
      return;
    }
    for (const handler of this.handlers.get(message.head) ?? [])
      guarded(`message ${message.head}`, () => handler(message.body));
  }
}

function unPackageMessage(text: string): { head: string; body: unknown } | null {
  try {
    const message: unknown = JSON.parse(text);
    if (!isRecord(message) || typeof message.head !== 'string') return null;
    return { head: message.head, body: message.body };
  } catch {
    return null;
  }
}

export const gameWebSocketModule = new GameWebSocketModule();
