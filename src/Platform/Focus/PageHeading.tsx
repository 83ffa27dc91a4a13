import { View } from 'react-native';
import { unseen } from './unseen';

/** Stands first in each page, and tells screen readers the title of one that shows none. */
export const PageHeading = ({ title }: { title?: string }) =>
  title ? <View accessible role="heading" aria-level={1} aria-label={title} style={unseen} /> : null;
