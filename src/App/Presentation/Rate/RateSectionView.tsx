/*
 * Lays out one question with its row of icons and works out which icon is the answer. The answer
 * is not stored anywhere; it is derived from the `selected` flags on each drawing. A press passes
 * the item up together with its section, from which the view model builds the new flags.
 */
import { ScrollView, type TextStyle, View, type ViewStyle } from 'react-native';
import type { RateItem, RateSection } from '#/App/Data/Rate/types';
import type { BoundProps } from '#/Core/Frame/Binding/types';
import { H4View } from '#/Core/Presentation/Components/Texts/typographicViews';
import { ArrowKeys } from '#/Platform/Focus/ArrowKeys';
import { AppConfiguration } from '../AppConfiguration';
import { appView } from '../appView';
import { RateSectionItemView } from './RateSectionItemView';

interface RateSectionProps {
  value: RateSection;
  light?: boolean;
  onRate: (section: RateSection, item: RateItem) => void;
}

/**
 * Ten icons of 32 with nine gaps of 4 and a padding of 8 at both ends take 372 in width. The
 * negative margin lets the row use the space at the sides; `flexGrow` centres a shorter row, and a
 * longer one scrolls.
 */
const style = {
  container: { width: '100%', marginBottom: 20 } as ViewStyle,
  title: { marginBottom: 4, textAlign: 'center' } as TextStyle,
  // Ten icons just fit a phone that has no room left at its sides.
  items: { marginHorizontal: -20 } as ViewStyle,
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 4, paddingHorizontal: 8 } as ViewStyle,
};

/** A question above the icons that answer it. */
export const RateSectionView = appView(
  AppConfiguration.ComponentNames.rateSection,
  style,
)((props: RateSectionProps & BoundProps<typeof style>) => {
  const { value, light, onRate, style } = props;
  // The last filled icon is the one that was pressed. Before the first press this is undefined,
  // which equals no item, so none is checked.
  const answer = value.items.findLast(({ selected }) => selected);
  return (
    <View style={style.container}>
      <H4View aria-level={2} light={light} textStyle={style.title}>
        {value.title}
      </H4View>
      <ArrowKeys role="radiogroup" aria-label={value.title}>
        <ScrollView
          horizontal
          bounces={false}
          showsHorizontalScrollIndicator={false}
          style={style.items}
          contentContainerStyle={style.content}
        >
          {value.items.map((item) => (
            <RateSectionItemView
              key={item.id}
              value={item}
              aria-checked={item === answer}
              onPress={() => onRate(value, item)}
            />
          ))}
        </ScrollView>
      </ArrowKeys>
    </View>
  );
});
