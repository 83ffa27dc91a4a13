import type { ShareOption } from '#/Core/Frame/Contracts/configuration';
import { Observable } from '#/Core/Frame/Observables/Observable';
import * as clipboard from '#/Platform/Links/fakes/clipboard';
import { ShareScreenViewModel } from './ShareScreenViewModel';
import { getShareAddress, getShareTarget } from './shareTargets';
import { ShareViewModel } from './ShareViewModel';

const shared = {
  url: 'https://studio.test/?code=A&B#c',
  title: 'Tea & "cake"',
  subject: 'Come\r\nBcc: all@studio.test',
};

test.each([
  ['email', 'subject', shared.subject],
  ['email', 'body', shared.url],
  ['facebook', 'u', shared.url],
  ['reddit', 'title', shared.title],
  ['viber', 'text', shared.url],
  // What the business has not set stays empty.
  ['pinterest', 'media', ''],
])('%s is told the %s as it stands, whatever is in it', (key, name, value) => {
  const address = getShareAddress(getShareTarget(key)!, shared);
  expect(new URL(address).searchParams.get(name)).toBe(value);
  expect(address).not.toMatch(/[\s{}"#]/);
});

test.each(['unknown', 'copy', 'constructor', ''])('the key "%s" has no button', (key) => {
  expect(getShareTarget(key)).toBeUndefined();
});

test('copying that is refused is a failure', async () => {
  clipboard.reset();
  const viewModel = new ShareViewModel({ execute: () => new Observable<ShareOption[]>([]) }, {} as never);
  await expect(viewModel.onPress('ANNA25', { key: 'email' })).resolves.toEqual({ key: 'email' });
  expect(clipboard.copiedTexts).toEqual([]);
  await expect(viewModel.onPress('ANNA25', { key: 'copy' })).resolves.toEqual({ key: 'copy' });
  expect(clipboard.copiedTexts).toEqual(['ANNA25']);
  jest.spyOn(clipboard, 'copyText').mockResolvedValueOnce(false);
  await expect(viewModel.onPress('ANNA25', { key: 'copy' })).rejects.toThrow('Unsuccessful copy!');
});

describe('the share screen answers', () => {
  const setUp = () => {
    const coordinator = { dismissShare: jest.fn(), resolveShareOption: jest.fn(async (option: ShareOption) => option) };
    return { ...coordinator, viewModel: new ShareScreenViewModel(coordinator as never) };
  };

  // The screen goes after the choice, and that must not look as if it had been closed without one.
  test('with the choice alone', () => {
    const { viewModel, dismissShare, resolveShareOption } = setUp();
    viewModel.submit({ key: 'email' });
    viewModel.dismiss();
    expect(resolveShareOption.mock.calls).toEqual([[{ key: 'email' }]]);
    expect(dismissShare).not.toHaveBeenCalled();
  });

  test('when it was closed, and when nobody waited for the choice', async () => {
    const { viewModel, dismissShare, resolveShareOption } = setUp();
    resolveShareOption.mockRejectedValue(new Error('No share option resolve handler!'));
    viewModel.submit({ key: 'email' });
    await new Promise((resolve) => setTimeout(resolve, 0));
    expect(viewModel.viewData.error).toBe('No share option resolve handler!');
    viewModel.dismiss();
    viewModel.dismiss();
    expect(dismissShare).toHaveBeenCalledTimes(1);
  });
});
