/*
 * Carries out the stage's device calls with the browser's own functions; those for vibrating and
 * sharing do nothing where the browser lacks them.
 */
import type { Device } from '../device';
import { sense } from './sensors';

export const browserDevice: Device = {
  vibrate(milliseconds) {
    navigator.vibrate?.(milliseconds);
  },
  share(title) {
    // Rejects when the player thinks better of it.
    navigator.share?.({ title, url: location.href }).catch(() => {});
  },
  canShare: () => 'share' in navigator,
  openLink(address) {
    open(address, '_blank', 'noopener');
  },
  ask: (question, text) => prompt(question, text),
  sense,
  connect(address, { onOpen, onMessage, onClose }) {
    const socket = new WebSocket(address);
    socket.onopen = onOpen;
    socket.onmessage = ({ data }) => onMessage(String(data));
    socket.onclose = onClose;
    return {
      // Read afresh at each access, and false while connecting or closing. Look here before send,
      // which throws while the socket still connects.
      get isOpen() {
        return socket.readyState === WebSocket.OPEN;
      },
      send: (text) => socket.send(text),
      close: () => socket.close(),
    };
  },
};
