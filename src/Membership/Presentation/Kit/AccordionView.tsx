import { View, type ViewStyle } from 'react-native';
import type { BoundProps } from '#/Core/Frame/Binding/types';
import { FIELD_LINE } from '#/Core/Frame/Theme/shapes';
import { MembershipConfiguration } from '../MembershipConfiguration';
import { membershipView } from '../membershipView';
import { type AccordionValue, AccordionItemView } from './AccordionItemView';

const style = {
  container: { borderTopWidth: 1, borderColor: FIELD_LINE } as ViewStyle,
  item: { borderBottomWidth: 1, borderColor: FIELD_LINE } as ViewStyle,
};

/** Questions with their answers. Several can be open at a time. */
export const AccordionView = membershipView(
  MembershipConfiguration.ComponentNames.accordion,
  style,
)(({ values, style: look }: { values: readonly AccordionValue[] } & BoundProps<typeof style>) => (
  <View style={look.container}>
    {values.map((value) => (
      <AccordionItemView key={value.id} value={value} containerStyle={look.item} />
    ))}
  </View>
));
