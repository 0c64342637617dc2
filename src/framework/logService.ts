import { stage } from '../stage';
import { type LogLevel, onLog } from '../stage/log';
import { gameConfig } from './gameConfig';

const LEVELS: readonly LogLevel[] = ['error', 'warn', 'info'];
const KEPT = 200;

/** Keeps the latest log lines for a look at them in the game; off unless a tunable says so. */
class LogService {
  readonly lines: string[] = [];
  private close: (() => void) | null = null;

  async loadService(): Promise<void> {
    this.close?.();
    this.close = null;
    if (!gameConfig.LOG_SERVICE_OPEN) return;
    this.close = onLog((level, words) => this.keep(level, words));
    if (!gameConfig.SCREEN_LOG_SWITCH) return;
    const { logScreen } = await import('./logScreen');
    stage.overlay.append(logScreen(this.lines));
  }

  private keep(level: LogLevel, words: readonly unknown[]): void {
    if (LEVELS.indexOf(level) > gameConfig.CONSOLE_LOG_LEVEL) return;
    this.lines.push(`${level} ${words.map(String).join(' ')}`);
    this.lines.splice(0, this.lines.length - KEPT);
  }
}

export const logService = new LogService();
