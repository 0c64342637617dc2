import type { MiniApp } from '../miniApp';
import type {} from './globals';
import { h5Api } from './h5Api';

export interface Host {
  /** Names it in the addresses of remote files. */
  key: string;
  /** Fetches only the code for this host. */
  adapter(): Promise<MiniApp>;
}

const web: Host = { key: 'h5', adapter: async () => new h5Api() };

/** The host that the game runs in, told by the object that it puts beside the game. */
export function findHost(): Host {
  const { tt, ks, qg, wx, nativeHost, hbs } = globalThis;
  if (tt) return { key: 'tt', adapter: async () => new (await import('./ttApi')).ttApi(tt) };
  if (ks) return { key: 'ks', adapter: async () => new (await import('./KSAPI')).KSAPI(ks) };
  if (qg?.getProvider().toLowerCase() === 'vivo')
    return { key: 'vivo', adapter: async () => new (await import('./vivoApi')).vivoApi(qg) };
  if (qg) return { key: 'oppo', adapter: async () => new (await import('./oppoApi')).oppoApi(qg) };
  // Looked for late: others lend their own objects this name, too.
  if (wx)
    return {
      key: 'ks',
      adapter: async () => new (await import('./KSAPI')).KSAPI(wx, { isWeChat: true }),
    };
  if (nativeHost)
    return {
      key: nativeKeys[nativeHost.os] ?? 'tt',
      adapter: async () => new (await import('./nativeApi')).nativeApi(nativeHost),
    };
  return hbs ? { ...web, key: 'huawei' } : web;
}

const nativeKeys: Record<string, string | undefined> = {
  Android: 'app/Android-oppo',
  iOS: 'app/iOS',
};
