/** The long-lived objects of the game, and what the start awaits of each. */
export interface Module {
  /** Done for all modules before the first one loads. */
  preLoadModules?(): Promise<void>;
  loadModule?(): Promise<void>;
  onLoadedModule?(): Promise<void>;
}

export interface Service {
  loadService?(): Promise<void>;
  onLoadedService?(): Promise<void>;
}

export interface Manager {
  loadManager?(): Promise<void>;
  onLoadedManager?(): Promise<void>;
}
