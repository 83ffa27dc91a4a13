/*
 * Draws the items of a section as shortcuts in one of two layouts. Without an `overflow` they wrap
 * onto further lines. With one, `Rows` has `dealOut` spread them over the wanted number of rows,
 * which share a single `FadingRow` and so scroll sideways together. If `overflow` is "expand", the
 * rows after the first are folded away, and an extra shortcut at the end of the first row opens
 * and closes them.
 */
import { type PropsWithChildren, useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import type { TemplateItem } from '#/App/Data/types';
import { AppConfiguration } from '#/App/Presentation/AppConfiguration';
import { appView } from '#/App/Presentation/appView';
import type { TemplateSectionProps } from '#/App/Presentation/types';
import type { BoundProps } from '#/Core/Frame/Binding/types';
import { getColorScheme } from '#/Core/Frame/Theme/colorScheme';
import { FoldView } from '#/Core/Presentation/Components/Motion/FoldView';
import { dealOut } from './dealOut';
import { FadingRow } from './FadingRow';
import { ShortcutView } from './ShortcutView';

const style = {
  // The first one begins where the titles of the page do.
  container: { marginBottom: 15, paddingHorizontal: 5 } as ViewStyle,
  content: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-start' } as ViewStyle,
  item: { margin: 5 } as ViewStyle,
};

type Props = TemplateSectionProps & BoundProps<typeof style>;

/** Small buttons: side by side on as many lines as they need, or in rows that scroll sideways. */
export const ShortcutsView = appView(
  AppConfiguration.ComponentNames.shortcuts,
  style,
)((props: Props) => {
  const { value, onPress, style } = props;
  // A section without content gives an empty list and the wrapping layout, so nothing below has to
  // check for it.
  const { items = [], type, overflow = 'none' } = value?.content ?? {};
  if (overflow !== 'none') return <Rows {...props} />;
  return (
    <View style={style.container}>
      <View style={[style.content, styles.wrapping]}>
        {items.map((item) => (
          <ShortcutView key={item.id} value={item} type={type} containerStyle={style.item} onPress={onPress} />
        ))}
      </View>
    </View>
  );
});

/** All rows but the first may wait behind a button. */
function Rows(props: Props) {
  const { value, style, localization, assets } = props;
  const { items = [], type, rows, overflow } = value?.content ?? {};
  const [isOpen, setIsOpen] = useState(false);
  // No items make no rows at all, hence the empty first row. Seven items in three rows give a
  // first row of items 0, 3 and 6, and two others.
  const [first = [], ...others] = dealOut(items, rows);
  // With a single row there is nothing to unfold, so the button is left out even for "expand".
  const canFold = overflow === 'expand' && others.length > 0;
  // `dealOut` makes no more rows than there are items, so each row has a first item to lend its id
  // as the key.
  const rest = others.map((row) => <Row key={row[0]!.id} {...props} items={row} />);
  return (
    <FadingRow contentStyle={style.container} canFade={!assets.images?.screen_background_url}>
      <View>
        <Row {...props} items={first}>
          {canFold && (
            <ShortcutView
              aria-expanded={isOpen}
              value={{
                id: 'more',
                title: isOpen ? localization.less || 'Less' : localization.more || 'More',
                image_url: assets.images?.more_url,
              }}
              type={type}
              color={getColorScheme().value.scheme === 'dark' ? '#fff' : '#000'}
              containerStyle={style.item}
              onPress={() => setIsOpen(!isOpen)}
            />
          )}
        </Row>
        {canFold ? <FoldView isOpen={isOpen}>{rest}</FoldView> : rest}
      </View>
    </FadingRow>
  );
}

type RowProps = PropsWithChildren<Props & { items: readonly TemplateItem[] }>;

/**
 * An item without a link gets no handler, which disables its button. The children come after the
 * items: that is where the first row takes its "More" button.
 */
const Row = ({ value, items, onPress, style, children }: RowProps) => (
  <View style={style.content}>
    {items.map((item) => (
      <ShortcutView
        key={item.id}
        value={item}
        type={value?.content?.type}
        containerStyle={style.item}
        onPress={item.deep_link ? onPress : undefined}
      />
    ))}
    {children}
  </View>
);

const styles = StyleSheet.create({ wrapping: { flexWrap: 'wrap' } });
