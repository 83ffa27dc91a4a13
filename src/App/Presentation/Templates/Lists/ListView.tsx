import { useMemo } from 'react';
import { StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { AppConfiguration } from '#/App/Presentation/AppConfiguration';
import { appView } from '#/App/Presentation/appView';
import type { TemplateSectionProps } from '#/App/Presentation/types';
import type { MediaQuery } from '#/Core/Frame/Binding/createMediaQuery';
import type { BoundProps, StyleTheme } from '#/Core/Frame/Binding/types';
import type { Interaction } from '#/Core/Frame/Contracts/navigation';
import type { Size } from '#/Core/Frame/Theme/screen';
import { getCurrentStyle } from './itemStyles';
import { ListGrid } from './ListGrid';
import { ListStrip } from './ListStrip';
import type { ListStyle } from './types';

const isGrid = ({ value }: TemplateSectionProps): boolean => value?.content?.type === 'vertical';

const getStyle = (_theme: StyleTheme, media: MediaQuery, _window: Size, props: TemplateSectionProps) => ({
  container: {} as ViewStyle,
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', marginBottom: 15 } as ViewStyle,
  title: { flexGrow: 1, flexShrink: 1, marginLeft: 10, marginBottom: 0, fontWeight: '700' } as TextStyle,
  text: { fontWeight: '700' } as TextStyle,
  interactions: { flexDirection: 'row' } as ViewStyle,
  content: (isGrid(props) ? { paddingHorizontal: 5, flexDirection: 'row', flexWrap: 'wrap' } : {}) as ViewStyle,
  item: {
    margin: 5,
    ...(isGrid(props) && { width: '100%', marginBottom: 10, ...media.sm({ width: '50%' }) }),
  } as ViewStyle,
});

type Props = TemplateSectionProps & BoundProps<typeof getStyle>;

/** Items with a title above them, and with a way to further ones. */
export const ListView = appView(
  AppConfiguration.ComponentNames.list,
  getStyle,
)((props: Props) => {
  const own = props.value?.content?.style;
  const style = useMemo(() => getCurrentStyle(props.style, own), [props.style, own]);
  const List = isGrid(props) ? ListGrid : ListStrip;
  return <List {...props} style={style} interactions={getInteractions(props, style)} />;
});

function getInteractions({ value, onPress, localization }: Props, { text }: ListStyle): Interaction[] | undefined {
  const { see_all_deep_link: deep_link, see_all_title: title } = value?.content ?? {};
  if (!deep_link) return undefined;
  return [
    {
      type: 'dense',
      action: deep_link,
      text: title || localization.see_all || 'See all',
      textStyle: text,
      wrapperStyle: styles.seeAll,
      containerStyle: styles.target,
      onPress: () => onPress?.({ deep_link }),
    },
  ];
}

const styles = StyleSheet.create({
  // A finger needs more height than the title's row has.
  seeAll: { minHeight: 0, marginVertical: -14, marginRight: 10 },
  target: { paddingVertical: 14 },
});
