import type { Typeface } from '#/Core/Frame/Contracts/application';
import { joinFiles } from '#/Platform/Display/loadFont';
import letters from '../../../assets/fonts/Montserrat/letters.json';

const join = (latin: string, others: string): string =>
  joinFiles([
    { uri: latin, letters: letters.latin },
    { uri: others, letters: letters.others },
  ]);

/** Phones have all letters of a style in one file, which is four times as large. */
export const getBrandFont = (): Typeface => ({
  name: 'montserrat',
  light: join(
    require('../../../assets/fonts/Montserrat/browser/Montserrat-Light-latin.woff2'),
    require('../../../assets/fonts/Montserrat/browser/Montserrat-Light-others.woff2'),
  ),
  regular: join(
    require('../../../assets/fonts/Montserrat/browser/Montserrat-Regular-latin.woff2'),
    require('../../../assets/fonts/Montserrat/browser/Montserrat-Regular-others.woff2'),
  ),
  medium: join(
    require('../../../assets/fonts/Montserrat/browser/Montserrat-Medium-latin.woff2'),
    require('../../../assets/fonts/Montserrat/browser/Montserrat-Medium-others.woff2'),
  ),
  semibold: join(
    require('../../../assets/fonts/Montserrat/browser/Montserrat-SemiBold-latin.woff2'),
    require('../../../assets/fonts/Montserrat/browser/Montserrat-SemiBold-others.woff2'),
  ),
  bold: join(
    require('../../../assets/fonts/Montserrat/browser/Montserrat-Bold-latin.woff2'),
    require('../../../assets/fonts/Montserrat/browser/Montserrat-Bold-others.woff2'),
  ),
});
