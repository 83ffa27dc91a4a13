import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { MediaLibraryModuleComponentFactory } from '#/MediaLibrary/MediaLibraryModuleComponentFactory';
import type { PlayedMedia } from '#/MediaLibrary/types';
import { latePlayer } from '../latePlayer';
import { CollapsableMediaPlayerComponent } from './CollapsableMediaPlayerComponent';
import type { ICollapsableMediaPlayerViewModel } from './types';

const createViewModel = (media?: PlayedMedia): ICollapsableMediaPlayerViewModel => {
  const viewData = {
    media,
    interactions: [],
    secondaryInteractions: [],
    isOpen: false,
    isPlayed: true,
    playbackLoading: false,
    loading: false,
    error: '',
  };
  const [nothing, later] = [() => {}, async () => {}];
  const presses = { onToggle: nothing, open: nothing, close: nothing, closeErrorPopUp: nothing, onSeek: nothing };
  const links = { init: later, setRef: nothing, setComponentRef: nothing, onError: nothing };
  return { viewData, ...presses, ...links, onPlayPause: later, onDismiss: later };
};

test('pages leave as much room as the bar needs with large letters, and none without a recording', async () => {
  MediaLibraryModuleComponentFactory.create();
  await latePlayer.load();
  const heights: number[] = [];
  const draw = (media?: PlayedMedia) => (
    <CollapsableMediaPlayerComponent viewModel={createViewModel(media)} bottomOffset={52} onCollapseHeight={tell} />
  );
  const tell = (height: number) => heights.push(height);
  render(draw());
  expect([screen.toJSON(), heights]).toEqual([null, []]);

  screen.rerender(draw({ id: 1, title: 'Sleep' }));
  await act(() => jest.advanceTimersByTimeAsync(500));
  expect(heights).toEqual([71]);
  fireEvent(screen.getByRole('button', { name: 'Pause' }), 'layout', { nativeEvent: { layout: { height: 87.5 } } });
  expect(heights.at(-1)).toBe(88);
  screen.rerender(draw());
  expect(heights.at(-1)).toBe(0);
});
