import { type ComponentType, memo, useCallback } from 'react';
import { FlatList, type FlatListProps, type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { Configuration } from '#/Core/Frame/Binding/Configuration';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, BoundView, StyleTheme } from '#/Core/Frame/Binding/types';
import type { Interaction } from '#/Core/Frame/Contracts/navigation';
import { getIsLandscape, type Size } from '#/Core/Frame/Theme/screen';
import { showFocused } from '#/Platform/Focus/showFocused';
import { PressableButtonView, type PressableButtonProps } from '../Buttons/PressableButtonView';
import { kitView } from '../Kit/kitView';
import { LoadingPopUpView } from '../Overlays/LoadingPopUpView';
import { H4View, H6View } from '../Texts/typographicViews';
import { SectionArrow } from './SectionArrow';
import { type SectionHandle, useSteps } from './useSteps';

/** What a section gives to each of its items, beside its `itemProps`. */
interface Given {
  value: any;
  type?: any;
  onPress?: any;
}

export interface SectionProps<P extends Given> {
  values: readonly P['value'][];
  title?: string;
  titleStyle?: TextStyle;
  /** Buttons at the end of the title's row. */
  interactions?: Interaction[];
  /** For all items, as are `itemProps`. */
  type?: P['type'];
  itemProps?: Partial<Omit<P, 'value'>>;
  /** Around each item. */
  itemStyle?: ViewStyle;
  /** Gets what the item hands over. */
  onPress?: (pressed: any) => void;
  /** Gets the item to which an arrow or the handle has scrolled. */
  onChange?: (index: number) => void;
  onRef?: (handle: SectionHandle) => void;
  hideButtons?: boolean;
  /** An arrow leads from the last item on to the first. */
  isRound?: boolean;
  /** Of the arrows. A function gets their height. */
  btnTopPosition?: number | string | ((height: number | string) => number | string);
  /** These go over the section's own. */
  listOptions?: Partial<FlatListProps<P['value']>>;
  loading?: boolean;
  noItemsTitle?: string;
  containerStyle?: ViewStyle;
  /** Of the list and of what stands in its place. */
  contentStyle?: ViewStyle;
}

/** For what is there only where strips have arrows: these stand beside them, and need the room. */
export const whereArrowsAre = (media: MediaQuery) => (getIsLandscape().value ? media.lg : media.md);

const getStyle = ({ layouts }: StyleTheme, media: MediaQuery, _window: Size, props: SectionProps<Given>) => {
  const { btnTopPosition } = props;
  const { button, buttonIcon } = (layouts?.section ?? {}) as Record<string, { height?: number | string } | undefined>;
  const height = button?.height || buttonIcon?.height || 30;
  const top = typeof btnTopPosition === 'function' ? btnTopPosition(height) : (btnTopPosition ?? '50%');
  return {
    container: { maxWidth: '100%', ...props.containerStyle } as ViewStyle,
    header: { flexDirection: 'row', alignItems: 'center' } as ViewStyle,
    title: {
      flexGrow: 1,
      flexShrink: 1,
      marginHorizontal: 10,
      marginBottom: 0,
      fontWeight: 'bold',
      ...props.titleStyle,
    } as TextStyle,
    interactions: {
      gap: 10,
      flexShrink: 1,
      flexDirection: 'row',
      flexWrap: 'wrap',
      justifyContent: 'flex-end',
    } as ViewStyle,
    content: { marginTop: 20, flexDirection: 'row', alignItems: 'center', ...props.contentStyle } as ViewStyle,
    flatList: { flexGrow: 1, flexShrink: 1 } as ViewStyle,
    button: {
      position: 'absolute',
      top,
      marginTop: btnTopPosition === undefined && typeof height === 'number' ? -height : undefined,
      alignItems: 'center',
      justifyContent: 'center',
      display: 'none',
      ...whereArrowsAre(media)({ display: 'flex' }),
    } as ViewStyle,
    leftButton: { left: -50 } as ViewStyle,
    rightButton: { right: -50 } as ViewStyle,
    buttonIcon: { width: 30, height: 30 } as ViewStyle & { color?: string },
    item: { margin: 5, ...props.itemStyle } as ViewStyle,
    noItemsContainer: { minHeight: 100, alignItems: 'center', justifyContent: 'center' } as ViewStyle,
    noItemsTitle: { textAlign: 'center' } as TextStyle,
  };
};

