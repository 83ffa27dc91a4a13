import { updateWindowSize } from '#/Core/Frame/Theme/screen';
import { getImageByRatio } from './getImageByRatio';

const all = { '1:1': 'square', '16:9': 'wide', '3:4': 'tall' };

test.each([
  ['a box of 160 x 90', all, [160, 90], 'wide'],
  ['a box of 90 x 160', all, [90, 160], 'tall'],
  ['a width alone', all, [300], 'square'],
  ['a height alone, below the whole width of the window', all, [undefined, 250], 'wide'],
  ['percentages of the window', all, ['50%', '100%'], 'tall'],
  ['neither width nor height', all, [], 'square'],
  ['a size that says nothing', all, ['auto', 'auto'], 'square'],
  ['a shape that nobody can read, beside others', { default: 'unknown', ...all }, [160, 90], 'wide'],
  ['the only picture, however it is cut', { '3:4': 'tall' }, [160, 90], 'tall'],
  ['an empty set', {}, [160, 90], undefined],
  ['no set', undefined, [160, 90], undefined],
] as const)('%s', (_, images, [width, height], expected) => {
  updateWindowSize({ width: 400, height: 800 });
  expect(getImageByRatio(images, width, height)).toBe(expected);
});
