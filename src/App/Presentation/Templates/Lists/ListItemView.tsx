import { useMemo } from 'react';
import { StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import type { DatetimeFormatting } from '#/App/Data/types';
import type { PreparedTemplateItem } from '#/App/Domain/Templates/types';
import { AppConfiguration } from '#/App/Presentation/AppConfiguration';
import { appView } from '#/App/Presentation/appView';
import type { BoundProps } from '#/Core/Frame/Binding/types';
import { AnimatedImageView } from '#/Core/Presentation/Components/Images/AnimatedImageView';
import { getImageByRatio } from '#/Core/Presentation/Components/Images/getImageByRatio';
import { PressArea } from '#/Platform/Press/PressArea';
import { ItemIndicators } from './ItemIndicators';
import { ItemLines } from './ItemLines';
import { mergeItemStyle } from './itemStyles';
import { OnGround } from './OnGround';
import type { TemplateItemStyle } from './types';

const overImage: ViewStyle = { ...StyleSheet.absoluteFill, padding: 10 };
const text: TextStyle = { fontSize: 14, lineHeight: 18, marginBottom: 0, maxWidth: '100%' };

const style = {
  // Items that stand side by side are equally high.
  container: { flexGrow: 1 } as ViewStyle,
  image: { width: 100, height: 100 } as ViewStyle,
  overlay: {
    ...overImage,
    zIndex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
  } as ViewStyle,
  icon: { width: 15, height: 15 } as ViewStyle,
  inner: { ...overImage, alignItems: 'flex-start', justifyContent: 'flex-end' } as ViewStyle,
  title: { ...text, fontSize: 16, lineHeight: 22, fontWeight: 'bold' } as TextStyle,
  description: { ...text, fontWeight: 'normal' } as TextStyle,
  note: { ...text, fontWeight: '400' } as TextStyle,
  caption: { fontSize: 14, lineHeight: 18, marginBottom: 0, fontWeight: '500', color: '#fff' } as TextStyle,
};

interface ListItemProps {
  value: PreparedTemplateItem;
  itemStyle?: TemplateItemStyle;
  onPress?: (item: PreparedTemplateItem) => void;
  defaultDatetimeFormatting?: DatetimeFormatting | null;
}

/** A picture with texts above, in and below it, which as a whole leads where its link does. Without one it is only seen. */
export const ListItemView = appView(
  AppConfiguration.ComponentNames.listItem,
  style,
)((props: ListItemProps & BoundProps<typeof style>) => {
  const { value, itemStyle, onPress, defaultDatetimeFormatting, style: layout, assets } = props;
  const style = useMemo(() => mergeItemStyle(layout, itemStyle), [layout, itemStyle]);
  const { container, image, before, inner, after } = style;
  const { content, image_urls, image_url, loading, deep_link: link } = value;
  const given = { item: value, style, defaultDatetimeFormatting };
  const parts = (
    <>
      <ItemLines {...given} lines={content?.before} boxStyle={before} />
      <View style={image}>
        <AnimatedImageView
          image={getImageByRatio(image_urls, image.width, image.height) || image_url}
          resizeMode="cover"
          containerStyle={styles.image}
        />
        <ItemIndicators item={value} style={style} playlistIcon={assets.images?.playlist_icon_url} />
        <ItemLines {...given} lines={content?.inner} boxStyle={inner} />
      </View>
      <ItemLines {...given} lines={content?.after} boxStyle={after} />
    </>
  );
  return (
    <OnGround color={container.backgroundColor}>
      {link ? (
        <PressArea
          role="button"
          aria-busy={loading}
          onPress={() => onPress?.(value)}
          style={({ pressed }) => [container, pressed && styles.pressed]}
        >
          {parts}
        </PressArea>
      ) : (
        <View style={container}>{parts}</View>
      )}
    </OnGround>
  );
});

const styles = StyleSheet.create({
  pressed: { opacity: 0.6 },
  image: { width: '100%', height: '100%' },
});
