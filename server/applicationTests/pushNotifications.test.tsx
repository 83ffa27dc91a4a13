import { waitFor } from '@testing-library/react-native';
import { ISetSIDTokenUseCaseType } from '#/Core/Data/Session/types';
import { Application } from '#/Core/Frame/Application/Application';
import { fromCore } from '#/Core/Frame/Application/fromCore';
import { IConfigurationRepositoryType } from '#/Core/Frame/Contracts/configuration';
import { ICoordinatorServiceType } from '#/Core/Frame/Contracts/navigation';
import { IPushNotificationsServiceType } from '#/Core/Frame/Contracts/pushNotifications';
import { IUserApplicationRepositoryType } from '#/Core/Frame/Contracts/userApplication';
import { Coordinator } from '#/Core/Presentation/Navigation/Coordinator';
import { device } from '#/Platform/Device/device';
import { network } from '#/Platform/Device/network';
import { push } from '#/Platform/Device/push';
import { push as browserPush } from '#/Platform/Device/push.web';
import { createApp } from '../app';
import { APPLICATION_TOKEN } from '../studio';
import { ask, order, read } from '../testClient';

const app = createApp();

/** Node has none. */
class FakeEventSource {
  onmessage?: (event: { data: string }) => void;

  constructor(url: string) {
    void this.read(new URL(url, 'http://localhost').pathname);
  }

  close(): void {}

  private async read(path: string): Promise<void> {
    const { body } = await app.request(path);
    const decoder = new TextDecoder();
    for await (const chunk of body as unknown as AsyncIterable<Uint8Array>) {
      this.onmessage?.({ data: /^data: (.*)$/m.exec(decoder.decode(chunk))![1]! });
    }
  }
}

const sentTokens = async (): Promise<string[]> =>
  (await read(app, 'requests?path=user_applications')).map((request) => request.data.push_token);

const statusOf = async (id: number): Promise<number> => (await ask(app, `GET push_notifications/${id}`)).data[0].status;

beforeAll(() => {
  jest.useRealTimers();
  // The server plays the other end of it. Everything else is as on a phone.
  Object.assign(push, browserPush);
  Object.assign(device, { isDevice: true });
  Object.assign(globalThis, { EventSource: FakeEventSource });
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (url, init) => app.request(url as string, init));
  jest.spyOn(network, 'get').mockResolvedValue({ connected: true, type: 'wifi' });
  const settings = { api_url: 'http://localhost', namespace: 'client', application_token: APPLICATION_TOKEN };
  Application.updateState({ configuration: { application: { settings } } });
  fromCore(IConfigurationRepositoryType).setDefaultConfiguration();
  fromCore(IUserApplicationRepositoryType).init();
});

test('what the customer taps waits until push is started, is then opened once and marked as seen', async () => {
  const openCard = jest.spyOn(Coordinator.prototype, 'navigateToPushNotification').mockResolvedValue('');
  const followLink = jest.fn();
  fromCore(ICoordinatorServiceType).setOnNavigateToDeepLink(followLink);
  const service = fromCore(IPushNotificationsServiceType);
  const { sid } = await order(app, 'session', { email: 'anna@lumet.test' });
  fromCore(ISetSIDTokenUseCaseType).execute(sid);
  await push.requestPermission();

  const custom = JSON.stringify({ cta_button: { deep_link: 'screen=book' } });
  const { id } = await order(app, 'push', { data: { popupTitle: 'Tea at five' }, opened: true });
  const link = await order(app, 'push', { data: { action: '22', custom }, opened: true });
  await waitFor(async () => expect((await service.reloadNotifications()).value).toHaveLength(2));
  expect(openCard).not.toHaveBeenCalled();
  expect(await statusOf(id)).toBe(2000);

  expect((await service.startPushNotifications()).value).toBe(true);
  await waitFor(async () => expect([await statusOf(id), await statusOf(link.id)]).toEqual([3000, 3000]));
  await waitFor(async () => expect(await sentTokens()).toEqual([expect.stringMatching(/^page-/)]));
  expect(openCard.mock.calls).toEqual([[`${id}`]]);
  expect(followLink.mock.calls).toEqual([['screen=book']]);

  await service.stopPushNotifications();
  expect((await sentTokens()).at(-1)).toBe('');
});
