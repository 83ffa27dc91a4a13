import { useState } from 'react';
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import type { ServiceInfo } from '#/Book/types';
import type { BoundProps } from '#/Core/Frame/Binding/types';
import { getColorScheme } from '#/Core/Frame/Theme/colorScheme';
import { SimpleButtonView } from '#/Core/Presentation/Components/Buttons/SimpleButtonView';
import { IconComponent } from '#/Core/Presentation/Components/Images/IconComponent';
import { FoldView } from '#/Core/Presentation/Components/Motion/FoldView';
import { H6View, ParagraphView } from '#/Core/Presentation/Components/Texts/typographicViews';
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
)(({ value: { title, contents = [] }, containerStyle, style }: Props) => {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <View style={[style.container, containerStyle]}>
      <SimpleButtonView
        aria-expanded={isOpen}
        aria-label={title}
        containerStyle={style.header}
        onPress={() => setIsOpen(!isOpen)}
      >
        <H6View role="none" textStyle={style.title}>
          {title}
        </H6View>
        <IconComponent name={isOpen ? 'kq-minus' : 'kq-plus'} size={style.icon.height} color={style.icon.color} />
      </SimpleButtonView>
      <FoldView isOpen={isOpen} duration={200}>
        <View style={style.items}>
          {contents.map(({ id, text }) => (
            <ParagraphView key={id} textStyle={style.item}>
              {`- ${text}`}
            </ParagraphView>
          ))}
        </View>
      </FoldView>
    </View>
  );
});
