import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import type { ServiceInfo } from '#/Book/types';
import type { BoundProps } from '#/Core/Frame/Binding/types';
import { getColorScheme } from '#/Core/Frame/Theme/colorScheme';
import { FoldingTextsView } from '#/Core/Presentation/Components/Motion/FoldingTextsView';
import { BookConfiguration } from '../BookConfiguration';
import { bookView } from '../bookView';

const getStyle = () => ({
  container: {} as ViewStyle,
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    minHeight: 48,
  } as ViewStyle,
  title: { flexShrink: 1, marginBottom: 0 } as TextStyle,
  icon: { height: 15, color: getColorScheme().value.colors.text },
  items: { paddingBottom: 12, gap: 4 } as ViewStyle,
  item: { marginBottom: 0 } as TextStyle,
});

interface Props extends BoundProps<typeof getStyle> {
  value: ServiceInfo;
  containerStyle?: StyleProp<ViewStyle>;
}

/** What is good to know of a service, below its title. */
export const BenefitsView = bookView(
  BookConfiguration.ComponentNames.benefits,
  getStyle,
)(({ value: { title, contents = [] }, containerStyle, style }: Props) => (
  <View style={[style.container, containerStyle]}>
    <FoldingTextsView title={title} texts={contents} duration={200} style={style} />
  </View>
));
