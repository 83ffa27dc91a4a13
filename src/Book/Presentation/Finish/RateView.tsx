import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import { BookConfiguration } from '../BookConfiguration';
import { bookView } from '../bookView';
import { getStarsStyle, StarsView, type StarsProps } from './StarsView';

const getStyle = ({ colors }: StyleTheme) => getStarsStyle(colors?.link_color);

/** The stars with a look that the theme knows by their own name. */
export const RateView = bookView(
  BookConfiguration.ComponentNames.rate,
  getStyle,
)(({ value, maxRate, 'aria-label': label, onChange, style }: StarsProps & BoundProps<typeof getStyle>) => (
  <StarsView value={value} maxRate={maxRate} aria-label={label} onChange={onChange} style={style} />
));
