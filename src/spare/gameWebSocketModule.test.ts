/*
 * Drives the socket module against a server made of plain method calls, so that opening, messages
 * and closing happen just when a test wants them. The module is one shared object: its connection
 * and handlers pass from test to test, and each `connectServer` first drops the connection before
 * it.
 */
import { expect, it, vi } from 'vitest';
import { stage } from '../stage';
import { onLog } from '../stage/log';
import { settled } from '../testing/steps';
import { gameWebSocketModule as socket } from './gameWebSocketModule';

const faults: unknown[] = [];
onLog((level, [who]) => {
  if (level === 'error') faults.push(who);
});

/** A server that opens, speaks and hangs up when the test says so. */
class Server {
  isOpen = false;
  readonly heard: string[] = [];
  events = { onOpen() {}, onMessage(_text: string) {}, onClose() {} };

  /**
   * Makes itself the device's way to connect, so the newest `Server` gets the next connection. It
   * takes over the module's callbacks and serves as the connection, too.
   */
  constructor() {
    stage.device = {
      ...stage.device,
      connect: (_address, events) => {
        this.events = events;
        return this;
      },
    };
  }

  open(): void {
    this.isOpen = true;
    this.events.onOpen();
  }
  say(head: string, body: unknown): void {
    this.events.onMessage(JSON.stringify({ head, body }));
  }
  send(text: string): void {
    this.heard.push(text);
  }
  close(): void {
    this.isOpen = false;
    this.events.onClose();
  }
}

it('sends only over an open connection', async () => {
  const server = new Server();
  expect(socket.sendMessage('too early')).toBe(false);
  const connected = socket.connectServer();
  expect(socket.sendMessage('still too early')).toBe(false);
  server.open();
  expect([await connected, socket.sendMessage('hello')]).toEqual([true, true]);

  const other = new Server();
  const again = socket.connectServer();
  // Connecting again has closed the first server. The second one closes without ever having
  // opened, which settles `again` with false.
  expect(server.isOpen).toBe(false);
  other.close();
  expect([await again, socket.sendMessage('too late')]).toEqual([false, false]);
  expect(server.heard).toEqual(['hello']);
});

it('answers false when the address can’t even be tried', async () => {
  stage.device = {
    ...stage.device,
    // Thrown inside the promise's executor, this becomes a rejection, which `connectServer` turns
    // into false.
    connect: () => {
      throw new Error('not secure');
    },
  };
  expect(await socket.connectServer()).toBe(false);
});

it('hands each message to those who wait for its kind', async () => {
  const server = new Server();
  // Needs no await: the executor runs at once, so the callbacks are in place before `open`.
  socket.connectServer();
  server.open();
  const first = vi.fn();
  const last = vi.fn();
  const broken = () => {
    throw new Error('broken');
  };
  for (const handler of [first, broken, last, last]) socket.addMessageOnEvent('move', handler);
  server.say('move', { x: 1 });
  server.say('chat', 'hello');
  server.events.onMessage('no JSON');
  // `last` was added twice and so hears the message twice, even though `broken` threw before it.
  // The other kind and the text that isn't JSON reach nobody.
  expect([first.mock.calls, last.mock.calls]).toEqual([[[{ x: 1 }]], [[{ x: 1 }], [{ x: 1 }]]]);
  expect(faults).toEqual(['message move']);

  // Takes away one of the two entries of `last`; the unknown function below removes nothing. So
  // message 2 brings `first` to 2 calls and `last` to 3, and message 3 finds no handler left.
  socket.removeMessageEvent('move', last);
  socket.removeMessageEvent('move', () => {});
  server.say('move', 2);
  socket.removeMessageEvent('move');
  server.say('move', 3);
  await settled();
  expect([first.mock.calls.length, last.mock.calls.length]).toEqual([2, 3]);
});
