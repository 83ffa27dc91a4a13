import { useId, useMemo, useRef, useState } from 'react';
import { ActivityIndicator, Animated, type BlurEvent, StyleSheet, TextInput, View } from 'react-native';
import type { BookableService } from '#/Book/types';
import type { BoundProps } from '#/Core/Frame/Binding/types';
import { SimpleButtonView } from '#/Core/Presentation/Components/Buttons/SimpleButtonView';
import { useReachedRow } from '#/Core/Presentation/Components/Fields/Search/useReachedRow';
import { AnimatedImageView } from '#/Core/Presentation/Components/Images/AnimatedImageView';
import { Announcement, describeResults } from '#/Core/Presentation/Components/Kit/Announcement';
import { Ground } from '#/Core/Presentation/Components/Kit/Ground';
import { useSteadyCallback } from '#/Core/Presentation/Components/Kit/useSteadyCallback';
import { FadeView } from '#/Core/Presentation/Components/Motion/FadeView';
import { useFading } from '#/Core/Presentation/Components/Overlays/useFading';
import { fixedLetters } from '#/Platform/Display/fixedLetters';
import { isFocusKept, keepFocus } from '#/Platform/Focus/keepFocus';
import { BookConfiguration } from '../BookConfiguration';
import { bookView } from '../bookView';
import { FoundServicesView } from './FoundServicesView';
import { getSearchStyle } from './searchStyle';
import { IServiceSearchViewModelType, type IServiceSearchViewModel } from './types';

interface Props extends BoundProps<typeof getSearchStyle> {
  /** Narrows the search. The host's own is taken when absent. */
  query?: object;
  hideDismissButton?: boolean;
  onPress?: (service: BookableService) => void;
  onFocus?: () => void;
  onBlur?: () => void;
  viewModel: IServiceSearchViewModel;
}

const isService = ({ type }: BookableService) => type === 'service';
const none: BookableService[] = [];

/** Finds a service while the customer types. */
export const ServiceSearchComponent = bookView(BookConfiguration.ComponentNames.serviceSearch, getSearchStyle, {
  viewModel: IServiceSearchViewModelType,
})(({ viewModel, query, hideDismissButton, onPress, onFocus, onBlur, style, localization, assets }: Props) => {
  const { services, found, search, error, loading } = viewModel.viewData;
  const [isFocused, setIsFocused] = useState(false);
  const opacity = useFading(isFocused, 300, 100);
  const id = useId();
  const getId = (index: number) => `${id}${index}`;

  /** The last search, for as long as the field has the focus. */
  const asked = useRef<Promise<void>>(undefined);
  const ask = (phrase: string) => {
    asked.current = viewModel.getServices(phrase, query);
  };
  const pick = useSteadyCallback((service: BookableService) => onPress?.(service));
  /** Of the services that fit what stands in the field: these may still be on their way. */
  const pickFirst = async () => {
    const answer = asked.current;
    await answer;
    const { viewData } = viewModel;
    if (answer !== asked.current || viewData.found !== viewData.search) return;
    const first = viewData.services.find(isService);
    if (first) pick(first);
  };
  // Another list for each time that the field has the focus: no row is reached then.
  const rows = useMemo(
    () => (isFocused ? services.filter(({ type }) => type !== 'delimiter') : none),
    [isFocused, services],
  );
  const { position, keys } = useReachedRow(rows, pick, 0);
  const reached = rows[position];

  const leave = (event: BlurEvent) => {
    if (isFocusKept(event)) return;
    asked.current = undefined;
    setIsFocused(false);
    onBlur?.();
  };
  const placeholder =
    localization.search_placeholder_text || localization.what_do_you_need_help_with || 'What do you need help with?';
  const isAnswered = found === search && !loading;
  const outcome = isAnswered ? describeResults(services.length, localization) : '';
  const emptyText = services.length ? '' : outcome;
  const hasRows = services.length > 0 || !!error || !!emptyText;
  return (
    <View {...keepFocus} style={opacity && { zIndex: 1 }}>
      <Ground style={[style.container, isFocused && style.focused]}>
        <AnimatedImageView
          image={assets.images?.search_icon_source}
          icon="kq-search-zoom"
          color={style.search_icon.color}
          resizeMode="contain"
          containerStyle={style.search_icon}
        />
        <TextInput
          role="searchbox"
          aria-label={placeholder}
          {...{ 'aria-activedescendant': reached && getId(services.indexOf(reached)) }}
          allowFontScaling={false}
          autoComplete="off"
          autoCapitalize="none"
          autoCorrect={false}
          enterKeyHint="search"
          blurOnSubmit={false}
          maxLength={60}
          placeholder={placeholder}
          placeholderTextColor={style.input_placeholder.color}
          value={search}
          style={[fixedLetters, style.input]}
          onChangeText={ask}
          onFocus={() => {
            setIsFocused(true);
            ask(search);
            onFocus?.();
          }}
          onBlur={leave}
          onKeyPress={keys.onKeyPress}
          onSubmitEditing={() => (reached ? pick(reached) : void pickFirst())}
        />
        {opacity && !hideDismissButton && (
          <Animated.View style={{ transform: [{ translateX: opacity.interpolate(slide) }] }}>
            <SimpleButtonView
              aria-label={localization.clear || 'Clear'}
              // The next key after the text leads to the next field.
              tabIndex={-1}
              containerStyle={style.cancel}
              onPress={viewModel.dismiss}
            >
              <AnimatedImageView
                image={assets.images?.cancel_icon_source}
                icon="kq-close-cancel"
                color={style.cancel_icon.color}
                resizeMode="contain"
                containerStyle={style.cancel_icon}
              />
            </SimpleButtonView>
            <FadeView visible={loading > 0} duration={100} style={[style.loading, { pointerEvents: 'none' }]}>
              <ActivityIndicator
                size="small"
                aria-label={localization.searching || 'Searching'}
                color={style.search_icon.color}
              />
            </FadeView>
          </Animated.View>
        )}
      </Ground>
      <Announcement text={isFocused ? outcome : ''} />
      {opacity && hasRows && (
        <Animated.View style={[styles.layer, { opacity }]}>
          <FoundServicesView
            services={services}
            reached={reached}
            error={error}
            emptyText={emptyText}
            getId={getId}
            isFocused={isFocused}
            style={style}
            onPress={pick}
          />
        </Animated.View>
      )}
    </View>
  );
});

/** The button comes in from the right. */
const slide = { inputRange: [0, 1], outputRange: [150, 0] };

const styles = StyleSheet.create({
  // The field stays within reach. Browsers don't know the value in a style that is made while drawing.
  layer: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
});
