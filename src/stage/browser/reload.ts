let isLeaving = false;

/** Loads the page anew. A step in its history would stop that. */
export function reload(): void {
  isLeaving = true;
  location.reload();
}

export const isReloading = (): boolean => isLeaving;
