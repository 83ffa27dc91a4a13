import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Application } from '../../Frame/Application/Application';
import { injectable } from '../../Frame/Container/injectable';
import { IInitApplicationUseCaseType } from '../../Frame/Contracts/startUp';
import { CoreConfig } from '../../Frame/State/CoreConfig';
import { CardView } from '../Components/Cards/CardView';
import { loading } from './loading';
import { NavigationRoot } from './NavigationRoot';

/** Never comes to its end. */
@injectable()
class Start {
  execute = () => new Promise(() => {});
  getMustAutoInit = () => true;
  getIsInitialed = () => false;
}

test('what is loading is covered before the core has started too, until the last part of it is there', async () => {
  Application.providers.getProvider(CoreConfig.provider)!.bind<unknown>(IInitApplicationUseCaseType).with(Start);
  render(
    <NavigationRoot>
      <Text>Screen</Text>
      <CardView title="Waits for the start" />
    </NavigationRoot>,
  );
  const show = async (count: number) => {
    await act(async () => loading.next(count));
    await act(() => jest.advanceTimersByTimeAsync(500));
    return [screen.queryByRole('progressbar') !== null, screen.queryByText('Screen') !== null];
  };
  // A covered screen cannot be found: screen readers do not see it either.
  expect(await show(2)).toEqual([true, false]);
  expect(await show(1)).toEqual([true, false]);
  expect(await show(0)).toEqual([false, true]);
  expect(screen.queryByText('Waits for the start')).toBeNull();
});
