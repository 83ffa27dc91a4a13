import { MediaPlayerViewModel } from './MediaPlayerViewModel';
import { PlayerControls } from './PlayerControls';

let viewModel: MediaPlayerViewModel;
let controls: PlayerControls;
const onToggle = jest.fn();
const isInUse = jest.fn();

const open = (visibility_duration: number) => {
  viewModel = new MediaPlayerViewModel({ execute: () => ({ visibility_duration, legacy_player: false }) });
  viewModel.updateViewData({ isPlayed: true });
  controls = new PlayerControls(viewModel, onToggle, isInUse);
};
const isVisible = () => viewModel.viewData.isVisibleControls;
const wait = (time: number) => jest.advanceTimersByTimeAsync(time);

beforeEach(() => {
  jest.useFakeTimers();
  jest.resetAllMocks();
  isInUse.mockResolvedValue(false);
  open(0);
});

afterEach(() => {
  controls.stop();
  jest.useRealTimers();
});

test.each([
  [300, 'cover'],
  [500, 'contain'],
])('two taps %d ms apart leave the controls as they were, and the picture in "%s"', async (time, resizeMode) => {
  controls.tap();
  expect(isVisible()).toBe(false);
  await wait(time);
  controls.tap();
  expect(viewModel.viewData).toMatchObject({ isVisibleControls: true, resizeMode });
  expect(onToggle.mock.calls).toEqual([[false], [true]]);
});

test.each([
  [0, 5000],
  [3000, 3000],
])('with a time of %d the controls hide %d ms after they were last shown', async (setting, time) => {
  open(setting);
  controls.focus();
  await wait(time - 1000);
  controls.focus();
  await wait(time - 1);
  expect(isVisible()).toBe(true);
  await wait(1);
  expect(isVisible()).toBe(false);
  expect(onToggle).toHaveBeenLastCalledWith(false);
});

test('the controls stay while a keyboard or a screen reader is on its way through them', async () => {
  isInUse.mockResolvedValue(true);
  controls.focus();
  await wait(60_000);
  expect(isVisible()).toBe(true);
  isInUse.mockResolvedValue(false);
  await wait(5000);
  expect(isVisible()).toBe(false);
});

test.each([{ loading: true }, { isPlayed: false }])(
  'the controls stay while the recording does not play: %j',
  async (state) => {
    viewModel.updateViewData(state);
    controls.focus();
    await wait(60_000);
    expect(isVisible()).toBe(true);
    viewModel.updateViewData({ loading: false, isPlayed: true });
    controls.blur();
    await wait(5000);
    expect(isVisible()).toBe(false);
  },
);

test('a player that has gone hides nothing any more', async () => {
  controls.focus();
  controls.stop();
  await wait(60_000);
  expect(isVisible()).toBe(true);
});
