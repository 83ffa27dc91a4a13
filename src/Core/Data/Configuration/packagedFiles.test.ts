import { fillInPackaged, leaveOutPackaged } from './packagedFiles';

// In the browser a packaged file looks like any other value.
jest.mock('#/Platform/Files/packaged', () => jest.requireActual('#/Platform/Files/packaged.web'));

test('packaged pictures and fonts of the browser are taken from the defaults of the day', () => {
  const picture = (name: string) => ({ uri: `/assets/${name}.png`, width: 20, height: 10 });
  const defaults = (build: string) => ({
    images: { logo: picture(build), back: picture(build), icon: 'kq-cash' },
    typefaces: [{ name: 'Lato', bold: `/assets/${build}.otf` }],
  });
  const tree = {
    ...defaults('one'),
    images: { ...defaults('one').images, back: 'https://studio.test/b.png' },
    size: 5,
  };

  const stored = leaveOutPackaged(tree, defaults('one'));
  expect(stored).toEqual({ images: { back: 'https://studio.test/b.png', icon: 'kq-cash' }, size: 5 });
  expect(fillInPackaged(stored, defaults('two'))).toEqual({
    images: { logo: picture('two'), back: 'https://studio.test/b.png', icon: 'kq-cash' },
    typefaces: [{ name: 'Lato', bold: '/assets/two.otf' }],
    size: 5,
  });
});
