import { memo, useCallback, useMemo, useState } from 'react';
import { FlatList, KeyboardAvoidingView, type TextStyle, type ViewStyle } from 'react-native';
import { Configuration } from '#/Core/Frame/Binding/Configuration';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import { ILocalizationRepositoryType } from '#/Core/Frame/Contracts/localization';
import { getColorScheme } from '#/Core/Frame/Theme/colorScheme';
import { getScreenOffset, isLow, type Size } from '#/Core/Frame/Theme/screen';
import { RADIUS } from '#/Core/Frame/Theme/shapes';
import { ThemeContext } from '#/Core/Frame/Theme/ThemeContext';
import { TertiaryButtonView } from '#/Core/Presentation/Components/Buttons/TertiaryButtonView';
import { CardView } from '#/Core/Presentation/Components/Cards/CardView';
import { Announcement, describeResults } from '#/Core/Presentation/Components/Kit/Announcement';
import { kitView } from '#/Core/Presentation/Components/Kit/kitView';
import { useHover } from '#/Core/Presentation/Components/Kit/useHover';
import { WindowModal } from '#/Core/Presentation/Components/Overlays/WindowModal';
import { ThemedText } from '#/Core/Presentation/Components/Texts/AnimatedTextView';
import { PressArea } from '#/Platform/Press/PressArea';
import { InputView } from '../InputView';
import { type Country, findCountries, getCountryName } from './countries';
import { CountryView } from './CountryView';

interface CountriesListProps {
  visible: boolean;
  onPress: (country: Country) => void;
  /** The list does not hide itself: its parent sets `visible`. */
  onClose: () => void;
}

/** Gives way where the keyboard or a phone held sideways leaves less room. */
const yielding: ViewStyle = { flexShrink: 1 };

const GAP = 10;

const getStyle = (_theme: StyleTheme, _media: MediaQuery, window: Size) => {
  const { top, bottom } = getScreenOffset().value;
  return {
    container: {
      flex: 1,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: 'rgba(0, 0, 0, 0.3)',
    } as ViewStyle,
    card: { ...yielding, width: window.width * 0.9, marginTop: top + GAP, marginBottom: bottom + GAP } as ViewStyle,
    // There the countries need all the room that the field and the button leave.
    cardBody: { ...yielding, gap: GAP, ...(isLow() && { gap: 4, paddingVertical: 6 }) } as ViewStyle,
    list: { ...yielding, flexGrow: 0, height: window.height / 2 } as ViewStyle,
    row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44, paddingHorizontal: 15 } as ViewStyle,
    rowActive: { borderRadius: RADIUS, backgroundColor: 'rgba(128, 128, 140, 0.15)' } as ViewStyle,
    name: { flexGrow: 1, flexShrink: 1, fontSize: 16, lineHeight: 22 } as TextStyle,
    dialCode: { fontSize: 16, lineHeight: 22 } as TextStyle,
    noResults: { padding: 15, fontSize: 16, lineHeight: 22 } as TextStyle,
  };
};

type Style = ReturnType<typeof getStyle>;

const dependencies = { languages: ILocalizationRepositoryType };

/** All countries with their flags and dial codes, over the whole window. What was searched for is still there next time. */
export const CountriesListView = kitView(
  Configuration.ComponentNames.countryList,
  getStyle,
  dependencies,
)((props: CountriesListProps & BoundProps<typeof getStyle, typeof dependencies>) => {
  const { visible, onPress, onClose, localization, style } = props;
  const language = props.languages.getLanguage().value;
  const [text, setText] = useState('');
  const found = useMemo(() => findCountries(text, language), [text, language]);
  const drawRow = useCallback(
    ({ item }: { item: Country }) => (
      <CountryRow country={item} name={getCountryName(item, language)} style={style} onPress={onPress} />
    ),
    [language, style, onPress],
  );
  const title = localization.input_label || localization.select_country || 'Select country';
  return (
    <WindowModal visible={visible} aria-label={title} animationType="slide" onRequestClose={onClose}>
      <ThemeContext.Provider value={getColorScheme().value}>
        <KeyboardAvoidingView behavior="padding" style={style.container}>
          <CardView containerStyles={style.card} bodyStyles={style.cardBody}>
            <InputView placeholder={title} noErrorPlaceholder value={text} onChangeText={setText} />
            <Announcement text={text && describeResults(found.length, localization)} />
            <FlatList
              data={found}
              keyExtractor={({ iso2 }) => iso2}
              renderItem={drawRow}
              style={style.list}
              keyboardShouldPersistTaps="handled"
              ListEmptyComponent={
                <ThemedText textStyle={style.noResults}>{describeResults(0, localization)}</ThemedText>
              }
            />
            <TertiaryButtonView text={localization.close || 'Close'} onPress={onClose} />
          </CardView>
        </KeyboardAvoidingView>
      </ThemeContext.Provider>
    </WindowModal>
  );
});

interface CountryRowProps extends Pick<CountriesListProps, 'onPress'> {
  country: Country;
  name: string;
  style: Style;
}

const CountryRow = memo(({ country, name, style, onPress }: CountryRowProps) => {
  const [isHovered, hover] = useHover();
  return (
    <PressArea
      role="button"
      {...hover}
      style={({ pressed }) => [style.row, (isHovered || pressed) && style.rowActive]}
      onPress={() => onPress(country)}
    >
      <CountryView code={country.iso2} />
      <ThemedText numberOfLines={1} textStyle={style.name}>
        {name}
      </ThemedText>
      <ThemedText textStyle={style.dialCode}>{country.dialCode}</ThemedText>
    </PressArea>
  );
});
