import { View } from 'react-native';
import { unseen } from './unseen';

/** The title of a part that shows none. Screen readers find the part by it, and begin there when it opens. */
export const UnseenHeading = ({ title }: { title: string }) => (
  <View accessible role="heading" aria-label={title} style={unseen} />
);
