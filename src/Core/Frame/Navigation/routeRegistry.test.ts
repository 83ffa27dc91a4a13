import {
  addRoutes,
  getPrevRoute,
  getRouteParams,
  getRoutes,
  getScreenOptions,
  getScreens,
  removeRoutes,
  submitRouteParams,
} from './routeRegistry';
import type { ScreenDefinition } from './types';

const screen = (name: string, options?: ScreenDefinition['options']): ScreenDefinition => ({
  name,
  component: () => null,
  options,
});
const core = [screen('error', { presentation: 'modal' }), screen('share')];

afterEach(() => {
  while (getRoutes().value.length) removeRoutes(getScreens().value);
});

test('a route stays as long as one navigator has it', () => {
  addRoutes([...core, screen('home')]);
  addRoutes(core);
  expect(getRoutes().value).toEqual(['error', 'share', 'home', 'error', 'share']);
  // A name listed twice is still taken away once, one that no navigator has changes nothing.
  removeRoutes([...core, ...core, screen('nowhere')]);
  expect(getRoutes().value).toEqual(['home', 'error', 'share']);
  expect(getScreens().value).toHaveLength(5);
  removeRoutes(core);
  expect(getScreens().value.map(({ name }) => name)).toEqual(['home']);
});

test('an observer that is told of a name finds its screen', () => {
  const found: unknown[] = [];
  const handle = getRoutes().subscribe((names) => names.includes('error') && found.push(getScreenOptions('error')));
  addRoutes(core);
  handle.unsubscribe();
  expect(found).toEqual([{ presentation: 'modal' }]);
  expect([getScreenOptions('share'), getScreenOptions('nowhere')]).toEqual([{}, {}]);
});

test('every submission counts for the previous route', () => {
  submitRouteParams('a', {});
  submitRouteParams('b', {});
  expect(getPrevRoute().value).toBe('a');
  submitRouteParams('b', {});
  expect(getPrevRoute().value).toBe('b');
});

test('the default of a route holds only until something was submitted', () => {
  expect(getRouteParams('new').value).toEqual({});
  expect(getRouteParams('other', { id: 1 }).value).toEqual({ id: 1 });
  submitRouteParams('other', { id: 2 });
  expect(getRouteParams('other', { id: 1 }).value).toEqual({ id: 2 });
});
