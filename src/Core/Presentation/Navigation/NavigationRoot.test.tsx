import { act, render, screen } from '@testing-library/react-native';
import { Application } from '#/Core/Frame/Application/Application';
import { injectable } from '#/Core/Frame/Container/injectable';
import { IInitApplicationUseCaseType } from '#/Core/Frame/Contracts/startUp';
import { CoreConfig } from '#/Core/Frame/State/CoreConfig';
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
  Application.providers
    .getProvider(CoreConfig.provider)!
    .bind<unknown>(IInitApplicationUseCaseType)
    .with(() => Start);
  render(
    <NavigationRoot>
      <CardView title="Waits for the start" />
    </NavigationRoot>,
  );
  const show = async (count: number) => {
    await act(async () => loading.next(count));
    await act(() => jest.advanceTimersByTimeAsync(500));
    return screen.queryByRole('progressbar') !== null;
  };
  expect([await show(2), await show(1), await show(0)]).toEqual([true, true, false]);
  expect(screen.queryByText('Waits for the start')).toBeNull();
});
