import { type TextStyle, View, type ViewStyle } from 'react-native';
import { Configuration } from '#/Core/Frame/Binding/Configuration';
import type { BoundProps } from '#/Core/Frame/Binding/types';
import { IconComponent } from '#/Core/Presentation/Components/Images/IconComponent';
import { kitView } from '#/Core/Presentation/Components/Kit/kitView';
import { H5View } from '#/Core/Presentation/Components/Texts/typographicViews';
import { PressArea } from '#/Platform/Press/PressArea';

interface DatePickerSelectorProps {
  title: string;
  onPrevMonth: () => void;
  onNextMonth: () => void;
}

const style = {
  container: { flexDirection: 'row', alignItems: 'center', marginBottom: 33 } as ViewStyle,
};
const title: TextStyle = { flexGrow: 1, flexShrink: 1, marginBottom: 0, textAlign: 'center' };

const Arrow = ({ icon, label, onPress }: { icon: string; label: string; onPress: () => void }) => (
  <PressArea role="button" aria-label={label} hitSlop={14} onPress={onPress}>
    <IconComponent name={icon} />
  </PressArea>
);

/** The month that a calendar shows, between the ways to the one before and the one after. */
export const DatePickerSelectorView = kitView(
  Configuration.ComponentNames.datePickerSelector,
  style,
)((props: DatePickerSelectorProps & BoundProps<typeof style>) => {
  const { previous_month: previous, next_month: next } = props.localization;
  return (
    <View style={props.style.container}>
      <Arrow icon="kq-arrow-left" label={previous || 'Previous month'} onPress={props.onPrevMonth} />
      <H5View aria-level={2} textStyle={title}>
        {props.title}
      </H5View>
      <Arrow icon="kq-arrow-right" label={next || 'Next month'} onPress={props.onNextMonth} />
    </View>
  );
});
