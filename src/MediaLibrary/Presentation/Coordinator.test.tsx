import { updateWindowSize } from '#/Core/Frame/Theme/screen';
import { CustomNavigator } from '#/Core/Presentation/Navigation/CustomNavigator';
import { Coordinator } from './Coordinator';

test.each([
  [810, 8],
  [811, 9],
])('a window of %s shows %s rows of a collection', (height, rows) => {
  updateWindowSize({ width: 390, height });
  expect(new Coordinator(new CustomNavigator()).getMaxCountOfVisibleMediaRows()).toBe(rows);
});

test('the player is shown with its recording, and loses that before it goes', async () => {
  const navigator = new CustomNavigator();
  const show = jest.spyOn(navigator, 'show');
  const coordinator = new Coordinator(navigator);
  const player = navigator.getScreenParams('media-player');
  await coordinator.navigateToMediaPlayer(5);
  expect(player.value).toEqual({ visible: true });
  const hiding = coordinator.dismissMediaPlayer();
  // In one turn, so that nothing is drawn in between.
  expect(player.value).toEqual({ visible: false });
  await hiding;
  expect(show.mock.calls.map(([, { id }]) => id)).toEqual([5, '']);
});
