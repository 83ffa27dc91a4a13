import { dismissScreen } from './dismissScreen';

const deep = ['home', 'booking'];

test.each<[name: string, routes: string[] | undefined, canGoBack: boolean, expected: string[]]>([
  ['a deeper screen, by the navigator’s header', deep, true, ['back']],
  ['a screen that the navigator cannot leave', deep, false, ['tip has gone']],
  ['the first screen, by a header of its own', ['home'], true, ['tip has gone']],
  ['a screen outside of any navigator', undefined, true, ['tip has gone']],
])('%s', (_name, routes, canGoBack, expected) => {
  const done: string[] = [];
  const leaving = {
    moduleName: 'tip',
    navigation: routes && {
      goBack: () => done.push('back'),
      getState: () => ({ routes }) as never,
      setOptions: () => undefined,
    },
    viewModel: { didDismiss: (module?: string) => done.push(`${module} has gone`) },
  };
  dismissScreen(leaving, canGoBack);
  expect(done).toEqual(expected);

  // A screen that decides by itself is asked, whatever else would happen.
  done.length = 0;
  dismissScreen({ ...leaving, onDismiss: (_goBack, stay) => stay() }, canGoBack);
  expect(done).toEqual([]);
  dismissScreen({ ...leaving, onDismiss: (goBack) => goBack() }, canGoBack);
  expect(done).toEqual(routes ? ['back'] : []);
});
