import { useCallback, useEffect, useMemo, useState } from 'react';
import { ActivityIndicator, StyleSheet, View, type ViewStyle } from 'react-native';
import type { TemplateSection } from '#/App/Data/types';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import type { LocalizationTexts } from '#/Core/Frame/Contracts/localization';
import { getColorScheme } from '#/Core/Frame/Theme/colorScheme';
import { debounce } from '#/Core/Frame/Timing/debounce';
import { InputView } from '#/Core/Presentation/Components/Fields/InputView';
import { AnimatedImageView } from '#/Core/Presentation/Components/Images/AnimatedImageView';
import { Announcement, describeResults } from '#/Core/Presentation/Components/Kit/Announcement';
import { FadeView } from '#/Core/Presentation/Components/Motion/FadeView';
import { AppConfiguration } from '../AppConfiguration';
import { appView } from '../appView';
import type { TemplateSectionProps } from '../types';
import { sideRoom } from './sideRoom';

const getStyle = (_theme: StyleTheme, media: MediaQuery) => {
  // Only pages whose strips have arrows leave room beside the field.
  const isBeside = sideRoom(media) !== null;
  return {
    container: { marginHorizontal: 8, marginBottom: 20 } as ViewStyle,
    loader: {
      display: 'none',
      position: 'absolute',
      top: 0,
      bottom: 0,
      right: isBeside ? -25 : 45,
      justifyContent: 'center',
      ...media.sm({ display: 'flex' }),
    } as ViewStyle,
    // Fields are white on dark pages too.
    spinner: { color: isBeside && getColorScheme().value.scheme === 'dark' ? '#fff' : '#000' },
  };
};

/** In milliseconds without a further key, until what was typed is searched. */
const PAUSE = 300;

type Search = NonNullable<TemplateSectionProps['onSearch']>;

/** The state of the last search, and how to begin one. */
function useSearch(onSearch: Search | undefined) {
  const [state, setState] = useState({ isSearching: false, error: '', hasFound: false });
  const search = useMemo(() => {
    let latest = '';
    return debounce(async (phrase: string) => {
      latest = phrase;
      setState({ isSearching: true, error: '', hasFound: false });
      let error = '';
      try {
        await onSearch?.(phrase);
      } catch (failure) {
        error = (failure as Error | undefined)?.message ?? '';
      }
      // Only the latest search changes what is shown.
      if (phrase === latest) setState({ isSearching: false, error, hasFound: !!phrase && !error });
    }, PAUSE);
  }, [onSearch]);
  useEffect(() => () => search.cancel(), [search]);
  return { ...state, search };
}

/** The server tells by a text that there is nothing. */
function describe(sections: readonly TemplateSection[], texts: LocalizationTexts): string {
  const items = sections.flatMap(({ content }) => content?.items ?? []);
  const titles = sections.map(({ template, content }) => template === 'text' && content?.title).filter(Boolean);
  return items.length || !titles.length ? describeResults(items.length, texts) : titles.join(', ');
}

/** Searches the page that it stands on. What it has found goes with the session, and so does the phrase. */
export const SearchView = appView(
  AppConfiguration.ComponentNames.search,
  getStyle,
  {},
  { isPersonal: true },
)(({
  value,
  onSearch,
  found = [],
  style,
  assets,
  localization,
}: TemplateSectionProps & BoundProps<typeof getStyle>) => {
  const [text, setText] = useState('');
  const { isSearching, error, hasFound, search } = useSearch(onSearch);
  const change = useCallback(
    (phrase: string) => {
      setText(phrase);
      void search(phrase);
    },
    [search],
  );
  const icon = assets.images?.search_url;
  const drawIcon = useCallback(
    () => <AnimatedImageView image={icon} icon="kq-search-zoom" resizeMode="contain" containerStyle={styles.icon} />,
    [icon],
  );
  return (
    <View style={style.container}>
      <InputView
        clear
        role="searchbox"
        label={value?.content?.title || 'Search'}
        placeholder={value?.content?.placeholder}
        value={text}
        extError={error}
        before={drawIcon}
        onChangeText={change}
      />
      <Announcement text={hasFound ? describe(found, localization) : ''} />
      <FadeView visible={isSearching} duration={150} style={style.loader}>
        <ActivityIndicator aria-label={localization.searching || 'Searching'} color={style.spinner.color} />
      </FadeView>
    </View>
  );
});

const styles = StyleSheet.create({ icon: { width: 20, height: 20 } });
