/*
 * Renders sections through TemplateView by their template name and checks what a customer would
 * see and press: a group session's countdown and button, shortcuts in rows, and tabs that hold a
 * small page. Time is jest's fake clock, so delays are passed by hand with wait, and Date moves
 * along with it. The application's provider is set once for the whole file, before a test renders
 * anything.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AppConfig } from '#/App/AppConfig';
import { AppProviderFactory } from '#/App/AppProviderFactory';
import type { TemplateContent } from '#/App/Data/types';
import { Application } from '#/Core/Frame/Application/Application';
import { TemplateView } from './TemplateView';

Application.providers.setProvider(AppConfig.provider, { factory: () => AppProviderFactory.create() });

const wait = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));
/**
 * Matches every text of at least one character, in the order of the tree, so the shortcuts below
 * can compare order as well as presence.
 */
const texts = () => screen.getAllByText(/./).map(({ props }) => props.children);

describe('a group session', () => {
  const section = (content: TemplateContent) => <TemplateView value={{ template: 'choralis', content }} />;
  const caption = () => screen.queryByText(/^next session/)?.props.children;

  test('counts down by the clock, also after timers have stood still', async () => {
    jest.setSystemTime(new Date('2030-01-01T12:00:00Z'));
    const next_session_start = Date.now() / 1000 + 725;
    render(section({ next_session_start }));
    expect(caption()).toBe('next session starts in 12m 5s');
    await wait(1000);
    expect(caption()).toBe('next session starts in 12m 4s');
    // Moving the system time fires no timer, as when a phone sleeps. Of 725 seconds, 1 + 600 + 1
    // are gone after the next tick, which leaves 123, or 2m 3s. A countdown that merely subtracted
    // one for each tick would show 12m 3s.
    jest.setSystemTime(Date.now() + 600_000);
    await wait(1000);
    expect(caption()).toBe('next session starts in 2m 3s');
    await wait(123_000);
    expect(caption()).toBeUndefined();
  });

  test('ends its countdown with the news that there is no next one', () => {
    // The 50 seconds haven't passed when the new content comes, so only the missing start time can
    // remove the caption.
    render(section({ next_session_start: Date.now() / 1000 + 50 }));
    screen.rerender(section({ title: 'Closed' }));
    expect(caption()).toBeUndefined();
  });

  test('hands over what its button leads to', () => {
    const onPress = jest.fn();
    const metadata = { text: 'Join', deep_link: 'screen=event&element_id=7' };
    const content = { interactions: [{ type: 'primary', action: 'choralis_action', metadata }] };
    render(<TemplateView value={{ template: 'choralis', content }} onPress={onPress} />);
    fireEvent.press(screen.getByRole('button', { name: 'Join' }));
    expect(onPress).toHaveBeenCalledWith(metadata);
  });
});

describe('shortcuts', () => {
  const items = ['Rest', 'Move', 'Eat', 'Sleep', 'Map'].map((title) => ({
    id: title,
    title,
    deep_link: title === 'Map' ? undefined : `screen=${title}`,
  }));
  const open = (content: TemplateContent) => {
    const onPress = jest.fn();
    render(<TemplateView value={{ template: 'shortcuts', content: { items, ...content } }} onPress={onPress} />);
    return onPress;
  };

  // With two rows the items are dealt out in turn: the first row gets items 0, 2 and 4, the second
  // 1 and 3.
  test.each([
    ['wrap', {}, ['Rest', 'Move', 'Eat', 'Sleep', 'Map']],
    ['scroll in their rows', { rows: 2, overflow: 'scroll' }, ['Rest', 'Eat', 'Map', 'Move', 'Sleep']],
    ['have nothing behind them in a single row', { overflow: 'expand' }, ['Rest', 'Move', 'Eat', 'Sleep', 'Map']],
    ['wait in all rows but the first', { rows: 2, overflow: 'expand' }, ['Rest', 'Eat', 'Map', 'More']],
  ])('%s', (_name, content, expected) => {
    open(content);
    expect(texts()).toEqual(expected);
  });

  test('the other rows come and go by one button', async () => {
    const onPress = open({ rows: 2, overflow: 'expand' });
    fireEvent.press(screen.getByRole('button', { name: 'More', expanded: false }));
    fireEvent.press(screen.getByRole('button', { name: 'Sleep' }));
    fireEvent.press(screen.getByRole('button', { name: 'Map' }));
    // Map was pressed too, but it has no deep link, so the one call is Sleep's, with the whole
    // item.
    expect(onPress.mock.calls).toEqual([[items[3]]]);
    fireEvent.press(screen.getByRole('button', { name: 'Less', expanded: true }));
    expect(screen.queryByRole('button', { name: 'Sleep' })).toBeNull();
  });
});

test('a tab holds a small page, which can be searched', async () => {
  const onSearch = jest.fn();
  const tab = (title: string, template: string) => ({ title, content: { items: [{ template, content: { title } }] } });
  const items = [tab('All', 'search'), tab('New', 'text')];
  render(<TemplateView value={{ template: 'tabs', content: { items } }} onSearch={onSearch} />);
  fireEvent.changeText(screen.getByTestId('input-All'), 'rain');
  // The field searches only after a pause, which these 300 ms cover.
  await wait(300);
  expect(onSearch).toHaveBeenCalledWith('rain');
  fireEvent.press(screen.getByRole('tab', { name: 'New' }));
  await wait(300);
  screen.getByRole('heading', { name: 'New' });
});
