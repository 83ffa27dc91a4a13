import { View, type ViewStyle } from 'react-native';
import type { ServiceInfo } from '#/Book/types';
import { BenefitsView } from './BenefitsView';

interface Props {
  values?: readonly ServiceInfo[];
  /** Of each, with a line above and below. */
  style: ViewStyle;
}

/** What is good to know of a service, one below the other with a single line between them. */
export const InfosView = ({ values = [], style }: Props) => (
  <View>
    {values.map((info, index) => (
      <BenefitsView key={info.id} value={info} containerStyle={[style, index > 0 && { borderTopWidth: 0 }]} />
    ))}
  </View>
);
