import type { TextStyle, ViewStyle } from 'react-native';
import type { BoundProps } from '#/Core/Frame/Binding/types';
import { ArrowKeys } from '#/Platform/Focus/ArrowKeys';
import type { TipChoiceItem, TipOption } from '#/Tip/types';
import { TipConfiguration } from '../TipConfiguration';
import { tipView } from '../tipView';
import { choose } from './changeOptions';
import { OptionView } from './OptionView';

const layout = {
  container: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 12 } as ViewStyle,
  option: { flexGrow: 1, minWidth: 80, maxWidth: '100%' } as ViewStyle,
  /** Asks for an amount, for which it needs a row of its own. */
  wideOption: { minWidth: '100%' } as ViewStyle,
  compactContainer: { justifyContent: 'flex-start' } as ViewStyle,
  compactTitle: { fontSize: 16 } as TextStyle,
};

interface Props extends BoundProps<typeof layout> {
  tipOptions?: TipChoiceItem;
  /** Gets the whole list. */
  onChange: (options: TipOption[]) => void;
  /** "compact" begins at the left, and makes the options as wide as their titles. */
  mode?: 'compact';
}

/** The tips to choose from. */
export const OptionsView = tipView(
  TipConfiguration.ComponentNames.options,
  layout,
)(({ tipOptions, onChange, mode, style }: Props) => {
  const options = tipOptions?.choice_items;
  const isCompact = mode === 'compact';
  return (
    <ArrowKeys
      role="radiogroup"
      aria-label={tipOptions?.title}
      style={[style.container, isCompact && style.compactContainer]}
    >
      {options?.map((option) => (
        <OptionView
          key={option.id}
          value={option}
          containerStyle={!isCompact && [style.option, !!option.choice_items?.length && style.wideOption]}
          textStyle={isCompact && style.compactTitle}
          onChange={(changed) => onChange(choose(options, changed))}
        />
      ))}
    </ArrowKeys>
  );
});
