/*
 * Shows a postcode field with a button and, while the control has focus, a list of the addresses
 * found for the text. The text belongs to the owner: typing goes out through onChange and comes
 * back as value, while the same text starts a search whose results arrive through the view model.
 * A row can be picked by press or by keyboard, and both end in the same function. Only focus is
 * kept here as state.
 */
import { useId, useState } from 'react';
import { Animated, type BlurEvent, View, type ViewStyle } from 'react-native';
import type { FoundAddress } from '#/Book/Data/types';
import type { Address } from '#/Book/types';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import { RADIUS } from '#/Core/Frame/Theme/shapes';
import { PrimaryButtonView } from '#/Core/Presentation/Components/Buttons/PrimaryButtonView';
import { InputView } from '#/Core/Presentation/Components/Fields/InputView';
import { ItemList } from '#/Core/Presentation/Components/Fields/Search/ItemList';
import { useReachedRow } from '#/Core/Presentation/Components/Fields/Search/useReachedRow';
import { IconComponent } from '#/Core/Presentation/Components/Images/IconComponent';
import { Announcement, describeResults } from '#/Core/Presentation/Components/Kit/Announcement';
import { useFading } from '#/Core/Presentation/Components/Overlays/useFading';
import { isFocusKept, keepFocus } from '#/Platform/Focus/keepFocus';
import { BookConfiguration } from '../BookConfiguration';
import { bookView } from '../bookView';
import { IPostcodeInputViewModelType, type IPostcodeInputViewModel } from './types';

/**
 * Where media.sm applies, field and button share a row, and the list below must end where the
 * field ends. Its right margin of 262 is the button's 250, the row's gap of 10 and the 2 that the
 * list also keeps on its left. A change to one of these has to be made in the sum too.
 */
const getStyle = ({ colors }: StyleTheme, media: MediaQuery) => ({
  container: { width: '100%' } as ViewStyle,
  row: { gap: 10, ...media.sm({ flexDirection: 'row', alignItems: 'flex-start' }) } as ViewStyle,
  input: media.sm({ flexGrow: 1, flexShrink: 1, flexBasis: 0 }) as ViewStyle,
  /** Level with the field, which leaves room for a label above it. */
  button: media.sm({ width: 250, marginTop: 5 }) as ViewStyle,
  icon: { color: colors?.secondary_color || 'rgb(17, 85, 204)' },
  suggestions: {
    minHeight: 60,
    maxHeight: 200,
    marginTop: 10,
    marginHorizontal: 2,
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: colors?.secondary_color || 'rgb(17, 85, 204)',
    borderRadius: RADIUS,
    backgroundColor: '#fff',
    // As wide as the field.
    ...media.sm({ marginRight: 262 }),
  } as ViewStyle,
});

interface Props extends BoundProps<typeof getStyle> {
  /**
   * The owner has to hand back what onChange gave it, since the field shows this and submit reads
   * it.
   */
  value?: string;
  label?: string;
  placeholder?: string;
  error?: string;
  containerStyle?: ViewStyle;
  /** Gets the postcode as it is typed, or the whole of an address that is picked. */
  onChange?: (address: Partial<Address>) => void;
  /** The customer wants to go on with it. */
  onSubmit?: (address: Partial<Address>) => void;
  viewModel: IPostcodeInputViewModel;
}

/**
 * The text of a row, which falls back to the bare postcode when the address has no formatted text.
 */
const getItem = ({ address_formatted, postcode }: FoundAddress) => address_formatted || postcode;
const getKey = ({ id }: FoundAddress) => id;
const toUpperCase = (text: string) => text.toUpperCase();

/** Asks for a postcode, and offers the addresses that have it. */
export const PostcodeInputComponent = bookView(BookConfiguration.ComponentNames.postcodeInput, getStyle, {
  viewModel: IPostcodeInputViewModelType,
})((props: Props) => {
  const { value = '', label, placeholder, error, onChange, onSubmit, viewModel, style, localization } = props;
  const { value: found } = viewModel.viewData;
  const [isFocused, setIsFocused] = useState(false);
  // Both are needed: results stay in the view model after focus has gone, and a focused field may
  // have none.
  const isOpen = isFocused && found.length > 0;
  // The list is drawn by this opacity and not by isOpen, which leaves it time to fade after focus
  // has gone. Once there are no results it goes at once, as there are no rows left to draw.
  const opacity = useFading(isOpen, 150);
  // Start of the id of each row. The field names the reached row by the same start and index, so
  // the two must be built alike.
  const id = useId();

  // Serves the field and the container around it. A blur closes the list only if isFocusKept
  // denies that focus is kept, so that moving to a row need not take the list away before it is
  // pressed.
  const leave = (event: BlurEvent) => setIsFocused(isFocusKept(event));
  // Sends the postcode alone and in capitals, so a value of 'e1 6an' goes out as 'E1 6AN'. The
  // button uses it even when a row is reached.
  const submit = () => onSubmit?.({ postcode: toUpperCase(value) });
  // Hands over the whole address, first as the new value and then as the answer, so the owner
  // knows the value before it is asked to go on.
  const pick = (address: FoundAddress) => {
    onChange?.(address);
    onSubmit?.(address);
  };
  const { position, keys } = useReachedRow(found, pick);
  // Decides what the submit key does: with a reached row in an open list it goes to the row
  // handler, otherwise the typed text is submitted. A position alone is not enough, as the list
  // may be closed.
  const hasReached = isOpen && position >= 0;
  return (
    <View {...keepFocus} style={[style.container, props.containerStyle]} onBlur={leave}>
      <View style={style.row}>
        <InputView
          label={label}
          placeholder={placeholder || localization.enter_your_postcode || 'Enter your postcode'}
          value={value}
          extError={error}
          noErrorPlaceholder
          transformValue={toUpperCase}
          before={() => <IconComponent name="location" size={18} color={style.icon.color} />}
          containerStyle={style.input}
          autoCapitalize="characters"
          autoComplete="postal-code"
          returnKeyType="done"
          onKeyPress={isOpen ? keys.onKeyPress : undefined}
          onSubmitEditing={hasReached ? keys.onSubmitEditing : submit}
          {...{ 'aria-activedescendant': hasReached ? `${id}${position}` : undefined }}
          onChangeText={(text) => {
            // The field also tells of the postcode of an address that has just been picked.
            if (text === value) return;
            onChange?.({ postcode: text });
            // Not awaited, because the results are read from the view data. It runs for an emptied
            // field too.
            void viewModel.getAddresses(text);
          }}
          onFocus={() => setIsFocused(true)}
          onBlur={leave}
        />
        <View style={style.button}>
          <PrimaryButtonView text={localization.continue || 'Continue'} onPress={submit} />
        </View>
      </View>
      <Announcement text={isOpen ? describeResults(found.length, localization) : ''} />
      {opacity && found.length > 0 && (
        <Animated.View style={[style.suggestions, { opacity }]}>
          <ItemList
            items={found}
            getItem={getItem}
            getKey={getKey}
            position={position}
            getRowProps={(_item, index) => ({ id: `${id}${index}`, tabIndex: -1, isReached: index === position })}
            onPress={pick}
          />
        </Animated.View>
      )}
    </View>
  );
});
