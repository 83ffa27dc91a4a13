import { useId } from 'react';
import { ActivityIndicator, Animated, StyleSheet, View, type ViewStyle } from 'react-native';
import { Configuration } from '#/Core/Frame/Binding/Configuration';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import { RADIUS } from '#/Core/Frame/Theme/shapes';
import { IconComponent } from '#/Core/Presentation/Components/Images/IconComponent';
import { Announcement, describeResults } from '#/Core/Presentation/Components/Kit/Announcement';
import { kitView } from '#/Core/Presentation/Components/Kit/kitView';
import { useFading } from '#/Core/Presentation/Components/Overlays/useFading';
import { keepFocus } from '#/Platform/Focus/keepFocus';
import { showWhole } from '#/Platform/Focus/showWhole';
import { InputView } from '../InputView';
import { ItemList } from './ItemList';
import type { SearchProps } from './types';
import { useReachedRow } from './useReachedRow';
import { useSearchField } from './useSearchField';

const getStyle = ({ colors }: StyleTheme) => ({
  container: { width: '100%' } as ViewStyle,
  scrollView: {
    minHeight: 60,
    maxHeight: 200,
    marginTop: 10,
    marginHorizontal: 4,
    overflow: 'hidden',
    borderWidth: 1,
    borderStyle: 'solid',
    borderRadius: RADIUS,
    borderColor: colors?.secondary_color || '#115AC9',
    backgroundColor: '#fff',
  } as ViewStyle,
  noItems: { minHeight: 58, alignItems: 'center', justifyContent: 'center' } as ViewStyle,
});

/** A field that offers what the caller's search finds for the text typed so far. */
export const SearchView = kitView(
  Configuration.ComponentNames.search,
  getStyle,
)((props: SearchProps & BoundProps<typeof getStyle>) => {
  const { localization, style } = props;
  const { isOpen, results, isAnswer, loading, select, pick, field } = useSearchField(props);
  const { position, keys } = useReachedRow(results, pick);
  const opacity = useFading(isOpen, 150);
  const id = useId();
  const emptyText =
    isAnswer &&
    !loading &&
    !props.hideNoItemsPlaceholder &&
    (localization.no_items || localization.no_results_found || 'No results found!');
  const found = results.length ? describeResults(results.length, localization) : emptyText;
  const hasRows = results.length > 0 || loading || emptyText || props.bottom;
  const arrow = () => <IconComponent name={opacity ? 'kq-arrow-up' : 'kq-arrow-down'} size={8} />;
  return (
    <View {...keepFocus} style={[style.container, props.containerStyle, opacity && { zIndex: props.zIndex ?? 1 }]}>
      <InputView
        label={props.label}
        placeholder={props.placeholder}
        clear={props.clear}
        onClear={props.onClear}
        disabled={props.disabled}
        disabledStyle={props.disabledStyle}
        disableAutofocus={!props.onSearch}
        after={props.removeAfter ? undefined : arrow}
        {...field}
        {...(isOpen && keys)}
        {...{ 'aria-activedescendant': position < 0 ? undefined : `${id}${position}` }}
      />
      <Announcement text={(isOpen && isAnswer && !loading && found) || ''} />
      {opacity && hasRows && (
        <Animated.View
          {...showWhole}
          style={[style.scrollView, props.isListAbove && styles.above, { opacity }]}
          onBlur={field.onBlur}
        >
          <ItemList
            items={results}
            getItem={props.getItem}
            getKey={props.getKey}
            onPress={select}
            emptyText={emptyText}
            position={position}
            getRowProps={(_item, index) => ({ id: `${id}${index}`, tabIndex: -1, isReached: index === position })}
          >
            {loading ? (
              <View style={style.noItems}>
                <ActivityIndicator aria-label={localization.searching || 'Searching'} />
              </View>
            ) : (
              props.bottom?.()
            )}
          </ItemList>
        </Animated.View>
      )}
    </View>
  );
});

const styles = StyleSheet.create({ above: { position: 'absolute', top: '100%', left: 0, right: 0 } });
