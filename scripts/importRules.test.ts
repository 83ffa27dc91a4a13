import { isFarAway, objection, ownImports, resolveImport } from './importRules';

test.each([
  ['src/Core/Data/Server', 'src/Platform/Files/files'],
  ['src/Core/Frame/Theme/colors', 'src/Core/Assets/Images/countries.json'],
  ['src/Core/Presentation/Components/Card', 'src/Core/Data/Texts/Texts'],
  ['src/Core/index', 'src/Core/Presentation/Navigation/Coordinator'],
  ['src/Book/Domain/BookUseCase', 'src/Core'],
  ['src/Book/Domain/BookUseCase', 'src/Book/types'],
  ['src/Book/Presentation/BookScreen', 'src/Book/Domain/BookUseCase'],
  ['src/Book/BookProviderFactory', 'src/Book/Presentation/BookScreen'],
  ['src/App/Start', 'src/Book'],
  ['src/App/Domain/ForModules', 'src/Book/types'],
  ['index', 'src/App'],
  ['src/Platform/Device/device.web', 'package.json'],
  ['server/menus', 'src/App/Data/types'],
  ['server/paths/menus.test.ts', 'src/Core/Data/Server'],
  ['server/applicationTests/createDevice', 'src/Core/Data/Server'],
  ['e2e/fixtures', 'server/app'],
])('%s may import %s', (file, target) => {
  expect(objection(file, { target, isType: false })).toBeUndefined();
});

test.each([
  ['src/Platform/Files/files', 'src/Core/Frame/Container/Container'],
  ['src/Core/Data/Server', 'src/Core'],
  ['src/Core/Data/Server', 'src/Core/index'],
  ['src/Core/Frame/Binding/View', 'src/Core/Data/Texts/Texts'],
  ['src/Core/Data/Server', 'src/Core/Presentation/Navigation/Coordinator'],
  ['src/Core/Data/Server', 'src/Auth/Data/types'],
  ['src/Book/Domain/BookUseCase', 'src/Payment'],
  ['src/Book/Domain/BookUseCase', 'src/App'],
  ['src/Book/Domain/BookUseCase', 'src/Book/Presentation/BookScreen'],
  ['src/Book/Data/BookRepository', 'src/Book/Domain/types'],
  ['src/App/Start', 'server/app'],
  ['src/App/Start', 'src/Core/published'],
  ['src/App/Start', 'src/Book/BookConfig'],
  ['src/App/Domain/ForModules', 'src/Book'],
])('%s may not import %s, not even its types', (file, target) => {
  expect(objection(file, { target, isType: true })).toBeDefined();
});

test('the server takes types, but no classes', () => {
  const target = 'src/Core/Data/Server';
  expect(objection('server/menus', { target, isType: true })).toBeUndefined();
  expect(objection('server/menus', { target, isType: false })).toBeDefined();
});

test('finds every form of import', () => {
  const text = `
    import React from 'react';
    import type { A } from './a';
    import {
      b,
    } from "../b";
    import './c';
    import { far } from '#/Core/far';
    export * from './d';
    export type { E } from './e';
    const f = () => import('./f');
    const g = require('./g');
    const h: import('./h').H = jest.requireActual<typeof import('./h')>('./i');
    const text = 'taken from', other = './j';
  `;
  expect(ownImports(text).map(({ target, isType }) => target + (isType ? ' type' : ''))).toEqual([
    './a type',
    '../b',
    '#/Core/far',
    './d',
    './e type',
    './c',
    './f',
    './g',
    './h',
    './h',
    './i',
  ]);
});

test('an import leads to the same file in both forms, and only neighbours are named by the way to them', () => {
  const file = 'src/Book/Domain/Steps/step';
  expect(resolveImport(file, '#/Book/types')).toBe(resolveImport(file, '../../types'));
  const far = ['./next', '../Service', '../../types', '#/Book/types', '../../../../assets/icon.png'].filter((written) =>
    isFarAway(file, written),
  );
  expect(far).toEqual(['../../types']);
  expect(isFarAway('src/Book/types', '../Core')).toBe(true);
});
