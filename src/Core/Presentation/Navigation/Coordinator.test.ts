import type { Toast } from '#/Core/Frame/Contracts/navigation';
import { submittedParams } from '#/Core/Frame/Navigation/routeRegistry';
import { styleVersion } from '#/Core/Frame/Theme/styleInputs';
import { alerts, pressAlert, reset as resetAlerts } from '#/Platform/Display/fakes/alert';
import { loadedFonts } from '#/Platform/Display/fakes/fonts';
import { Coordinator } from './Coordinator';
import { CustomNavigator } from './CustomNavigator';
import { loading } from './loading';

jest.mock('#/Core/Assets/Icons/icons.ttf', () => 'the core icons');

const setUp = () => {
  const navigator = new CustomNavigator();
  const drawn = () =>
    navigator.getScreenParams('toast').value?.visible
      ? (submittedParams('toast').value as unknown as Toast[]).map(({ text }) => text)
      : 'hidden';
  return { coordinator: new Coordinator(navigator), drawn };
};

afterEach(() => {
  resetAlerts();
  loading.next(0);
  jest.useRealTimers();
});

test('the oldest toast leaves every three seconds, and nothing is left running', async () => {
  jest.useFakeTimers();
  const { coordinator, drawn } = setUp();
  expect(drawn()).toBe('hidden');
  expect(await coordinator.showToast({ text: 'A' })).toBe('toast');
  jest.advanceTimersByTime(1000);
  void coordinator.showToast({ text: 'B' });
  jest.advanceTimersByTime(1999);
  expect(drawn()).toEqual(['A', 'B']);
  jest.advanceTimersByTime(1);
  expect(drawn()).toEqual(['B']);
  jest.advanceTimersByTime(2999);
  expect(drawn()).toEqual(['B']);
  jest.advanceTimersByTime(1);
  expect(drawn()).toBe('hidden');
  expect(jest.getTimerCount()).toBe(0);

  void coordinator.showToast({ text: 'C' });
  expect(drawn()).toEqual(['C']);
  jest.advanceTimersByTime(3000);
  expect(drawn()).toBe('hidden');
});

test('a toast gets what is missing and keeps what it has', async () => {
  jest.useFakeTimers();
  const { coordinator } = setUp();
  await coordinator.showToast({ text: 'Copied' });
  await coordinator.showToast({ text: 'Lost', id: 'mine', type: 'error' });
  expect(submittedParams('toast').value).toEqual([
    { text: 'Copied', type: 'success', id: expect.stringMatching(/^[\da-f-]{36}$/) },
    { text: 'Lost', type: 'error', id: 'mine' },
  ]);
});

test('a pressed button of a pop-up runs with its own record', async () => {
  const pressed: unknown[] = [];
  function onPress(this: unknown) {
    pressed.push(this);
  }
  const interactions = ['No', 'Yes'].map((text) => ({ text, onPress }));
  await setUp().coordinator.showPopUp({ description: 'Sure?', interactions });
  expect(alerts).toMatchObject([{ message: 'Sure?', buttons: [{ text: 'No' }, { text: 'Yes' }] }]);
  pressAlert('Yes');
  expect(pressed).toEqual([interactions[1]]);
});

test('loading is counted once for all coordinators', async () => {
  const [first, second] = [setUp().coordinator, setUp().coordinator];
  expect([await first.showLoading(), await second.showLoading()]).toEqual(['loading', 'loading']);
  first.hideLoading();
  expect(loading.value).toBe(1);
  first.hideLoading();
  first.hideLoading();
  expect(loading.value).toBe(0);
});

test('fonts are registered with the icons, and styles are computed anew', async () => {
  const { coordinator } = setUp();
  const before = styleVersion();
  await coordinator.attachFonts([{ name: 'Lato', bold: 'file:///old.otf' }]);
  await coordinator.attachFonts([{ name: 'Lato', bold: 'file:///b.otf' }], 'file:///icons.ttf');
  expect(Object.fromEntries(loadedFonts)).toEqual({ icons: 'file:///icons.ttf', lato_bold: 'file:///b.otf' });
  expect(styleVersion()).toBe(before + 2);
});

test.each([
  ['lumet://open?a=1&qv_payload%5Bbehavior%5D=guest%20pass', 'guest pass'],
  ['https://lumet.example/?x=?qv_payload[behavior]=kiosk&b=2', 'kiosk'],
  ['qv_payload[behavior]=kiosk', 'kiosk'],
  ['lumet://open?qv_payload[behavior]=', null],
  ['lumet://open?behavior=kiosk', null],
  ['', null],
  [undefined, null],
])('the behaviour of the link %s is %s', (url, behavior) => {
  expect(setUp().coordinator.getBehaviorFromURL(url)).toBe(behavior);
});
