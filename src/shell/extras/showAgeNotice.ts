import { uiModule } from '../../framework/boxes';

/** Few ask for it, so it is fetched for them alone. */
export const showAgeNotice = async (): Promise<void> => {
  await uiModule.open(async () => (await import('./ageNotice')).ageNotice());
};
