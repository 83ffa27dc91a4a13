import { act, render, screen } from '@testing-library/react-native';
import { AppConfig } from '#/App/AppConfig';
import { setTestProvider } from '#/Core/Frame/Application/testProvider';
import { asClass } from '#/Core/Frame/Container/asClass';
import { setTestLayout } from '#/Core/Frame/Theme/testLayout';
import { NavigationWrapperView } from '#/Core/Presentation/Navigation/Navigator/NavigationWrapperView';
import { NavigatorView } from '#/Core/Presentation/Navigation/Navigator/NavigatorView';
import { ClassEventDetailsScreenComponent } from './ClassEventDetailsScreenComponent';
import { IClassEventDetailsScreenViewModelType, type IClassEventDetailsScreenViewModel } from './types';

const viewModel = {
  viewData: {
    loading: false,
    error: '',
    refreshing: false,
    defaultDatetimeFormatting: null,
    event: {
      id: 1,
      title: 'Morning flow',
      author: 'Priya',
      background_image_url: 'https://lumet.test/flow.jpg',
      badges: [{ id: 'duration', title: '1 hour' }],
      interactions: [{ type: 'primary', action: 'enroll', text: 'Take a place', subtitle: 'Free', onPress: jest.fn() }],
      status: 'Places left: 3',
      description: 'Slow rounds.',
    },
  },
  getClassEvent: jest.fn(),
};

setTestProvider(AppConfig, (provider) =>
  provider
    .bind(IClassEventDetailsScreenViewModelType)
    .with(() => asClass(viewModel as unknown as IClassEventDetailsScreenViewModel)),
);

test('a studio can restyle every part of a class', async () => {
  const findIdle = setTestLayout(
    'application',
    'class_event_details',
    'wrapper container image header body actions title subtitle caption details cardsContainer card cardTitle ' +
      'interactions interaction interactionSubtitle',
  );
  const frame = { x: 0, y: 0, width: 390, height: 844 };
  const safeAreaProps = { initialMetrics: { frame, insets: { top: 0, bottom: 0, left: 0, right: 0 } } };
  const screens = [{ name: 'class', component: ClassEventDetailsScreenComponent }];
  render(
    <NavigationWrapperView safeAreaProps={safeAreaProps}>
      <NavigatorView screens={screens} />
    </NavigationWrapperView>,
  );
  await act(() => jest.advanceTimersByTimeAsync(500));
  expect(findIdle(screen.toJSON())).toEqual([]);
});
