/*
 * Draws the module as a host does, through the component that the factory returns, and follows a
 * press on a card and on the button for more. Cards appear after a layout event, so measure comes
 * after render and before a card is looked for.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { FlatList } from 'react-native';
import { Application } from '#/Core/Frame/Application/Application';
import { IConfigurationRepositoryType } from '#/Core/Frame/Contracts/configuration';
import { CoreConfig } from '#/Core/Frame/State/CoreConfig';
import { DealsModuleComponentFactory } from '../DealsModuleComponentFactory';
import type { DealItem } from '../types';

/**
 * A width of 600 makes two columns. The query fails unless exactly one list is drawn.
 */
const measure = () =>
  fireEvent(screen.UNSAFE_getByType(FlatList), 'layout', { nativeEvent: { layout: { width: 600, height: 900 } } });

const offer = (id: number): DealItem => ({ id, title: `Offer ${id}`, link_title: `Take ${id}` });

test('the host gets its own record back, and what it adds ends the wait for more', () => {
  const core = Application.providers.loadProvider(CoreConfig.provider)!;
  core.resolveSync(IConfigurationRepositoryType)!.update({ texts: { treats_load_text: 'Show more' } });
  const Deals = DealsModuleComponentFactory.create();
  const onSuccess = jest.fn();
  const onLoadMore = jest.fn();
  const treats = [offer(1), offer(2), offer(3)];
  const draw = (items: DealItem[]) => (
    <Deals
      payload={{ dealsView: { deals: [] }, treatsView: { treats: items, loadMoreOption: true } }}
      onSuccess={onSuccess}
      onLoadMore={onLoadMore}
    />
  );
  const { rerender } = render(draw(treats));
  // Nothing has been measured yet, so there are no columns and no cards.
  expect(screen.queryByText('Take 1')).toBeNull();
  measure();
  fireEvent.press(screen.getByText('Take 3'));
  // Compares identity: a copy with the same fields would fail.
  expect(onSuccess.mock.calls[0][0]).toBe(treats[2]);

  const more = () => screen.getByRole('button', { name: /Show more/ });
  fireEvent.press(more());
  expect(more()).toBeBusy();
  // Being busy does not block the button, so the host is asked a second time.
  fireEvent.press(more());
  expect(onLoadMore.mock.calls).toEqual([['treats'], ['treats']]);
  // It is the new array that ends the wait, not its greater length.
  rerender(draw([...treats, offer(4)]));
  expect(more()).not.toBeBusy();
  expect(screen.getByText('Take 4')).toBeOnTheScreen();
});

test('without treats the deals are shown', () => {
  const Deals = DealsModuleComponentFactory.create();
  render(<Deals payload={{ dealsView: { deals: [offer(1)] } }} />);
  measure();
  expect(screen.getByRole('tab', { selected: true })).toHaveTextContent('DEALS');
  expect(screen.getByText('Take 1')).toBeOnTheScreen();
});
