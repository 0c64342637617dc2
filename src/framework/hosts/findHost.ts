import type { MiniApp } from '../miniApp';
import type {} from './globals';
import { h5Api } from './h5Api';

export interface Host {
  /** Names it in the addresses of remote files. */
  key: string;
  /** Fetches only the code for this host. */
  adapter(): Promise<MiniApp>;
}

/** The host that the game runs in, told by the object that it puts beside the game. */
export function findHost(): Host {
  const { tt, ks, qg, wx, nativeHost, hbs } = globalThis;
  if (tt) return { key: 'tt', adapter: async () => new (await import('./ttApi')).ttApi(tt) };
  if (ks) return { key: 'ks', adapter: async () => new (await import('./KSAPI')).KSAPI(ks) };
  if (hbs) return { key: 'huawei', adapter: web };
  // Makers of other phones give their object this name, too.
  const maker = qg?.getProvider?.().toLowerCase();
  if (qg && maker === 'vivo')
    return { key: maker, adapter: async () => new (await import('./vivoApi')).vivoApi(qg) };
  if (qg && maker === 'oppo')
    return { key: maker, adapter: async () => new (await import('./oppoApi')).oppoApi(qg) };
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
  return { key: 'h5', adapter: web };
}

const web = async () => new h5Api();

const nativeKeys: Record<string, string | undefined> = {
  Android: 'app/Android-oppo',
  iOS: 'app/iOS',
};
