import { getReactiveNames, reactive } from './reactive';

class Base {
  @reactive() viewData: object = { loading: true };
}

test('a class lists its reactive properties and those it inherits, each as a plain field', () => {
  class Extended extends Base {
    @reactive() items = [1];
  }
  const instance = new Extended();
  expect(getReactiveNames(instance)).toEqual(['viewData', 'items']);
  expect(getReactiveNames(new Base())).toEqual(['viewData']);
  expect(Object.getOwnPropertyDescriptor(instance, 'viewData')).toMatchObject({
    value: { loading: true },
    writable: true,
    configurable: true,
  });
});

test('a property declared again stays listed once and is reported', () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  class Again extends Base {
    @reactive() override viewData = {};
  }
  expect(getReactiveNames(new Again())).toEqual(['viewData']);
  expect(warn.mock.calls).toEqual([['Property viewData is already defined as reactive!']]);
  warn.mockRestore();
});
