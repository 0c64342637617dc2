import { PATIENCE } from '../patience';
import { stage } from '../stage';

/** What is still wanted after a failure is asked for again after this time. */
export const RETRY_MS = 5000;

/**
 * Fetches a file; the address is relative to the game's page. Fails when the server has no such
 * file, and when nothing more of it comes for long, however slow the connection is.
 */
export async function fetchFile(address: string, options: RequestInit = {}): Promise<Blob> {
  const stop = new AbortController();
  let timer = 0;
  const wait = () => {
    clearTimeout(timer);
    timer = window.setTimeout(() => stop.abort(new Error('no answer')), PATIENCE * 1000);
  };
  wait();
  try {
    const site = new URL(import.meta.env.BASE_URL, document.baseURI);
    const response = await fetch(new URL(address, site), { ...options, signal: stop.signal });
    if (!response.ok) throw new Error(`answer ${response.status}`);
    const type = response.headers.get('content-type') ?? '';
    const parts: BlobPart[] = [];
    const reader = response.body?.getReader();
    for (let part = await reader?.read(); part?.value; part = await reader?.read()) {
      parts.push(part.value);
      wait();
    }
    return new Blob(parts, { type });
  } catch (fault) {
    stage.lacksFiles = true;
    throw fault;
  } finally {
    clearTimeout(timer);
  }
}
