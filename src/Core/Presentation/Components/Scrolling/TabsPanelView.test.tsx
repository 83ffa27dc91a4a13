import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { TextInput } from 'react-native';
import { TabsPanelView } from './TabsPanelView';

const tabs = ['Deals', 'Treats', 'Visits'].map((title) => ({
  tag: title.toLowerCase(),
  title,
  component: <TextInput testID={title} />,
}));
const wait = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));
const press = (title: string) => fireEvent.press(screen.getByRole('tab', { name: title }));
const getSelected = () => screen.queryAllByRole('tab', { selected: true }).map(({ props }) => props.testID);
const isShown = (title: string) => screen.queryByTestId(title) !== null;

test('begins with the tab that is wanted, and tells of each other one once the last has left', async () => {
  const viewChange = jest.fn();
  render(<TabsPanelView navigationTabs={tabs} defaultViewTag="treats" viewChange={viewChange} />);
  await wait(400);
  expect(getSelected()).toEqual(['tab-treats']);
  expect(isShown('Treats')).toBe(true);

  press('Deals');
  expect(viewChange).not.toHaveBeenCalled();
  await wait(400);
  expect(viewChange.mock.calls).toEqual([[tabs[0]]]);
  expect(getSelected()).toEqual(['tab-deals']);
  expect(isShown('Treats')).toBe(false);

  press('Deals');
  await wait(400);
  expect(viewChange).toHaveBeenCalledTimes(1);
});

test('the last of several quick presses counts', async () => {
  const viewChange = jest.fn();
  render(<TabsPanelView navigationTabs={tabs} viewChange={viewChange} />);
  press('Treats');
  press('Visits');
  await wait(400);
  expect(viewChange.mock.calls).toEqual([[tabs[2]]]);
  press('Treats');
  press('Visits');
  await wait(400);
  expect(getSelected()).toEqual(['tab-visits']);
  expect(viewChange).toHaveBeenCalledTimes(1);
});

test('goes to another default that comes later, and to the first tab when no tab has it', async () => {
  const viewChange = jest.fn();
  const draw = (tag?: string) => (
    <TabsPanelView navigationTabs={[...tabs]} defaultViewTag={tag} viewChange={viewChange} />
  );
  render(draw());
  const selected = [];
  for (const tag of [undefined, 'visits', 'visits', 'gone']) {
    screen.update(draw(tag));
    await wait(400);
    selected.push(...getSelected());
  }
  expect(selected).toEqual(['tab-deals', 'tab-visits', 'tab-visits', 'tab-deals']);
  expect(viewChange.mock.calls).toEqual([[tabs[2]], [tabs[0]]]);
});

test('tabs may come later, change and go', async () => {
  const viewChange = jest.fn();
  const draw = (shown: typeof tabs) => (
    <TabsPanelView navigationTabs={shown} defaultViewTag="treats" viewChange={viewChange} />
  );
  render(draw([]));
  expect(getSelected()).toEqual([]);
  screen.update(draw(tabs));
  expect(getSelected()).toEqual(['tab-treats']);
  screen.update(draw(tabs.map((tab) => ({ ...tab, component: <TextInput testID={`New ${tab.title}`} /> }))));
  expect(isShown('New Treats')).toBe(true);
  screen.update(draw([tabs[0]!]));
  expect(getSelected()).toEqual(['tab-deals']);
  press('Deals');
  await wait(400);
  expect(viewChange).not.toHaveBeenCalled();
});

test.each([true, false])(
  'with stayAlive %p what was typed is still there after a look at another tab',
  async (stay) => {
    render(<TabsPanelView navigationTabs={tabs} stayAlive={stay} />);
    const field = screen.getByTestId('Deals');
    for (const title of ['Treats', 'Deals']) {
      press(title);
      await wait(400);
    }
    expect(screen.getByTestId('Deals') === field).toBe(stay);
  },
);
