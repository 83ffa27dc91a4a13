import type { NewVersion } from '#/Core/Frame/Contracts/server';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { links } from '#/Platform/Links/fakes/links';
import { AppUpdateScreenViewModel } from './AppUpdateScreenViewModel';

const newer: NewVersion = { build: 9, force_update: false };
const version = new Observable<NewVersion | null>(newer);
const settle = () => new Promise((resolve) => setTimeout(resolve, 0));

beforeEach(() => links.reset());

const refused = "Can't open link!";

test.each<[address: string | undefined, isKnown: boolean, opened: boolean, error: string]>([
  ['https://store.test/lumet', true, true, ''],
  ['market://details?id=app.lumet.client', true, true, ''],
  ['ITMS-APPS://store.test/app/id1', true, true, ''],
  ['itms-apps://store.test/app/id1', false, false, refused],
  // The address comes from the server: others would start whatever the device has.
  ['tel:+442079460100', true, false, refused],
  ['file:///etc/hosts', true, false, refused],
  [undefined, true, false, ''],
])('the store page %s, which the device can open: %s', async (download_url, isKnown, isOpened, error) => {
  if (!isKnown) jest.spyOn(links, 'open').mockRejectedValueOnce(new Error('Nothing opens this'));
  const viewModel = new AppUpdateScreenViewModel({ execute: () => version });
  version.next({ ...newer, download_url });
  viewModel.submit();
  await settle();
  expect(links.opened).toEqual(isOpened ? [download_url] : []);
  expect(viewModel.viewData.error).toBe(error);
  viewModel.dismissError();
  expect(viewModel.viewData.error).toBe('');
});
