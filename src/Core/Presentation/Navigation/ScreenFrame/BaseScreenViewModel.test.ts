import type { ScreenEvent } from '#/Core/Frame/Contracts/analytics';
import type { ConfigurationTree } from '#/Core/Frame/Contracts/configuration';
import { Observable } from '#/Core/Frame/Observables/Observable';
import { release } from '#/Core/Frame/Observables/ownership';
import { BaseScreenViewModel } from './BaseScreenViewModel';

const setUp = (tree: ConfigurationTree = {}) => {
  const configuration = new Observable(tree);
  const transparentHeader = new Observable(false);
  const current = { route: 'tip', params: { id: 7 }, path: 'tip?id=7' };
  const events: ScreenEvent[] = [];
  const viewModel = new BaseScreenViewModel(
    { execute: () => undefined },
    { execute: (module, component) => ({ scheme: 'dark', color: `${module} ${component}` }) },
    { execute: () => transparentHeader },
    { configuration, execute: async () => configuration },
    { execute: async (event) => events.push(event) },
    { getCurrentRouteParams: () => current } as never,
  );
  return { viewModel, configuration, transparentHeader, current, events };
};

test.each([
  ['Lumet Studio', { brand_name: 'Lumet', meta_properties: { share: { title: 'Lumet Studio' } } }],
  ['Lumet', { brand_name: 'Lumet', meta_properties: { share: {} } }],
  ['', {}],
])('the document is titled "%s"', (title, tree) => {
  expect(setUp(tree).viewModel.viewData.document_title).toBe(title);
});

test('title and header follow the configuration while the screen is shown', () => {
  const { viewModel, configuration, transparentHeader } = setUp({ brand_name: 'Lumet' });
  const first = viewModel.viewData;
  transparentHeader.next(true);
  configuration.next({ brand_name: 'Lumet North' });
  expect(viewModel.viewData).toEqual({ document_title: 'Lumet North', transparent_header: true });
  expect(first).toEqual({ document_title: 'Lumet', transparent_header: false });
  release(viewModel);
  configuration.next({ brand_name: 'Lumet South' });
  expect(viewModel.viewData.document_title).toBe('Lumet North');
});

test('a shown screen is reported under its title, unless there is no route', async () => {
  const { viewModel, current, events } = setUp({ brand_name: 'Lumet' });
  await viewModel.submitScreenEvent({ title: 'Tips' });
  await viewModel.submitScreenEvent({});
  current.path = '';
  await viewModel.submitScreenEvent({ title: 'Tips' });
  const event = { route: 'tip', data: { id: 7 }, path: 'tip?id=7' };
  expect(events).toEqual([{ ...event, title: 'Lumet - Tips' }, event]);
});

test('a colour scheme is looked up for a screen that has both names', () => {
  const { getColorScheme } = setUp().viewModel;
  expect(getColorScheme('Tip', 'tip_screen')).toEqual({ scheme: 'dark', color: 'Tip tip_screen' });
  expect(getColorScheme('Tip')).toEqual({ scheme: 'default' });
});
