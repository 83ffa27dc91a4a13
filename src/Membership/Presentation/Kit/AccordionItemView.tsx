import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import type { BoundProps } from '#/Core/Frame/Binding/types';
import { getColorScheme } from '#/Core/Frame/Theme/colorScheme';
import { FoldingTextsView } from '#/Core/Presentation/Components/Motion/FoldingTextsView';
import { MembershipConfiguration } from '../MembershipConfiguration';
import { membershipView } from '../membershipView';

export interface AccordionValue {
  id: number | string;
  title?: string;
  contents: ReadonlyArray<{ id: number | string; text: string }>;
}

const getStyle = () => {
  const { scheme, colors } = getColorScheme().value;
  return {
    container: {} as ViewStyle,
    header: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: 15,
      minHeight: 56,
      paddingVertical: 12,
    } as ViewStyle,
    title: { flexGrow: 1, flexShrink: 1, marginBottom: 0 } as TextStyle,
    icon: { height: 16, color: scheme === 'dark' ? colors.text : '#394e66' },
    items: { paddingBottom: 16, gap: 4 } as ViewStyle,
    item: { marginBottom: 0 } as TextStyle,
  };
};

interface Props extends BoundProps<typeof getStyle> {
  value: AccordionValue;
  containerStyle?: StyleProp<ViewStyle>;
}

/** A question that opens its answer. */
export const AccordionItemView = membershipView(
  MembershipConfiguration.ComponentNames.accordionItem,
  getStyle,
)(({ value: { title, contents }, containerStyle, assets: { images = {} }, style }: Props) => (
  <View style={[style.container, containerStyle]}>
    <FoldingTextsView
      title={title}
      texts={contents}
      icons={{ plus: images.plus_icon as string, minus: images.minus_icon as string }}
      duration={250}
      style={style}
    />
  </View>
));