const viewability = { itemVisiblePercentThreshold: 80 };

/** An item's own id, where it has one. */
const keyOf = (value: { id?: string | number } | null | undefined, index: number): string => String(value?.id ?? index);

/**
 * Makes a horizontal strip for one kind of item, with a title and, in wide windows, with arrows. Call it once for each
 * kind, beside the views.
 */
export function createSectionView<P extends Given>(ItemComponent: ComponentType<P>) {
  // Items may have an `itemStyle` of their own among their properties.
  const Item = memo(function SectionItem({ wrapperStyle, ...props }: P & { wrapperStyle: StyleProp<ViewStyle> }) {
    return (
      <View {...showFocused} style={wrapperStyle}>
        <ItemComponent {...(props as unknown as P)} />
      </View>
    );
  });
  const Section = (props: SectionProps<P> & BoundProps<typeof getStyle>) => {
    const { values, title, interactions, type, itemProps, onPress, hideButtons, loading, style, assets, localization } =
      props;
    const { canScroll, arrows, scrollToIndex, listProps } = useSteps({ ...props, count: values.length });
    const press = useCallback((pressed: unknown) => onPress?.(pressed), [onPress]);
    // The same for as long as the items are: what stays in the list is not drawn anew while it moves.
    const renderItem = useCallback(
      ({ item }: { item: P['value'] }) => (
        <Item {...({ value: item, type, onPress: press, ...itemProps } as unknown as P)} wrapperStyle={style.item} />
      ),
      [type, press, itemProps, style.item],
    );
    const hasArrows = !hideButtons && canScroll;
    const look = { iconStyle: style.buttonIcon, onPress: scrollToIndex };
    return (
      <View style={style.container}>
        {title ? (
          <View style={style.header}>
            <H4View aria-level={2} textStyle={style.title}>
              {title}
            </H4View>
            {interactions && (
              <View style={style.interactions}>
                {interactions.map((interaction) => (
                  <PressableButtonView key={interaction.action} {...(interaction as PressableButtonProps)} />
                ))}
              </View>
            )}
          </View>
        ) : null}
        {values.length > 0 ? (
          <View style={style.content}>
            {hasArrows && (
              <SectionArrow
                {...look}
                label={localization.previous || 'Previous'}
                arrow={arrows.previous}
                image={assets.images?.left_arrow_url}
                icon="kq-arrow-left"
                style={[style.button, style.leftButton]}
              />
            )}
            <FlatList
              horizontal
              showsHorizontalScrollIndicator={false}
              viewabilityConfig={viewability}
              style={style.flatList}
              data={values}
              keyExtractor={keyOf}
              renderItem={renderItem}
              {...listProps}
              {...props.listOptions}
            />
            {hasArrows && (
              <SectionArrow
                {...look}
                label={localization.next || 'Next'}
                arrow={arrows.next}
                image={assets.images?.right_arrow_url}
                icon="kq-arrow-right"
                style={[style.button, style.rightButton]}
              />
            )}
            <LoadingPopUpView visible={loading} />
          </View>
        ) : (
          <View style={[style.content, style.noItemsContainer]}>
            <LoadingPopUpView visible={loading} />
            {!loading && (
              <H6View aria-level={3} textStyle={style.noItemsTitle}>
                {props.noItemsTitle || localization.no_items || 'No items'}
              </H6View>
            )}
          </View>
        )}
      </View>
    );
  };
  return kitView(Configuration.ComponentNames.section, getStyle)(Section as ComponentType<any>) as unknown as BoundView<
    SectionProps<P>
  >;
}
