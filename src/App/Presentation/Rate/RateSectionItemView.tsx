/*
 * Draws one icon of a question as a radio button and reports the whole item when it is pressed. It
 * holds no state: whether it looks filled comes from `value.selected`, whether it counts as the
 * chosen answer from `aria-checked`.
 */
import type { ViewStyle } from 'react-native';
import type { RateItem } from '#/App/Data/Rate/types';
import type { BoundProps } from '#/Core/Frame/Binding/types';
import { AnimatedImageView } from '#/Core/Presentation/Components/Images/AnimatedImageView';
import { PressArea } from '#/Platform/Press/PressArea';
import { AppConfiguration } from '../AppConfiguration';
import { appView } from '../appView';

interface RateSectionItemProps {
  value: RateItem;
  /** Whether this icon is the answer, and not one of those below it that are filled as well. */
  'aria-checked'?: boolean;
  onPress: (item: RateItem) => void;
}

const style = {
  container: { minHeight: 44, justifyContent: 'center' } as ViewStyle,
  image: { width: 32, height: 32 } as ViewStyle,
};

/** One icon of an answer. */
export const RateSectionItemView = appView(
  AppConfiguration.ComponentNames.rateSectionItem,
  style,
)((props: RateSectionItemProps & BoundProps<typeof style>) => {
  // The two flags differ on purpose. With the third icon pressed, icons 1 to 3 are drawn filled,
  // but only the third is announced as checked, since a radio group has one answer. The id serves
  // as the spoken label.
  const { value, onPress, style, assets } = props;
  const { rating_icon_url, selected_rating_icon_url } = assets.images ?? {};
  return (
    <PressArea
      role="radio"
      aria-label={String(value.id)}
      aria-checked={props['aria-checked']}
      style={style.container}
      onPress={() => onPress(value)}
    >
      <AnimatedImageView
        image={value.selected ? selected_rating_icon_url : rating_icon_url}
        icon="kq-rating"
        resizeMode="contain"
        removeSkeleton
        containerStyle={style.image}
      />
    </PressArea>
  );
});
